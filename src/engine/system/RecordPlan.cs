using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Quorel.Engine;

/// <summary>Which fields of a record type stand in its JSON text, and in which order.</summary>
internal sealed class RecordPlan
{
    private static readonly ConcurrentDictionary<Type, RecordPlan?> known = [];

    // Looked at when they are first needed, since a record may hold a list of its own kind.
    private readonly Lazy<Member[]> members;
    private readonly Lazy<Dictionary<string, Member>> byName;

    private RecordPlan(Type type)
    {
        Type = type;
        members = new(() => [.. Fields(type).Where(IsWritten).Select(static f => new Member(f))]);
        byName = new(() => Members.ToDictionary(static m => m.Field.Name));
    }

    public Type Type { get; }

    public Member[] Members => members.Value;

    /// <summary>The plan of a marked record type; none for all others.</summary>
    public static RecordPlan? Of(Type type) =>
        known.GetOrAdd(type, static t => t.IsDefined(typeof(SavedRecordAttribute)) ? new RecordPlan(t) : null);

    /// <summary>What a list or a one-dimensional array holds; none for every other type.</summary>
    public static Type? ItemType(Type type)
    {
        if (type.IsSZArray) return type.GetElementType();
        return type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;
    }

    public Member? Find(ref Utf8JsonReader reader) => byName.Value.GetValueOrDefault(reader.GetString()!);

    private static IEnumerable<FieldInfo> Fields(Type type)
    {
        var above = type.BaseType is { } parent && parent != typeof(object) ? Fields(parent) : [];
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        return above.Concat(type.GetFields(own).OrderBy(static f => f.MetadataToken));
    }

    private static bool IsWritten(FieldInfo field) =>
        (field.IsPublic ? !field.IsDefined(typeof(NotSavedAttribute)) : field.IsDefined(typeof(SavedAttribute)))
        && CanStand(field.FieldType);

    private static bool CanStand(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || Of(type) is not null
        || (ItemType(type) is { } item && CanStand(item));

    public sealed class Member(FieldInfo field)
    {
        public FieldInfo Field { get; } = field;

        public JsonEncodedText EncodedName { get; } = JsonEncodedText.Encode(field.Name);
    }
}

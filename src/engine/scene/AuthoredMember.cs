using System.Reflection;

namespace Quorel.Engine;

/// <summary>Marks a property that templates may set and copies take over, as they do with every public field.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AuthoredAttribute : Attribute;

/// <summary>A setting of a component type: a public field, or a property marked <see cref="AuthoredAttribute"/>.</summary>
public sealed class AuthoredMember
{
    private static readonly Dictionary<Type, AuthoredMember[]> known = [];

    private readonly FieldInfo? field;
    private readonly PropertyInfo? property;

    private AuthoredMember(MemberInfo member)
    {
        field = member as FieldInfo;
        property = member as PropertyInfo;
        Name = member.Name;
        Type = field?.FieldType ?? property!.PropertyType;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>The settings of a type, those of its base types first, in the order of their declaration.</summary>
    public static AuthoredMember[] Of(Type componentType)
    {
        if (known.TryGetValue(componentType, out var members)) return members;
        var found = new List<AuthoredMember>();
        for (var type = componentType; type is not null && type != typeof(Component); type = type.BaseType)
        {
            const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
            var settable = type.GetMembers(own).Where(static m => m is FieldInfo { IsInitOnly: false }
                || (m is PropertyInfo && m.IsDefined(typeof(AuthoredAttribute))));
            found.InsertRange(0, settable.OrderBy(static m => m.MetadataToken).Select(static m => new AuthoredMember(m)));
        }
        return known[componentType] = [.. found];
    }

    public object? Get(Component component) => field is not null ? field.GetValue(component) : property!.GetValue(component);

    public void Set(Component component, object? value)
    {
        if (field is not null) field.SetValue(component, value);
        else property!.SetValue(component, value);
    }
}

using System.Collections.Concurrent;
using System.Reflection;

namespace Quorel.Engine;

/// <summary>A class that templates can name, with the settings that they can give it.</summary>
public sealed class ComponentType
{
    private static readonly ConcurrentDictionary<string, ComponentType> byName = new(StringComparer.Ordinal);
    private static readonly HashSet<Assembly> registered = [];

    private readonly Lazy<Dictionary<string, AuthoredMember>> members;

    static ComponentType() => Register(typeof(Component).Assembly);

    private ComponentType(Type type)
    {
        Type = type;
        members = new(FindMembers);
    }

    public Type Type { get; }

    /// <summary>The settings by their names, in any case.</summary>
    public IReadOnlyDictionary<string, AuthoredMember> Members => members.Value;

    public static IEnumerable<ComponentType> All => byName.Values;

    /// <summary>Makes all components of an assembly known to templates by their class names.</summary>
    public static void Register(Assembly assembly)
    {
        lock (registered)
        {
            if (!registered.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract && !type.IsGenericTypeDefinition)
                    byName[type.Name] = new ComponentType(type);
            }
        }
    }

    public static ComponentType? Find(string name) => byName.GetValueOrDefault(name);

    public Component Make() => (Component)Activator.CreateInstance(Type, nonPublic: true)!;

    private Dictionary<string, AuthoredMember> FindMembers()
    {
        var found = new Dictionary<string, AuthoredMember>(StringComparer.OrdinalIgnoreCase);
        // The builder reads templates side by side.
        lock (registered)
        {
            // A member of a derived type hides one of the same name below it.
            foreach (var member in AuthoredMember.Of(Type)) found[member.Name] = member;
        }
        return found;
    }
}

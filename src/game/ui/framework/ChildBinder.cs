using System.Reflection;

namespace Quorel;

/// <summary>
/// Fills the fields marked <see cref="ChildAttribute"/>. A child that the template lacks is told once; what stands in for it
/// takes all calls and is never seen, so that the rest of the window works. A field that may be null stays so instead.
/// </summary>
public static class ChildBinder
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, Binding[]> known = [];

    private sealed record Binding(ChildAttribute Child, FieldInfo? Field, Type Type, bool MayMiss);

    public static void Bind(UIWindowController controller)
    {
        foreach (var binding in BindingsOf(controller.GetType()))
        {
            object? found = binding.Child.Count > 0 ? TakeAll(controller, binding) : Take(controller, binding, binding.Child.Path);
            binding.Field?.SetValue(controller, found);
        }
    }

    /// <summary>Every child that a kind of controller needs, and what it needs there: for checks of templates.</summary>
    public static IEnumerable<(string Path, Type Type)> NeedsOf(Type controller)
    {
        foreach (var binding in BindingsOf(controller))
        {
            if (binding.MayMiss) continue;
            if (binding.Child.Count == 0) yield return (binding.Child.Path, binding.Type);
            for (int i = 0; i < binding.Child.Count; i++) yield return (PathOf(binding.Child, i), binding.Type);
        }
    }

    /// <summary>The object to which a path leads from a controller's object.</summary>
    public static SceneObject? Find(SceneObject item, string path)
    {
        if (path.StartsWith('/')) return path.Length == 1 ? item : item.Find(path[1..]);
        var start = item.Find("Controller") ?? item;
        return path.Length == 0 ? start : start.Find(path);
    }

    private static string PathOf(ChildAttribute child, int index) => $"{child.Path}{index + 1:00}{child.Then}";

    private static Array TakeAll(UIWindowController controller, Binding binding)
    {
        var items = Array.CreateInstance(binding.Type, binding.Child.Count);
        for (int i = 0; i < items.Length; i++) items.SetValue(Take(controller, binding, PathOf(binding.Child, i)), i);
        return items;
    }

    private static object? Take(UIWindowController controller, Binding binding, string path)
    {
        var item = Find(controller.Object, path);
        object? found = item is null || binding.Type == typeof(SceneObject) ? item : ComponentOf(item, binding.Type);
        if (found is null)
        {
            if (binding.MayMiss) return null;
            Log.ErrorOnce($"{controller.GetType().Name} finds no {binding.Type.Name} at \"{path}\" in {controller.Object.Path}.");
            found = MakeStandIn(controller.Object, binding.Type);
        }
        (found as IInitialized)?.Initialize();
        if (binding.Child.Text != 0 && found is Text text) text.Value = UIManager.GetCommonUIText(binding.Child.Text);
        if (binding.Child.Sound == 0) return found;
        (found as UIButtonController)?.SetSoundSE(binding.Child.Sound);
        (found as UIToggleController)?.SetSoundSE(binding.Child.Sound);
        return found;
    }

    /// <summary>Components of the game come by themselves, those of the engine belong to the template.</summary>
    private static Component? ComponentOf(SceneObject item, Type type)
    {
        foreach (var component in item.Components)
        {
            if (type.IsInstanceOfType(component)) return component;
        }
        return type.Assembly == typeof(ChildBinder).Assembly ? item.Add((Component)Activator.CreateInstance(type)!) : null;
    }

    private static object MakeStandIn(SceneObject parent, Type type)
    {
        // What draws nothing stays live, so that a window without its button can still be left by the return key.
        bool isSeen = !type.IsAssignableTo(typeof(UIButtonController));
        var holder = SceneObject.Create("Missing", parent);
        holder.IsActive = !isSeen;
        var item = SceneObject.Create(type.Name, holder);
        return type == typeof(SceneObject) ? item : item.Add((Component)Activator.CreateInstance(type)!);
    }

    private static Binding[] BindingsOf(Type controller)
    {
        if (known.TryGetValue(controller, out var bindings)) return bindings;
        var found = new List<Binding>();
        var nullability = new NullabilityInfoContext();
        for (var type = controller; type is not null && type != typeof(UIWindowController); type = type.BaseType)
        {
            var level = new List<Binding>();
            foreach (var field in type.GetFields(Own).OrderBy(static f => f.MetadataToken))
            {
                if (field.GetCustomAttribute<ChildAttribute>() is not { } child) continue;
                bool mayMiss = nullability.Create(field).WriteState == NullabilityState.Nullable;
                level.Add(new(child, field, field.FieldType.GetElementType() ?? field.FieldType, mayMiss));
            }
            foreach (var child in type.GetCustomAttributes<ChildAttribute>(inherit: false))
                level.Add(new(child, null, child.Text != 0 ? typeof(Text) : typeof(UIButtonController), false));
            found.InsertRange(0, level);
        }
        return known[controller] = [.. found];
    }
}

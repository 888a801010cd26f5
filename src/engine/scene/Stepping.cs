using System.Reflection;

namespace Quorel.Engine;

/// <summary>
/// One stretch of the frame: the components that take part in it, by order number, then by age. Components that come
/// while it runs wait for its next run; components that go are passed over at once.
/// </summary>
internal sealed class Stepping(string method, Action<Component> call)
{
    private readonly Dictionary<Type, bool> takesPart = [];
    private readonly List<Component> members = [];
    private readonly List<Component> arrivals = [];
    private bool hasGone;

    public void Add(Component component)
    {
        if (TakesPart(component.GetType())) arrivals.Add(component);
    }

    public void Remove() => hasGone = true;

    /// <param name="beforeThisFrame">Only those that were live before this frame began.</param>
    public void Run(bool beforeThisFrame = false)
    {
        Admit();
        foreach (var component in members)
        {
            if (!component.IsLive || (beforeThisFrame && component.LiveSince >= Clock.Frame)) continue;
            try
            {
                call(component);
            }
            catch (Exception fault) when (Scene.Tolerates(fault))
            {
                Log.Error($"{component.GetType().Name} on {component.Object.Path}: {fault}");
            }
        }
    }

    public void Clear()
    {
        members.Clear();
        arrivals.Clear();
        hasGone = false;
    }

    private void Admit()
    {
        if (hasGone)
        {
            members.RemoveAll(static c => c.IsRemoved);
            hasGone = false;
        }
        foreach (var component in arrivals)
        {
            if (component.IsRemoved) continue;
            int place = members.Count;
            while (place > 0 && members[place - 1].Order > component.Order) place--;
            members.Insert(place, component);
        }
        arrivals.Clear();
    }

    /// <summary>Only types that say something in this stretch are asked each frame.</summary>
    private bool TakesPart(Type type)
    {
        if (!takesPart.TryGetValue(type, out bool does))
        {
            var found = type.GetMethod(method, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
            does = found!.DeclaringType != typeof(Component);
            takesPart.Add(type, does);
        }
        return does;
    }
}

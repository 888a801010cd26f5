namespace Quorel.Engine;

/// <summary>
/// The one engine scene: a forest of objects that is never unloaded. It also runs the frame's stretches in their order:
/// starts, steps, starts again, routines, animation, late steps, settling.
/// </summary>
public static class Scene
{
    private static readonly List<SceneObject> roots = [];
    private static readonly Stepping stepping = new(nameof(Component.OnStep), c => c.OnStep());
    private static readonly Stepping animating = new(nameof(Component.OnAnimate), c => c.OnAnimate());
    private static readonly Stepping lateStepping = new(nameof(Component.OnLateStep), c => c.OnLateStep());
    private static readonly Stepping settling = new(nameof(Component.OnSettle), c => c.OnSettle());
    private static readonly List<Component> unstarted = [];
    private static long age;

    /// <summary>Objects without a parent, in the order in which they came.</summary>
    public static IReadOnlyList<SceneObject> Roots => roots;

    /// <summary>Tests set this to let faults of the game's calls out of the frame instead of logging them.</summary>
    public static bool StopsAtFaults { get; set; }

    internal static List<Routine> Routines { get; } = [];

    internal static List<SceneObject> RootList => roots;

    /// <summary>Finds a shown object by its exact name, the elder branches first.</summary>
    public static SceneObject? Find(string name)
    {
        foreach (var root in roots)
        {
            if (root.IsShown && root.FindShown(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>The first component of a type, or of one derived from it, on a shown object.</summary>
    public static T? Get<T>() where T : class
    {
        foreach (var root in roots)
        {
            if (root.IsShown && root.GetBelow<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>All components of a type on shown objects.</summary>
    public static List<T> All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in roots)
        {
            if (root.IsShown) root.CollectBelow(found, includeHidden: false);
        }
        return found;
    }

    /// <summary>Makes a copy of a template or of a live object, with all below it, at the top level or under a parent.</summary>
    public static SceneObject Instantiate(SceneObject original, SceneObject? parent = null)
    {
        var copy = SceneObjectCopier.Copy(original);
        copy.EnterScene(parent);
        return copy;
    }

    /// <summary>Runs everything between the devices' news and drawing.</summary>
    internal static void Step(Action dispatchPointerEvents)
    {
        // What one stretch makes has its start before the next.
        dispatchPointerEvents();
        RunStarts();
        stepping.Run(beforeThisFrame: true);
        RunStarts();
        RunRoutines();
        RunStarts();
        animating.Run();
        RunStarts();
        lateStepping.Run();
        RunStarts();
        settling.Run();
    }

    /// <summary>Empties the scene: for tests, and for a host that ends.</summary>
    internal static void Reset()
    {
        while (roots.Count > 0) roots[^1].Destroy();
        unstarted.Clear();
        Routines.Clear();
        foreach (var stretch in Stretches) stretch.Clear();
        StopsAtFaults = false;
    }

    internal static long NextAge() => ++age;

    internal static bool Tolerates(Exception fault) => !StopsAtFaults && fault is not OutOfMemoryException;

    internal static void AwaitStart(Component component) => unstarted.Add(component);

    internal static void Register(Component component)
    {
        foreach (var stretch in Stretches) stretch.Add(component);
    }

    internal static void Unregister()
    {
        foreach (var stretch in Stretches) stretch.Remove();
    }

    /// <summary>Calls the components of all shown objects, also those that are switched off: for news of the whole program.</summary>
    internal static void Tell(Action<Component> news)
    {
        foreach (var component in All<Component>()) component.Guard(news);
    }

    private static Stepping[] Stretches { get; } = [stepping, animating, lateStepping, settling];

    private static void RunStarts()
    {
        // Starts may make further components; theirs follow in the same go.
        for (int i = 0; i < unstarted.Count; i++) unstarted[i].RunStart();
        unstarted.Clear();
    }

    private static void RunRoutines()
    {
        int count = Routines.Count;
        for (int i = 0; i < count; i++) Routines[i].Resume();
        Routines.RemoveAll(static r => r.IsDone);
    }
}

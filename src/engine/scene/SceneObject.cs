using System.Diagnostics.CodeAnalysis;

namespace Quorel.Engine;

/// <summary>
/// A named object of the scene with children and components. A template is a tree of the same objects that has not
/// entered the scene: its components live only in the copies that <see cref="Scene.Instantiate"/> makes.
/// </summary>
public sealed partial class SceneObject
{
    private static int lastId;

    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private SceneObject? parent;
    private bool isActive = true;
    private bool inScene;

    /// <summary>Makes an object outside the scene, as template readers do; <see cref="Create"/> makes one inside it.</summary>
    public SceneObject(string name)
    {
        Name = name;
        Id = ++lastId;
    }

    public string Name { get; set; }

    /// <summary>A number that no other object of this process has, never below 1.</summary>
    public int Id { get; }

    /// <summary>A word that says what a touch has met, like "Hex"; empty for most objects.</summary>
    public string Tag { get; set; } = "";

    /// <summary>Number of the layer by which cameras and rays choose; children keep their own.</summary>
    public int Layer { get; set; }

    public ItemList<SceneObject> Children => new(children);

    public ItemList<Component> Components => new(components);

    public bool IsDestroyed { get; private set; }

    /// <summary>The object's own switch; it says nothing of the parents.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            if (parent?.IsShown ?? inScene) RefreshShown();
        }
    }

    /// <summary>Whether the object stands in the scene and is active with all its parents.</summary>
    public bool IsShown { get; private set; }

    /// <summary>How often the object has become shown, itself or through its parents.</summary>
    public int TimesShown { get; private set; }

    /// <summary>The names from the top down, for messages.</summary>
    public string Path => parent is null ? Name : parent.Path + "/" + Name;

    public SceneObject? Parent => parent;

    /// <summary>Place among the siblings: later ones are drawn in front.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            int from = siblings.IndexOf(this), to = Math.Clamp(value, 0, siblings.Count - 1);
            if (from < 0 || from == to) return;
            siblings.RemoveAt(from);
            siblings.Insert(to, this);
            TreeVersion++;
        }
    }

    /// <summary>Changes whenever any object comes, goes, moves among its siblings or is shown or hidden.</summary>
    public static int TreeVersion { get; private set; }

    private List<SceneObject> Siblings => parent?.children ?? Scene.RootList;

    /// <summary>Makes an empty object in the scene.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null)
    {
        var made = new SceneObject(name);
        made.EnterScene(parent);
        return made;
    }

    /// <summary>Hangs the object under another, or at the top level with none.</summary>
    /// <param name="keepWorld">Keep the placement in the world instead of the one in the parent.</param>
    public void SetParent(SceneObject? newParent, bool keepWorld = false)
    {
        if (IsDestroyed || ReferenceEquals(parent, newParent)) return;
        if (newParent is { IsDestroyed: true } || (newParent is not null && newParent.IsWithin(this)))
        {
            Log.Error($"{Path} can't hang under {newParent.Path}.");
            return;
        }
        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        bool wasInScene = inScene;
        Detach();
        Attach(newParent);
        Invalidate();
        if (keepWorld)
        {
            Rotation = rotation;
            WorldScale = scale;
            Position = position;
        }
        if (inScene && !wasInScene) BringToLife();
        else RefreshShown();
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Whether this is the other object or hangs somewhere below it.</summary>
    public bool IsWithin(SceneObject other)
    {
        for (var at = this; at is not null; at = at.parent)
        {
            if (ReferenceEquals(at, other)) return true;
        }
        return false;
    }

    /// <summary>Adds a component; it is created, and enabled if it can be live, before this returns.</summary>
    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Object = this;
        components.Add(component);
        if (inScene)
        {
            component.Create();
            component.RefreshLive();
        }
        return component;
    }

    /// <summary>Takes the object and all below it out of the scene, at once and for good.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        Detach();
        MarkDestroyed();
        IsShown = false;
        RetireAll();
    }

    /// <summary>Destroys all children.</summary>
    public void Clear()
    {
        while (children.Count > 0) children[^1].Destroy();
    }

    public override string ToString() => Path;

    [Obsolete("A destroyed object counts as none: use Exists() or Is().", true)]
    public static bool operator ==(SceneObject? a, object? b) => ReferenceEquals(a, b);

    [Obsolete("A destroyed object counts as none: use Exists() or Is().", true)]
    public static bool operator !=(SceneObject? a, object? b) => !ReferenceEquals(a, b);

    public override bool Equals([NotNullWhen(true)] object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => Id;

    internal void EnterScene(SceneObject? newParent)
    {
        Attach(newParent);
        Invalidate();
        if (inScene) BringToLife();
    }

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>Adds a child outside the scene, as readers and copiers do.</summary>
    internal void AddChild(SceneObject child)
    {
        child.parent = this;
        children.Add(child);
    }

    private void Attach(SceneObject? newParent)
    {
        parent = newParent;
        Siblings.Add(this);
        SetInScene(newParent?.inScene ?? true);
        TreeVersion++;
    }

    private void Detach()
    {
        // Templates stand in no list at the top level; removing them there does nothing.
        Siblings.Remove(this);
        parent = null;
        TreeVersion++;
    }

    private void SetInScene(bool value)
    {
        if (inScene == value) return;
        inScene = value;
        foreach (var child in children) child.SetInScene(value);
    }

    /// <summary>First everything is created from the top down, then what is shown becomes live.</summary>
    private void BringToLife()
    {
        CreateAll();
        if (!IsDestroyed) RefreshShown();
    }

    private void CreateAll()
    {
        // Over copies: what is created may add, remove or reorder its neighbours.
        foreach (var component in components.ToArray()) component.Create();
        foreach (var child in children.ToArray())
        {
            if (!child.IsDestroyed) child.CreateAll();
        }
    }

    private void RefreshShown()
    {
        bool shown = isActive && inScene && !IsDestroyed && (parent?.IsShown ?? true);
        if (shown == IsShown) return;
        IsShown = shown;
        if (shown) TimesShown++;
        TreeVersion++;
        for (int i = 0; i < components.Count; i++) components[i].RefreshLive();
        // A call above may have changed this object again, and its children with it.
        for (int i = 0; i < children.Count && IsShown == shown; i++) children[i].RefreshShown();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var child in children) child.MarkDestroyed();
    }

    private void RetireAll()
    {
        foreach (var component in components.ToArray()) component.Retire();
        foreach (var child in children.ToArray())
        {
            child.IsShown = false;
            child.RetireAll();
        }
    }
}

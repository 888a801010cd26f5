namespace Quorel.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// A child by name, or by a path "A/B/C"; hidden ones count too. A plain name means direct children only.
    /// </summary>
    public SceneObject? Find(string? path)
    {
        if (string.IsNullOrEmpty(path)) return null;
        var rest = path.AsSpan();
        var at = this;
        while (true)
        {
            int slash = rest.IndexOf('/');
            var name = slash < 0 ? rest : rest[..slash];
            SceneObject? next = null;
            foreach (var child in at.children)
            {
                if (!name.SequenceEqual(child.Name)) continue;
                next = child;
                break;
            }
            if (next is null || slash < 0) return next;
            at = next;
            rest = rest[(slash + 1)..];
        }
    }

    /// <summary>The first component of a type, or of one derived from it, on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted) return wanted;
        }
        return null;
    }

    /// <summary>All components of a type on this object, in the order in which they were added.</summary>
    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var component in components)
        {
            if (component is T wanted) found.Add(wanted);
        }
        return found;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The component of a child by path; none when the child or the component is missing.</summary>
    public T? Get<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>
    /// The first component of a type here or below, depth first, this object first. Without hidden ones, objects switched
    /// off below this one are passed over; whether this one's own parents are shown plays no part.
    /// </summary>
    public T? GetBelow<T>(bool includeHidden = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
        {
            if ((includeHidden || child.isActive) && child.GetBelow<T>(includeHidden) is { } found) return found;
        }
        return null;
    }

    /// <summary>All components of a type here and below, in the order of <see cref="GetBelow"/>.</summary>
    public List<T> GetAllBelow<T>(bool includeHidden = false) where T : class
    {
        var found = new List<T>();
        CollectBelow(found, includeHidden);
        return found;
    }

    /// <summary>The same in a list of the caller's, for what asks often.</summary>
    public List<T> GetAllBelow<T>(List<T> found, bool includeHidden = false) where T : class
    {
        found.Clear();
        CollectBelow(found, includeHidden);
        return found;
    }

    /// <summary>The nearest component of a type on this object or its parents.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.parent)
        {
            if (at.Get<T>() is { } found) return found;
        }
        return null;
    }

    /// <summary>Sets the layer of this object and of all below it.</summary>
    public void SetLayerOfAll(int layer)
    {
        Layer = layer;
        foreach (var child in children) child.SetLayerOfAll(layer);
    }

    internal SceneObject? FindShown(string name)
    {
        if (Name == name) return this;
        foreach (var child in children)
        {
            if (child.IsShown && child.FindShown(name) is { } found) return found;
        }
        return null;
    }

    internal void CollectBelow<T>(List<T> found, bool includeHidden) where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted) found.Add(wanted);
        }
        foreach (var child in children)
        {
            if (includeHidden || child.isActive) child.CollectBelow(found, includeHidden);
        }
    }
}

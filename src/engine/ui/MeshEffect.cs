namespace Quorel.Engine;

/// <summary>
/// Changes the mesh of the graphic on the same object each time it is made; several work one after another.
/// </summary>
public abstract class MeshEffect : Component
{
    protected internal abstract void Modify(GraphicMesh mesh, Graphic graphic);

    /// <summary>To be called when a setting changed.</summary>
    public void Changed() => Get<Graphic>()?.Changed();

    /// <summary>Takes over a setting.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Object is not null) Changed();
    }

    protected internal override void OnEnabled() => Changed();

    protected internal override void OnDisabled() => Changed();
}

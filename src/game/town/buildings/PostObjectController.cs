namespace Quorel;

/// <summary>The post box shows from afar whether presents wait in it: its picture has both looks side by side.</summary>
public sealed class PostObjectController : Component
{
    private MeshRenderer? mMeshRenderer;

    public void Initialize() => mMeshRenderer = Object.GetBelow<MeshRenderer>(includeHidden: true);

    /// <summary>Presents wait.</summary>
    public void Open() => Show(default);

    public void Close() => Show(new(0.5f, 0));

    private void Show(Vector2 look)
    {
        if (mMeshRenderer.Exists()) mMeshRenderer.ShiftPictures(look);
    }
}

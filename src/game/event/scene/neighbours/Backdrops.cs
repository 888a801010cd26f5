namespace Quorel.Borrowed;

/// <summary>
/// A place that its own area will bring. Until then its events play on a small stage of felt and wood, as in a toy theatre.
/// </summary>
public abstract class ToyTheatre : Component
{
    private const string Template = "Prefabs/Event/ToyTheatre";

    internal static void Load() => ResourceLoader.Load(Template);

    /// <param name="hasCamera">Whether the place is seen through a camera of its own.</param>
    internal static void Build(SceneObject parent, bool hasCamera = false)
    {
        if (ResourceLoader.GetDataAsSceneObject(Template) is not { } template) return;
        var theatre = Scene.Instantiate(template, parent);
        if (hasCamera && theatre.Find("Camera") is { } camera) camera.IsActive = true;
    }
}

public sealed class FieldGameManager : ToyTheatre
{
    public bool mIsCutscene;

    public void LoadStageResources(int field_stage_id, int stage_layout_id) => Load();

    public void Initialize(CQuestEnum.EVENT_ORIGIN event_origin) => Build(Object);

    public void ReleaseStageResources() { }
}

public sealed class SanctuaryGameManager : ToyTheatre
{
    public void LoadResource(int district) => Load();

    public void SetCutSceneFlag(bool flag) { }

    public void Initialize(int district) => Build(Object, hasCamera: true);

    public void StartCharacterTalkAnimation(int district) { }

    public void StopCharacterTalkAnimation(int district) { }
}

public sealed class WorldGenerate
{
    private SceneObject place = null!;

    public void LoadResource(SceneObject parent)
    {
        place = parent;
        ToyTheatre.Load();
    }

    public void Initialize(Action? connect_func) => ToyTheatre.Build(place);

    public void SetOgre(bool immediate) { }

    public void ChangeOgreLand() { }

    public Vector3 GetOgrePosition() => Vector3.Zero;
}

public static class CarpenterInEvents
{
    /// <summary>The carpenter has no map yet; events go on without a house.</summary>
    public static void SetCarpenterMapBuildInEvent(this CarpenterWindowManager manager, Action<int> build, Action? close) =>
        close?.Invoke();
}

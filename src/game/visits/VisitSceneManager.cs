/*
 * Drives the scene of a visit by passing each stage on to one VisitManager: Init creates it below
 * the scene's root, LoadStart asks for its resources, LoadEnd initializes it and Execute steps it.
 * The later stages rely on Init having run.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Loads the friend's home that was fetched last, and steps it.</summary>
public sealed class VisitSceneManager(VisitScene root) : InteriorSceneManager
{
    private VisitManager mVisitManager = null!;

    public override void Init()
    {
        mVisitManager = SceneObject.Create("VisitManager", root.Object).Add<VisitManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        mVisitManager.LoadResource();
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_CHARACTER);
    }

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        mVisitManager.Initialize();
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_CHARACTER);
    }

    protected override void Execute() => mVisitManager.Execute();
}

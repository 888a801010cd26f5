/*
 * Creates the VillagerManager under the scene root and passes each loading phase and step on to
 * it. Init has to run first, because the other methods use the manager it creates.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Loads the house that the player has entered, and steps it.</summary>
public sealed class VillagerSceneManager(VillagerScene root) : InteriorSceneManager
{
    private VillagerManager mVillagerManager = null!;

    public override void Init()
    {
        mVillagerManager = SceneObject.Create("VillagerManager", root.Object).Add<VillagerManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        mVillagerManager.LoadResource();
        UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_CHARACTER);
    }

    /// <summary>
    /// True means that loading is over; the poll itself also requests the furniture once the layout
    /// file has arrived.
    /// </summary>
    public override bool Loading() => mVillagerManager.IsLoadEnd();

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        mVillagerManager.Initialize();
        UIManager.AtlasManager.Setup(UI_ATLAS.ICON_CHARACTER);
    }

    protected override void Execute() => mVillagerManager.Execute();
}

using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Opens the window of eggs, and hands over the land whose egg the player has chosen.</summary>
public sealed class WorldEggWindowManager
{
    private ClosedDelegate? mClosedDelegate;
    private PlaceEggDelegate? mPlaceEggDelegate;

    public delegate void ClosedDelegate();

    public delegate void PlaceEggDelegate(int land_id);

    public void LoadResource() => UIManager.Load(UI_CALL_DEFINITION.WORLD_EGG);

    /// <param name="closed_func">Runs when the player leaves the window without an egg.</param>
    public void Initialize(ClosedDelegate closed_func, PlaceEggDelegate place_egg_func)
    {
        mClosedDelegate = closed_func;
        mPlaceEggDelegate = place_egg_func;
    }

    public void SetWorldEgg()
    {
        if (UIManager.Open(UI_CALL_DEFINITION.WORLD_EGG) is not UIWorldEggManager window) return;
        window.GetWindowMenuController().SetReturn(UI_CALL_DEFINITION.WORLD_EGG, () => mClosedDelegate?.Invoke());
        var eggs = window.GetWorldEggController();
        eggs.SetEggList();
        eggs.SetFunctions(land_id =>
        {
            LoadLand(land_id);
            UIManager.Close(UI_CALL_DEFINITION.WORLD_EGG);
            mPlaceEggDelegate?.Invoke(land_id);
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03);
        });
    }

    /// <summary>Lets the land load while the player looks for its place.</summary>
    private static void LoadLand(int land_id)
    {
        var resource = CWorldLandResourceData.GetData(CWorldLandData.GetData(land_id).mLandResourceId);
        ResourceLoader.Load(resource.mEggResourcePath);
        ResourceLoader.Load(resource.mPrefabPath);
    }
}

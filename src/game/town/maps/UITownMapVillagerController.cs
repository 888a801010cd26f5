/*
 * Fills the map of villagers' houses: SetupMap draws the base, takes the sites that the town's
 * progress admits, and puts a row on each point whose site has a building. A tap on a row passes
 * the site's id to the caller's delegate; the close button only closes the window.
 */
namespace Quorel;

/// <summary>Shows the villagers' houses with the signs of those who live there.</summary>
public sealed class UITownMapVillagerController : UITownPictureController
{
    [Child("HomePoint")] private readonly SceneObject mTransformMapObjectParent = null!;
    [Child("Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;

    /// <summary>Receives the site of the house to which the player goes.</summary>
    public delegate void DecideDelegate(int villager_anchor_id);

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerClose.SetListenerOnClick(static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.TOWN_MAP_VILLAGER));
    }

    public void SetupMap(DecideDelegate? decide_func)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        foreach (var (site, point) in TakeSites(mTransformMapObjectParent, SetupBase()))
        {
            var house = player.GetBuildingParam(site);
            // A negative id means that nothing is built; TakeSites has already cleared the point,
            // so it stays bare.
            if (house.mBuildingId < 0) continue;
            UIManager.MakeRow<UIVillagerMapObjectController>(UIVillagerMapObjectController.Template, point)
                .Show(house, () => decide_func?.Invoke(site));
        }
    }
}

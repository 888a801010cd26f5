/*
 * Shows one house on the villagers' map from the player's record of its site: the building's
 * picture, the sign of the species living there, and a button. The caller supplies what a tap
 * does.
 */
namespace Quorel;

/// <summary>A villager's house on the map. While nobody lives there, or only a scaffold stands, the door stays shut.</summary>
[Template(Template)]
public sealed class UIVillagerMapObjectController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_VillagerMap_Object";

    [Child("Button_House", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03)]
    private readonly UIButtonController mButtonControllerHouse = null!;
    [Child("Icon_Home")] private readonly Image mImageHouse = null!;
    [Child("Icon_Nameplate")] private readonly Image mImageNameplate = null!;

    public void Show(PlayerTownBuildingParameter house, Action touched)
    {
        bool isInhabited = house.mCharacterSpeciesId >= 0;
        mImageHouse.ShowBuilding(house.StandingId);
        // A negative species id means that nobody lives here; the species table is then not asked,
        // and the nameplate gets null instead of a sprite.
        mImageNameplate.Show(isInhabited ? UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(
            CCharacterSpeciesEnum.GetData(house.mCharacterSpeciesId).mSignboardIconName) : null);
        mButtonControllerHouse.SetInteractable(isInhabited && house.StandingId >= 0);
        mButtonControllerHouse.SetListenerOnClick(touched);
    }
}

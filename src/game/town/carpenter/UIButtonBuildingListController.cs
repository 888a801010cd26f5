/*
 * Fills one entry of the list with a house's picture, name and colours, and hands touches to the
 * caller's action. Show sets up the whole entry, while SetActiveCursor can later change the mark
 * of the chosen house alone.
 */
using static Quorel.DefineColor;

namespace Quorel;

/// <summary>A house in the carpenter's catalogue.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_BuildingList")]
public sealed class UIButtonBuildingListController : UIWindowController
{
    [Child("Button")] private readonly UIButtonController mButtonController = null!;
    [Child("Button/Sprite_Cursor")] private readonly SceneObject mCursor = null!;
    [Child("Button/Icon_Home")] private readonly Image mImageIcon = null!;
    [Child("Button/Sprite_Circle")] private readonly Image mImageSpriteCircle = null!;
    [Child("Button/Text_Name")] private readonly Text mTextName = null!;

    /// <param name="isAffordable">Else it is grey, but can still be looked at.</param>
    public void Show(int building_id, bool isAffordable, bool isChosen, Action touched)
    {
        // The picture has to be loaded beforehand, for instance with Carpentry.LoadPicture, as
        // this only displays it.
        mImageIcon.ShowBuilding(building_id);
        mImageIcon.Colour = isAffordable ? BUILD_ICON_ENABLE : BUILD_ICON_DISABLE;
        mImageSpriteCircle.Colour = isAffordable ? BUILD_ICON_CIRCLE_ENABLE : BUILD_ICON_CIRCLE_DISABLE;
        // A building without a name gets an empty text instead of null.
        mTextName.Value = Names.TownBuilding(building_id) ?? "";
        SetActiveCursor(isChosen);
        mButtonController.SetListenerOnClick(touched);
    }

    public void SetActiveCursor(bool value) => mCursor.IsActive = value;
}

/*
 * Fills the window once with what doesn't depend on the number, such as name, size and pieces
 * owned, and leaves the rest to a callback of the quantity control. That callback works out
 * materials, price and room for the number it is given, and from them whether the create button
 * can be pressed. The decision itself goes to the caller with the number chosen.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// A piece of furniture that the player wants to have made, what it takes, and how many it shall be. It can be decided while the
/// player has coins and materials for so many, and room to keep them.
/// </summary>
[Child("Thing/Have/Text_Title", Text = ID_UI_TEXT_0000027)]
[Child("Thing/Size/Text_Title", Text = ID_UI_TEXT_0000026)]
[Child("Bill/Text_Title", Text = ID_UI_TEXT_0000021)]
[Child("Bill/Button_Create/Text_Button", Text = ID_UI_TEXT_0000025)]
public sealed class UIFurnitureConfirmationController : UIWindowController
{
    /// <summary>
    /// Bounds the number asked for in one go; how many the player may own is checked apart from it,
    /// against ITEM_MAX.
    /// </summary>
    private const int MostMade = 999;

    [Child("Thing/Text_ItemName")] private readonly Text mTextName = null!;
    [Child("Thing/Size/Text_Number")] private readonly Text mTextSize = null!;
    [Child("Thing/Have/Text_Number")] private readonly Text mTextHave = null!;
    [Child("Thing/Sprite_Favorite")] private readonly Image mImageFavorite = null!;
    [Child("Thing/Icon_Item")] private readonly Image mImageIcon = null!;
    [Child("Bill/Money/Text_Value")] private readonly Text mTextMoney = null!;
    [Child("Bill/Material_", Count = 6)] private readonly UICarpenterMaterialController[] mListDevItem = null!;
    [Child("Bill/Count")] private readonly UIQuantityController mCount = null!;
    [Child("Bill/Button_Create")] private readonly UIButtonController mButtonControllerCreate = null!;

    public delegate void DecideDelegate(int layout_obj_num);

    public void SetFurniture(int layout_obj_id, DecideDelegate decide_func, Action<int> item_hint_func)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var piece = CLayoutObjectData.GetData(layout_obj_id);
        var icons = UIManager.AtlasManager;
        string times = UIManager.GetCommonUIText(ID_UI_TEXT_0001004);
        // Counted once, in colour 0, and used by the callback below for as long as the window
        // shows this piece. After a change in the player's stock, SetFurniture has to be called
        // again.
        int owned = player.GetLayoutObjectNum(layout_obj_id, 0);
        mTextName.Value = Names.Furniture(layout_obj_id) ?? "";
        mTextSize.Value = piece.mSizeX + times + piece.mSizeZ;
        mTextHave.Value = times + owned;
        UIConfirmationController.ShowFavourite(mImageFavorite, player.IsFavoriteFurniture(layout_obj_id, 0));
        mImageIcon.Show(icons.GetFurnitureIcon(layout_obj_id, 0), icons.GetFurnitureIconMaterial(layout_obj_id));
        // The number is read at the click, so the button follows the quantity control without
        // being set up again.
        mButtonControllerCreate.SetListenerOnClick(() => decide_func(mCount.Number));
        mCount.Setup(UI_TEXT_MATERIAL_CREATE_NUM, MostMade, num =>
        {
            var materials = FurnitureCraft.MaterialsOf(piece, num);
            for (int i = 0; i < mListDevItem.Length; i++)
            {
                // A piece that takes two materials shows the first two of the six places and hides
                // the other four.
                mListDevItem[i].Object.IsActive = i < materials.Count;
                if (i < materials.Count) mListDevItem[i].Show(materials[i], item_hint_func);
            }
            // Reckoned as long, because a dear piece times 999 can go beyond int.
            long price = (long)piece.mDevMoney * num;
            // Both limits are inclusive: the player may spend his last coin, and may end with
            // exactly ITEM_MAX pieces.
            bool isAffordable = player.GetGold() >= price, isAllowed = owned + num <= DefineCommon.ITEM_MAX;
            mTextMoney.Value = price.ToString("#,0");
            mTextMoney.Colour = isAffordable ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
            mCount.ShowAllowed(isAllowed);
            mButtonControllerCreate.SetInteractable(
                isAffordable && isAllowed && materials.TrueForAll(PlayerManager.GetPlayerDataManager()!.HasEnough));
        });
    }
}

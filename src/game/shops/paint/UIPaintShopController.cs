using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// A piece of furniture before and after, the other colours that there are of it, and how many shall be painted. What stands in a
/// room stays as it is.
/// </summary>
[Child("Size/Text_Title", Text = ID_UI_TEXT_0000026)]
[Child("Before/Text_Title", Text = ID_UI_TEXT_0505002)]
[Child("After/Text_Title", Text = ID_UI_TEXT_0505003)]
[Child("Color/Text_Title", Text = ID_UI_TEXT_0505004)]
[Child("Button_Create/Text_Button", Text = ID_UI_TEXT_0505001)]
public sealed class UIPaintShopController : UIWindowController
{
    /// <summary>Colours in which a piece can come.</summary>
    private const int Looks = 4;

    [Child("Text_ItemName")] private readonly Text mTextName = null!;
    [Child("Sprite_Favorite")] private readonly Image mImageFavorite = null!;
    [Child("Size/Text_Number")] private readonly Text mTextSize = null!;
    [Child("Money/Text_Value")] private readonly Text mTextMoney = null!;
    [Child("Before")] private readonly UIPaintedController mBefore = null!;
    [Child("After")] private readonly UIPaintedController mAfter = null!;
    [Child("Color/Toggle_", Count = Looks - 1)] private readonly UIPaintController[] mArrayColorToggle = null!;
    [Child("Count")] private readonly UIQuantityController mCount = null!;
    [Child("Button_Create")] private readonly UIButtonController mButtonControllerDecide = null!;
    private int mLayoutObjectId, mColorNumDest;

    /// <param name="color_num">The new colour.</param>
    public delegate void DecideDelegate(int layout_obj_id, int color_num, int create_num);

    /// <param name="color_num">The colour that it has.</param>
    public void SetFurniture(int layout_obj_id, int color_num)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var piece = CLayoutObjectData.GetData(layout_obj_id);
        mLayoutObjectId = layout_obj_id;
        mTextName.Value = Names.Furniture(layout_obj_id) ?? "";
        mTextSize.Value = piece.mSizeX + UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + piece.mSizeZ;
        UIConfirmationController.ShowFavourite(mImageFavorite, player.IsFavoriteFurniture(layout_obj_id, 0));
        mBefore.Show(layout_obj_id, color_num);

        int paints = 0, free = player.GetLayoutObjectNumNotIncludedPlaced(layout_obj_id, color_num);
        foreach (var paint in mArrayColorToggle) paint.Hide();
        for (int colour = 0; colour < Looks; colour++)
        {
            if (colour == color_num || !IsExistColor(layout_obj_id, colour)) continue;
            int chosen = colour;
            if (paints == 0) mColorNumDest = chosen;
            mArrayColorToggle[paints].Show(layout_obj_id, chosen, paints == 0, () => Choose(chosen));
            paints++;
        }
        bool isPossible = paints > 0 && free > 0;
        mCount.Setup(UI_TEXT_MATERIAL_CREATE_NUM, isPossible ? free : 0, ShowDeal);
        if (isPossible) Choose(mColorNumDest);
        else mAfter.ShowNothing();
    }

    public void SetFunctions(DecideDelegate decide_func) =>
        mButtonControllerDecide.SetListenerOnClick(() => decide_func(mLayoutObjectId, mColorNumDest, mCount.Number));

    /// <summary>Whether a piece comes in a colour, and there is a picture of it.</summary>
    public static bool IsExistColor(int layout_obj_id, int color_num) =>
        UIManager.ColourOf(layout_obj_id, color_num) >= 0
        && UIManager.AtlasManager.GetFurnitureIcon(layout_obj_id, color_num) is not null;

    private void Choose(int colour)
    {
        mColorNumDest = colour;
        mAfter.Show(mLayoutObjectId, colour);
        ShowDeal(mCount.Number);
    }

    /// <summary>Shows the price, and whether the player can pay it and has room for so many of the new colour.</summary>
    private void ShowDeal(int num)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        long price = (long)CLayoutObjectData.GetData(mLayoutObjectId).mColorMoney * num;
        bool isAffordable = player.GetGold() >= price;
        bool isAllowed = player.GetLayoutObjectNum(mLayoutObjectId, mColorNumDest) + num <= DefineCommon.ITEM_MAX;
        mTextMoney.Value = price.ToString();
        mTextMoney.Colour = isAffordable ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
        mCount.ShowAllowed(isAllowed);
        mButtonControllerDecide.SetInteractable(num > 0 && isAffordable && isAllowed);
    }
}

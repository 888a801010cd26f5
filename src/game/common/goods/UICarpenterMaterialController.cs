namespace Quorel;

/// <summary>
/// One of the materials that a building, a piece of furniture or a recipe needs: how many, how many the player has, and where to find
/// more.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "Parts/material")]
public sealed class UICarpenterMaterialController : UIWindowController
{
    [Child("Icon_Item")] private readonly Image mImageItem = null!;
    [Child("Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Text_Quantity")] private readonly Text mTextPossessionNum = null!;
    [Child("Button_Hint")] private readonly UIButtonController mButtonControllerHint = null!;

    public void Show(UserItem material, Action<int> item_hint_func)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var icons = UIManager.AtlasManager;
        int item = material.item_id;
        mImageItem.Show(icons.GetItemIcon(item), icons.GetItemIconMaterial(item));
        mImageItem.Colour = player.IsDiscovered(CPictureBookData.PICTURE_BOOK.ITEM, item)
            ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
        mTextItemName.Value = Names.Item(item) ?? "";
        mTextPossessionNum.Value = Figures.OutOf(player.GetItemParamById(item).mCount, material.num);
        mTextItemName.Colour = mTextPossessionNum.Colour =
            player.HasEnough(material) ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
        mButtonControllerHint.SetListenerOnClick(() => item_hint_func(item));
    }
}

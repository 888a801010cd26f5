using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>Something that a thing is made of, and how many are needed. A touch opens its own page.</summary>
public sealed class UIPictureBookMaterialController : UIWindowController
{
    [Child] private readonly UIButtonController mButtonController = null!;
    [Child("Icon_Item")] private readonly Image mImageIcon = null!;
    [Child("Text_ItemName")] private readonly Text mTextName = null!;
    [Child("Text_Quantity")] private readonly Text mTextQuantity = null!;

    /// <param name="is_known">Whether it counts as discovered; what isn't has no page to open.</param>
    public void SetStatus(int item_id, int num, bool is_known, Action<int> open)
    {
        Object.IsActive = item_id >= 0 && num > 0;
        if (!Object.IsActive) return;
        mImageIcon.ShowEntry(PICTURE_BOOK.ITEM, item_id);
        mImageIcon.Colour = is_known ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
        mButtonController.SetListenerOnClick(is_known ? () => open(item_id) : null);
        mTextName.Value = Names.Item(item_id) ?? "";
        mTextQuantity.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001004) + num;
    }
}

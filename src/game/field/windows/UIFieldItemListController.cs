using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>How many of each kind of thing have been picked up. A touch anywhere closes the list once it has slid in.</summary>
[Child("Text_Title", Text = UI_TEXT_FIELD_CONFIRMATION_ITEM)]
public sealed class UIFieldItemListController : UIWindowController
{
    private const int RowMax = 10;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Item_", Count = RowMax)] private readonly SceneObject[] mRows = null!;
    [Child("Item_", Count = RowMax, Then = "/Icon_ItemCategory")] private readonly Image[] mListImageIconItemCategory = null!;
    [Child("Item_", Count = RowMax, Then = "/Text_Num")] private readonly Text[] mListTextNum = null!;
    private readonly List<ItemCategoryParameter> mListItemCategoryParam = [];
    private Action? mFuncClose;

    /// <summary>A kind of things, and how many of it were picked up.</summary>
    public record struct ItemCategoryParameter(CItemCategoryData.ITEM_CATEGORY mItemCategory, int mItemNum);

    /// <param name="canvas_no">0 over the board, 1 over another window.</param>
    public void Open(List<int> list_item_id, int canvas_no)
    {
        Object.SetParent(UIManager.GetMaskPanel(canvas_no));
        Object.MoveToFront();
        Count(list_item_id);
        for (int i = 0; i < RowMax; i++)
        {
            mRows[i].IsActive = i < mListItemCategoryParam.Count;
            if (!mRows[i].IsActive) continue;
            var (category, count) = mListItemCategoryParam[i];
            mListImageIconItemCategory[i].Show(
                UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(CItemCategoryData.GetData((int)category).mAtlasName));
            mListTextNum[i].Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + count;
        }
        Object.IsActive = true;
    }

    /// <summary>Slides in at the left edge.</summary>
    public void SetStateLeft() => mAnimator.Play("UI_Field_ItemList_Controller_Left", 0, 0);

    /// <summary>Slides in at the right edge.</summary>
    public void SetStateRight() => mAnimator.Play("UI_Field_ItemList_Controller_Right", 0, 0);

    public void SetFuncClose(Action? action) => mFuncClose = action;

    protected override void OnStep()
    {
        if (mAnimator.NormalisedTime < 1 || !InputManager.IsClick(0)) return;
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.FIELD_ITEM_LIST);
        mFuncClose?.Invoke();
    }

    /// <summary>Kinds stand in the order in which the first of each was found.</summary>
    private void Count(List<int> items)
    {
        mListItemCategoryParam.Clear();
        foreach (int item in items)
        {
            var category = (CItemCategoryData.ITEM_CATEGORY)CItemData.GetData(item).mItemCategory;
            int known = mListItemCategoryParam.FindIndex(entry => entry.mItemCategory == category);
            if (known < 0) mListItemCategoryParam.Add(new(category, 1));
            else mListItemCategoryParam[known] = new(category, mListItemCategoryParam[known].mItemNum + 1);
        }
    }
}

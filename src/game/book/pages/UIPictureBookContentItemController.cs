/*
 * Fills the page of an item in one of four layouts, chosen by its category. Common parts come
 * first: icon, name, description and the lands where it is collected. Seeds and fruits then also
 * get their growing time and a partner, the item at the other end of the growth. Lands lead to egg
 * pages and a discovered partner to its own item page, both through Jump in the base class.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CItemCategoryData.ITEM_CATEGORY;
using static Quorel.CPictureBookData;
using static Quorel.CUiCommonAtlasData;

namespace Quorel;

/// <summary>The page of an item: where it is found, or what it grows from or into.</summary>
[Child("Right/Place/Text_Title", Text = UI_TEXT_PICTURE_BOOK_PLACE)]
public sealed class UIPictureBookContentItemController : UIPictureBookContentControllerBase
{
    [Child("Left/SeedArrow")] private readonly Image mImageIconSeedArrow = null!;
    [Child("Left/Button_Seed")] private readonly UIButtonController mButtonControllerSeed = null!;
    [Child("Left/Button_Seed/Icon_ItemCategory")] private readonly Image mImageItemCategorySeed = null!;
    [Child("Left/Button_Seed/Text_Title")] private readonly Text mTextTitleSeed = null!;
    [Child("Left/Button_Seed/Icon_Item")] private readonly Image mImageIconItemSeed = null!;
    [Child("Left/Button_Seed/Text_Name")] private readonly Text mTextNameSeed = null!;
    /// <summary>
    /// Six places for the six stage numbers of an item's row; the two have to change together.
    /// </summary>
    [Child("Right/Place/List/Button_Place_", Count = 6)] private readonly UIPictureBookPlaceController[] mPlaces = null!;
    [Child("Right/Place/Text_Nothing")] private readonly SceneObject mNothing = null!;
    [Child("Right/Special/Text_Message")] private readonly Text mTextDescriptionRightSpecial = null!;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.ITEM;

    protected override void SetStatus(int id)
    {
        var item = CItemData.GetData(id);
        var category = (CItemCategoryData.ITEM_CATEGORY)item.mItemCategory;
        // The tab is a coarser grouping read from the category's row, and it decides the layout
        // only when the category itself doesn't.
        var tab = (CItemTabCategoryData.ITEM_TAB_CATEGORY)CItemCategoryData.GetData(item.mItemCategory).mItemTabCategory;
        // The result completes the animation's name, so each word has to match a state of the
        // animator. A BUD gives Seed whatever its tab; a category not named here gives Special in
        // the tab OTHERS and Item in other tabs.
        string look = category switch
        {
            POTATO or JEWEL => "Fruit",
            BUD or SEED => "Seed",
            _ => tab == CItemTabCategoryData.ITEM_TAB_CATEGORY.OTHERS ? "Special" : "Item",
        };
        mAnimator.Play("UI_PictureBook_Content_Controller_" + look, 0, 0);
        mImageIconCategory.Show(UIManager.AtlasManager.GetItemCategoryIcon(id));
        mImageIconMain.ShowEntry(PICTURE_BOOK.ITEM, id);
        mTextName.Value = Names.Item(id) ?? "";
        // Cleared for all items, since the growing time is written further down for seeds and
        // fruits alone.
        mTextNameSub.Value = "";
        // Both pages get the description, whichever layout is playing, so no case is needed here.
        mTextDescriptionLeft.Value = mTextDescriptionRightSpecial.Value =
            CItemDescriptionText.GetData(item.mItemDescriptionId).mItemDescription ?? "";
        // A land's number is also its egg's, so it can be passed on as an entry of the egg book.
        UIPictureBookPlaceController.Show(mPlaces, mNothing, land => Jump(PICTURE_BOOK.EGG, land),
            item.mCollectingStageId1, item.mCollectingStageId2,
            item.mCollectingStageId3, item.mCollectingStageId4, item.mCollectingStageId5, item.mCollectingStageId6);
        // The growth row is read only past this point; the growth number of other items isn't
        // used.
        if (category is not (BUD or SEED or POTATO or JEWEL)) return;

        var growth = CItemGrowthData.GetData(item.mItemGrowthId);
        mTextNameSub.Value = Figures.Minutes(growth.mGrowthTime);
        // The same icon serves both ends of a growth: the leaf for BUD and POTATO, the rock for
        // SEED and JEWEL.
        mImageIconSeedArrow.Show(UIManager.AtlasManager.GetSpriteFromCommonAtlas(category is BUD or POTATO
            ? ICON_COMMON.SPRITE_SEED_LEAF_PICTURE_BOOK
            : ICON_COMMON.SPRITE_SEED_ROCK_PICTURE_BOOK));
        // One growth row is read in both directions. From a seed the partner is the row's first
        // result, from a fruit it is the row's seed.
        SetPartner(category is BUD or SEED ? growth.mDestItemId1 : growth.mSeedItemId);
    }

    /// <summary>Shows what a seed becomes, or what a fruit comes from.</summary>
    private void SetPartner(int id)
    {
        var atlases = UIManager.AtlasManager;
        // Asks about the partner, not about the item whose page this is; name, picture and button
        // follow from it.
        bool isDiscovered = Player.IsDiscovered(PICTURE_BOOK.ITEM, id);
        string? name = Names.Item(id);
        mImageItemCategorySeed.Show(atlases.GetItemCategoryIcon(id));
        // The category's name and icon are shown even for an undiscovered partner; its own name
        // and picture are held back.
        mTextTitleSeed.Value = CItemCategoryNameText.GetData(CItemData.GetData(id).mItemCategory).mItemName ?? "";
        mTextNameSeed.Value = (isDiscovered ? name : UIManager.ConvertTextQuestionMark(name)) ?? "";
        // The question picture is passed with a material of its own, while a known item takes the
        // usual way of showing entries.
        if (isDiscovered) mImageIconItemSeed.ShowEntry(PICTURE_BOOK.ITEM, id);
        else mImageIconItemSeed.Show(atlases.GetItemIconQuestion(), atlases.GetItemIconQuestionMaterial());
        // An undiscovered partner gets no action, so its page can't be reached from here. Setting
        // null also replaces the action left by the entry shown before.
        mButtonControllerSeed.SetListenerOnClick(isDiscovered ? () => Jump(PICTURE_BOOK.ITEM, id) : null);
    }
}

/*
 * Fills the panel on which the player confirms a planting. SetupSeed follows the item to its
 * growth data and from there to the fruit, then writes names, icons, counts and the time for both.
 * It changes no game data itself: the decide button only runs the callback, which in the garden is
 * DecideSeed.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;
using static Quorel.CUiCommonAtlasData.ICON_COMMON;

namespace Quorel;

/// <summary>
/// A bud or seed beside what it becomes, and the time between them. What the player has never had stays a secret.
/// </summary>
[Child("Seed/Text_Have", Text = ID_UI_TEXT_0000027)]
[Child("Fruit/Text_Title", Text = UI_TEXT_CONFIRMATION_ITEM_FRUIT)]
[Child("Fruit/Text_Have", Text = ID_UI_TEXT_0000027)]
[Child("Text_Time", Text = UI_TEXT_CONFIRMATION_TIME)]
[Child("Button_Decide/Text_Button", Text = ID_UI_TEXT_0000019)]
public sealed class UISanctuaryItemConfirmController : UIWindowController
{
    [Child("Seed/Text_Title")] private readonly Text mTextItemTitle = null!;
    [Child("Seed/Text_ItemName")] private readonly Text mTextName = null!;
    [Child("Seed/Text_Number")] private readonly Text mTextHave = null!;
    [Child("Seed/Icon_Item")] private readonly Image mImageIcon = null!;
    [Child("Icon_Favorite")] private readonly Image mImageFavorite = null!;
    [Child("Icon_District")] private readonly Image mImageDistrict = null!;
    [Child("Fruit/Text_ItemName")] private readonly Text mTextFruitName = null!;
    [Child("Fruit/Text_Number")] private readonly Text mTextFruitHave = null!;
    [Child("Fruit/Icon_Item")] private readonly Image mImageIconFruit = null!;
    [Child("Time/Text_Value")] private readonly Text mTextTime = null!;
    [Child("Button_Decide")] private readonly UIButtonController mButtonControllerDecide = null!;

    /// <summary>What a tutorial points at.</summary>
    public SceneObject GetButtonDecide() => mButtonControllerDecide.Object;

    /// <summary>
    /// Expects an item with growth data, since the fruit and the time both come from it. The
    /// district changes only the title and the small icon.
    /// </summary>
    public void SetupSeed(int item_id, DefineSanctuary.SANCTUARY_DISTRICT sanctuary_district, Action decide_func)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var icons = UIManager.AtlasManager;
        var growth = CItemGrowthData.GetData(CItemData.GetData(item_id).mItemGrowthId);
        // The same field gives the plot its outcome in DecideSeed, so the fruit shown here is the
        // one that will be harvested.
        int fruit = growth.mDestItemId1;
        bool isFarm = sanctuary_district == DefineSanctuary.SANCTUARY_DISTRICT.FARM;
        mTextItemTitle.Value = UIManager.GetCommonUIText(isFarm ? UI_TEXT_CONFIRMATION_ITEM_SEED_01 : UI_TEXT_CONFIRMATION_ITEM_SEED_02);
        mImageDistrict.Show(icons.GetSpriteFromCommonAtlas(isFarm ? SPRITE_SEED_LEAF : SPRITE_SEED_ROCK));
        mImageFavorite.Show(icons.GetSpriteFromCommonAtlas(player.IsFavoriteItem(item_id) ? SPRITE_STAR_ON_02 : SPRITE_STAR_OFF_02));
        mTextName.Value = Names.Item(item_id) ?? "";
        mTextHave.Value = CountOf(item_id);
        mImageIcon.Show(icons.GetItemIcon(item_id), icons.GetItemIconMaterial(item_id));

        // Goes by the fruit's entry in the picture book and not by the count, so a fruit that was
        // found and used up is still shown openly.
        bool isKnown = player.IsDiscovered(PICTURE_BOOK.ITEM, fruit);
        // An unknown fruit has its name turned into question marks. A missing name ends as an
        // empty text in both cases.
        mTextFruitName.Value = isKnown ? Names.Item(fruit) ?? "" : UIManager.ConvertTextQuestionMark(Names.Item(fruit)) ?? "";
        // The count is shown even for an unknown fruit; only its name and icon are hidden.
        mTextFruitHave.Value = CountOf(fruit);
        // Icon and material are chosen as a pair, so the question mark doesn't get the material of
        // the hidden item and give it away.
        if (isKnown) mImageIconFruit.Show(icons.GetItemIcon(fruit), icons.GetItemIconMaterial(fruit));
        else mImageIconFruit.Show(icons.GetItemIconQuestion(), icons.GetItemIconQuestionMaterial());
        // The value is in minutes, and DecideSeed multiplies the same field by 60, so a change of
        // unit has to be made in both places.
        mTextTime.Value = Figures.Minutes(growth.mGrowthTime);
        // The press doesn't close the panel; the garden does that in SetStateSeedDecideEffect,
        // once the seed is planted.
        mButtonControllerDecide.SetListenerOnClick(decide_func);

        // Joins the common label and the number held, so a count of 3 gives the label followed by
        // 3.
        string CountOf(int item) => UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + player.GetItemParamById(item).mCount;
    }
}

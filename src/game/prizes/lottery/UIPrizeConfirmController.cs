/*
 * Fills the window that shows what the lottery can give. SetUpPrizeList picks the rows, hides the
 * places left over, colours the balls and adds a second item where a row has one. For the main
 * prize it calls SetPrize, which chooses icon and text by the prize's kind. Materials of the balls
 * are only looked up here, not loaded.
 */
using static Quorel.CCommonCategoryObjectData;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CLotteryPrizeList;

namespace Quorel;

/// <summary>The first six prizes of the prize list.</summary>
[Child("Title/Text_Title", Text = ID_UI_TEXT_0506004)]
public sealed class UIPrizeConfirmController : UIWindowController
{
    private const int PRIZE_MAX = 6;

    [Child("Button_Close", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;
    [Child("Prize_", Count = PRIZE_MAX)] private readonly SceneObject[] mPrizes = null!;
    [Child("Prize_", Count = PRIZE_MAX, Then = "/Icon_Ball")] private readonly Image[] mBalls = null!;
    [Child("Prize_", Count = PRIZE_MAX, Then = "/Lines/Item/Icon_Item")] private readonly Image[] mPrizeImage = null!;
    [Child("Prize_", Count = PRIZE_MAX, Then = "/Lines/Item/Text_ItemName")] private readonly Text[] mPrizeText = null!;
    [Child("Prize_", Count = PRIZE_MAX, Then = "/Lines/Item_Sub")] private readonly SceneObject[] mSubPrizes = null!;
    [Child("Prize_", Count = PRIZE_MAX, Then = "/Lines/Item_Sub/Icon_Item")] private readonly Image[] mSubPrizeImage = null!;
    [Child("Prize_", Count = PRIZE_MAX, Then = "/Lines/Item_Sub/Text_ItemName")] private readonly Text[] mSubPrizeText = null!;

    private static UIAtlasManager Atlases => UIManager.AtlasManager;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerClose.SetListenerOnClick(static () => UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOTTERY_PRIZE_CONFIRM));
    }

    public void SetUpPrizeList()
    {
        // Rows with a negative kind are dropped before counting, so they use up no place: if the
        // second of eight rows has kind -1, the first and the third to seventh are shown. Nothing
        // is sorted; the order is that in which the dictionary yields its values.
        SLotteryPrizeList[] rows =
            [.. CLotteryPrizeList.mLotteryPrizeListStructDic.Values.Where(static row => row.mPrizeKind >= 0).Take(PRIZE_MAX)];
        for (int i = 0; i < PRIZE_MAX; i++)
        {
            // Each place is set either way, so filling the window again leaves no old row
            // standing. With four rows, places 0 to 3 show and 4 and 5 are hidden.
            mPrizes[i].IsActive = i < rows.Length;
            if (i >= rows.Length) continue;
            var row = rows[i];
            // A ball whose material isn't found is shown white.
            mBalls[i].Colour = LotteryPrize.PaintOf(row.mBallID)?.Colour ?? Colour.White;
            SetPrize(mPrizeImage[i], mPrizeText[i], row);
            // A negative id means there is no second prize; 0 is a valid id. The second prize is
            // treated as an item, whatever the kind of the first.
            mSubPrizes[i].IsActive = row.mPrizeItemID2 >= 0;
            if (row.mPrizeItemID2 < 0) continue;
            mSubPrizeImage[i].ShowEntry(CPictureBookData.PICTURE_BOOK.ITEM, row.mPrizeItemID2);
            mSubPrizeText[i].Value = Figures.Counted(Names.Item(row.mPrizeItemID2), row.mNum2);
        }
    }

    private static void SetPrize(Image image, Text text, SLotteryPrizeList row)
    {
        // A kind that matches no case, or furniture with both ids negative, leaves the image and
        // text as they were.
        switch ((CATEGORY_OBJECT)row.mPrizeKind)
        {
            case CATEGORY_OBJECT.ITEM:
                image.ShowEntry(CPictureBookData.PICTURE_BOOK.ITEM, row.mPrizeItemID1);
                text.Value = Figures.Counted(Names.Item(row.mPrizeItemID1), row.mNum1);
                break;
            // A single piece goes before a series: if both ids are 0 or more, this case wins.
            case CATEGORY_OBJECT.FURNITURE when row.mPrizeLayOutObjID >= 0:
                image.ShowEntry(CPictureBookData.PICTURE_BOOK.FURNITURE, row.mPrizeLayOutObjID);
                text.Value = Figures.Counted(Names.Furniture(row.mPrizeLayOutObjID), row.mNum1);
                break;
            case CATEGORY_OBJECT.FURNITURE when row.mPrizeLayOutObjSeriesID >= 0:
                var series = CLayoutObjectSeriesData.GetData(row.mPrizeLayOutObjSeriesID);
                // One atlas name leads to both sprite and material, so a series that is given as a
                // prize must have one.
                image.Show(Atlases.GetSpriteFromFurnitureAtlasByName(series.mIconAtlasName!),
                    Atlases.GetMaterialFromFurnitureIconMaterial(series.mIconAtlasName!));
                text.Value =
                    Figures.Counted(CLayoutObjectSeriesNameText.GetData(series.mLayoutObjSeriesNameId).mLayoutObjectSeriesName, row.mNum1);
                break;
            // Cards are shown without a number; mNum1 isn't read here.
            case CATEGORY_OBJECT.CARD:
                image.Show(Atlases.GetSpriteFromEtcAtlas(CUiEtcAtlasData.ICON_ETC.ICON_COLLECTION_CARD));
                text.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0506009);
                break;
            // The text stands alone here, so its leading blanks are cut and its first letter is
            // raised: " abc" becomes "Abc". A blank text gives an empty one.
            case CATEGORY_OBJECT.COMMON_MATERIAL:
                image.Show(Atlases.GetSpriteFromEtcAtlasByName(
                    CItemTabCategoryData.GetData((int)CItemTabCategoryData.ITEM_TAB_CATEGORY.OTHERS).mAtlasName));
                // Elsewhere it follows the name of a category.
                text.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0506010).TrimStart() is [var first, .. var rest]
                    ? char.ToUpperInvariant(first) + rest : "";
                break;
            // This rests on the order of the enum: each kind after COMMON_MATERIAL, up to and
            // including COMMON_CHARGE_HEAL, must be one that CategoryOf can turn into an item
            // category.
            case var kind and > CATEGORY_OBJECT.COMMON_MATERIAL and <= CATEGORY_OBJECT.COMMON_CHARGE_HEAL:
                var category = CItemCategoryData.GetData(LotteryDrawing.CategoryOf(kind));
                image.Show(Atlases.GetSpriteFromEtcAtlasByName(category.mAtlasName));
                // The two texts are joined as they stand, so a space between them has to come from
                // the texts themselves.
                text.Value = CItemCategoryNameText.GetData(category.mItemCategoryNameId).mItemName
                    + UIManager.GetCommonUIText(ID_UI_TEXT_0506010);
                break;
        }
    }
}

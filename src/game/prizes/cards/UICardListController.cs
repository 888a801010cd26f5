/*
 * Lists the cards whose chapter is open and shows how many are complete. Initialize gives the
 * table its callbacks, one to prepare a cell and one to fill it; SetUpScrollView comes after it
 * and supplies the ids that the second callback reads.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>All cards there are, and how many of them are complete.</summary>
[Child("CardNum/Text_Card", Text = ID_UI_TEXT_0506005)]
public sealed class UICardListController : UIWindowController
{
    [Child("CardNum/Text_CardNum")] private readonly Text mCardNum = null!;
    [Child("Table_View")] private readonly UITableViewMultiController mTableView = null!;
    private int[] mListCardId = [];

    public override void Initialize()
    {
        base.Initialize();
        mTableView.Initialize();
        mTableView.Setup(
            static (_, cell) => cell.GetOrAdd<UICardCollectionController>().Initialize(),
            (index, cell) => cell.Get<UICardCollectionController>()!.SetCard(mListCardId[index]));
    }

    public void SetUpScrollView()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        // Must be set before SetData: the cell callback uses its index in this array, so the
        // length given there has to be this one's.
        mListCardId = [.. CCardCollectionData.mCardCollectionDataStructDic.Values
            .Where(static card => Chapter.IsOpen(card.mChapterId, card.mChapterIdEn)).Select(static card => card.mCARD_ID)];
        mTableView.SetData(mListCardId.Length, 0);
        int complete = player.GetListCardCollectionParam().Count(static card => card.CompleteCheck());
        mCardNum.Value = Figures.OutOf(complete, mListCardId.Length);
    }
}

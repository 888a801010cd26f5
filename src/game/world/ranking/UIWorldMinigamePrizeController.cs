/*
 * Shows one prize with its icon, its name with the amount, and the range of places that wins it.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A prize and the places that win it.</summary>
public sealed class UIWorldMinigamePrizeController : UIWindowController
{
    [Child("Item/Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Item/ItemIcon/Icon_Item")] private readonly Image mImageItemIcon = null!;
    [Child("Text_Rank")] private readonly Text mTextRank = null!;

    public void Show(in CFieldMinigameRankPrizeData.SFieldMinigameRankPrizeData prize)
    {
        prize.ShowIcon(mImageItemIcon);
        mTextItemName.Value = Figures.Counted(prize.Name(), prize.mPrizeNum);
        // The range starts at 1, as the reward window gives a prize to every rank up to mEndRank.
        // An mEndRank of 10 reads as 1, the joining text and rank 10; an mEndRank of 1 reads as
        // that rank alone.
        mTextRank.Value = (prize.mEndRank > 1 ? 1 + UIManager.GetCommonUIText(ID_UI_TEXT_0602003) : "")
            + MinigameTexts.Rank(prize.mEndRank);
    }
}

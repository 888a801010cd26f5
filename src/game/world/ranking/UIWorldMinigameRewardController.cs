/*
 * Shows the result of a finished minigame and hands over its prizes. SetRewardInfo picks the
 * prizes that the rank has earned, keeps them in won and makes a row for each. AddRewardItem later
 * gives out exactly that list, so SetRewardInfo must come first. The OK button only runs the close
 * action; it does not call AddRewardItem itself.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CFieldMinigameRankPrizeData;

namespace Quorel;

/// <summary>How the player did in a minigame that is over, and what that has won. The button gives it to them.</summary>
[Child("Card/Status/Text_RankTitle", Text = ID_UI_TEXT_0602006)]
[Child("Card/Status/Text_ScoreTitle", Text = ID_UI_TEXT_0602010)]
[Child("Card/Button_OK/Text_OK", Text = ID_UI_TEXT_0000004)]
public sealed class UIWorldMinigameRewardController : UIWindowController
{
    /// <summary>How the window comes, by the number of things in it.</summary>
    private static readonly string[] entrances =
    [
        "ler_In_01", "UI_Minigame_Reward_01_Controller_In_02", "UI_Minigame_Reward_01_Controller_In_03",
        "UI_Minigame_Reward_01_Controller_In_04", "UI_Minigame_Reward_01_Controller_In_05",
    ];

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Card/Title/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Card/Status/Text_Rank")] private readonly Text mTextRank = null!;
    [Child("Card/Status/Text_Score")] private readonly Text mTextScore = null!;
    [Child("Card/Scroll_View/Scroll_Contents")] private readonly SceneObject mParentScrllContents = null!;
    [Child("Card/Text_Period")] private readonly Text mTextPeriod = null!;
    [Child("Card/Comment/Text_Comment")] private readonly Text mTextComment = null!;
    [Child("Card/Text_Nothing", Text = ID_UI_TEXT_0602021)] private readonly Text mTextRewardNothing = null!;
    [Child("Card/Button_OK")] private readonly UIButtonController mUIButtonControllerOK = null!;
    /// <summary>
    /// Filled by SetRewardInfo and emptied once everything is handed over.
    /// </summary>
    private readonly List<SFieldMinigameRankPrizeData> won = [];
    private Action? mCloseAction;

    public override void Initialize()
    {
        base.Initialize();
        // The action is looked up at the click, so it may be set after Initialize.
        mUIButtonControllerOK.SetListenerOnClick(() => mCloseAction?.Invoke());
    }

    /// <summary>Runs when the player takes what there is.</summary>
    public void SetCloseAction(Action action) => mCloseAction = action;

    public void SetRewardInfo(int minigame_id, int rank, long high_score)
    {
        mTextTitle.Value = MinigameTexts.Title(minigame_id) + UIManager.GetCommonUIText(ID_UI_TEXT_0602017);
        mTextRank.Value = MinigameTexts.Rank(rank);
        mTextScore.Value = MinigameTexts.Score(high_score);
        mTextPeriod.Value = MinigameTexts.LastDay(minigame_id) + UIManager.GetCommonUIText(ID_UI_TEXT_0602023);
        mTextComment.Value = MinigameRank.GetCommentText(rank);
        won.Clear();
        // Each prize reaches from the first place down to mEndRank, so a good rank wins several.
        // With end ranks 1, 10 and 100, rank 3 wins the second and the third.
        won.AddRange(MinigamePrize.Of(minigame_id).Where(prize => rank <= prize.mEndRank));
        // Rows of an earlier call are removed, or the new ones would be added below them.
        mParentScrllContents.Clear();
        foreach (var prize in won)
        {
            var row = UIManager.MakeRow<UIWorldMinigameRewardItemController>(
                UIWorldMinigameRewardItemController.Template, mParentScrllContents);
            row.SetInfo(prize);
        }
        // One prize plays entrances[0], five play entrances[4]. With none, or with more than there
        // are names, no entrance is started.
        if (won.Count >= 1 && won.Count <= entrances.Length) mAnimator.Play(entrances[won.Count - 1], 0, 0);
        mTextRewardNothing.Object.IsActive = won.Count == 0;
    }

    /// <summary>Gives the player what is shown: first the things, through the server, then the furniture.</summary>
    /// <param name="given">Runs when everything is the player's.</param>
    public void AddRewardItem(Action given)
    {
        var items = new List<UserItem>();
        foreach (var prize in won)
        {
            // Furniture and series are passed over here and follow in AddRewardLayoutObj.
            if (prize.mPrizeItemID >= 0) items.Add(new() { item_id = prize.mPrizeItemID, num = prize.mPrizeNum });
        }
        // Without items there is nothing to ask the server for, so the furniture follows at once.
        // Otherwise the furniture and given wait until the request calls back.
        if (items.Count == 0) AddRewardLayoutObj(given);
        else PlayerManager.GetPlayerDataManager()!.NetworkRequestAddUserItems(items, () => AddRewardLayoutObj(given));
    }

    private void AddRewardLayoutObj(Action given)
    {
        foreach (var prize in won)
        {
            // Item prizes yield no pieces, so nothing is given twice. A series gives mPrizeNum of
            // each piece: 4 pieces with a number of 2 make 8.
            foreach (int piece in MinigamePrize.Furniture(prize))
                PlayerManager.GetPlayerDataManager()!.AddLayoutObject(piece, 0, prize.mPrizeNum);
        }
        // Emptied before given runs, so that a later call hands out nothing until SetRewardInfo
        // fills the list again.
        won.Clear();
        given();
    }
}

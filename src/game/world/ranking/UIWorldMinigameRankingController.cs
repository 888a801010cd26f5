/*
 * Shows a minigame's ranking as a table, with the player's own rank and score below it. Initialize
 * sets the table's callbacks, and SetInfo then stores two lists that run in parallel and tells the
 * table how many rows there are. UpdateTableView joins the two lists by index for each row. The
 * window fetches nothing itself: the toggle, the prize button and a touch on a row are passed on
 * to actions set from outside.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Who plays a minigame best, and where the player stands. A touch on a row shows that user's card.</summary>
[Child("Upper/Period/Text_Title", Text = ID_UI_TEXT_0602001)]
[Child("Under/Status/Text_RankTitle", Text = ID_UI_TEXT_0602006)]
[Child("Under/Status/Text_ScoreTitle", Text = ID_UI_TEXT_0602010)]
[Child("Under/Toggle_01/Text_Button", Text = ID_UI_TEXT_0602007)]
[Child("Under/Toggle_02/Text_Button", Text = ID_UI_TEXT_0602006)]
[Child("Under/Button_Reward/Text_Title", Text = ID_UI_TEXT_0602012)]
public sealed class UIWorldMinigameRankingController : UIWindowController
{
    [Child("List/Table_View")] private readonly UITableViewController mUITableViewController = null!;
    [Child("Upper/Title/Text_Title")] private readonly Text mTextMinigameName = null!;
    [Child("Upper/Period/Text_Period")] private readonly Text mTextPeriodTime = null!;
    [Child("Under/Button_Reward", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mUIButtonPrizeConfirm = null!;
    [Child("Under/Status/Text_Rank")] private readonly Text mTextRank = null!;
    [Child("Under/Status/Text_Score")] private readonly Text mTextScore = null!;
    /// <summary>
    /// The only toggle with a listener here; Toggle_02 just gets its caption.
    /// </summary>
    [Child("Under/Toggle_01", Sound = COMMON_SE_ENTER_01)] private readonly UIToggleController mToggleController01 = null!;
    [Child("Text_Nothing", Text = ID_UI_TEXT_0602015)] private readonly Text mTextListNothing = null!;
    /// <summary>
    /// Both lists share one index: entry i of the one belongs to entry i of the other.
    /// </summary>
    private IReadOnlyList<MinigameRankInfo> mListRankingInfo = [];
    private IReadOnlyList<UserInformation> mListRankingUserInformation = [];
    private OpenCardDelegate? mOpenCardAction;

    /// <summary>
    /// Hands over the whole lists with the touched index, so that the receiver can page on to the
    /// neighbours of that user.
    /// </summary>
    public delegate void OpenCardDelegate(
        IReadOnlyList<MinigameRankInfo> list_rank_info, IReadOnlyList<UserInformation> list_user_info, int index);

    public override void Initialize()
    {
        // The table needs its callbacks before SetInfo gives it a count.
        base.Initialize();
        mUITableViewController.Initialize();
        mUITableViewController.Setup(CreateTableView, UpdateTableView);
    }

    /// <summary>Runs when the player wants to see the prizes.</summary>
    public void SetAwardConfirmAction(Action action) => mUIButtonPrizeConfirm.SetListenerOnClick(action);

    /// <summary>Runs when a row is touched.</summary>
    public void SetOpenCardAction(OpenCardDelegate action) => mOpenCardAction = action;

    /// <param name="action">Hears whether the best are wanted, or else those around the player.</param>
    public void SetChangeToggleAction(Action<bool> action) => mToggleController01.SetListenerOnClick(action);

    /// <summary>The player's own record.</summary>
    /// <param name="rank">Below 1 for none.</param>
    public void SetUserInfo(FinishFieldStageMinigameScore record, int rank)
    {
        mTextScore.Value = MinigameTexts.Score(record.score);
        // A rank below 1 is replaced by a text of its own, while the score is written either way.
        mTextRank.Value = rank < 1 ? UIManager.GetCommonUIText(ID_UI_TEXT_0602016) : MinigameTexts.Rank(rank);
    }

    public void SetMinigameText(int minigame_id)
    {
        mTextMinigameName.Value = $"{MinigameTexts.Title(minigame_id)} {UIManager.GetCommonUIText(ID_UI_TEXT_0602002)}";
        mTextPeriodTime.Value = MinigameTexts.LastDay(minigame_id) + UIManager.GetCommonUIText(ID_UI_TEXT_0602022);
    }

    /// <summary>Fills the list with the ranks and, in the same order, whose they are.</summary>
    public void SetInfo(IReadOnlyList<MinigameRankInfo>? ranks, IReadOnlyList<UserInformation>? users, int start_index)
    {
        // If either list is null or empty, both are taken as empty. Ranks without users, or users
        // without ranks, thus show the notice instead of rows.
        bool isFilled = ranks is { Count: > 0 } && users is { Count: > 0 };
        (mListRankingInfo, mListRankingUserInformation) = isFilled ? (ranks!, users!) : ([], []);
        mTextListNothing.Object.IsActive = !isFilled;
        // The count comes from the users, so ranks must not be shorter. An empty list begins at 0,
        // whatever start_index says.
        mUITableViewController.SetData(mListRankingUserInformation.Count, isFilled ? start_index : 0);
    }

    /// <summary>
    /// Only adds and prepares the row; its contents and its click come with UpdateTableView, which
    /// relies on the component being there.
    /// </summary>
    private void CreateTableView(int index, SceneObject cell) =>
        cell.GetOrAdd<UIWorldMinigameRankingItemController>().Initialize();

    private void UpdateTableView(int index, SceneObject cell)
    {
        var row = cell.Get<UIWorldMinigameRankingItemController>()!;
        row.SetInfo(mListRankingInfo[index], mListRankingUserInformation[index]);
        // Set anew at each update, because the click must carry the index that the cell shows now.
        // The lists and the action are read at the click, and without an action nothing happens.
        row.SetOnClick(() => mOpenCardAction?.Invoke(mListRankingInfo, mListRankingUserInformation, index));
    }
}

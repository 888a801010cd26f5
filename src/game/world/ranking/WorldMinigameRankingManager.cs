using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Leads through the ranking of a minigame: the list, the cards and prizes that open from it, and the prizes of minigames that are
/// over, which the player finds here. Every way back to the list asks the server anew.
/// </summary>
public sealed class WorldMinigameRankingManager
{
    public const int START_TOP_RANK = 1, END_TOP_RANK = 50, USER_GAP_BEFORE_AND_AFTER = 24;

    /// <summary>From this place on the list begins a little above the player; before it, at the top.</summary>
    private const int FarDown = 7, RowsAbove = 2;

    private UIWorldMinigameRankingController? mUIWorldMinigameRankingController;
    private ReOpenLandDelegate? mClosedFunction;
    private int mCheckFieldStageMinigameId;

    /// <summary>Whether the best are shown, or else those around the player.</summary>
    private bool mIsToggle = true;

    public delegate void CloseDelegate();

    public delegate void ReOpenLandDelegate(CloseDelegate end_func);

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static string OwnId => Player.GetLastUserInformationPlayer()!.pseudo_user_id;

    /// <summary>Prizes that wait for the player, the next one first.</summary>
    private static List<FixedMinigameRankInfo> Waiting => Player.GetListNotReceivedRank();

    /// <param name="close_func">Leads back to where the ranking was opened, and then ends it.</param>
    public void SetClosedFunc(ReOpenLandDelegate close_func) => mClosedFunction = close_func;

    /// <summary>The minigame whose ranking is wanted.</summary>
    public void SetMinigameFieldId(int id) => mCheckFieldStageMinigameId = id;

    /// <summary>Asks for the ranking and shows it. The server last heard of the player at the title, perhaps before the naming.</summary>
    public void SetStateList() => Player.NetworkRequestUpdateUserInfo(AskForRanking);

    private void AskForRanking() => Player.NetworkRequestGetUserInfo(() =>
    {
        Player.NetworkRequestGetMinigamePersonalHighscore(
            mCheckFieldStageMinigameId, OwnId, USER_GAP_BEFORE_AND_AFTER, mIsToggle ? _ => ShowBest() : ShowNeighbours);
        if (Player.IsTutorialComplete(TUTORIAL_TYPE.TUTORIAL_MINIGAME01_RANKING_01)) return;
        new TutorialManager().Open(TUTORIAL_TYPE.TUTORIAL_MINIGAME01_RANKING_01, static () =>
        {
            Player.SetTutorialCompleteFlag(TUTORIAL_TYPE.TUTORIAL_MINIGAME01_RANKING_01, true);
            Player.SavePlayerData();
        }, false);
    });

    private void ShowBest() => Player.NetworkRequestGetTemporaryMinigameRanking(
        mCheckFieldStageMinigameId, START_TOP_RANK, END_TOP_RANK, true,
        result => Show(result.minigame_ranking, result.ranking_user_infos, 0));

    private void ShowNeighbours(TessilProtocolV1GetMinigamePersonalHighscoreResult result)
    {
        var ranks = result.minigame_ranking_before_and_after;
        int own = Player.GetMinigameRank();
        int place = own >= FarDown ? Array.FindIndex(ranks ?? [], r => r.rank == own) : -1;
        Show(ranks, result.ranking_user_infos, Math.Max(place - RowsAbove, 0));
    }

    private void Show(MinigameRankInfo[]? ranks, UserInformation[]? users, int start_index)
    {
        OpenRanking();
        mUIWorldMinigameRankingController!.SetInfo(ranks, users, start_index);
        CheckReceiveReward();
    }

    private void OpenRanking()
    {
        UIManager.Close(UI_CALL_DEFINITION.WORLD_EVENT_SELECTION);
        var window = UIManager.Open<UIWorldMinigameRankingManager>()!;
        // It stays until what lies behind it is there again.
        window.SetClosedFunc(
            () => mClosedFunction?.Invoke(static () => UIManager.Close(UI_CALL_DEFINITION.WORLD_MINIGAME_RANKING)));
        var ranking = window.GetUIWorldMinigameRankingController();
        if (!ranking.Is(mUIWorldMinigameRankingController))
        {
            mUIWorldMinigameRankingController = ranking;
            ranking.SetAwardConfirmAction(SetStateConfirmAward);
            ranking.SetOpenCardAction(SetStateCard);
            ranking.SetChangeToggleAction(isBest =>
            {
                mIsToggle = isBest;
                SetStateList();
            });
        }
        ranking.SetMinigameText(mCheckFieldStageMinigameId);
    }

    private void SetStateCard(IReadOnlyList<MinigameRankInfo> ranks, IReadOnlyList<UserInformation> users, int start_index)
    {
        SoundManager.PlaySE(COMMON_SE_PAGE);
        var cards = UIManager.Open<UIWorldMinigameCardManager>()!.GetUIFriendCardController();
        cards.SetFuncClose(() => BackToList(UI_CALL_DEFINITION.WORLD_MINIGAME_CARD));
        cards.SetInfo(ranks, users, start_index);
    }

    private void SetStateConfirmAward()
    {
        var prizes = UIManager.Open<UIWorldMinigamePrizeListManager>()!.GetUIWorldMinigamePrizeListController();
        prizes.SetCloseAction(() => BackToList(UI_CALL_DEFINITION.WORLD_MINIGAME_AWARD_CONFIRM));
        prizes.SetInfo(mCheckFieldStageMinigameId);
    }

    private void BackToList(UI_CALL_DEFINITION window)
    {
        UIManager.Close(window);
        SetStateList();
    }

    /// <summary>Looks whether minigames are over whose prizes the player hasn't fetched yet.</summary>
    private void CheckReceiveReward()
    {
        mUIWorldMinigameRankingController!.SetUserInfo(Player.GetMinigameHighscore() ?? new(), Player.GetMinigameRank());
        List<int> minigames = [.. CFieldStageMinigameData.mFieldStageMinigameDataStructDic.Keys];
        Player.NetworkRequestGetFixedMinigamePersonalResult(minigames, OwnId, () =>
        {
            if (Waiting.Count > 0) SetStateReward();
        });
    }

    private void SetStateReward()
    {
        var next = Waiting[0];
        var reward = UIManager.Open<UIWorldMinigameRewardManager>()!.GetUIWorldMinigameRewardController();
        reward.SetCloseAction(() => ReceiveReward(reward, next));
        reward.SetRewardInfo((int)next.minigame_id, (int)next.rank, next.high_score.score);
    }

    /// <summary>Fetches a prize. Only the first who asks gets it, so that nobody gets it twice.</summary>
    private void ReceiveReward(UIWorldMinigameRewardController reward, FixedMinigameRankInfo result) =>
        Player.NetworkRequestReceiveMinigameReward((int)result.minigame_id, isOwn =>
        {
            if (isOwn) reward.AddRewardItem(GoOn);
            else GoOn();

            void GoOn()
            {
                Waiting.Remove(result);
                UIManager.Close(UI_CALL_DEFINITION.WORLD_MINIGAME_REWARD);
                if (Waiting.Count > 0) SetStateReward();
                else SetStateList();
            }
        });
}

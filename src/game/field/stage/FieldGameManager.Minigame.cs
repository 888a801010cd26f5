/*
 * Sends the score of a dice minigame to the server and later fills the result window with it.
 * EnterScore comes first, when Settle runs at the end of play. Its two fields hold the outcome
 * until SetStateResult passes them to ShowScore.
 */
namespace Quorel;

/// <summary>The end of a dice minigame: the server enters its score in the ranking before the player sees it count up.</summary>
public partial class FieldGameManager
{
    private FinishFieldStageMinigameScore mScoreMinigame = null!;
    private bool mIsHighScoreUpdated;

    internal static void ShowScore(FinishFieldStageMinigameScore played, bool is_high_score_updated, Action finish)
    {
        var (steps, bonus, turns) = ((int)played.step, (int)played.bonus, (int)played.turn);
        int rank = Player.GetMinigameRank();

        var window = UIManager.Open<UIMinigameResult01Manager>()!.GetFieldResult01Controller();
        window.SetStepNum(steps);
        window.SetItemBonus(bonus);
        window.SetResult01(steps * bonus);
        window.SetTurnNum(turns);
        window.SetBonus(FieldPlayerManager.PointsOfTurn);
        window.SetResult02(turns * FieldPlayerManager.PointsOfTurn);
        window.SetTextScore((int)played.score);
        window.SetTextRank(rank);
        window.SetTextHighScore((int)(Player.GetMinigameHighscore()?.score ?? 0));
        window.SetHighScoreUpdated(is_high_score_updated);
        window.SetTextComment(rank);
        window.SetFuncFinish(finish);
    }

    private void EnterScore()
    {
        var played = mPlayerManager.mFieldPlayerParameter;
        // The bonus is one more than the item count, so a run without items still counts its
        // steps: 30 steps and 2 items show as 30 × 3 = 90.
        mScoreMinigame = new()
        {
            score = (uint)mPlayerManager.CalculateTotalScoreMinigame01(),
            step = (uint)played.mStepCountMinigame01,
            turn = (uint)played.mTurnCount,
            bonus = (uint)played.mItemCountMinigame01 + 1,
        };
        // Compared before the request below, whose callback asks for the high score anew. A tie is
        // no record, and a missing high score counts as 0.
        mIsHighScoreUpdated = mScoreMinigame.score > (Player.GetMinigameHighscore()?.score ?? 0);
        Player.NetworkRequestFinishFieldStage(mFieldStageId, true, 0, 0, [], mScoreMinigame,
            () => Player.NetworkRequestGetMinigamePersonalHighscore(null, mFieldStageId));
    }
}

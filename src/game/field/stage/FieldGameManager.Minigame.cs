using static Quorel.DefineScene;

namespace Quorel;

/// <summary>The end of a dice minigame: its score is counted up before the player while the server enters it in the ranking.</summary>
public partial class FieldGameManager
{
    private void ShowScore()
    {
        var played = mPlayerManager.mFieldPlayerParameter;
        ShowScore(mFieldStageId, played.mStepCountMinigame01, played.mItemCountMinigame01 + 1, played.mTurnCount,
            mPlayerManager.CalculateTotalScoreMinigame01(), static () => SceneStateManager.ChangeScene(SCENE.WORLD));
    }

    /// <param name="finish">Runs when the player has seen enough.</param>
    internal static void ShowScore(int field_stage_id, int steps, int bonus, int turns, int score, Action finish)
    {
        int best = (int)(Player.GetMinigameHighscore()?.score ?? 0), rank = Player.GetMinigameRank();

        var window = UIManager.Open<UIMinigameResult01Manager>()!.GetFieldResult01Controller();
        window.SetStepNum(steps);
        window.SetItemBonus(bonus);
        window.SetResult01(steps * bonus);
        window.SetTurnNum(turns);
        window.SetBonus(FieldPlayerManager.PointsOfTurn);
        window.SetResult02(turns * FieldPlayerManager.PointsOfTurn);
        window.SetTextScore(score);
        window.SetTextRank(rank);
        window.SetTextHighScore(best);
        window.SetHighScoreUpdated(score > best);
        window.SetTextComment(rank);
        window.SetFuncFinish(finish);

        var record = new FinishFieldStageMinigameScore
        {
            score = (uint)score, step = (uint)steps, turn = (uint)turns, bonus = (uint)bonus,
        };
        Player.NetworkRequestFinishFieldStage(field_stage_id, true, 0, 0, [], record, () =>
            Player.NetworkRequestGetMinigamePersonalHighscore(() =>
            {
                window.SetTextRank(Player.GetMinigameRank());
                window.SetTextHighScore((int)(Player.GetMinigameHighscore()?.score ?? 0));
                window.SetTextComment(Player.GetMinigameRank());
            }, field_stage_id));
    }
}

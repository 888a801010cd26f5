using static Quorel.DefineScene;

namespace Quorel;

/// <summary>The end of a dice minigame: its score is counted up before the player while the server enters it in the ranking.</summary>
public partial class FieldGameManager
{
    private void ShowScore()
    {
        var played = mPlayerManager.mFieldPlayerParameter;
        int steps = played.mStepCountMinigame01, bonus = played.mItemCountMinigame01 + 1, turns = played.mTurnCount;
        int score = mPlayerManager.CalculateTotalScoreMinigame01();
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
        window.SetFuncFinish(static () => SceneStateManager.ChangeScene(SCENE.WORLD));

        var record = new FinishFieldStageMinigameScore
        {
            score = (uint)score, step = (uint)steps, turn = (uint)turns, bonus = (uint)bonus,
        };
        Player.NetworkRequestFinishFieldStage(mFieldStageId, true, 0, 0, [], record, () =>
            Player.NetworkRequestGetMinigamePersonalHighscore(() =>
            {
                window.SetTextRank(Player.GetMinigameRank());
                window.SetTextHighScore((int)(Player.GetMinigameHighscore()?.score ?? 0));
                window.SetTextComment(Player.GetMinigameRank());
            }, mFieldStageId));
    }
}

/*
 * Plays whole turns of the dice game and checks its score, its dice and its treasures. Rows for
 * dice and limits are changed before Begin sets up the board, and from then on each turn is a
 * throw, a walk and PassTurn or ProcessFinish. The score that ends up with the server is steps
 * times treasures plus one, with points for each turn on top, and a lower one never replaces the
 * best.
 */
using static Quorel.CFieldDicePointMinigame01Data;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>The dice game on its board.</summary>
public sealed class DiceBoardTests : DrawnBoardTest
{
    private const string StockDie = "UI_Button_Dice/Controller/Button";

    protected override int Stage => 501021;

    /// <summary>
    /// Looked up anew on each use, so it shows the dice of the current turn.
    /// </summary>
    private static IEnumerable<int> DicePoints =>
        Hero.mListDicePointController.Where(static d => d.IsEnable()).Select(static d => d.GetHexId());

    [Theory]
    [InlineData(0, true)]
    [InlineData(5000, false)]
    public void StepsTreasuresAndTurnsMakeTheScoreThatTheServerGets(int best, bool isRecord)
    {
        // Plays the stage once on the server alone, so that a best score is there to be beaten or
        // not.
        Player.NetworkRequestStartFieldStage(Stage, () =>
            Player.NetworkRequestFinishFieldStage(Stage, true, 0, 0, [], new() { score = (uint)best }, null));
        RunUntil(static () => !Player.IsWaitingForServer);
        Change<CFieldStageData.SFieldStageData>(Stage, static row => row with { mLimitTurn = 3 });
        LetDiceCome();
        Begin("a . @ . . $");
        var treasure = Board.GetHexController(At('$'));

        ThrowAndWalk('$');
        PassTurn();
        // The only treasure is still away after the first turn, with the hero on its hex, and is
        // back after the second. That lets the third turn take it again.
        Assert.False(treasure.mIsTreasurePointMinigame01);
        ThrowAndWalk('a');
        PassTurn();
        Assert.True(treasure.mIsTreasurePointMinigame01);
        ThrowAndWalk('$');
        Hero.ProcessFinish();

        // The score counts before the player touches anything.
        RunUntilShown("UI_StageClear");
        Host.Run(0.4f);
        // Walks of 3, 5 and 5 steps, two treasures and three turns give 13 * 3 + 300 = 339. That
        // beats 0, while 5000 stays as it is.
        Assert.Equal(Math.Max((3 + 5 + 5) * (2 + 1) + 3 * 100, best), (int)Player.GetMinigameHighscore()!.score);
        Assert.True(Player.IsAttainStage(Stage));
        Host.Tap(480, 270);
        RunUntilShown("UI_Field_Result_Minigame_01/Controller/Information/Comment");
        Assert.Equal(isRecord, Playing.FindShown("UI_Field_Result_Minigame_01/Controller/Sprite_New") is not null);
    }

    [Fact]
    public void ADieThatIsPickedUpWalksATurnAnewWithSixSteps()
    {
        // One die on turn 1; with 99 for the other two numbers no second one comes during the
        // test.
        LetDiceCome((1, 99, 99));
        Begin("@ a - - - - - $ -");
        Assert.Equal([At('a')], DicePoints);
        ThrowAndWalk('a');
        PassTurn();
        Assert.Empty(DicePoints);

        Hero.mDiceController.SetNextDice1();
        Throw();
        Walk('@');
        // Each tap puts the hero back on 'a', where the turn began, and swaps the steps: 6 from
        // the stock, then the 1 that was thrown, then 6 again.
        foreach (int steps in (int[])[6, 1, 6])
        {
            Host.Run(1);
            Host.Tap(StockDie);
            Assert.Equal((At('a'), steps), (Hero.mHexIdAvatar, Hero.mActionPoint));
        }
        Host.Run(1);
        Walk('$');
        PassTurn();

        // The step to '@' was taken back and doesn't count: 1 from the first turn and 6 from 'a'
        // to '$' remain. The die is used up with it.
        Assert.Equal(1 + 6, Hero.mFieldPlayerParameter.mStepCountMinigame01);
        Assert.Null(Playing.FindShown(StockDie));
    }

    [Fact]
    public void DiceComeAndGoInTheirTurnsAndNeverShareAHex()
    {
        // All three come on turn 2 and again on turn 5, but just 'a' and 'b' are free, so one
        // finds no place. The first stays a turn longer, which leaves 1 on turn 3 and 0 on turn 4.
        LetDiceCome((2, 3, 1), (2, 3, 0), (2, 3, 0));
        Begin("$ @ a b $");
        var counts = new List<int>();

        for (int turn = 1; turn <= 5; turn++, PassTurn())
        {
            counts.Add(DicePoints.Count());
            // Two dice on one hex would give its id twice here, against a single flagged hex.
            Assert.Equal(DicePoints.Order(),
                Board.mListHexController.Where(static h => h.mIsDicePointMinigame01).Select(static h => h.GetHexId()));
        }

        Assert.Equal([0, 2, 1, 0, 2], counts);
        // Treasures only come again when all are taken.
        var treasure = Board.GetHexController(At('$'));
        // The other '$' is still there, so this one must not come back.
        treasure.SetFlagTreasurePointMinigame01(false);
        PassTurn();
        Assert.False(treasure.mIsTreasurePointMinigame01);
    }

    [Fact]
    public void WhoIsCaughtHasFinishedTheRace()
    {
        // Full accuracy, so that the monster's blow can't miss and the race surely ends.
        Change<CMonsterSkillData.SMonsterSkillData>(10010, static row => row with { mAccuracy = 100 });
        Player.SetFieldVillagerId(0, 101);
        Begin("$ @ a b");
        Place(1001, 'b');

        // In a race nobody comes along, and nobody can be struck.
        Assert.DoesNotContain(101, Hero.mFieldPlayerParameter.mArrayFieldVillagerId);
        Throw();
        Assert.Empty(Hero.mListAttackTargetHex);
        Hero.ProcessFinish();
        RunUntilShown("UI_GameOver");

        // No step was taken, so the product is 0 and the points of one turn are all that count.
        // Being caught still finishes the stage.
        RunUntil(static () => Player.GetMinigameHighscore()?.score == PointsOfTurn);
        Assert.True(Player.IsAttainStage(Stage));
        Host.Run(2);
        Host.Tap(480, 270);
        RunUntilShown("UI_Field_Result_Minigame_01");
    }

    /// <summary>
    /// Replaces all rows, so a call without arguments means a game without dice. Keys run from 0,
    /// as the count is read before each row is added.
    /// </summary>
    private static void LetDiceCome(params (int First, int Every, int Stays)[] dice)
    {
        var rows = TableStore.Of(typeof(SFieldDicePointMinigame01Data)).Rows;
        rows.Clear();
        foreach (var (first, every, stays) in dice)
            rows.Add(rows.Count,
                new SFieldDicePointMinigame01Data { mAppearTurn = first, mAppearInterval = every, mDisappearInterval = stays });
    }
}

using Quorel.Content;
using Quorel.Tests.Engine;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>
/// A test in the running game on a board that it draws itself, in the manner of the stages. The letters a to f are plain hexes
/// that the test can name.
/// </summary>
public abstract class DrawnBoardTest : IDisposable
{
    private const string Legend = """
        ground meadow
        .  plain
        a  plain
        b  plain
        c  plain
        d  plain
        e  plain
        f  plain
        @  start
        >  next
        *  goal
        +  mana 1
        =  mana 2
        ~  poison
        (  warp to )
        )  warp to (
        x  chest-trapped
        ?  disguised blossom-tree
        $  treasure
        -  sand, no die
        """;

    private static readonly Lazy<StageThings> things = new(static () => new(new(new(WholeGame.Source))));

    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");
    private WholeGame game;
    private IReadOnlyList<DrawnHex> drawn = [];

    protected DrawnBoardTest()
    {
        game = new(data.FullName);
        RunUntil(static () => Scene.Find("UI_Title") is not null && FadeSystem.IsFadeEnd());
        Dice.Seed(1);
    }

    protected static FieldGameManager Game => Scene.Find("FieldGameManager")!.Get<FieldGameManager>()!;

    protected static FieldHexManager Board => Game.mHexManager;

    protected static FieldPlayerManager Hero => Game.mPlayerManager;

    protected static List<FieldEnemyController> Enemies => Game.mEnemyManager.mListEnemyAppearedController;

    protected static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    protected static PLAYER_STATE State => Hero.mStateManager!.GetStateEnum();

    protected Host Host => game.Host;

    /// <summary>The stage whose first board is replaced.</summary>
    protected virtual int Stage => 1011;

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Ends the program without a word, and starts it again up to the first scene behind the title.</summary>
    protected DefineScene.SCENE Restart()
    {
        game.Dispose();
        game = new(data.FullName);
        RunUntilShown("UI_Title/Controller/Title/Text_Start");
        Host.Run(1);
        Host.Tap(480, 420);
        RunUntil(static () => SceneStateManager.GetSceneLevel() > DefineScene.SCENE.TITLE);
        return SceneStateManager.GetSceneLevel();
    }

    /// <summary>Changes a row of a table for this test.</summary>
    protected static void Change<T>(int key, Func<T, T> change) where T : struct
    {
        var rows = TableStore.Of(typeof(T)).Rows;
        rows[key] = change((T)rows[key]);
    }

    /// <summary>Sets out, and runs until the die waits for the first throw.</summary>
    protected void Begin(string drawing)
    {
        int layout = CFieldStageData.GetData(Stage).mStageLayoutId;
        var file = StageFile.Read("test", $"{Legend}\n\n{string.Join('\n', drawing.Split('\n').Select(static r => "    " + r))}\n{layout}\n", null);
        drawn = file.Boards[0].Hexes();
        var map = BoardLayout.Build(things.Value, file, file.Boards[0]);
        Assets.Mount(new MemorySource().Add(AssetKind.Text, CFieldStageLayoutData.GetData(layout).mPath!, RecordJson.WriteBytes(map)));
        Player.SetChallengeStage(Stage, true);
        bool isStarted = false;
        Player.NetworkRequestStartFieldStage(Stage, () => isStarted = true);
        RunUntil(() => isStarted);
        FightTests.Begin(game, Stage, 20, hasSpirits: false);
        RunUntil(static () => Scene.Find("PlayerManager") is not null && State == PLAYER_STATE.DICE_IDLE);
    }

    /// <summary>The first hex that is drawn with a sign.</summary>
    protected int At(char sign)
    {
        var hex = drawn.First(h => h.Sign == sign);
        return Board.mListHexController.Find(h => (h.mHexData.mHexParam.mHexX, h.mHexData.mHexParam.mHexZ) == (hex.X, hex.Z))!.GetHexId();
    }

    protected FieldEnemyController Place(int monster, char sign)
    {
        ResourceLoader.ResourceLoaderMonster.LoadMonsterResources(monster);
        RunUntil(static () => ResourceLoader.IsEndAll());
        int hex = At(sign);
        var enemy = Game.mEnemyManager.SetEnemy(hex, monster, Board.GetHexPosition(hex)).Get<FieldEnemyController>()!;
        Board.SetFlagEnemy(hex, !enemy.mIsHidden);
        return enemy;
    }

    /// <summary>Throws the die that waits.</summary>
    protected void Throw()
    {
        Host.Tap(480, 120);
        RunUntil(PLAYER_STATE.MOVE_IDLE);
    }

    /// <summary>Throws a six and walks to a hex.</summary>
    protected void ThrowAndWalk(char sign)
    {
        Hero.mDiceController.SetNextDice6();
        Throw();
        Walk(sign);
    }

    protected void Walk(char sign)
    {
        Touch(sign);
        RunUntil(() => Hero.mHexIdAvatar == At(sign) && State != PLAYER_STATE.MOVE_AVATAR);
    }

    protected void Touch(char sign)
    {
        new Brawler(game.Host).Touch(At(sign));
        Host.Run(0.2f);
    }

    /// <summary>The hero rests where he stands, and everybody else has a turn.</summary>
    protected void PassTurn()
    {
        Hero.ProcessFinish();
        RunUntil(static () => State != PLAYER_STATE.DICE_IDLE);
        RunUntil(PLAYER_STATE.DICE_IDLE);
    }

    protected void RunUntil(PLAYER_STATE state) => RunUntil(() => State == state);

    protected void RunUntilShown(string path) => RunUntil(() => Playing.FindShown(path) is not null);

    protected void RunUntil(Func<bool> condition) => Assert.True(Host.RunUntil(condition), string.Join('\n', game.Complaints));
}

/*
 * Tests the field scene in two unusual states: as the empty board of an event, and with a stage
 * layout that can't be found. The constructor starts the whole game on a temporary directory and
 * waits for the title. The first test then builds the field by hand, while the second goes through
 * the change of scenes.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

public sealed class FieldSceneTests : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");
    private readonly WholeGame game;

    public FieldSceneTests()
    {
        game = new WholeGame(data.FullName);
        Assert.True(game.RunUntil(DefineScene.SCENE.TITLE));
        Assert.True(game.Host.RunUntil(static () => Scene.Find("UI_Title") is not null, limit: 20));
    }

    [Fact]
    public void AnEventFindsItsPlaceOnAnEmptyBoard()
    {
        const int layout = 101002;
        var field = SceneObject.Create("FieldGameManager").Add<FieldGameManager>();
        // Must be set before Initialize, which here has to leave the hexes disabled and make no
        // enemy manager.
        field.mIsCutscene = true;
        ResourceLoader.ResourceLoaderStage.LoadFieldStageData(layout);
        game.Host.RunUntil(ResourceLoader.IsEndAll, limit: 20);
        // The layout's data is waited for before the stage's resources are requested, and those
        // before Initialize uses them.
        field.LoadStageResources(1011, layout);
        game.Host.RunUntil(ResourceLoader.IsEndAll, limit: 20);
        field.Initialize(EVENT_ORIGIN.GOAL_HEX_03);
        field.UpdateGame();

        var board = field.mHexManager;
        // The event's origin is the third goal hex, index 2, so the board must lie with that hex
        // at zero.
        Assert.Equal(Vector3.Zero, board.GetHexPosition(board.mMapData.mArrayDestinationHexId[2]));
        Assert.All(board.mListHexController, static hex => Assert.False(hex.mIsEnable));
        Assert.True(board.IsPlayer(board.mStartHexId));
        Assert.Contains(board.Object.Children[0].Children, static c => c.Name == "StageGround_00_00");
        Assert.Null(Scene.Find("EnemyManager"));
    }

    [Fact]
    [Provokes("ステージ配置 ID の指定が不正")]
    public void AStageWithoutABoardLeadsBackToTheWorld()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetChallengingStageId(1011);
        player.SetNextStageLayoutId(77);
        SceneStateManager.ChangeScene(DefineScene.SCENE.FIELD);
        Assert.True(game.RunUntil(DefineScene.SCENE.FIELD));
        // The world must not come by itself: the notice holds the game until Escape closes it.
        // This wait also gives the notice time to appear.
        Assert.False(game.RunUntil(DefineScene.SCENE.WORLD));
        Assert.Equal(TroubleNotice.BrokenPlace, Playing.FindShown("UI_Window_Dialog_Error/Controller/Text_Dialog")!.Get<Text>()!.Value);
        game.Host.Key(Key.Escape);
        Assert.True(game.RunUntil(DefineScene.SCENE.WORLD));
    }

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
    }
}

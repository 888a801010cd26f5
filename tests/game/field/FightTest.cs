/*
 * Starts a whole game in a temporary directory and brings it to the hero's turn on stage 1011 at
 * level 20. Derived tests act on the hero directly and let time pass with PassTurn.
 */
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>A test on the first board of the running game, from which the monsters have been taken; it is the hero's turn.</summary>
public abstract class FightTest : IDisposable
{
    private readonly DirectoryInfo data = Directory.CreateTempSubdirectory("quorel-");
    private readonly WholeGame game;

    protected FightTest()
    {
        game = new(data.FullName);
        FightTests.Begin(game, 1011, 20);
        RunToNextTurn();
        Game.mEnemyManager.ClearEnemies();
    }

    /// <summary>
    /// Looked up anew at each use, since the scene may have changed.
    /// </summary>
    protected static FieldGameManager Game => Scene.Find("FieldGameManager")!.Get<FieldGameManager>()!;

    protected static FieldHexManager Board => Game.mHexManager;

    protected static FieldPlayerManager Hero => Game.mPlayerManager;

    public void Dispose()
    {
        game.Dispose();
        data.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Waits for the loading to end, so that the monsters can be placed right afterwards.
    /// </summary>
    protected void Load(params int[] monsters)
    {
        foreach (int monster in monsters) ResourceLoader.ResourceLoaderMonster.LoadMonsterResources(monster);
        Assert.True(game.Host.RunUntil(static () => ResourceLoader.IsEndAll()));
    }

    /// <summary>The hero rests, and everybody else has a turn.</summary>
    protected void PassTurn()
    {
        // The state must first leave DICE_IDLE; otherwise the wait for the next turn would end at
        // once, on the turn just given up.
        Hero.ProcessFinish();
        Assert.True(game.Host.RunUntil(static () => Hero.mStateManager!.GetStateEnum() != PLAYER_STATE.DICE_IDLE));
        RunToNextTurn();
    }

    /// <summary>
    /// The order matters: Hero can be reached only once the scene has its PlayerManager.
    /// </summary>
    private void RunToNextTurn() => Assert.True(game.Host.RunUntil(static () =>
        SceneStateManager.GetSceneLevel() == DefineScene.SCENE.FIELD && Scene.Find("PlayerManager") is not null
        && Hero.mStateManager!.GetStateEnum() == PLAYER_STATE.DICE_IDLE));
}

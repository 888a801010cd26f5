using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>
/// Plays a stage by touches, like somebody who strikes whatever he can reach and then makes for the goal. Between his touches
/// the game runs on by itself; what takes too long ends the test.
/// </summary>
internal sealed class Brawler(HeadlessHost host)
{
    /// <summary>Seconds that anything may take until the player can act again.</summary>
    private const float Patience = 60;

    private float idle;
    private int wanted;
    private string last = "";

    /// <summary>The monster that he goes after before he makes for the goal.</summary>
    public int Quarry { get; init; } = -1;

    /// <summary>Turns a page of the lesson that is in the way.</summary>
    public Func<bool>? ReadLesson { get; init; }

    /// <summary>The fewest hit points that the hero had, in percent.</summary>
    public int Worst { get; private set; } = 100;

    public int Turns => Hero.mFieldPlayerParameter.mTurnCount;

    public int Defeated => Hero.mFieldPlayerParameter.mDictionaryDefeatEnemy.Values.Sum();

    private static FieldGameManager Game => Scene.Find("FieldGameManager")!.Get<FieldGameManager>()!;

    private static FieldPlayerManager Hero => Game.mPlayerManager;

    private static FieldHexManager Board => Game.mHexManager;

    /// <returns>Whether the stage was cleared; the game waits on its last picture.</returns>
    public bool Play()
    {
        for (int frame = 0; ; frame++)
        {
            host.Step();
            Assert.True(frame < 60000, $"The stage has no end: {SceneStateManager.GetSceneLevel()} {last}");
            if (SceneStateManager.GetSceneLevel() != DefineScene.SCENE.FIELD || Scene.Find("PlayerManager") is null) continue;
            ref var hero = ref Hero.mFieldPlayerParameter;
            if (hero.mMaxHp > 0) Worst = Math.Min(Worst, hero.mHp * 100 / hero.mMaxHp);
            if (Scene.Find("UI_StageClear") is not null)
            {
                Assert.True(hero.mHp > 0);
                return true;
            }
            if (Scene.Find("UI_GameOver") is not null) return false;
            if (frame % 10 == 0 && ReadLesson?.Invoke() == true) continue;
            Act(Hero.mStateManager!.GetStateEnum());
            Watch();
        }
    }

    private void Act(PLAYER_STATE state)
    {
        switch (state)
        {
            case PLAYER_STATE.DICE_IDLE:
                // Everybody stands where the board says that somebody stands.
                var seen = Game.mEnemyManager.mListEnemyAppearedController.Where(static e => !e.mIsHidden);
                var marked = Board.mListHexController.Where(static h => h.mIsEnemy);
                Assert.Equal(seen.Select(static e => e.mHexId).Order(), marked.Select(static h => h.GetHexId()));
                host.Tap(480, 120);
                break;
            case PLAYER_STATE.MOVE_IDLE:
                Touch(wanted = Choose());
                host.Run(0.2f);
                break;
            case PLAYER_STATE.CLEAR_COMMAND when Hero.mUIFieldRingController.Object.IsActive:
                host.Run(1);
                string button = Board.IsMapClear(Hero.mHexIdAvatar) ? "Clear/Button_Clear" : "Go/Button_Go";
                host.Tap("UI_Field_Ring/Controller/" + button);
                break;
        }
    }

    /// <summary>The hex to be touched next: the own one when there is nothing left to do.</summary>
    private int Choose()
    {
        int own = Hero.mHexIdAvatar;
        var quarry = Game.mEnemyManager.mListEnemyAppearedController.Where(e => e.GetEnemyId() == Quarry)
            .Select(static e => e.mHexId).ToList();
        if (quarry.Count == 0 && (Board.IsMapClear(own) || Board.IsAdvance(own))) return own;
        int enemy = Hero.mListAttackTargetHex.Find(Board.IsEnemy);
        if (enemy > 0) return enemy;
        var goals = Board.mListHexController.Where(static h => h.IsMapClear() || h.IsAdvance()).Select(static h => h.GetHexId());
        var steps = StepsTo(quarry.Count > 0 ? quarry : [.. goals]);
        int best = own;
        foreach (int hex in Hero.mDictionaryHexCanMove.Keys)
        {
            // He doesn't like to rest where it smokes or burns.
            bool hurts = Board.GetHexController(hex) is { mIsPoison: true } or { mIsBurn: true };
            if (!hurts && Left(hex) < Left(best)) best = hex;
        }
        // Trees that stand in the way are cut down.
        int tree = Hero.mListAttackTargetHex.Find(hex => Board.IsTree(hex) && Left(hex) < Left(best));
        return tree > 0 ? tree : best;

        int Left(int hex) => steps.GetValueOrDefault(hex, int.MaxValue);
    }

    private static Dictionary<int, int> StepsTo(List<int> found)
    {
        var steps = found.ToDictionary(static hex => hex, static _ => 0);
        for (int i = 0; i < found.Count; i++)
        {
            foreach (var warp in Board.mListHexController)
            {
                if (!warp.mIsWarp || warp.GetWarpDestinationHexId() != found[i]) continue;
                if (steps.TryAdd(warp.GetHexId(), steps[found[i]] + 1))
                    found.Add(warp.GetHexId());
            }
            foreach (int next in Board.GetListNeighbors(found[i]))
            {
                var hex = Board.GetHexController(next);
                if (!hex.mIsEnable || hex.mIsTreasureBox) continue;
                if (steps.TryAdd(next, steps[found[i]] + (hex.mIsTree ? 4 : 1))) found.Add(next);
            }
        }
        return steps;
    }

    /// <summary>Touches a hex; if something lies before it, first draws the board a little nearer.</summary>
    public void Touch(int hex)
    {
        var target = Board.GetHexController(hex).Object;
        for (int i = 0; i < 5; i++)
        {
            var seen = Camera.Main!.WorldToScreen(target.Position);
            var point = new Vector2(seen.X, seen.Y);
            var place = new Vector2(point.X, Screen.Height - point.Y) * Screen.UnitsPerPixel;
            bool isFree = place.X is > 0 and < 960 && place.Y is > 0 and < 540 && PointerEvents.Hit(point) is null
                && Rays.Cast(Camera.Main.RayThrough(point), out var first) && first.Object.IsWithin(target);
            if (isFree)
            {
                host.Tap(place.X, place.Y);
                return;
            }
            var middle = new Vector2(480, 300);
            host.Drag(middle, middle + Vector2.Clamp(middle - place, new(-150), new(150)), 0.3f);
            host.Run(0.5f);
        }
        Assert.Fail($"Hex {hex} can't be touched: {Camera.Main!.WorldToScreen(target.Position)}");
    }

    private void Watch()
    {
        var enemies = Game.mEnemyManager;
        string now = $"{Hero.mStateManager!.GetStateEnum()} {Hero.mHexIdAvatar} {Turns} {Hero.GetHp()} {enemies.IsWaiting()} "
            + string.Join(' ', enemies.mListEnemyAppearedController.Select(static e => $"{e.mHexId}:{e.mHp}"));
        idle = now == last ? idle + Clock.FrameTime : 0;
        last = now;
        Assert.True(idle < Patience, $"Nothing happens any more: {now}, touching {wanted}");
    }
}

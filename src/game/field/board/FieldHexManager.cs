namespace Quorel;

/// <summary>
/// The board of a floor. It loads what the floor's layout asks for, builds it, and then answers all questions about its hexes
/// and gives them their marks. Hexes go by their place in <see cref="mListHexController"/>; -1 stands for none.
/// </summary>
public sealed partial class FieldHexManager : Component
{
    public readonly List<FieldHexController> mListHexController = [];

    public int mFieldStageId;
    public int mFieldStageLayoutId;
    public StageMapData mMapData = new();

    // Steps on ordinary hexes, and on those of the second kind; -1 for none.
    public int mFieldMoveNormalEffectId_01 = -1, mFieldMoveKuackaEffectId_01 = -1;
    public int mFieldMoveNormalEffectId_02 = -1, mFieldMoveKuackaEffectId_02 = -1;
    public int mFieldMoveNormalSeId_01 = -1, mFieldMoveKuackaSeId_01 = -1;
    public int mFieldMoveNormalSeId_02 = -1, mFieldMoveKuackaSeId_02 = -1;

    private FieldEnemyManager? mEnemyManager;

    public int mStartHexId => mMapData.mStartHexId;

    /// <summary>Where the player looks first, in degrees.</summary>
    public int mStartRotate => mMapData.mStartRotate;

    public FieldHexController GetHexController(int hex_id) => mListHexController[hex_id];

    /// <summary>Whether there is no such hex, which is told.</summary>
    public bool IsOutIndexOfHexList(int hex_id)
    {
        if (hex_id >= 0 && hex_id < mListHexController.Count) return false;
        SystemLog.OutputLogError("Hex リストの領域外を参照しようとしています.");
        return true;
    }

    public Vector3 GetHexPosition(int hex_id) => Known(hex_id)?.Object.LocalPosition ?? Vector3.Zero;

    public bool IsPlayer(int hex_id) => Known(hex_id) is { mIsPlayer: true };

    public bool IsEnemy(int hex_id) => Known(hex_id) is { mIsEnemy: true };

    public bool IsTree(int hex_id) => Known(hex_id) is { mIsTree: true };

    public bool IsMapClear(int hex_id) => Known(hex_id)?.IsMapClear() ?? false;

    public bool IsAdvance(int hex_id) => Known(hex_id)?.IsAdvance() ?? false;

    public bool IsEnable(int hex_id) => Known(hex_id) is { mIsEnable: true };

    public bool TryPlayerCanMove(int hex_id) => Known(hex_id)?.TryPlayerCanMove() ?? false;

    public bool TryEnemyCanMove(int hex_id) => Known(hex_id)?.TryEnemyCanMove() ?? false;

    /// <summary>Whether there is room for an enemy anywhere on the board.</summary>
    public bool TryEnemyCanMoveInArea() => mListHexController.Exists(static hex => hex.TryEnemyCanMove());

    public void SetEnable(int hex_id, bool b) => Known(hex_id)?.SetEnable(b);

    public void SetFlagPlayer(int hex_id, bool b) => Known(hex_id)?.SetFlagPlayer(b);

    public void SetFlagEnemy(int hex_id, bool b) => Known(hex_id)?.SetFlagEnemy(b);

    /// <summary>The neighbours in the order of the layout: the hex's own list, not a copy.</summary>
    public List<int> GetListNeighbors(int hex_id) => Known(hex_id)?.GetListNeighbors() ?? [];

    /// <summary>The neighbours that an enemy may enter.</summary>
    public List<int> GetListNeighborsCanMove(int hex_id) => GetListNeighbors(hex_id).FindAll(TryEnemyCanMove);

    /// <summary>The first neighbour that an enemy may enter: where called ones appear.</summary>
    public int GetEnemyGenerateHex(int hex_id)
    {
        foreach (int neighbor in GetListNeighbors(hex_id))
        {
            if (TryEnemyCanMove(neighbor)) return neighbor;
        }
        return -1;
    }

    /// <summary>Lets a turn pass on every hex.</summary>
    public void CountTurn()
    {
        foreach (var hex in mListHexController) hex.CountTurn();
    }

    /// <summary>Draws a hex on which a die of the dice minigame appears; -1 when there is no room.</summary>
    public int GetDicePointHexMinigame01()
    {
        var free = mListHexController.FindAll(
            static h => h.TryEnemyCanMove() && !h.IsMinigame01D() && !h.IsMinigame01T() && !h.mIsDicePointMinigame01);
        return free.Count == 0 ? -1 : free[Dice.Range(0, free.Count)].GetHexId();
    }

    /// <summary>Lets the treasures of the dice minigame appear again once all are taken.</summary>
    public bool UpdateTreasurePointMinigame01()
    {
        if (mListHexController.Exists(static h => h.mIsTreasurePointMinigame01)) return false;
        foreach (var hex in mListHexController)
        {
            if (hex.IsMinigame01T() && !hex.mIsPlayer) hex.SetFlagTreasurePointMinigame01(true);
        }
        return true;
    }

    private FieldHexController? Known(int hex_id) => IsOutIndexOfHexList(hex_id) ? null : mListHexController[hex_id];
}

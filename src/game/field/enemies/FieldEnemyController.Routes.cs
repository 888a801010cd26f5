using static Quorel.CAddStatusData;

namespace Quorel;

/// <summary>
/// The enemy's way over the board: around others or, where they stop every way, as near behind them as it can; no nearer than
/// its skill needs; or away from the player. The enemies plan one after the other, and each takes its last hex at once.
/// </summary>
public sealed partial class FieldEnemyController
{
    /// <summary>The type of monsters that never walk.</summary>
    private const int Rooted = 3;

    /// <summary>Where the enemy could go, as of its latest plan.</summary>
    private readonly HexDistances fromHere = new();

    // To the target: through other enemies, and only over free hexes.
    private readonly HexDistances throughEnemies = new(), aroundEnemies = new();

    /// <summary>Finds the route of this phase and moves the enemy's mark on the board to its end.</summary>
    public void SetMoveRoute()
    {
        mListHexRoute.Clear();
        if (mEnemyData.mAIType == Rooted || mRunningTaskIndex < 0 || mTargetHexId < 0 || mHexId == mTargetHexId) return;
        LookAround();
        MeasureFrom(mTargetHexId);
        if (!fromHere.Knows(mTargetHexId)) return;
        if (IsFleeing)
        {
            SetTargetHexForChicken();
            MeasureFrom(mTargetHexId);
        }
        UpdateRouteToTarget();
        if (mListHexRoute.Count == 0 || mListHexRoute[^1] == mHexId) return;
        mHexManager.SetFlagEnemy(mHexId, false);
        SetHexId(mListHexRoute[^1]);
        mHexManager.SetFlagEnemy(mHexId, true);
    }

    /// <summary>Whether the enemy can strike from where it stands.</summary>
    public bool IsTargetHexInRange() => mTargetHexId >= 0 && mNextSkillId >= 0
        && mHexManager.IsTargetHexInRange(mHexId, mTargetHexId, CMonsterSkillData.GetData(mNextSkillId).mRange);

    private void LookAround()
    {
        bool isStuck = IsAddStatus(ADD_STATUS.NO_MOVE);
        fromHere.Search(mHexManager, mHexId, hex => !isStuck && (hex == mTargetHexId || IsPassable(hex)));
    }

    private void MeasureFrom(int target)
    {
        throughEnemies.Search(mHexManager, target, IsPassable);
        aroundEnemies.Search(mHexManager, target, hex => hex == mHexId || mHexManager.TryEnemyCanMove(hex));
    }

    private bool IsPassable(int hex) => mHexManager.TryEnemyCanMove(hex) || mHexManager.IsEnemy(hex);

    /// <summary>Chooses the hex in reach that lies farthest from the player.</summary>
    private void SetTargetHexForChicken()
    {
        int farthest = -1;
        mTargetHexId = mHexId;
        foreach (int hex in fromHere.Hexes)
        {
            if (fromHere[hex] > mMove || !throughEnemies.Knows(hex) || throughEnemies[hex] <= farthest) continue;
            farthest = throughEnemies[hex];
            mTargetHexId = hex;
        }
        mRunningTaskIndex = -1;
    }

    private void UpdateRouteToTarget()
    {
        bool isQueueing = !aroundEnemies.Knows(mHexId) && QueueUp();
        mListHexRoute.Add(mHexId);
        for (int hex = mHexId; (hex = NextFrom(hex)) >= 0;)
        {
            mListHexRoute.Add(hex);
            // Whoever may move at all goes one step.
            if (mListHexRoute.Count > mMove) break;
        }
        if (isQueueing || mNextSkillId < 1) return;
        int range = CMonsterSkillData.GetData(mNextSkillId).mRange;
        int tooNear = mListHexRoute.FindIndex(hex => throughEnemies.Knows(hex) && throughEnemies[hex] < range);
        if (tooNear >= 0) mListHexRoute.RemoveRange(tooNear, mListHexRoute.Count - tooNear);
    }

    /// <summary>Others stand in every way: aims at the free hex behind them that lies nearest to the target.</summary>
    private bool QueueUp()
    {
        int aim = -1;
        foreach (int hex in throughEnemies.Hexes)
        {
            if (aroundEnemies.Knows(hex) || (hex != mHexId && !mHexManager.TryEnemyCanMove(hex))) continue;
            aim = hex;
            break;
        }
        if (aim < 0) return false;
        MeasureFrom(aim);
        return true;
    }

    /// <summary>The first neighbour on the way to the aim, -1 for none.</summary>
    private int NextFrom(int hex)
    {
        if (!aroundEnemies.Knows(hex)) return -1;
        foreach (int next in mHexManager.GetListNeighbors(hex))
        {
            bool isNearer = aroundEnemies.Knows(next) && aroundEnemies[next] < aroundEnemies[hex];
            if (isNearer && mHexManager.TryEnemyCanMove(next)) return next;
        }
        return -1;
    }
}

namespace Quorel;

/// <summary>
/// A hex as it is authored, with what stands on it at the start. Ids of monsters, trees and obstacles are also kept in the
/// parts of which they are composed.
/// </summary>
[SavedRecord]
public sealed class StageHexData
{
    public StageHexParameter mHexParam = new();

    public int mEnemyId = -1;
    public int mEnemyModelId = -1;
    public int mEnemySubId = -1;

    public int mTreeId = -1;
    public int mTreeModelId = -1;
    public int mTreeSubId = -1;

    /// <summary>Struck, the tree turns out to be a monster.</summary>
    public bool mTreeIsMonster;

    public int mTreasureBoxId = -1;

    /// <summary>How likely it stands there at all, in percent.</summary>
    public int mTreasureBoxProb = 100;

    public int mWarpDestinationHexId = -1;

    public bool mFlagObstacle1;
    public int mObstacleId1 = -1;
    public int mObstacleModelId1 = -1;
    public int mObstacleSeasonId1 = -1;

    public int mObstacleId2 = -1;
    public bool mFlagObstacle2;
    public int mObstacleModelId2 = -1;
    public int mObstacleSeasonId2 = -1;

    public int mObstacleId3 = -1;
    public bool mFlagObstacle3;
    public int mObstacleModelId3 = -1;
    public int mObstacleSeasonId3 = -1;

    public bool mFlagManaPoint;
    public int mManaPointId = -1;

    /// <summary>How likely it is there at all, in percent.</summary>
    public int mManaPointProb = 100;
}

namespace Quorel;

/// <summary>
/// A board as it is authored: its hexes with what stands on them, and what has to be loaded for it. The hex with the id i is
/// the list's entry i. A fresh record holds nothing.
/// </summary>
[SavedRecord]
public sealed class StageMapData
{
    public StageMapParameter mMapParam = new();
    public List<StageHexData> mListHexData = [];
    public int mStartHexId = -1;

    /// <summary>Where the player looks first, in degrees.</summary>
    public int mStartRotate;

    // The camera moves between these two: the nearest and leftmost hex, and the farthest and rightmost.
    public int mCameraLimitHexIdLB = -1;
    public int mCameraLimitHexIdRF = -1;

    /// <summary>Five places on which events may be set.</summary>
    public int[] mArrayDestinationHexId = new int[5];

    /// <summary>All kinds of monsters that may ever appear here: no others are loaded.</summary>
    public List<int> mListEnemyId = [];

    public List<int> mListTreeId = [];
    public List<int> mListTreasureBoxId = [];
    public List<int> mListObstacleId = [];
    public List<int> mListManaPointId = [];
    public int mTotalTreeNum = -1;
    public int mTotalTreasureBoxNum = -1;
    public List<int> mListLayoutItemId = [];
    public int mExpLimit = -1;
    public int mMoneyLimit = -1;
}

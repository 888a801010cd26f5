namespace Quorel;

/// <summary>A die that lies on the board of the dice game from time to time.</summary>
public sealed class FieldMinigame01DicePointController : Component
{
    private CFieldDicePointMinigame01Data.SFieldDicePointMinigame01Data mTreasurePointData;
    private bool mIsEnable;
    private int mHexId = -1, mAppearedTurnCount = -1;

    public void Initialize() => (mIsEnable, mHexId, mAppearedTurnCount) = (false, -1, -1);

    public void SetTreasurePointData(CFieldDicePointMinigame01Data.SFieldDicePointMinigame01Data data) =>
        mTreasurePointData = data;

    /// <summary>Whether it lies on the board.</summary>
    public bool IsEnable() => mIsEnable;

    public void SetEnable(bool b) => mIsEnable = b;

    public int GetHexId() => mHexId;

    public void SetHexId(int hex_id) => mHexId = hex_id;

    /// <summary>The turn in which it last came; -1 for never.</summary>
    public int GetAppearedTurnCount() => mAppearedTurnCount;

    public void SetAppearedTurnCount(int turn_count) => mAppearedTurnCount = turn_count;

    public int GetInitialAppearTurn() => mTreasurePointData.mAppearTurn;

    public int GetAppearInterval() => mTreasurePointData.mAppearInterval;

    public int GetDisappearInterval() => mTreasurePointData.mDisappearInterval;
}

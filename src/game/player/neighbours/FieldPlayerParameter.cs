/*
 * Carries the state of a run through a stage as plain data, with no logic of its own. A default
 * value has zeros for numbers and null for its arrays, lists and map, so whoever begins a run must
 * create these before they are used. Assigning mHp in one copy leaves the others alone, while
 * adding to mListItemId shows in all that share the list.
 */
namespace Quorel.Borrowed;

/// <summary>
/// The player on a stage, from floor to floor. Copies share arrays, lists and map.
/// </summary>
[SavedRecord]
public struct FieldPlayerParameter
{
    public int mHp;
    public int mMaxHp;
    public int mAttackPower;
    public int mDefencePower;
    public int[] mArrayElementPower;
    public int mMana;
    /// <summary>
    /// The entries are structs: to change one, read it, alter it and store it back at its index.
    /// </summary>
    public List<FieldCharacterAddStatusParameter> mListAddStatus;
    public bool mIsLinkStartDanger;
    public List<FieldPlayerAddStatusLinkParameter> mListAddStatusLink;
    public PlayerSpiritParameter[] mArraySpirit;
    public int[] mArrayFieldVillagerId;
    public PlayerLoveParameter[] mArrayFieldVillagerParam;
    public int[] mArrayFieldVillagerSkillId;
    public int mGoldGained;
    public int mExpGained;
    public List<int> mListItemId;
    public Dictionary<int, int> mDictionaryDefeatEnemy;
    public int mTreeCount;
    public int mTreasureBoxCount;
    public int mTurnCount;
    public int mFloorCount;
    public bool[] mArrayAttainMissionFlag;
    public int[] mArrayAttainMissionNum;
    public bool mIsNoDamage;
    public int mStageTotalTreeNum;
    public int mStageTotalTreasureBoxNum;
    public int mStepCountMinigame01;
    public int mItemCountMinigame01;
    public bool mIsClear;
    public bool mIsTutorial;
}

namespace Quorel;

/// <summary>
/// The player on a stage: carried from floor to floor and handed to the results. Copies share arrays, lists and map.
/// </summary>
[SavedRecord]
public struct FieldPlayerParameter
{
    public int mHp;
    public int mMaxHp;
    public int mAttackPower;
    public int mDefencePower;

    /// <summary>By element, fire first.</summary>
    public int[] mArrayElementPower;

    /// <summary>0 to 10.</summary>
    public int mMana;

    public List<FieldCharacterAddStatusParameter> mListAddStatus;

    /// <summary>The statuses of the link wait until little life is left.</summary>
    public bool mIsLinkStartDanger;

    public List<FieldPlayerAddStatusLinkParameter> mListAddStatusLink;
    public PlayerSpiritParameter[] mArraySpirit;

    /// <summary>The two villagers who came along; below 1 for an empty place.</summary>
    public int[] mArrayFieldVillagerId;

    public PlayerLoveParameter[] mArrayFieldVillagerParam;
    public int[] mArrayFieldVillagerSkillId;
    public int mGoldGained;
    public int mExpGained;

    /// <summary>What was found, in that order, one entry a piece.</summary>
    public List<int> mListItemId;

    /// <summary>How many of each monster were defeated.</summary>
    public Dictionary<int, int> mDictionaryDefeatEnemy;

    public int mTreeCount;
    public int mTreasureBoxCount;

    /// <summary>Turns on all floors together.</summary>
    public int mTurnCount;

    /// <summary>Which floor this is, from 1.</summary>
    public int mFloorCount;

    public bool[] mArrayAttainMissionFlag;
    public int[] mArrayAttainMissionNum;
    public bool mIsNoDamage;

    // What all floors of the stage hold together.
    public int mStageTotalTreeNum;
    public int mStageTotalTreasureBoxNum;

    public int mStepCountMinigame01;
    public int mItemCountMinigame01;
    public bool mIsClear;
    public bool mIsTutorial;

    /// <summary>The stage that was cleared, 0 for none. Older records lack it, and their victories may be long past.</summary>
    public int mClearedStageId;

    /// <summary>Begins a stage with nothing gained and nothing suffered.</summary>
    public void Initialize() => this = new()
    {
        mArrayElementPower = new int[5],
        mListAddStatus = [],
        mListAddStatusLink = [],
        mArraySpirit = new PlayerSpiritParameter[DefineSpirit.SPIRIT_EQUIP_NUM],
        mArrayFieldVillagerId = [-1, -1],
        mArrayFieldVillagerParam = new PlayerLoveParameter[2],
        mArrayFieldVillagerSkillId = [-1, -1],
        mListItemId = [],
        mDictionaryDefeatEnemy = [],
        mArrayAttainMissionFlag = new bool[2],
        mArrayAttainMissionNum = new int[2],
        mIsNoDamage = true,
    };
}

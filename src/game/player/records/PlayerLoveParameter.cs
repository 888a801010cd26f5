namespace Quorel;

/// <summary>What a villager feels for the player, and how fresh a companion is.</summary>
[SavedRecord]
public struct PlayerLoveParameter
{
    public bool mIsTalk;

    /// <summary>Got a present today and takes no other.</summary>
    public bool mIsPresent;

    /// <summary>-1 where the villager has no record.</summary>
    public int mLevel;

    public int mExp;

    /// <summary>The levels reached whose reward is still to come.</summary>
    public List<int> mListLevelUp;

    public int mVillagerSkillId;
    public int mVitality;

    // While vitality comes back: since when the next point does, and when all will be there.
    public long mVitalityRecoverTimeBase;
    public long mVitalityRecoverTimeEnd;

    public string? mLastTalkTime;
    public string? mLastPresentTime;

    /// <summary>The highest level that the chapters of the game allow.</summary>
    internal static int MaxLevel
    {
        get
        {
            int level = 0;
            foreach (var row in CCharacterLovelityData.mCharacterLovelityDataStructDic.Values)
            {
                if (!Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) break;
                level = row.mLOVELITY_TYPE_ID;
            }
            return level;
        }
    }

    public void Initialize()
    {
        mIsTalk = false;
        mIsPresent = false;
        mLevel = 0;
        mExp = 0;
        mListLevelUp = [];
        mVillagerSkillId = 0;
        mVitality = 20;
        mLastTalkTime = "";
        mLastPresentTime = "";
    }

    /// <summary>Adds experience; true when it led to another level. Beyond the last level it is lost.</summary>
    public bool IncreaseExp(int num)
    {
        int max = MaxLevel;
        if (mLevel >= max) return false;
        int before = mLevel;
        mExp += num;
        for (int need; mExp >= (need = CCharacterLovelityData.GetData(mLevel).mLovelityNeedExp);)
        {
            mExp -= need;
            mListLevelUp.Add(++mLevel);
            if (mLevel < max) continue;
            mExp = 0;
            break;
        }
        return mLevel > before;
    }

    /// <summary>Adds experience and tells whether the next level is reached, without going there.</summary>
    public bool IsLevelUp(int num)
    {
        mExp += num;
        return mExp >= CCharacterLovelityData.GetData(mLevel).mLovelityNeedExp;
    }

    public void Present(string present_time)
    {
        mIsPresent = true;
        mLastPresentTime = present_time;
    }

    /// <summary>On a new day the villager wants to talk again, and takes a present.</summary>
    public void BeginDay(string today)
    {
        if (string.IsNullOrEmpty(mLastTalkTime)) mLastTalkTime = today;
        if (IsPast(mLastTalkTime)) mIsTalk = false;
        if (IsPast(mLastPresentTime)) CanPresent();

        bool IsPast(string? day) => (today.ToDateTimeYyyyMmDd() - (day ?? "").ToDateTimeYyyyMmDd()).TotalDays >= 1;
    }

    /// <summary>Lets the villager take a present again.</summary>
    public void CanPresent() => mIsPresent = false;

    public readonly int GetLovelityLevel() => Math.Min(mLevel, MaxLevel);
}

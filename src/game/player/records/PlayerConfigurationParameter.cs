namespace Quorel;

/// <summary>The player's settings; volumes in percent.</summary>
[SavedRecord]
public struct PlayerConfigurationParameter
{
    public int mVolumeBGM;
    public int mVolumeSE;

    /// <summary>Skills of spirits take effect without being staged.</summary>
    public bool mIsProductionSkippedSkill;

    public bool mIsPushNoticeNotice;
    public bool mIsPushNoticeVitality;
    public bool mIsPushNoticeHarvest;
    public bool mIsPushNoticeSpirit;
    public bool mIsPushNoticeHouse;
    public bool mIsPushNoticeRace;

    public void Initialize() => this = new() { mVolumeBGM = 50, mVolumeSE = 50 };
}

namespace Quorel;

/// <content>What a scene leaves in the record for the next one, the sanctuary's plots, and the player's own card.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>The part of the town that opens next; the town sets it back to 0.</summary>
    public int GetDestTownId() => mPlayerData.mTownId;

    public void SetDestTownId(int town_id) => mPlayerData.mTownId = town_id;

    /// <summary>The site of the villager's house that is entered next.</summary>
    public int GetDestBuildingAnchorId() => mPlayerData.mBuildingAnchorId;

    public void SetDestBuildingAnchorId(int building_anchor_id) => mPlayerData.mBuildingAnchorId = building_anchor_id;

    public DefineSanctuary.SANCTUARY_DISTRICT GetMoveSanctuary() => mPlayerData.mMoveSanctuary;

    public void SetMoveSanctuary(DefineSanctuary.SANCTUARY_DISTRICT district) => mPlayerData.mMoveSanctuary = district;

    /// <summary>The stage under way; -1 for none.</summary>
    public int GetChallengingStageId() => mPlayerData.mChallengingStageId;

    public void SetChallengingStageId(int stage_id) => mPlayerData.mChallengingStageId = stage_id;

    /// <summary>Whether the player comes from a stage that he has won, so that the play behind that victory is due.</summary>
    public bool HasJustWon(int stage_id) => stage_id == GetChallengingStageId() && IsAttainStage(stage_id)
        && GetLastFieldPlayerParameter().mClearedStageId == stage_id;

    /// <summary>The floor that the field scene loads next.</summary>
    public int GetNextStageLayoutId() => mPlayerData.mNextStageLayoutId;

    public void SetNextStageLayoutId(int layout_id) => mPlayerData.mNextStageLayoutId = layout_id;

    /// <summary>The player's state on the last floor. Its lists are shared with whoever stored it.</summary>
    public FieldPlayerParameter GetLastFieldPlayerParameter() => mPlayerData.mLastFieldPlayerParam;

    public void SetLastFieldPlayerParameter(FieldPlayerParameter param) => mPlayerData.mLastFieldPlayerParam = param;

    public bool GetFieldSecretFlag() => mPlayerData.mFieldSecretFlag;

    public void SetFieldSecretFlag(bool b) => mPlayerData.mFieldSecretFlag = b;

    public PlayerHokoraFlowerParameter GetHokoraFlowerParam(int num) => mPlayerData.mHokoraFlowerParam[num];

    public void SetHokoraFlowerParam(PlayerHokoraFlowerParameter param, int num) => mPlayerData.mHokoraFlowerParam[num] = param;

    public PlayerFarmHillParameter GetFarmHillParam(int num) => mPlayerData.mFarmHillParam[num];

    public void SetFarmHillParam(PlayerFarmHillParameter param, int num) => mPlayerData.mFarmHillParam[num] = param;

    public PlayerMineDepositParameter GetMineDepositParam(int num) => mPlayerData.mMineDepositParam[num];

    public void SetMineDepositParam(PlayerMineDepositParameter param, int num) => mPlayerData.mMineDepositParam[num] = param;

    /// <summary>When a recipe was last started; -1 for never.</summary>
    public long GetRecipeCookTimeLast(int recipe_id) => mPlayerData.mDictionaryRecipeCookTimeLast.GetValueOrDefault(recipe_id, -1);

    /// <summary>Notes that a recipe is started now.</summary>
    public void SetRecipeCookTimeLast(int recipe_id) =>
        mPlayerData.mDictionaryRecipeCookTimeLast[recipe_id] = TimeSupervision.GetUnixTime();

    public PlayerEventParameter GetEventParam() => mPlayerData.mEventParam;

    public void SetEventParam(PlayerEventParameter param) => mPlayerData.mEventParam = param;

    public PlayerReplayEventParameter GetReplayEventParam() => mPlayerData.mReplayEventParam;

    public void SetReplayEventParam(PlayerReplayEventParameter param) => mPlayerData.mReplayEventParam = param;

    /// <summary>Whether an event script has asked for characters as they usually are.</summary>
    public bool IsEventDoDefault() => mPlayerData.mEventDoDefault;

    public void SetEventDoDefault(bool b) => mPlayerData.mEventDoDefault = b;

    public PlayerMyCardParameter GetMyCardParamter() => mPlayerData.mMyCardParameter;

    /// <summary>Saves as well.</summary>
    public void SetMyCardParameter(PlayerMyCardParameter param)
    {
        mPlayerData.mMyCardParameter = param;
        SavePlayerData();
    }
}

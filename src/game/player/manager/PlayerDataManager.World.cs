namespace Quorel;

/// <content>The lands of the world map, their stages and missions.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>Stands for all of something where a mission asks for no number.</summary>
    private const int MISSION_NUM_ALL = 9999;

    public bool IsAppearLand(int land_id) => mPlayerData.mDictionaryLandParam.GetValueOrDefault(land_id).mIsAppear;

    /// <summary>Where a land stands; -1 for one that has never appeared.</summary>
    public int GetLandPointId(int land_id) =>
        mPlayerData.mDictionaryLandParam.TryGetValue(land_id, out var land) ? land.mPointId : -1;

    public void SetAppearLand(int land_id, bool is_appear, int point_id) =>
        mPlayerData.mDictionaryLandParam[land_id] = new() { mIsAppear = is_appear, mPointId = point_id };

    public void ChangeLandPoint(int land_id, int point_id)
    {
        if (mPlayerData.mDictionaryLandParam.TryGetValue(land_id, out var land)) SetAppearLand(land_id, land.mIsAppear, point_id);
    }

    public void AddLandEgg(int land_id)
    {
        mPlayerData.mListLandEgg.Add(land_id);
        AddOnce(mPlayerData.mListDiscoveredEgg, land_id);
    }

    public void RemoveLandEgg(int land_id) => mPlayerData.mListLandEgg.Remove(land_id);

    public List<int> GetListLandEgg() => mPlayerData.mListLandEgg;

    /// <summary>Where the ogre of the quests stands.</summary>
    public int GetOgreFixPointId() => mPlayerData.mOgreFixPointId;

    public void SetOgreFixPointId(int point_id) => mPlayerData.mOgreFixPointId = point_id;

    public bool IsChallengeStage(int stage_id) => StageOf(stage_id).mIsChallenge;

    public bool IsAttainStage(int stage_id) => StageOf(stage_id).mIsAttain;

    public bool IsNextStageOpened(int stage_id) => StageOf(stage_id).mIsNextStageOpened;

    /// <summary>The only operation that begins a stage's record; the others change one that is there.</summary>
    public void SetChallengeStage(int stage_id, bool b)
    {
        var stage = StageOf(stage_id);
        stage.mIsChallenge = b;
        mPlayerData.mDictionaryStageParam[stage_id] = stage;
    }

    public void SetAttainStage(int stage_id, bool b)
    {
        if (!mPlayerData.mDictionaryStageParam.TryGetValue(stage_id, out var stage)) return;
        stage.mIsAttain = b;
        mPlayerData.mDictionaryStageParam[stage_id] = stage;
    }

    public void SetNextStageOpened(int stage_id, bool b)
    {
        if (!mPlayerData.mDictionaryStageParam.TryGetValue(stage_id, out var stage)) return;
        stage.mIsNextStageOpened = b;
        mPlayerData.mDictionaryStageParam[stage_id] = stage;
    }

    /// <summary>The world does this behind a stage that was just won, unless the program ends on the way there.</summary>
    public void OpenNextStages()
    {
        foreach (int stage in mPlayerData.mDictionaryStageParam.Keys.Where(IsAttainStage).ToList()) SetNextStageOpened(stage, true);
    }

    /// <param name="mission_index">0 or 1.</param>
    public bool IsAttainStageMission(int stage_id, int mission_index)
    {
        if (!IsMission(mission_index)) return false;
        var stage = StageOf(stage_id);
        return mission_index == 0 ? stage.mAttainMissionFlag01 : stage.mAttainMissionFlag02;
    }

    /// <summary>How far the player came with a mission; one about all trees is done or not.</summary>
    /// <inheritdoc cref="IsAttainStageMission"/>
    public int GetAttainStageMissionNum(int stage_id, int mission_index)
    {
        if (!IsMission(mission_index) || !mPlayerData.mDictionaryStageParam.ContainsKey(stage_id)) return -1;
        var row = CFieldStageData.GetData(stage_id);
        int mission = mission_index == 0 ? row.mMissionId1 : row.mMissionId2;
        if (mission >= 0 && CFieldMissionData.GetData(mission).mFieldMission == (int)CFieldMissionEnum.FIELD_MISSION.ALL_TREE)
        {
            bool isAttained = IsAttainStageMission(stage_id, mission_index);
            SetAttainStageMission(stage_id, mission_index, isAttained, isAttained ? MISSION_NUM_ALL : 0);
        }
        var stage = StageOf(stage_id);
        return mission_index == 0 ? stage.mAttainMissionNum01 : stage.mAttainMissionNum02;
    }

    /// <inheritdoc cref="IsAttainStageMission"/>
    public void SetAttainStageMission(int stage_id, int mission_index, bool b, int num)
    {
        if (!IsMission(mission_index) || !mPlayerData.mDictionaryStageParam.TryGetValue(stage_id, out var stage)) return;
        if (mission_index == 0) (stage.mAttainMissionFlag01, stage.mAttainMissionNum01) = (b, num);
        else (stage.mAttainMissionFlag02, stage.mAttainMissionNum02) = (b, num);
        mPlayerData.mDictionaryStageParam[stage_id] = stage;
    }

    public int GetLastChallengingLandId() => mPlayerData.mLastChallengingLandId;

    public int GetLastChallengingAreaId() => mPlayerData.mLastChallengingAreaId;

    public void SetLastChallengingLandArea(int land_id, int area_id)
    {
        mPlayerData.mLastChallengingLandId = land_id;
        mPlayerData.mLastChallengingAreaId = area_id;
    }

    /// <summary>Forgets lands and stages; eggs and discoveries stay.</summary>
    public void ResetWorldPlayerData()
    {
        mPlayerData.mDictionaryLandParam.Clear();
        mPlayerData.mDictionaryStageParam.Clear();
    }

    /// <summary>Opens a field for some minutes, also one that is open.</summary>
    public void OpenEventFieldParam(int event_field_id, int limit_minute, long now)
    {
        var field = mPlayerData.mDictionaryEventFieldParam.GetValueOrDefault(event_field_id);
        field.Open(now, now + limit_minute * 60L);
        mPlayerData.mDictionaryEventFieldParam[event_field_id] = field;
    }

    public void CloseEventFieldParam(int event_field_id)
    {
        if (!mPlayerData.mDictionaryEventFieldParam.TryGetValue(event_field_id, out var field)) return;
        field.Close();
        mPlayerData.mDictionaryEventFieldParam[event_field_id] = field;
    }

    /// <summary>Forgets the fields that were opened on an earlier day, so that they can be opened again.</summary>
    public void ResetEventFieldParam(long now)
    {
        foreach (var (id, field) in mPlayerData.mDictionaryEventFieldParam)
        {
            // Removing is the one change that a walk over a dictionary allows.
            if (field.ResetField(now)) mPlayerData.mDictionaryEventFieldParam.Remove(id);
        }
    }

    /// <summary>A field that wasn't opened today answers as neither open nor closed.</summary>
    public PlayerEventFieldParameter GetEventFieldParam(int event_field_id)
    {
        if (!mPlayerData.mDictionaryEventFieldParam.TryGetValue(event_field_id, out var field)) field.Initialize();
        return field;
    }

    private static bool IsMission(int mission_index)
    {
        if (mission_index <= 1) return true;
        SystemLog.OutputLogError("ミッション番号指定が不正です.");
        return false;
    }

    private PlayerFieldStageParameter StageOf(int stage_id) => mPlayerData.mDictionaryStageParam.GetValueOrDefault(stage_id);
}

using static Quorel.CMapCategoryData;
using static Quorel.CMapData;
using static Quorel.CQuestEnum;
using static Quorel.DefineSanctuary;
using static Quorel.DefineScene;

namespace Quorel;

/// <summary>
/// Decides when the events of quests begin: on coming to a place or leaving it, on talking to somebody, at a shop's door. The
/// present step of each quest says what it waits for. An event that begins takes the place of the scene that would have come;
/// when it has played, <see cref="SetNextProgress"/> moves its quest on.
/// </summary>
public static class EventOccurrenceManager
{
    private static int mSelectedFieldStageId, mStartedEventId = -1;
    private static bool mIsParentSearch, mIsNextProgress = true;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>Remembers on which stage the player is going to be.</summary>
    public static void SetStage(int field_stage_id) => mSelectedFieldStageId = field_stage_id;

    public static int GetSelectedFieldStageId() => mSelectedFieldStageId;

    /// <summary>Lets the events of surrounding places begin, too, until the player has arrived somewhere.</summary>
    public static void SetSearchParent() => mIsParentSearch = true;

    public static void ResetSearchPararent() => mIsParentSearch = false;

    /// <returns>Whether an event begins.</returns>
    public static bool CheckMapInEvent(SCENE next_scene_data)
    {
        bool isEvent = CheckPlace(next_scene_data, EVENT_TRIGGER.TRIG_MAPIN, next_scene_data);
        ResetSearchPararent();
        return isEvent;
    }

    /// <inheritdoc cref="CheckMapInEvent"/>
    public static bool CheckMapOutEvent(SCENE now_scene_data, SCENE next_scene_data) =>
        // An event on leaving the sanctuary leads back there.
        CheckPlace(now_scene_data, EVENT_TRIGGER.TRIG_MAPOUT, now_scene_data == SCENE.SANCTUARY ? now_scene_data : next_scene_data);

    /// <summary>A step that names no building starts at any.</summary>
    /// <inheritdoc cref="CheckMapInEvent"/>
    public static bool CheckBuildingOpenEvent(CTownBuildingCategoryData.BUILDING_CATEGORY building_category, SCENE now_scene_data) =>
        CheckQuests(EVENT_TRIGGER.TRIG_UIOPEN, 3, SceneStateManager.GetSceneLevel(), null, step => IsAbout(step, building_category));

    /// <inheritdoc cref="CheckBuildingOpenEvent"/>
    public static bool CheckBuildingCloseEvent(CTownBuildingCategoryData.BUILDING_CATEGORY building_category, SCENE next_scene_data) =>
        CheckQuests(EVENT_TRIGGER.TRIG_UICLOSE, 4, SceneStateManager.GetSceneLevel(), null, step => IsAbout(step, building_category));

    /// <inheritdoc cref="CheckMapInEvent"/>
    public static bool CheckTalkEvent(int character_id) => CheckQuests(
        EVENT_TRIGGER.TRIG_TALK, character_id, SceneStateManager.GetSceneLevel(), null, step => step.mTargetCharacter == character_id);

    /// <summary>Whether somebody waits for the news of a quest's step, which may have been achieved just now.</summary>
    public static bool IsNewsAwaited(int character_id)
    {
        var quests = Player.GetListQuest();
        for (int i = 0; i < quests.Count; i++)
        {
            if (!Chapter.HasQuest(quests[i].mQuestId)) continue;
            quests[i].CheckAchieved(null, EVENT_TRIGGER.MAX);
            if (!quests[i].IsReportable() || !quests[i].TryGetStep(out var step)) continue;
            if (step.mTargetCharacter == character_id) return true;
        }
        return false;
    }

    /// <summary>Keeps the quest where it is when the present event ends: the player has declined.</summary>
    public static void SetStopNextProgress() => mIsNextProgress = false;

    /// <summary>Moves the quest whose event has played to its next step, or completes it.</summary>
    public static void SetNextProgress()
    {
        if (!mIsNextProgress)
        {
            mIsNextProgress = true;
            return;
        }
        if (!CQuestEventData.mQuestEventDataStructDic.TryGetValue(mStartedEventId, out var steps))
        {
            SystemLog.OutputLogError("イベントパラメータ取得失敗");
            return;
        }
        var quest = Player.GetQuestParamById(Player.GetEventParam().mQuestId);
        // The event may have celebrated it; nothing opens it again, and it is paid once.
        if (quest.mStatus == QUEST_STATUS.QUEST_COMPLETE) return;
        bool isPresent = false;
        foreach (var step in steps.m_data.Values)
        {
            if (isPresent)
            {
                Player.NetworkRequestAddQuestProgress(quest.mQuestId, QUEST_STATUS.QUEST_RUNNING, null);
                Player.SetQuestProgressById(quest.mQuestId, step.mProgress);
                SystemLog.OutputLogMessage($"クエスト進行quest_id:{quest.mQuestId}｜progress{quest.mProgress}");
                return;
            }
            isPresent = step.mProgress == quest.mProgress;
        }
        if (!isPresent) return;
        SystemLog.OutputLogMessage("クエストをCompleteにする処理が走ります。");
        Player.NetworkRequestAddQuestProgress(quest.mQuestId, QUEST_STATUS.QUEST_COMPLETE,
            () => AddRewardThings(quest.mQuestId, () => IncreaseReward(quest.mQuestId)));
    }

    /// <summary>Gives the player what a quest earns besides items and furniture.</summary>
    public static void IncreaseReward(int quest_id)
    {
        var row = CQuestData.GetData(quest_id);
        Player.IncreaseExp(row.mExp);
        Player.IncreaseLoveExp(row.mOffererID, row.mLovelity);
        Player.IncreaseGold(row.mMoney);
    }

    /// <summary>Gives the player the items and the furniture that a quest earns.</summary>
    /// <param name="completion">Runs when the server has them; at once if there are no items.</param>
    public static void AddRewardThings(int quest_id, Action completion)
    {
        var row = CQuestData.GetData(quest_id);
        var items = new List<UserItem>();
        Give(row.mReward01ItemId, row.mReward01LayoutObjectID, row.mReward01Num);
        Give(row.mReward02ItemId, row.mReward02LayoutObjectID, row.mReward02Num);
        if (items.Count == 0) completion();
        else Player.NetworkRequestAddUserItems(items, completion);

        void Give(int item, int furniture, int num)
        {
            if (item != -1) items.Add(new() { item_id = item, num = num });
            else if (furniture != -1) Player.AddLayoutObject(furniture, 0, num);
        }
    }

    private static bool IsAbout(CQuestEventData.SQuestEventData step, CTownBuildingCategoryData.BUILDING_CATEGORY building) =>
        step.mTargetBuildingCategory < 0 || step.mTargetBuildingCategory == (int)building;

    private static bool CheckPlace(SCENE scene, EVENT_TRIGGER trigger, SCENE next_scene) => scene switch
    {
        // Before the set-up scene is through nobody has quests.
        _ when PlayerManager.GetPlayerDataManager() is null => false,
        SCENE.WORLD => CheckMap(MAP_ID.WORLD, trigger, next_scene),
        SCENE.MYTOWN => CheckMap(MAP_ID.TOWN, trigger, next_scene),
        SCENE.MYHOME => CheckMap(MAP_ID.HOME, trigger, next_scene),
        SCENE.SANCTUARY => Player.GetMoveSanctuary() switch
        {
            SANCTUARY_DISTRICT.HOKORA => CheckMap(MAP_ID.HOKORA, trigger, next_scene),
            SANCTUARY_DISTRICT.FARM => CheckMap(MAP_ID.FARM, trigger, next_scene),
            SANCTUARY_DISTRICT.MINE => CheckMap(MAP_ID.MINE, trigger, next_scene),
            _ => false,
        },
        SCENE.FIELD => CheckMaps(MAP_CATEGORY.MAP_FIELD, MapsOfStage(), trigger, next_scene),
        _ => false,
    };

    private static bool CheckMap(MAP_ID map, EVENT_TRIGGER trigger, SCENE next_scene)
    {
        var row = CMapData.GetData((int)map);
        return CheckParentEvent(trigger, row.mParentMap)
            || CheckMaps((MAP_CATEGORY)row.mCategory, [(int)map], trigger, next_scene);
    }

    /// <summary>An event of a surrounding place leads there, not to where the player wanted to go.</summary>
    private static bool CheckParentEvent(EVENT_TRIGGER trigger, int map_id)
    {
        if (map_id == -1 || !mIsParentSearch) return false;
        return (MAP_CATEGORY)CMapData.GetData(map_id).mCategory switch
        {
            MAP_CATEGORY.MAP_TOWN => CheckMap(MAP_ID.TOWN, trigger, SCENE.MYTOWN),
            MAP_CATEGORY.MAP_FARM => CheckMap(MAP_ID.FARM, trigger, SCENE.SANCTUARY),
            MAP_CATEGORY.MAP_MINE => CheckMap(MAP_ID.MINE, trigger, SCENE.SANCTUARY),
            MAP_CATEGORY.MAP_HOKORA => CheckMap(MAP_ID.HOKORA, trigger, SCENE.SANCTUARY),
            _ => false,
        };
    }

    private static List<int> MapsOfStage()
    {
        var maps = new List<int>();
        foreach (var map in mMapDataStructDic.Values)
        {
            if (map.mFieldStageId == mSelectedFieldStageId) maps.Add(map.mMAP_ID);
        }
        return maps;
    }

    /// <summary>
    /// An offered quest takes any place of the kind, on stages only the one that was chosen; one that runs wants its own.
    /// </summary>
    private static bool CheckMaps(MAP_CATEGORY category, List<int> maps, EVENT_TRIGGER trigger, SCENE next_scene) =>
        CheckQuests(trigger, (int)trigger, next_scene, maps, step =>
        {
            if (step.mTargetMap == -1) return false;
            var target = CMapData.GetData(step.mTargetMap);
            return target.mCategory == (int)category && (target.mFieldStageId == -1 || target.mFieldStageId == mSelectedFieldStageId);
        });

    /// <summary>Begins the event of the first quest whose step waits for this.</summary>
    /// <param name="trigger_id">What the event's script will learn about its cause.</param>
    /// <param name="next_scene">Where the game goes on after the event.</param>
    /// <param name="maps">The maps where the player is; none where that doesn't matter.</param>
    private static bool CheckQuests(
        EVENT_TRIGGER trigger, int trigger_id, SCENE next_scene, List<int>? maps, Predicate<CQuestEventData.SQuestEventData> fits)
    {
        var player = Player;
        for (int i = 0; i < player.GetListQuest().Count; i++)
        {
            var quest = player.GetQuestParamByIndex(i);
            var row = CQuestData.GetData(quest.mQuestId);
            if (quest.mStatus == QUEST_STATUS.QUEST_DISABLE || !Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) continue;
            if (!quest.TryGetStep(out var step))
            {
                SystemLog.OutputLogError("イベント進行度が不正な値になっています");
                continue;
            }
            if (step.mEventTrigger != (int)trigger || !fits(step) || !CheckQuestStatus(player, i, maps)) continue;
            Begin(player, quest, row.mEventId, trigger_id, next_scene);
            return true;
        }
        return false;
    }

    /// <summary>Whether a quest is offered or, looked at anew, ready to be reported.</summary>
    private static bool CheckQuestStatus(PlayerDataManager player, int index, List<int>? maps)
    {
        var quest = player.GetQuestParamByIndex(index);
        if (quest.IsAcceptable()) return true;
        quest.CheckAchieved(maps, EVENT_TRIGGER.MAX);
        return player.GetQuestParamByIndex(index).IsReportable();
    }

    private static void Begin(PlayerDataManager player, in PlayerQuestParameter quest, int event_id, int trigger_id, SCENE next_scene)
    {
        SystemLog.OutputLogMessage($"{quest.mQuestId}:{quest.mStatus}なのでイベント発生");
        var param = new PlayerEventParameter();
        param.InitializeQuest(quest.mQuestId, DefineEvent.MODE.REAL, trigger_id, quest.mProgress, next_scene);
        player.SetEventParam(param);
        mStartedEventId = event_id;
        // What was declined in a replay says nothing about this event.
        mIsNextProgress = true;
        SceneStateManager.ChangeScene(SCENE.EVENT);
    }
}

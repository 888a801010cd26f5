/*
 * Prepares the player for one floor of a stage and governs which windows are seen. Initialize
 * finds the board's managers, reads the stage's two missions, then either fills a fresh record
 * through BeginStage or takes over the record kept from the floor before. CreateDisplay runs after
 * that, since the windows are filled from the record. SetUIEnable and SetUpperUIEnable work on
 * those windows, the die and the two opened flags, so they need a finished Initialize. The
 * minigame type decides hit points, companions and which windows may show.
 */
using static Quorel.CFieldMinigameEnum;
using static Quorel.CQuestEventDefine;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>What is made when a floor begins: the player's record, his place among the others, and what the screen tells.</summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>
    /// Looked up once per floor by Initialize; SetUIEnable keeps the villager and spirit windows
    /// hidden while their flag is false.
    /// </summary>
    private bool mIsVillagerOpened, mIsSpiritOpened;

    private bool IsMinigame01 => mMinigameType == FIELD_MINIGAME_ENUM.MINIGAME_01;

    /// <summary>
    /// Looked up anew at each use from the board's stage id, so mHexManager must be found first.
    /// </summary>
    private CFieldStageData.SFieldStageData Stage => CFieldStageData.GetData(mHexManager.mFieldStageId);

    /// <param name="is_first_floor">Begin a stage anew; else the player comes from the floor before.</param>
    /// <param name="is_secret_mode">The player plays the whole stage as a duck.</param>
    public void Initialize(bool is_first_floor, FIELD_MINIGAME_ENUM minigame_type, bool is_secret_mode)
    {
        RegisterStates();
        mPlayerDataManager = PlayerManager.GetPlayerDataManager()!;
        mFieldPlayerParameter.Initialize();
        mFieldGameManager = Find<FieldGameManager>("FieldGameManager");
        mHexManager = Find<FieldHexManager>("HexManager");
        mEnemyManager = Find<FieldEnemyManager>("EnemyManager");
        mTreeManager = Find<FieldTreeManager>("TreeManager");
        mCameraController = Camera.Main!.Get<FieldMainCameraController>()!;
        mMinigameType = minigame_type;
        mCameraController.mIsMinigame01 = IsMinigame01;
        // NORMAL itself is allowed, MAX is not. A type outside that range is logged and ends the
        // set-up here, before missions, windows and die are dealt with.
        if (minigame_type is < FIELD_MINIGAME_ENUM.NORMAL or >= FIELD_MINIGAME_ENUM.MAX)
        {
            SystemLog.OutputLogError("ミニゲーム種類の指定が不正です.");
            return;
        }

        var stage = Stage;
        mArrayMission[0] = MissionOf(stage.mMissionId1);
        mArrayMission[1] = MissionOf(stage.mMissionId2);
        if (is_first_floor)
        {
            BeginStage(stage, is_secret_mode);
        }
        else
        {
            // The stored record brings hit points, items, statuses and sums along, and only the
            // floor number moves on: from 1 on the first floor to 2 on the second.
            mFieldPlayerParameter = mPlayerDataManager.GetLastFieldPlayerParameter();
            mFieldPlayerParameter.mFloorCount++;
        }
        mActionPoint = 0;
        mMoveEffectIndex = -1;
        ResetDamagePopParam();

        mIsVillagerOpened = IsOpened(QUEST_EVENT_ENUM.FIELD_VILLAGER, mPlayerDataManager);
        mIsSpiritOpened = IsOpened(QUEST_EVENT_ENUM.FIELD_SPIRIT, mPlayerDataManager);
        // Comes after the record is settled, because the windows take their turn count, items,
        // villagers, spirits and mana from it.
        CreateDisplay(stage);
        mDiceController = Find<FieldDiceController>("Dice_Main");
        mDiceController.SetActive(false);
        ResetHexState();
    }

    /// <summary>Shows or hides everything that the screen tells during a stage.</summary>
    public void SetUIEnable(bool b)
    {
        // False when hiding and for any type but NORMAL, so one value serves both: in MINIGAME_01
        // a call with true shows the right side, the score and perhaps the dice button, but no
        // villager or spirit window.
        bool isNormal = b && mMinigameType == FIELD_MINIGAME_ENUM.NORMAL;
        SetUpperUIEnable(b);
        mUIFieldVillagerManager.Object.IsActive = isNormal && mIsVillagerOpened;
        mUIFieldMenuController.Object.IsActive = isNormal && mIsSpiritOpened;
        mUIFieldRightSideController.Object.IsActive = b;
        if (IsMinigame01)
        {
            mUIFieldScoreMinigame01Controller.Object.IsActive = b;
            mUIFieldButtonDiceMinigame01Controller.SetActive(b && mHasDiceMinigame01);
        }
        // Showing ends here. The description, item-get and ring windows are closed on hiding but
        // not reopened on showing, so whoever needs them must open them again.
        if (b)
        {
            mUIFieldVillagerManager.SetMessageOff(0);
            mUIFieldVillagerManager.SetMessageOff(1);
            return;
        }
        mUIFieldDescriptionController.Close();
        mUIFieldItemGetController.Object.IsActive = false;
        mUIFieldRingController.Object.IsActive = false;
        mDiceController.SetActive(false);
    }

    /// <summary>The same for the upper edge alone, where pages have a bar of their own.</summary>
    public void SetUpperUIEnable(bool b)
    {
        bool isNormal = b && mMinigameType == FIELD_MINIGAME_ENUM.NORMAL;
        mUIFieldTurnAlwaysController.Object.IsActive = isNormal;
        mUIHpGaugeController.Object.IsActive = isNormal;
        mUIFieldStatusController.Object.IsActive = isNormal;
        mUIFieldItemController.Object.IsActive = isNormal;
        mUIFieldItemController.StopItemGet();
        if (!b) return;
        // What was hidden has forgotten how it looked.
        mUIHpGaugeController.SetHp(mFieldPlayerParameter.mHp, mFieldPlayerParameter.mMaxHp);
        RefreshStatusIcons();
    }

    /// <summary>
    /// A missing object and an object without the component end alike: both give null and so the
    /// exception, which stops Initialize at once instead of leaving a manager unset.
    /// </summary>
    private static T Find<T>(string name) where T : Component =>
        Scene.Find(name)?.Get<T>() ?? throw new InvalidOperationException($"The board has no \"{name}\" with a {typeof(T).Name}.");

    private static FIELD_STAGE_MISSION MissionOf(int mission_id)
    {
        // A negative id marks an unused mission slot and gives the default value, whose mId is 0
        // rather than -1.
        if (mission_id < 0) return default;
        var mission = CFieldMissionData.GetData(mission_id);
        var type = (CFieldMissionEnum.FIELD_MISSION)mission.mFieldMission;
        // One of the row's id columns counts, and the mission type picks it: GET_ITEM takes
        // mItemId, both SUBJUGATION types take mMonsterId. Types not listed get -1, while number,
        // element and status are taken over for every type.
        return new()
        {
            mMissionType = type,
            mNum = mission.mNumber,
            mId = type switch
            {
                CFieldMissionEnum.FIELD_MISSION.SUBJUGATION_BOSS or CFieldMissionEnum.FIELD_MISSION.SUBJUGATION_MONSTER
                    => mission.mMonsterId,
                CFieldMissionEnum.FIELD_MISSION.NEED_CHARACTER => mission.mCharacterId,
                CFieldMissionEnum.FIELD_MISSION.GET_ITEM => mission.mItemId,
                CFieldMissionEnum.FIELD_MISSION.NEED_SPIRIT or CFieldMissionEnum.FIELD_MISSION.DISUSE_SPIRIT
                    => mission.mSpiritId,
                _ => -1,
            },
            mElement = (CElementData.ELEMENT)mission.mElement,
            mAddStatus = (CAddStatusData.ADD_STATUS)mission.mAddStatus,
        };
    }

    /// <summary>Takes the player's deck and companions as they are now, and looks over all floors of the stage.</summary>
    private void BeginStage(in CFieldStageData.SFieldStageData stage, bool is_secret_mode)
    {
        // The ref makes the writes below land in the field itself, even if the record is a value
        // type.
        ref var player = ref mFieldPlayerParameter;
        // One hit point in MINIGAME_01 means that a hit that takes 1 is the last; types other than
        // that and NORMAL start with 0.
        player.mMaxHp = mMinigameType switch
        {
            FIELD_MINIGAME_ENUM.NORMAL => mPlayerDataManager.GetTotalMaxHp(),
            FIELD_MINIGAME_ENUM.MINIGAME_01 => 1,
            _ => 0,
        };
        player.mHp = player.mMaxHp;
        player.mAttackPower = mPlayerDataManager.GetTotalAttackPower();
        player.mDefencePower = mPlayerDataManager.GetTotalDefencePower();
        // Slot i holds the power of the element i places after FIRE, so slot 0 is FIRE and slot 2
        // is FIRE + 2.
        for (int i = 0; i < player.mArrayElementPower.Length; i++)
            player.mArrayElementPower[i] = mPlayerDataManager.GetTotalElementPower(CElementData.ELEMENT.FIRE + i);
        player.mArraySpirit = mPlayerDataManager.GetArraySpiritDeckParameter();
        // Outside the normal game both villager ids are 0, which the loop below skips as empty, so
        // no companion lends a skill.
        player.mArrayFieldVillagerId =
            mMinigameType == FIELD_MINIGAME_ENUM.NORMAL ? mPlayerDataManager.GetArrayFieldVillagerId() : new int[2];
        for (int i = 0; i < player.mArrayFieldVillagerId.Length; i++)
        {
            int villager = player.mArrayFieldVillagerId[i];
            if (villager < 1) continue;
            player.mArrayFieldVillagerParam[i] = mPlayerDataManager.GetLoveParam(villager);
            player.mArrayFieldVillagerSkillId[i] = GetVillagerSkillId(villager, player.mArrayFieldVillagerParam[i].mLevel);
        }
        player.mFloorCount = 1;
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            player.mArrayAttainMissionFlag[i] = mPlayerDataManager.IsAttainStageMission(stage.mFIELD_STAGE_ID, i);
            player.mArrayAttainMissionNum[i] = Earlier(i);
        }
        var boards = new ResourceLoaderStage();
        // Trees and treasure boxes are summed over the floors of the stage now, not as each floor
        // is reached: boards with 4 and 6 trees add 10. The sums are not set to 0 here and build
        // on what the record's Initialize left.
        foreach (var floor in CFieldStageLayoutData.FloorsFrom(stage.mStageLayoutId))
        {
            var board = boards.GetFieldStageData(floor.mSTAGE_LAYOUT_ID);
            player.mStageTotalTreeNum += board.mTotalTreeNum;
            player.mStageTotalTreasureBoxNum += board.mTotalTreasureBoxNum;
        }
        if (is_secret_mode)
        {
            // Entered as already started, so CreateAddStatusObject passes it over and neither
            // changes the shape nor plays the start effect for it. It loses one count per turn
            // like other statuses: 98 turns leave 1, and the 99th ends it.
            player.mListAddStatus.Add(
                new() { mAddStatus = CAddStatusData.ADD_STATUS.KUACKA, mIsStarted = true, mCount = 99 });
        }
        CheckMissionSpirit();
        CheckMissionVillager();
    }

    /// <summary>Spirits and villagers help on stages once the story has come so far.</summary>
    public static bool IsOpened(QUEST_EVENT_ENUM feature, PlayerDataManager player) =>
        player.GetQuestParamById(CQuestEventDefine.GetData((int)feature).mQuestId).mStatus
            == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE;

    /// <summary>
    /// Builds the windows and hands them the methods to call back. Order matters where one step
    /// needs another: the status window stands before its icons are drawn, and the item window
    /// before the item-get window is given it.
    /// </summary>
    private void CreateDisplay(in CFieldStageData.SFieldStageData stage)
    {
        var player = mFieldPlayerParameter;
        mUIFieldTurnController = Place<UIFieldTurnController>("UI_Field_Turn");
        mUIFieldTurnAlwaysController = Place<UIFieldTurnAlwaysController>("UI_Field_TurnAlways");
        mUIFieldTurnAlwaysController.SetStatus(player.mTurnCount, stage.mLimitTurn);
        mUIHpGaugeController = Place<UIHpGaugeController>("UI_HpGauge");
        mUIFieldStatusController = Place<UIFieldStatusController>("UI_Field_Status");
        RefreshStatusIcons();

        mUIFieldItemController = Place<UIFieldItemController>("UI_Field_Item");
        mUIFieldItemController.SetFuncButtonClick(SetStateItemList);
        mUIFieldItemController.SetListItemId(player.mListItemId);
        mUIFieldItemController.SetIndicatedNumberToListCount();

        mUIFieldVillagerManager = Place<UIFieldVillagerManager>("UI_Field_Villager");
        mUIFieldVillagerManager.SetFieldVillager(player.mArrayFieldVillagerId);

        mUIFieldMenuController = Place<UIFieldMenuController>("UI_Field_Menu");
        mUIFieldMenuController.SetSpiritParam(player.mArraySpirit);
        mUIFieldMenuController.SetMana(player.mMana);
        mUIFieldMenuController.SetFuncSelected(SetStateSkillTarget);
        mUIFieldMenuController.SetFuncCancel(SetStateMoveIdle);

        string menu = IsMinigame01 ? "UI_Field_RightSide_Minigame_01" : "UI_Field_RightSide";
        mUIFieldRightSideController = UIManager.Make(PATH_PREFAB_UI_FIELD + menu, "UI_Field_RightSide", UIManager.GetMaskPanel())
            .Add<UIFieldRightSideController>();
        mUIFieldRightSideController.Initialize(IsMinigame01);
        mUIFieldRightSideController.SetStateClosed();
        mUIFieldRightSideController.SetFuncOpen(SetStateRightSide);
        mUIFieldRightSideController.SetFuncClose(SetStatePrev);
        mUIFieldRightSideController.SetFuncRetire(ProcessRetire);

        mUIFieldDescriptionController = Place<UIFieldDescriptionController>("UI_Field_Description");
        mUIFieldRingController = Place<UIFieldRingController>("UI_Field_Ring");
        mUIFieldRingController.SetProcessButtonClear(SetStateStageClear);
        mUIFieldRingController.SetProcessButtonAdvance(SetStateStageAdvance);
        mUIFieldRingController.SetProcessButtonWait(ProcessFinish);
        mUIFieldRingController.Object.IsActive = false;

        mUIFieldItemGetController = Place<UIFieldItemGetController>("UI_Field_ItemGet");
        mUIFieldItemGetController.SetButtonItemController(mUIFieldItemController);
        mUIFieldItemGetController.SetFuncContinue(SetStateItemGet);
        mUIFieldItemGetController.SetFuncCompleted(ProcessEndItemGet);

        mUITapController =
            UIManager.Make(PATH_PREFAB_UI_FIELD + "UI_Tap", "UI_Tap", UIManager.GetMaskPanel(-1)).Add<UIFieldClearController>();
        mUITapController.Object.IsActive = false;
        if (IsMinigame01) CreateDisplayMinigame01();
    }

    /// <summary>
    /// Without a name of its own the window takes the template's name. Windows that go under the
    /// mask panel are made with UIManager.Make instead.
    /// </summary>
    private static T Place<T>(string template, string? name = null) where T : UIWindowController, new() =>
        UIManager.Place<T>(PATH_PREFAB_UI_FIELD + template, name ?? template);
}

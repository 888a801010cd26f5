using static Quorel.CFieldMinigameEnum;
using static Quorel.CQuestEnum;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// The master of a floor. It sets up the board with everybody on it, leads through the opening, gives the turn to and fro
/// between player and enemies, and ends the stage. Events use it, too: for them it lays out a board on which nobody plays.
/// </summary>
public sealed partial class FieldGameManager : Component
{
    /// <summary>The board is only the scene of an event.</summary>
    public bool mIsCutscene;

    public FieldHexManager mHexManager = null!;
    public FieldTreeManager mTreeManager = null!;
    public FieldEnemyManager mEnemyManager = null!;
    public FieldPlayerManager mPlayerManager = null!;
    public FIELD_MINIGAME_ENUM mMinigameType;
    public int mFieldStageId;

    /// <summary>Whether the stage begins here. On later floors the player is who he was.</summary>
    public bool mIsFirstFloor;

    /// <summary>Somebody knew the gesture: the hero begins as a duck.</summary>
    private bool mIsSecretMode;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void LoadStageResources(int field_stage_id, int stage_layout_id)
    {
        ResourceLoader.Load(PATH_PREFAB_FIELD + "Hex/hex");
        ResourceLoader.Load(PATH_PREFAB_UI_FIELD + "UI_Screen_01");
        mHexManager = Make<FieldHexManager>("HexManager");
        mFieldStageId = field_stage_id;
        var stage = CFieldStageData.GetData(field_stage_id);
        mIsFirstFloor = stage_layout_id == stage.mStageLayoutId;
        mMinigameType = (FIELD_MINIGAME_ENUM)stage.mMinigameEnum;
        mHexManager.LoadStageResources(field_stage_id, stage_layout_id);
        if (mIsCutscene) return;
        mHexManager.LoadEnemyAndTree();
        mHexManager.LoadTreasure();
        mHexManager.LoadGimmick();
        mHexManager.LoadFieldEffect();
        LoadSpiritResource();
    }

    /// <summary>Asks for what the spirits of the deck can do, alone and together.</summary>
    public void LoadSpiritResource()
    {
        var deck = Player.GetArraySpiritDeckParameter();
        for (int i = 0; i < deck.Length; i++)
        {
            if (deck[i].mSpiritId <= 0) continue;
            var (spirit, slot, level) = (deck[i].mSpiritId, (DefineSpirit.SPIRIT_SET_TYPE)i, deck[i].mSkillLevel);
            if (mMinigameType == FIELD_MINIGAME_ENUM.NORMAL) SpiritFunctions.LoadSpiritResources(spirit, slot);
            SpiritFunctions.LoadSkillAction(spirit, slot, level);
            if (SpiritFunctions.GetSkillExtentEffectPath(spirit, slot, level) is { Length: > 0 } area) EffectResourceManager.Load(area);
        }
        int link = SpiritFunctions.GetSpiritLinkId(deck);
        if (link < 0) return;
        string? action = CCharacterActionTimeData.GetData(CPassiveSkillData.GetData(link).mSkillNormalActionId).mResourcePath1;
        if (!string.IsNullOrEmpty(action)) ActionManager.Load(action, RESOURCE_CATEGORY.TEMP);
    }

    public void Initialize(EVENT_ORIGIN event_origin)
    {
        if (mIsCutscene)
        {
            GameSystem.SetTimeScale(1);
            mHexManager.CreateStage(event_origin);
            mHexManager.SetHexEnable(false);
            return;
        }
        GameSystem.SetTimeScale(Player.GetConfigurationParam().mIsProductionSkippedSkill ? 1.5f : 1);
        InitializeStates();

        // They find each other by name, each when it is set up.
        mTreeManager = Make<FieldTreeManager>("TreeManager");
        mEnemyManager = Make<FieldEnemyManager>("EnemyManager");
        mPlayerManager = Make<FieldPlayerManager>("PlayerManager");
        var die = ResourceLoader.Instantiate(PATH_PREFAB_FIELD + "Dice/dice_normal", "Dice_Main", Object).Add<FieldDiceController>();
        var camera = ResourceLoader.Instantiate(PATH_PREFAB_FIELD + "Camera/FieldMainCamera", "Main Camera", Object);
        var cameraController = camera.Add<FieldMainCameraController>();
        camera.Add<CameraAspectRatioController>();
        EffectManager.SetCamera(camera);

        mEnemyManager.Initialize(mMinigameType);
        mTreeManager.Initialize();
        CreateBoard();
        cameraController.Initialize();
        mHexManager.SetCameraInfo(cameraController);

        mIsSecretMode = Player.GetFieldSecretFlag() && Player.IsTutorialComplete(CTutorialData.TUTORIAL_TYPE.TUTORIAL_FIELD_03);
        Player.SetFieldSecretFlag(false);
        mPlayerManager.Initialize(mIsFirstFloor, mMinigameType, mIsSecretMode);
        mPlayerManager.CreateAvatar();
        if (mMinigameType == FIELD_MINIGAME_ENUM.MINIGAME_01) Player.NetworkRequestGetMinigamePersonalHighscore(null, mFieldStageId);
        die.Initialize();
        mPlayerManager.SetUIEnable(false);
    }

    /// <summary>Where the player would stand: events look there first.</summary>
    public Vector3 GetStartPosition() => mHexManager.GetHexPosition(mHexManager.mStartHexId);

    public void ReleaseStageResources() => mHexManager.ReleaseStageResources();

    /// <summary>A step of everything on the floor, player before enemies.</summary>
    public void UpdateGame()
    {
        if (mIsCutscene) return;
        mStateManager.Update();
        mPlayerManager.UpdateGame();
        mEnemyManager.UpdateGame();
    }

    private void CreateBoard()
    {
        mHexManager.CreateStage(EVENT_ORIGIN.START_HEX);
        mHexManager.SetHexEnable(true);
        mHexManager.CreateEnemyAndTree();
        mHexManager.CreateTreasure();
        mHexManager.CreateGimmick();
        mHexManager.CreateFieldEffect();
        mHexManager.PlayStageBgm();
    }

    private T Make<T>(string name) where T : Component, new() => SceneObject.Create(name, Object).Add<T>();
}

using static Quorel.CFieldMinigameEnum;

namespace Quorel;

/// <summary>
/// The player's side of a stage: his turn on the board, from the die to what the last hex does to him. The stage steps it once a
/// frame and hands the turn over and back.
/// </summary>
public sealed partial class FieldPlayerManager : Component
{
    public StateManager<PLAYER_STATE>? mStateManager;
    public PlayerDataManager mPlayerDataManager = null!;
    public FieldPlayerParameter mFieldPlayerParameter;
    public FieldGameManager mFieldGameManager = null!;
    public FieldHexManager mHexManager = null!;
    public FieldDiceController mDiceController = null!;
    public FieldEnemyManager mEnemyManager = null!;
    public FieldTreeManager mTreeManager = null!;
    public FieldMainCameraController mCameraController = null!;

    /// <summary>What moves over the board: the three shapes of the player hang below it.</summary>
    public SceneObject mPlayerAvatarRoot = null!;
    public FieldCharacterController mPlayerAvatarRootController = null!;

    /// <summary>The shape that is seen.</summary>
    public SceneObject mPlayerAvatar = null!;
    public SceneObject mPlayerAvatarNormal = null!, mPlayerAvatarZombie = null!, mPlayerAvatarQuacka = null!;
    public FieldPlayerAvatarController mPlayerAvatarController = null!;
    public FieldPlayerAvatarController mPlayerAvatarNormalController = null!, mPlayerAvatarZombieController = null!,
        mPlayerAvatarQuackaController = null!;

    // What is on the screen during a stage.
    public UIFieldTurnController mUIFieldTurnController = null!;
    public UIFieldTurnAlwaysController mUIFieldTurnAlwaysController = null!;
    public UIHpGaugeController mUIHpGaugeController = null!;
    public UIFieldStatusController mUIFieldStatusController = null!;
    public UIFieldItemController mUIFieldItemController = null!;
    public UIFieldVillagerManager mUIFieldVillagerManager = null!;
    public UIFieldMenuController mUIFieldMenuController = null!;
    public UIFieldDescriptionController mUIFieldDescriptionController = null!;
    public UIFieldRingController mUIFieldRingController = null!;
    public UIFieldItemGetController mUIFieldItemGetController = null!;
    public UIFieldRightSideController mUIFieldRightSideController = null!;

    /// <summary>Points at the player as long as the die waits for a touch.</summary>
    public UIFieldClearController mUITapController = null!;

    // The same for the dice minigame; there are none in other stages.
    public UIFieldSpeachMinigame01Controller mUIFieldSpeachMinigame01Controller = null!;
    public UIFieldScoreMinigame01Controller mUIFieldScoreMinigame01Controller = null!;
    public UIFieldButtonDiceMinigame01Controller mUIFieldButtonDiceMinigame01Controller = null!;
    public UIFieldItemGetMinigame01Controller mUIFieldItemGetMinigame01Controller = null!;
    public readonly List<FieldMinigame01DicePointController> mListDicePointController = [];

    public FIELD_MINIGAME_ENUM mMinigameType;

    /// <summary>Steps left in this turn.</summary>
    public int mActionPoint;
    public int mHexIdAvatar;

    // Where the die stopped, and what it gave: all ways of the turn count from there.
    public int mPhaseInitialHexId;
    public int mPhaseInitialActionPoint;

    /// <summary>Steps to each hex in reach, from where the turn began.</summary>
    public readonly Dictionary<int, int> mDictionaryHexCanMove = [];

    /// <summary>Steps to each hex in reach, from where the player stands.</summary>
    public readonly Dictionary<int, int> mDictionaryDistanceFromAvatar = [];

    public readonly List<int> mListMoveTrackHex = [];
    public int mMoveEffectIndex = -1;

    /// <summary>Hexes in reach with something to strike, fell or open.</summary>
    public readonly List<int> mListAttackTargetHex = [];

    public DefineSpirit.SPIRIT_SET_TYPE mSelectedSpiritType;
    public readonly List<int> mListSkillExtentHex = [], mListSkillTargetHex = [];
    public CSkillExtentTypeData.SKILL_EXTENT_TYPE mSkillExtentType;
    public CSkillTargetData.SKILL_TARGET mSkillTargetType;
    public int mSkillRange;
    public SceneObject? mSkillExtentEffect;
    public readonly List<SceneObject> mListSkillTargetEffect = [];

    public bool mHasDiceMinigame01;
    public int mSavedActionPoint;
    public bool mIsStepCountUpdated, mIsTurnCountUpdated, mIsScoreUpdated;

    public readonly FIELD_STAGE_MISSION[] mArrayMission = new FIELD_STAGE_MISSION[2];

    /// <summary>Seconds in a state that runs by time.</summary>
    public float mTimeCount;

    public enum PLAYER_STATE
    {
        NONE = -1,
        LINK_SKILL,
        WAIT,
        PHASE_START,
        DICE_IDLE,
        DICE_ROLL,
        CAMERA_MOVE,
        MOVE_IDLE,
        RIGHT_SIDE,
        ITEM_LIST,
        MOVE_AVATAR,
        CLEAR_COMMAND,
        SKILL_TARGET,
        SKILL_USE,
        WARP,
        TREASURE_POINT_MINIGAME_01,
        DICE_POINT_MINIGAME_01,
        TREASURE_BOX,
        TREASURE_BOX_TRAP,
        MANA_POINT,
        ENEMY_APPEAR,
        PHASE_END,
        ITEM_GET,
        STAGE_ADVANCE,
        STAGE_CLEAR,
    }

    /// <summary>One of the stage's two tasks, with the thing that it is about.</summary>
    public struct FIELD_STAGE_MISSION
    {
        public CFieldMissionEnum.FIELD_MISSION mMissionType;
        public int mNum;
        public int mId;
        public CElementData.ELEMENT mElement;
        public CAddStatusData.ADD_STATUS mAddStatus;
    }

    public Vector3 GetAvatarPosition() => mPlayerAvatarRoot.LocalPosition;
}

using static Quorel.CAddStatusData;
using static Quorel.CEffectDefine;
using static Quorel.CEffectPointData;
using static Quorel.CElementData;

namespace Quorel;

/// <summary>
/// An enemy on the board: its share of the monster's row, where it stands and what has befallen it. The manager places it and
/// gives it its turns.
/// </summary>
public sealed partial class FieldEnemyController : FieldCharacterController
{
    public const float FIELD_ENEMY_DEFAULT_MOVE_SPEED = 0.15f;

    /// <summary>The monster's row as it was when the enemy was made.</summary>
    public CMonsterData.SMonsterData mEnemyData;

    public int mHp;

    /// <summary>The steps of a turn.</summary>
    public int mMove;

    /// <summary>Where it stands; while it walks, already where it is going to.</summary>
    public int mHexId;

    /// <summary>Stands with its back to the player, until it is hit or walks.</summary>
    public bool mIsBack;

    /// <summary>Isn't seen until the player comes beside it.</summary>
    public bool mIsHidden;

    public readonly List<FieldCharacterAddStatusParameter> mListAddStatus = [];

    private FieldEnemyManager mEnemyManager = null!;
    private FieldPlayerManager mPlayerManager = null!;
    private FieldTreeManager mTreeManager = null!;
    private FieldEnemyMotionController mMotionController = null!;
    private ActionNodesData nodes = null!;
    private FieldHexController? mHexController;
    private int mAttackPower, mDefencePower;

    /// <summary>The phases that the enemy has been through.</summary>
    private int mTurnCount;

    public void Initialize(
        int enemy_id, FieldEnemyManager enemy_manager, FieldPlayerManager player_manager, FieldTreeManager tree_manager)
    {
        mEnemyManager = enemy_manager;
        mPlayerManager = player_manager;
        mTreeManager = tree_manager;
        mEnemyData = CMonsterData.GetData(enemy_id);
        mHp = mHpGauge = mEnemyData.mHp;
        mAttackPower = mEnemyData.mAtk;
        mDefencePower = mEnemyData.mDef;
        mMove = mEnemyData.mMov;
        mIsBack = mEnemyData.mIsInitialBack;
        mIsHidden = mEnemyData.mIsInitialHidden;
        mMoveVelocity = FIELD_ENEMY_DEFAULT_MOVE_SPEED;

        nodes = Object.GetOrAdd<ActionNodesData>();
        mMotionController = Object.Add<FieldEnemyMotionController>();
        mMotionController.Initialize(enemy_id, this);
        SetRules(CMonsterAIData.ReadRules(ResourceLoader.ResourceLoaderMonster.GetMonsterAI(enemy_id)));
        CreateGauge();
        CreateShadow();
        DecideListCallEnemyList();
    }

    public int GetEnemyId() => mEnemyData.mMONSTER_ID;

    public int GetMaxHp() => mEnemyData.mHp;

    public ELEMENT GetElement() => (ELEMENT)mEnemyData.mElement;

    public int GetGold() => mEnemyData.mMoney;

    public int GetExp() => mEnemyData.mExp;

    /// <summary>Whether it is a boss.</summary>
    public bool IsDragon() => mEnemyData.mIsDragon;

    /// <summary>Whether it only lets other monsters out.</summary>
    public bool IsEnemyHole() => mEnemyData.mIsMonsterHole;

    public bool IsDead() => mHp < 1;

    public bool IsAddStatus(ADD_STATUS add_status) => mListAddStatus.Has(add_status);

    /// <summary>Attack as the statuses make it.</summary>
    public int GetAttackPower() => mListAddStatus.Apply(mAttackPower, ADD_STATUS.ATTACK_UP, ADD_STATUS.ATTACK_DOWN);

    /// <inheritdoc cref="GetAttackPower"/>
    public int GetDefencePower() => mListAddStatus.Apply(mDefencePower, ADD_STATUS.DEFENCE_UP, ADD_STATUS.DEFENCE_DOWN);

    /// <summary>The node of the model at which an effect belongs.</summary>
    public SceneObject? GetReferenceLocation(EFFECT_POINT effect_point)
    {
        if (effect_point is >= EFFECT_POINT.REFERENCE_ROOT and < EFFECT_POINT.MAX) return nodes.GetNode((int)effect_point);
        SystemLog.OutputLogError("リファレンスロケーションの指定が不正です.");
        return null;
    }

    /// <summary>Takes a hex. One that hides leaves no trace there.</summary>
    public void SetHexId(int hex_id)
    {
        mHexId = hex_id;
        mHexController = mHexManager.GetHexController(hex_id);
        if (!mIsHidden) return;
        Object.IsActive = false;
        SetGaugeEnable(false);
        mHexController.SetEnable(false);
        mHexController.SetFlagEnemy(false);
    }

    /// <summary>Shows itself.</summary>
    public void SetActiveFromHidden()
    {
        mIsHidden = false;
        StartUniqueAnimation01();
        Object.IsActive = true;
        SetGaugeEnable(true);
        mHexController!.SetEnable(true);
        mHexController.SetFlagEnemy(true);
    }

    private void CreateShadow()
    {
        FieldFigure.MakeMonster(Object);
        var place = GetReferenceLocation(EFFECT_POINT.SHADOW_LOC) ?? Object;
        var size = new Vector3(mEnemyData.mMonsterDiameter);
        var shadow = ResourceLoader.Instantiate("Prefabs/Common/CharacterShadow", "EnemyShadow", place);
        shadow.LocalScale = size;
        if (mEnemyData.mIsDragon && EffectManager.Play(EFFECT_ENUM.FIELD_BOSS).Under(place) is { } aura) aura.LocalScale = size;
    }
}

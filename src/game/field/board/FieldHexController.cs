using static Quorel.CEffectDefine;
using static Quorel.CSkillTargetData;
using static Quorel.DefineField;
using static Quorel.StageHexParameter;

namespace Quorel;

/// <summary>
/// A hex of the board: who and what stands on it, who may enter it, and what may be taken there. What it looks like follows
/// from that.
/// </summary>
public sealed partial class FieldHexController : Component
{
    public StageHexData mHexData = null!;
    public bool mIsEnable;

    /// <summary>Steps look and sound otherwise here.</summary>
    public bool mIsAnother;

    public bool mIsPlayer, mIsEnemy, mIsTree, mIsTreeMonster, mIsTreasureBox;
    public bool mIsWarp, mIsPoison, mIsBurn, mIsManaPoint;
    public SceneObject? mTreasureBoxObject;
    public FieldTreasureBoxController? mTreasureBoxController;

    /// <summary>None while the mana grows again.</summary>
    public SceneObject? mManaPointObject;

    /// <summary>Chosen by the player's touch: shown the next time that the hex takes a look.</summary>
    public bool mIsSelected;

    // The dice minigame: whether a treasure or a die lies here now.
    public SceneObject? mTreasurePointObjectMinigame01;
    public bool mIsTreasurePointMinigame01;
    public bool mIsDicePointMinigame01;

    private readonly int[] mNeighborHexId = new int[7];

    /// <summary>Turns since the mana was taken.</summary>
    private int mTurnCount;

    /// <summary>Whether what is drawn by lot in percent comes true.</summary>
    private static bool Draws(int percent) => Dice.Range(0, 100) < percent;

    public void Initialize(StageHexData hex_data)
    {
        var hex = hex_data.mHexParam;
        mHexData = hex_data;
        mMotionController = Object.Add<FieldHexMotionController>();
        mMotionController.Initialize();
        Object.Tag = "Hex";
        figure = Object.Add<SphereCollider>();
        (figure.Centre, figure.Radius, figure.Enabled) = (new(0, 0.85f, 0), 0.42f, false);
        mIsEnable = hex.mEnabled;
        mIsAnother = hex.mIsAnother;
        mIsEnemy = hex.mCategory == HEX_CATEGORY.ENEMY;
        mIsTree = hex.mCategory == HEX_CATEGORY.TREE;
        mIsWarp = hex.mCategory == HEX_CATEGORY.WARP;
        mIsPoison = hex.mCategory == HEX_CATEGORY.POISON;
        mIsBurn = hex.mCategory == HEX_CATEGORY.BURN;
        mIsTreeMonster = hex_data.mTreeIsMonster;
        mIsTreasureBox = hex.mCategory == HEX_CATEGORY.TREASURE_BOX && Draws(hex_data.mTreasureBoxProb);
        mIsManaPoint = hex_data.mFlagManaPoint && Draws(hex_data.mManaPointProb);
        mNeighborHexId[(int)FIELD_DIRECTION.NONE] = -1;
        mNeighborHexId[(int)FIELD_DIRECTION.FORWARD_LEFT] = hex.mNeighborHexForwardLeft;
        mNeighborHexId[(int)FIELD_DIRECTION.FORWARD_RIGHT] = hex.mNeighborHexForwardRight;
        mNeighborHexId[(int)FIELD_DIRECTION.RIGHT] = hex.mNeighborHexRight;
        mNeighborHexId[(int)FIELD_DIRECTION.BACK_RIGHT] = hex.mNeighborHexBackRight;
        mNeighborHexId[(int)FIELD_DIRECTION.BACK_LEFT] = hex.mNeighborHexBackLeft;
        mNeighborHexId[(int)FIELD_DIRECTION.LEFT] = hex.mNeighborHexLeft;
        ChooseFelt();
    }

    public int GetHexId() => mHexData.mHexParam.mHexId;

    /// <summary>The neighbour in a direction, -1 for none.</summary>
    public int GetNeighborHexByDirection(FIELD_DIRECTION direction) => mNeighborHexId[(int)direction];

    public List<int> GetListNeighbors() => mHexData.mHexParam.mListNeighbors;

    /// <summary>Opens a way from here to another hex; the way back is that hex's own.</summary>
    public void AddListNeighbors(int hex_id) => GetListNeighbors().Add(hex_id);

    public void RemoveListNeighbors(int hex_id) => GetListNeighbors().Remove(hex_id);

    public bool IsNeighbor(int hex_id) => GetListNeighbors().Contains(hex_id);

    public int GetWarpDestinationHexId() => mHexData.mWarpDestinationHexId;

    /// <summary>Whether the stage is cleared here.</summary>
    public bool IsMapClear() => mHexData.mHexParam.mIsClear;

    /// <summary>Whether the way to the next floor is here.</summary>
    public bool IsAdvance() => mHexData.mHexParam.mIsAdvance;

    public bool IsMinigame01T() => mHexData.mHexParam.mIsMinigame01T;

    public bool IsMinigame01D() => mHexData.mHexParam.mIsMinigame01D;

    public bool TryPlayerCanMove() => mIsEnable && !mIsEnemy && !mIsTree && !mIsTreasureBox;

    public bool TryEnemyCanMove() =>
        TryPlayerCanMove() && !mIsPlayer && !mIsWarp && !mIsPoison && !mIsBurn && !IsMapClear() && !IsAdvance();

    /// <summary>Whether somebody or something stands here at whom a skill may aim.</summary>
    public bool IsTargetType(SKILL_TARGET skill_target) => skill_target switch
    {
        SKILL_TARGET.PLAYER => mIsPlayer,
        SKILL_TARGET.ENEMY => mIsEnemy,
        SKILL_TARGET.TREE => mIsTree,
        SKILL_TARGET.ENEMY_AND_TREE => mIsEnemy || mIsTree,
        _ => false,
    };

    public void SetFlagEnemy(bool b)
    {
        mIsEnemy = b;
        SetStateNormal();
    }

    public void SetFlagTree(bool b)
    {
        mIsTree = b;
        SetStateNormal();
    }

    public void SetFlagTreasureBox(bool b)
    {
        mIsTreasureBox = b;
        SetStateNormal();
    }

    /// <summary>The signs of the goal and of the way on make room while the player stands there.</summary>
    public void SetFlagPlayer(bool b)
    {
        mIsPlayer = b;
        mUIFieldClearController?.SetActive(!b);
        mUIFieldNextController?.SetActive(!b);
    }

    public void SetTreasureBoxObject(SceneObject treasure_box_object) =>
        SetTreasureBoxObject(treasure_box_object, mHexData.mTreasureBoxId);

    public void SetTreasureBoxObject(SceneObject treasure_box_object, int treasure_box_id)
    {
        mTreasureBoxObject = treasure_box_object;
        mTreasureBoxController = treasure_box_object.Add<FieldTreasureBoxController>();
        mTreasureBoxController.Initialize(treasure_box_id);
        mTreasureBoxController.SetHexController(this);
    }

    public void RemoveTreasureBoxObject()
    {
        if (mTreasureBoxObject.Exists()) mTreasureBoxObject.Destroy();
    }

    public FieldTreasureBoxController? GetTreasureBoxController()
    {
        if (!mTreasureBoxController.Exists()) SystemLog.OutputLogError("宝箱でない Hex の, 宝箱制御を取得しようとしました.");
        return mTreasureBoxController;
    }

    public bool IsManaPointEnable() => mIsManaPoint && mManaPointObject.Exists();

    /// <summary>Lets the mana stand here, if its model is there.</summary>
    public void CreateManaPointObject()
    {
        if (ResourceLoader.ResourceLoaderTreasure.GetManaPointModel(mHexData.mManaPointId) is not { } model) return;
        mManaPointObject = Scene.Instantiate(model, Object);
        mManaPointObject.Name = "ManaPoint";
    }

    /// <summary>The player takes the mana.</summary>
    public void RemoveManaPointObject()
    {
        mManaPointObject?.Destroy();
        mManaPointObject = null;
        EffectManager.Play(CFieldManaPointData.GetData(mHexData.mManaPointId).mEndEffectId).Under(Object);
    }

    /// <summary>Lets taken mana grow for a turn.</summary>
    public void CountTurn()
    {
        if (!mIsManaPoint || mManaPointObject.Exists()) return;
        if (++mTurnCount < CFieldManaPointData.GetData(mHexData.mManaPointId).mInterval) return;
        CreateManaPointObject();
        mTurnCount = 0;
    }

    public void SetFlagTreasurePointMinigame01(bool b)
    {
        mIsTreasurePointMinigame01 = b;
        if (mTreasurePointObjectMinigame01.Exists()) mTreasurePointObjectMinigame01.IsActive = b;
        SetStateNormal();
    }

    public void SetFlagDicePointMinigame01(bool b)
    {
        mIsDicePointMinigame01 = b;
        SetStateNormal();
    }

    public void WarpStart() => EffectManager.Play(EFFECT_ENUM.FIELD_WARP_START).Under(Object);

    public void WarpEnd() => EffectManager.Play(EFFECT_ENUM.FIELD_WARP_END).Under(Object);
}

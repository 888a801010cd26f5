using static Quorel.CAddStatusData;
using static Quorel.CEffectDefine;
using static Quorel.FieldHexMotionController;

namespace Quorel;

/// <summary>What a hex shows: its look, the signs of goal and way on, and the mark of danger.</summary>
public partial class FieldHexController
{
    /// <summary>Pads are cut from three kinds of felt.</summary>
    private static readonly Colour[] felts = [Colour.White, new(0.94f, 0.985f, 0.87f), new(0.97f, 0.965f, 0.95f)];

    /// <summary>Turns the green felt into sand.</summary>
    private static readonly Colour sand = new(1.08f, 0.9f, 1.14f);

    private FieldHexMotionController mMotionController = null!;
    private UIFieldClearController? mUIFieldClearController, mUIFieldNextController;
    private SceneObject? mEffectObjectClearLoop, mDangerEffectObject;

    /// <summary>Catches a touch of a crown or head over the hex, which would else meet the hex behind.</summary>
    private SphereCollider figure = null!;

    private bool IsWayOut => IsMapClear() || IsAdvance();

    /// <summary>Opens or closes the hex. What stands on a closed one stays to be seen.</summary>
    public void SetEnable(bool b)
    {
        mIsEnable = b;
        SetRenderer(b);
        if (IsMapClear())
        {
            ShowSign(ref mUIFieldClearController, "UI_Field_Clear");
            if (mEffectObjectClearLoop.Exists()) mEffectObjectClearLoop.IsActive = b;
            else if (b) mEffectObjectClearLoop = EffectManager.Play(EFFECT_ENUM.FIELD_CLEAR_HEX).Under(Object);
        }
        if (IsAdvance()) ShowSign(ref mUIFieldNextController, "UI_Field_Next");
    }

    /// <summary>Shows or hides the hex's own model.</summary>
    public void SetRenderer(bool b)
    {
        foreach (var child in Object.Children)
        {
            if (child.Name.Contains("hex") && child.Get<Renderer>() is { } renderer) renderer.Enabled = b;
        }
    }

    /// <summary>The look at rest.</summary>
    public void SetStateNormal()
    {
        figure.Enabled = mIsEnemy || mIsTree;
        mMotionController.Show(
            IsWayOut ? HEX_MOTION_STATE.CLEAR_WAIT
            : mIsPlayer ? HEX_MOTION_STATE.PLAYER_WAIT
            : mIsEnemy ? HEX_MOTION_STATE.ENEMY_WAIT
            : mIsTree ? HEX_MOTION_STATE.GATHER_WAIT
            : mIsWarp ? HEX_MOTION_STATE.WARP_WAIT
            : mIsPoison || mIsBurn ? HEX_MOTION_STATE.TRAP_WAIT
            : HEX_MOTION_STATE.DEFAULT);
    }

    /// <summary>The look of a hex that the player can reach.</summary>
    public void SetStateCanMove(int distance)
    {
        var (moving, chosen) =
            IsWayOut ? (HEX_MOTION_STATE.CLEAR_MOVE, HEX_MOTION_STATE.CLEAR_MOVE_WAIT)
            : mIsWarp ? (HEX_MOTION_STATE.WARP_MOVE, HEX_MOTION_STATE.WARP_MOVE_WAIT)
            : mIsPoison || mIsBurn ? (HEX_MOTION_STATE.TRAP_MOVE, HEX_MOTION_STATE.TRAP_MOVE_WAIT)
            : (HEX_MOTION_STATE.PLAYER_MOVE, HEX_MOTION_STATE.PLAYER_MOVE_WAIT);
        if (mIsSelected) mMotionController.Show(chosen);
        else mMotionController.ShowMoving(moving, distance);
    }

    /// <summary>The look of the hex from which the player sets out.</summary>
    public void SetPlayerOrigin()
    {
        if (mIsSelected) mMotionController.Show(HEX_MOTION_STATE.PLAYER_ORIGIN_WAIT);
        else mMotionController.Restart(HEX_MOTION_STATE.PLAYER_ORIGIN);
    }

    /// <summary>The look of a hex with something to strike.</summary>
    public void SetAttackTarget()
    {
        if (mIsEnemy) Show(HEX_MOTION_STATE.ENEMY_ATTACK, HEX_MOTION_STATE.ENEMY_ATTACK_WAIT);
        else if (mIsTree) Show(HEX_MOTION_STATE.GATHER_ATTACK, HEX_MOTION_STATE.GATHER_ATTACK_WAIT);
        else if (mIsTreasureBox) Show(HEX_MOTION_STATE.TREASURE_MOVE, HEX_MOTION_STATE.TREASURE_MOVE_WAIT);
        else SystemLog.OutputLogError("何もいない Hex を Target にしようとしました.");
    }

    /// <summary>The look of a hex at which a skill may be aimed.</summary>
    public void SetSkillRange() => mMotionController.Restart(HEX_MOTION_STATE.SKILL_RANGE);

    /// <summary>The look of a hex that a skill will hit.</summary>
    public void SetSkillTarget() =>
        mMotionController.Restart(mIsSelected ? HEX_MOTION_STATE.SKILL_ATTACK_WAIT : HEX_MOTION_STATE.SKILL_ATTACK);

    /// <summary>Marks that an enemy could strike here.</summary>
    public void SetDanger()
    {
        int effect = CAddStatusData.GetData((int)ADD_STATUS.SEALED).mLoopEffectResourceId;
        mDangerEffectObject = EffectManager.Play(effect).Under(Object);
        if (mDangerEffectObject is not null) mDangerEffectObject.Name = $"Danger_{GetHexId()}";
    }

    public void RemoveDanger()
    {
        mDangerEffectObject?.Destroy();
        mDangerEffectObject = null;
    }

    /// <summary>The light of the goal bursts: the player has arrived.</summary>
    public void ProcessStageClear()
    {
        if (!mEffectObjectClearLoop.Exists()) return;
        mEffectObjectClearLoop.IsActive = false;
        EffectManager.Play(EFFECT_ENUM.FIELD_CLEAR_END).Under(Object);
    }

    private void ChooseFelt()
    {
        if (Object.Get<MeshRenderer>("hex_felt") is { } pad)
            (pad.Material ??= new("felt")).Colour = mIsAnother ? sand : felts[GetHexId() % felts.Length];
    }

    private void Show(HEX_MOTION_STATE state, HEX_MOTION_STATE chosen) => mMotionController.Show(mIsSelected ? chosen : state);

    /// <summary>Shows a sign over the hex while it is open and free; the first time it is made.</summary>
    private void ShowSign(ref UIFieldClearController? sign, string name)
    {
        if (!sign.Exists())
        {
            if (!mIsEnable) return;
            sign = UIManager.Make(DefineResource.PATH_PREFAB_UI_FIELD + name, name, UIManager.GetMaskPanel(-1))
                .Add<UIFieldClearController>();
            sign.SetHexObject(Object);
        }
        sign.SetActive(mIsEnable && !mIsPlayer);
    }
}

/*
 * Runs the aiming of a spirit's skill, from the choice of the spirit to the touch that uses it.
 * SetStateSkillTarget enters the aiming state and hands the skill to SetSkillTargetList, which
 * collects the hexes in reach and aims through AimAt, or only turns the player when nobody there
 * qualifies. ProcessSkillTarget then reads the touches and aims anew, marks the targets or uses
 * the skill. These steps share the extent and target lists, the skill's type, range and target
 * kind, and the effects on the board, so the skill must be set before anything is aimed.
 */
using static Quorel.CEffectDefine;
using static Quorel.CSkillExtentTypeData;
using static Quorel.CSkillTargetData;
using static Quorel.DefineField;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>Aiming the skill of a spirit: its area, whom it would hit, and the touches that choose and confirm.</summary>
public sealed partial class FieldPlayerManager
{
    // Where the player looks, in degrees, when a line or cone leads there; the screen's left is at 90.
    private static readonly (int Yaw, FIELD_DIRECTION Direction)[] lineYaws =
    [
        (30, FIELD_DIRECTION.BACK_LEFT), (90, FIELD_DIRECTION.LEFT), (150, FIELD_DIRECTION.FORWARD_LEFT),
        (210, FIELD_DIRECTION.FORWARD_RIGHT), (270, FIELD_DIRECTION.RIGHT), (330, FIELD_DIRECTION.BACK_RIGHT),
    ];

    private static readonly (int Yaw, FIELD_CONE_DIRECTION Direction)[] coneYaws =
        [(60, FIELD_CONE_DIRECTION.LEFT), (180, FIELD_CONE_DIRECTION.FORWARD), (300, FIELD_CONE_DIRECTION.RIGHT)];

    /// <summary>Begins to aim the skill of a spirit, or changes to another spirit.</summary>
    public void SetStateSkillTarget(SPIRIT_SET_TYPE spirit_type)
    {
        var states = mStateManager!;
        bool isAiming = states.GetStateEnum() == PLAYER_STATE.SKILL_TARGET;
        // Idle alone isn't enough: if another state is already registered to come next,
        // SetNextState below would replace it, so aiming is refused until that change is through.
        bool isFree = states.GetStateEnum() == PLAYER_STATE.MOVE_IDLE
            && (!states.IsRegistNextState() || states.GetNextStateEnum() == PLAYER_STATE.MOVE_IDLE);
        if (!isAiming && !isFree) return;

        states.SetNextState(PLAYER_STATE.SKILL_TARGET);
        mUIFieldRingController.Object.IsActive = false;
        mDiceController.SetActive(false);
        mSelectedSpiritType = spirit_type;
        var spirit = mFieldPlayerParameter.mArraySpirit[(int)spirit_type];
        int skill = SpiritFunctions.GetSkillId(spirit.mSpiritId, spirit_type, spirit.mSkillLevel);
        mUIFieldDescriptionController.Open(skill, spirit_type);
        mUIFieldMenuController.SetManaCost(CActiveSkillData.GetData(skill).mUseMana);
        mCameraController.SetStateFree();
        // The old effects must go before SetSkillTargetList plays new ones, since it overwrites
        // mSkillExtentEffect and the former effect could no longer be reached to destroy it.
        RemoveSkillTargetAndExtentEffect();
        mHexManager.ResetSelectedHex();
        SetSkillTargetList(skill);
        mHexManager.SetHexStatesSkillExtent(mListSkillTargetHex, mListSkillExtentHex);
    }

    /// <summary>Finds where a skill reaches, and aims it at the first that it could hit.</summary>
    public void SetSkillTargetList(int skill_id)
    {
        var skill = CActiveSkillData.GetData(skill_id);
        mSkillExtentType = (SKILL_EXTENT_TYPE)skill.mSkillExtentType;
        mSkillTargetType = (SKILL_TARGET)skill.mSkillTarget;
        // Type, target kind and range stay in fields because later touches aim again through AimAt
        // and Qualifies without looking up the skill.
        mSkillRange = skill.mRange;
        mListSkillTargetHex.Clear();
        mListSkillExtentHex.Clear();
        if (mSkillExtentType is >= SKILL_EXTENT_TYPE.CIRCLE and <= SKILL_EXTENT_TYPE.CONE)
        {
            mSkillExtentEffect = EffectManager.Play(SpiritFunctions.GetSkillExtentEffectPath(skill_id)).Under(mPlayerAvatarRoot);
            if (mSkillExtentEffect is not null) mSkillExtentEffect.Name = "SkillExtentEffect";
        }
        mListSkillExtentHex.AddRange(mHexManager.GetHexInSkillExtent(mHexIdAvatar, mSkillRange, mSkillExtentType));
        // Qualifies reads mSkillTargetType, so this search has to follow the assignments above.
        // With no match the target list stays empty, and no touch can use the skill.
        int first = mListSkillExtentHex.FindIndex(Qualifies);
        if (first >= 0) AimAt(mListSkillExtentHex[first], turns_to_first_hex: false);
        else TurnAlongExtent();
    }

    /// <summary>One touch aims, a second one marks the targets, a third one on them uses the skill.</summary>
    public void ProcessSkillTarget()
    {
        if (!InputManager.IsClick(0)) return;
        mUIFieldDescriptionController.Close();
        if (TouchedHex() is not { } hex) return;
        int id = hex.GetHexId();
        // Targets are tested before the extent, because a hex can be in both lists and a touch on
        // it should confirm instead of aiming again. A target hex counts here even if nobody who
        // qualifies stands on it.
        if (mListSkillTargetHex.Contains(id))
        {
            if (hex.mIsSelected)
            {
                UseSpiritSkill();
                return;
            }
            mHexManager.SetListSelectedHex(mListSkillTargetHex);
        }
        else if (mListSkillExtentHex.Contains(id) && Qualifies(id))
        {
            // Marks of the former aim are dropped first, so that the new targets need a touch of
            // their own before the skill is used.
            mHexManager.ResetSelectedHex();
            AimAt(id, turns_to_first_hex: true);
        }
        else
        {
            return;
        }
        mHexManager.SetHexStatesSkillExtent(mListSkillTargetHex, mListSkillExtentHex);
    }

    /// <summary>Marks a hex whose people will be hit.</summary>
    public void SetSkillTargetEffect(int hex_id)
    {
        var hex = mHexManager.GetHexController(hex_id).Object;
        if (EffectManager.Play(EFFECT_ENUM.FIELD_SKILL_TARGET).Under(hex) is not { } mark) return;
        mark.Name = "EffectSkillTarget";
        mListSkillTargetEffect.Add(mark);
    }

    /// <summary>
    /// Clears only what is seen; the hex lists keep their content, which Box still relies on. A
    /// second call finds null and an empty list and changes nothing.
    /// </summary>
    public void RemoveSkillTargetAndExtentEffect()
    {
        mSkillExtentEffect?.Destroy();
        mSkillExtentEffect = null;
        RemoveTargetEffects();
    }

    private bool Qualifies(int hex_id) => mHexManager.GetHexController(hex_id).IsTargetType(mSkillTargetType);

    /// <summary>
    /// Kept apart from the extent effect, because AimAt replaces the marks at each new aim while
    /// the extent of the skill stays the same.
    /// </summary>
    private void RemoveTargetEffects()
    {
        foreach (var mark in mListSkillTargetEffect) mark.Destroy();
        mListSkillTargetEffect.Clear();
    }

    /// <param name="turns_to_first_hex">Look at the first hex, whoever stands there, and not at the first target.</param>
    private void AimAt(int hex_id, bool turns_to_first_hex)
    {
        mListSkillTargetHex.Clear();
        mListSkillTargetHex.AddRange(mHexManager.GetHexInSkillTarget(mHexIdAvatar, hex_id, mSkillRange, mSkillExtentType));
        RemoveTargetEffects();
        foreach (int target in mListSkillTargetHex)
        {
            // The skill may cover hexes without a fitting target; they stay in the list and can be
            // touched, but get no mark.
            if (Qualifies(target)) SetSkillTargetEffect(target);
        }
        if (mListSkillTargetHex.Count == 0) return;
        int first = mListSkillTargetHex[0];
        // A cone covers a whole sector, so the player faces one of its directions and not the
        // position of a single hex.
        if (mSkillExtentType == SKILL_EXTENT_TYPE.CONE)
        {
            mPlayerAvatarRootController.SetRotatingForConeSkill(
                mHexManager.GetConeDirectionByTargetHex(mHexIdAvatar, first, mSkillRange));
            return;
        }
        // If a line covers three hexes and only the second holds a target, a touch turns the
        // player to the first, while the opening aim turns him to the second.
        int seen = turns_to_first_hex ? first : mListSkillTargetHex.Find(Qualifies);
        mPlayerAvatarRootController.SetRotating(mHexManager.GetHexPosition(seen));
    }

    /// <summary>With nobody in reach, the player still turns along the line or cone that lies nearest before him.</summary>
    private void TurnAlongExtent()
    {
        float yaw = mPlayerAvatarRoot.LocalAngles.Y;
        if (mSkillExtentType == SKILL_EXTENT_TYPE.CONE)
        {
            // The three yaws are 120 apart, so 60 to either side leaves no gap. A yaw of 120 is as
            // near to 60 as to 180 and gives LEFT, the earlier entry.
            var cone = Array.Find(coneYaws, c => MathF.Abs(Angles.Difference(yaw, c.Yaw)) <= 60);
            mPlayerAvatarRootController.SetRotatingForConeSkill(cone.Direction);
        }
        else if (mSkillExtentType is >= SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION and <= SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION)
        {
            // Six yaws 60 apart need 30 to either side: a yaw of 100 is 10 away from 90 and gives
            // LEFT. Extents that are neither cone nor line leave the player as he stands.
            var line = Array.Find(lineYaws, l => MathF.Abs(Angles.Difference(yaw, l.Yaw)) <= 30);
            mPlayerAvatarRootController.SetRotatingForLineDirection(line.Direction);
        }
    }
}

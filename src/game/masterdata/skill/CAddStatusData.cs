/*
 * Gives each status its effects, sound, icon and name, and flags for whom it is meant. ADD_STATUS
 * supplies the row ids, and IsDice picks the statuses of the die out of it by their place in the
 * order. Faults uses that to ask more of some statuses than the attributes do: a form for the
 * hero, a loop effect, or the look of the die. CMonsterSkillData also relies on IsDice when it
 * checks how long statuses last.
 */
using static Quorel.CEffectPointData;

namespace Quorel;

/// <summary>
/// How lasting effects on characters look and sound, from raised attack to loaded dice. What they do stands in code.
/// </summary>
public abstract class CAddStatusData : Table<CAddStatusData.SAddStatusData>
{
    public static TableRows<SAddStatusData> mAddStatusDataStructDic => Rows;

    /// <summary>
    /// Rows are numbered by this order, and other tables refer to statuses by these numbers, so
    /// inserting a member shifts all that follow. The members from DICE_SET_1 (40) to DICE_DOUBLE
    /// (48) must stay together, because IsDice tests for that range.
    /// </summary>
    public enum ADD_STATUS
    {
        NORMAL, ATTACK_UP, DEFENCE_UP, FIRE_UP, WATER_UP, WIND_UP, LIGHT_UP, DARK_UP, ALL_ELEMENT_UP, ATTACK_DOWN, DEFENCE_DOWN,
        FIRE_DOWN, WATER_DOWN, WIND_DOWN, LIGHT_DOWN, DARK_DOWN, ALL_ELEMENT_DOWN, FIRE_WEAPON, WATER_WEAPON, WIND_WEAPON,
        LIGHT_WEAPON, DARK_WEAPON, REFLECT_ATTACK, REFLECT_MAGIC, ABSORB_MAGIC, PREVENT_STATUS, POISON, BURNED, SEALED,
        TIRED_NORMAL, TIRED_DARK, SLEEP, HUMMING, ANGEL_LIGHT, ANGEL_DARK, ANGEL_WIND, NO_MOVE, NO_ACTION, ZOMBIE, KUACKA,
        DICE_SET_1, DICE_SET_2, DICE_SET_5, DICE_SET_6, DICE_PLUS, DICE_123, DICE_456, DICE_16, DICE_DOUBLE, KILLED, DANGER,
        PERCENT_DAMAGE, ANGEL_FIRE, ANGEL_WATER, MAX,
    }

    /// <summary>Whether a status belongs to the die: it counts by rolls, not by turns.</summary>
    public static bool IsDice(ADD_STATUS status) => status is >= ADD_STATUS.DICE_SET_1 and <= ADD_STATUS.DICE_DOUBLE;

    public struct SAddStatusData : ICheckedRow
    {
        [Dense, Named] public int mADD_STATUS;
        public bool mIsBadStatus;
        public bool mIsPlayerStatus;
        public bool mIsEnemyStatus;
        public bool mIsEnableToCured;
        [RefersTo<CEffectResourceData>, OrNone] public int mStartEffectResourceId;
        [OneOf<EFFECT_POINT>] public int mStartEffectPoint;
        [RefersTo<CEffectResourceData>, OrNone] public int mLoopEffectResourceId;

        /// <summary>The same on the hero as a duck.</summary>
        [RefersTo<CEffectResourceData>, OrNone] public int mLoopEffectResourceIdQuacka;

        [OneOf<EFFECT_POINT>] public int mLoopEffectPoint;
        [RefersTo<CEffectResourceData>, OrNone] public int mEndEffectResourceId;
        [RefersTo<CEffectResourceData>, OrNone] public int mEndEffectResourceIdQuacka;
        [OneOf<EFFECT_POINT>] public int mEndEffectPoint;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mSeResourceId;
        [EtcIcon, OrNone] public string? mIconAtlasName;

        /// <summary>Into whom the hero turns.</summary>
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;

        // The die that rolls next.
        [Asset<Texture>, OrNone] public string? mTexturePath;
        [RefersTo<CEffectResourceData>, OrNone] public int mDiceEffect;

        [RefersTo<CAddStatusNameText>] public int mAddStatusTextId;

        /// <summary>
        /// Checks what only certain statuses need. Columns marked OrNone may be empty in general,
        /// so the attributes alone would let these rows pass.
        /// </summary>
        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var status = (ADD_STATUS)mADD_STATUS;
            // The "or" belongs to the pattern, so the test for a missing form applies to both
            // statuses. Only a negative id counts as missing; 0 is taken for a character.
            if (status is ADD_STATUS.ZOMBIE or ADD_STATUS.KUACKA && mCharacterId < 0)
            {
                yield return (nameof(mCharacterId), "the hero needs this form");
            }
            // Here too only a negative id means no effect.
            if (status == ADD_STATUS.SEALED && mLoopEffectResourceId < 0)
            {
                yield return (nameof(mLoopEffectResourceId), "it marks danger on the board");
            }
            // Ends the checks for all statuses outside the die, so a rule for any other status has
            // to stand above this line.
            if (!IsDice(status)) yield break;
            // Does not stop at the first fault: a row that lacks both the texture and the effect
            // yields two.
            if (string.IsNullOrEmpty(mTexturePath)) yield return (nameof(mTexturePath), "the die needs its faces");
            // Only here, 0 is no effect.
            if (mDiceEffect <= 0) yield return (nameof(mDiceEffect), "the die needs an effect, and 0 counts as none");
        }
    }
}

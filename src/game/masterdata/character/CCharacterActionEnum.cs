/*
 * Names the movements by number, in the order that the rows of CCharacterActionTimeData follow for
 * every model but the player's.
 */
namespace Quorel;

/// <summary>The movements that everybody but the player's figure has, and treasure chests too.</summary>
public abstract class CCharacterActionEnum : Table<CCharacterActionEnum.SCharacterActionEnum>
{
    public static TableRows<SCharacterActionEnum> mCharacterActionEnumStructDic => Rows;

    public enum CHARACTER_ACTION
    {
        /// <summary>
        /// Values count from 0, so a movement put in between shifts all later ones against those
        /// rows; MAX is 31, the number of movements.
        /// </summary>
        IDLE_01, IDLE_02, WALK, RUN, TALK, YES, NO, SHOUT_START, SHOUT_LOOP, SHOUT_END, WHY_LOOP, THINK_START,
        THINK_LOOP, THINK_END, HAND_START, HAND_LOOP, HAND_END, JOY_START, JOY_LOOP, JOY_END, EIOH_START, EIOH_LOOP,
        EIOH_END, LIE_START, LIE_LOOP, LIE_END, SPECIAL_01, SPECIAL_02, SPECIAL_03, SPECIAL_04, SPECIAL_05, MAX,
    }

    public struct SCharacterActionEnum
    {
        [Dense, Named] public int mCHARACTER_ACTION;
        public int mOffset;
    }
}

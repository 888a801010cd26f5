namespace Quorel;

/// <summary></summary>
public abstract class CCharacterActionEnum : Table<CCharacterActionEnum.SCharacterActionEnum>
{
    public static TableRows<SCharacterActionEnum> mCharacterActionEnumStructDic => Rows;

    public enum CHARACTER_ACTION
    {
        IDLE_01,
        IDLE_02,
        WALK,
        RUN,
        TALK,
        YES,
        NO,
        SHOUT_START,
        SHOUT_LOOP,
        SHOUT_END,
        WHY_LOOP,
        THINK_START,
        THINK_LOOP,
        THINK_END,
        HAND_START,
        HAND_LOOP,
        HAND_END,
    }

    public struct SCharacterActionEnum
    {
        public int mCHARACTER_ACTION;
        public int mOffset;
    }
}

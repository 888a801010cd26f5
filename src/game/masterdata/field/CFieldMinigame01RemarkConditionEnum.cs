namespace Quorel;

/// <summary></summary>
public abstract class CFieldMinigame01RemarkConditionEnum : Table<CFieldMinigame01RemarkConditionEnum.SFieldMinigame01RemarkConditionEnum>
{
    public static TableRows<SFieldMinigame01RemarkConditionEnum> mFieldMinigame01RemarkConditionEnumStructDic => Rows;

    public enum FIELD_MINIGAME01_REMARK_CONDITION
    {
        START,
        MONSTER_APPEARANCE,
        MONSTER_SIGN,
        TREASURE_APPEARANCE,
        DICE_APPEARANCE,
        STEP_COUNT_UPDATE,
        TURN_UPDATE,
        HIGH_SCORE_UPDATE,
        MAX,
    }

    public struct SFieldMinigame01RemarkConditionEnum
    {
        public int mFIELD_MINIGAME01_REMARK_CONDITION;
        public int mPRIORITY;
        public int mDisappearanceCondition;
        [RefersTo<CFieldMinigame01MessageText>] public int mMinigame01MessageId1;
        public int mTextRate1;
        [RefersTo<CFieldMinigame01MessageText>] public int mMinigame01MessageId2;
        public int mTextRate2;
        [RefersTo<CFieldMinigame01MessageText>] public int mMinigame01MessageId3;
        public int mTextRate3;
        [RefersTo<CFieldMinigame01MessageText>] public int mMinigame01MessageId4;
        public int mTextRate4;
    }
}

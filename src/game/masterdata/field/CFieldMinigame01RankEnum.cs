namespace Quorel;

/// <summary></summary>
public abstract class CFieldMinigame01RankEnum : Table<CFieldMinigame01RankEnum.SFieldMinigame01RankEnum>
{
    public static TableRows<SFieldMinigame01RankEnum> mFieldMinigame01RankEnumStructDic => Rows;

    public enum MINIGAME01_RANK_GROUP
    {
        HIGH_SCORE_NOT_UPDATE,
        RANK_TOP_1,
        RANK_TOP_2,
        RANK_TOP_3,
        RANK_GROUP_01,
        RANK_GROUP_02,
        RANK_GROUP_03,
        RANK_GROUP_04,
        RANK_GROUP_05,
        RANK_GROUP_06,
        MAX,
    }

    public struct SFieldMinigame01RankEnum
    {
        public int mMINIGAME01_RANK_GROUP;
        public int mPRIORITY;
        public int mSTART_RANK;
        public int mEND_RANK;
        [RefersTo<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId1;
        public int mTextRate1;
        [RefersTo<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId2;
        public int mTextRate2;
        [RefersTo<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId3;
        public int mTextRate3;
        [RefersTo<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId4;
        public int mTextRate4;
    }
}

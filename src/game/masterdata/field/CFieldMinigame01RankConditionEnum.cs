/*
 * Lists, for each group of places, up to four message ids from CFieldMinigame01RankMessageText,
 * each with a rate of its own. Unlike in CFieldMinigame01RankEnum, the first message may be none
 * as well.
 */
namespace Quorel;

/// <summary>Another table of what is said to places in the ranking. It has no file.</summary>
public abstract class CFieldMinigame01RankConditionEnum
    : Table<CFieldMinigame01RankConditionEnum.SFieldMinigame01RankConditionEnum>
{
    public static TableRows<SFieldMinigame01RankConditionEnum> mFieldMinigame01RankConditionEnumStructDic => Rows;

    /// <summary>
    /// RANK_TOP_1 is 0 here but 1 in the enum of the same name in CFieldMinigame01RankEnum, which
    /// begins with HIGH_SCORE_NOT_UPDATE. A number from one must not be read as the other.
    /// </summary>
    public enum MINIGAME01_RANK_GROUP
    {
        RANK_TOP_1,
        RANK_TOP_2,
        RANK_TOP_3,
        RANK_GROUP_01,
        RANK_GROUP_02,
        RANK_GROUP_03,
        RANK_GROUP_04,
        RANK_GROUP_05,
        RANK_GROUP_06,
        RANK_GROUP_07,
        MAX,
    }

    public struct SFieldMinigame01RankConditionEnum
    {
        public int mMINIGAME01_RANK_GROUP;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId1;
        [OrNone] public int mTextRate1;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId2;
        [OrNone] public int mTextRate2;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId3;
        [OrNone] public int mTextRate3;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId4;
        [OrNone] public int mTextRate4;
    }
}

namespace Quorel;

/// <summary>
/// What is said to a place in the ranking of the dice minigame; the first row is for those who didn't beat themselves.
/// </summary>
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

    public struct SFieldMinigame01RankEnum : ICheckedRow
    {
        [Dense, Named] public int mMINIGAME01_RANK_GROUP;
        public int mPRIORITY;
        public int mSTART_RANK;
        public int mEND_RANK;

        /// <summary>The only one that the world map shows.</summary>
        [RefersTo<CFieldMinigame01RankMessageText>] public int mMinigame01RankMessageId1;

        [OrNone] public int mTextRate1;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId2;
        [OrNone] public int mTextRate2;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId3;
        [OrNone] public int mTextRate3;
        [RefersTo<CFieldMinigame01RankMessageText>, OrNone] public int mMinigame01RankMessageId4;
        [OrNone] public int mTextRate4;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // One window goes by the rows, others by these numbers; and the one takes the last row that fits.
            int[] starts = [0, 1, 2, 3, 4, 11, 51, 101, 501, 1001];
            int place = Array.IndexOf([.. tables.Rows<SFieldMinigame01RankEnum>().Keys], mMINIGAME01_RANK_GROUP);
            if (place != mMINIGAME01_RANK_GROUP) yield return (nameof(mMINIGAME01_RANK_GROUP), "the rows stand in another order");
            if (mSTART_RANK != starts.ElementAtOrDefault(place))
            {
                yield return (nameof(mSTART_RANK), "the world map lets it begin elsewhere");
            }
            bool fits = Chances.Fit((mMinigame01RankMessageId1, mTextRate1), (mMinigame01RankMessageId2, mTextRate2),
                (mMinigame01RankMessageId3, mTextRate3), (mMinigame01RankMessageId4, mTextRate4));
            if (!fits) yield return (nameof(mTextRate1), Chances.Fault);
        }
    }
}

using System.Globalization;
using static Quorel.CLoginBonusItemData;

namespace Quorel;

/// <summary>What the game shows of the bonuses that the server gives for coming by.</summary>
public abstract class CLoginBonusData : Table<CLoginBonusData.SLoginBonusData>
{
    public static TableRows<SLoginBonusData> mLoginBonusDataStructDic => Rows;

    public struct SLoginBonusData : ICheckedRow
    {
        public int mLOGIN_BONUS_ID;
        [OneOf<CLoginBonusTypeEnum.LOGIN_BONUS_TYPE>] public int mType;

        /// <summary>A daily bonus, which starts anew after its last day. Others are campaigns, which have a title.</summary>
        public bool misLoop;

        // The first and the last day, as in 20260401.
        public int mBeginDate;
        public int mEndDate;

        [RefersTo<CLoginBonusDescriptionText>, OrNone] public int mLoginBonusDescription;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (!IsDay(mBeginDate)) yield return (nameof(mBeginDate), "there is no such day");
            if (!IsDay(mEndDate) || mEndDate < mBeginDate)
                yield return (nameof(mEndDate), "there is no such day, or it comes too early");
            if (!misLoop && mLoginBonusDescription < 0)
                yield return (nameof(mLoginBonusDescription), "a campaign has a title");
            int bonus = mLOGIN_BONUS_ID;
            var rows = tables.Rows<SLoginBonusItemData>().Values.Where(d => d.mLoginBonusID == bonus);
            int[] days = [.. rows.Select(static d => d.mDayNum).Order()];
            if (days.Length == 0) yield return (nameof(mLOGIN_BONUS_ID), "it gives nothing");
            else if (!days.SequenceEqual(Enumerable.Range(1, days.Length)))
                yield return (nameof(mLOGIN_BONUS_ID), "its days aren't 1, 2, 3 and so on");
        }

        private static bool IsDay(int date)
        {
            var culture = CultureInfo.InvariantCulture;
            return DateOnly.TryParseExact(date.ToString(culture), "yyyyMMdd", culture, DateTimeStyles.None, out _);
        }
    }
}

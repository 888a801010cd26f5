namespace Quorel;

/// <summary>What the orders of the monster picture book are called.</summary>
public abstract class CMonsterSortText : Table<CMonsterSortText.SMonsterSortText>
{
    public static TableRows<SMonsterSortText> mMonsterSortTextStructDic => Rows;

    public struct SMonsterSortText
    {
        public int mMONSTER_SORT_TEXT_ID;
        public string? mSortName;
    }
}

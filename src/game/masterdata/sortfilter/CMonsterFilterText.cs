namespace Quorel;

/// <summary>What the filters of the monster picture book are called.</summary>
public abstract class CMonsterFilterText : Table<CMonsterFilterText.SMonsterFilterText>
{
    public static TableRows<SMonsterFilterText> mMonsterFilterTextStructDic => Rows;

    public struct SMonsterFilterText
    {
        public int mMONSTER_FILTER_TEXT;
        public string? mFilterName;
    }
}

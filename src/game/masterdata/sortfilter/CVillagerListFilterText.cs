namespace Quorel;

/// <summary>What the filters of villager lists are called.</summary>
public abstract class CVillagerListFilterText : Table<CVillagerListFilterText.SVillagerListFilterText>
{
    public static TableRows<SVillagerListFilterText> mVillagerListFilterTextStructDic => Rows;

    public struct SVillagerListFilterText
    {
        public int mVILLAGERLIST_FILTER_TEXT;
        public string? mFilterName;
    }
}

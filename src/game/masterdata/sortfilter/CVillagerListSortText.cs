namespace Quorel;

/// <summary>What the orders of villager lists are called.</summary>
public abstract class CVillagerListSortText : Table<CVillagerListSortText.SVillagerListSortText>
{
    public static TableRows<SVillagerListSortText> mVillagerListSortTextStructDic => Rows;

    public struct SVillagerListSortText
    {
        public int mVILLAGERLIST_SORT_TEXT_ID;
        public string? mSortName;
    }
}

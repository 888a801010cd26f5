namespace Quorel;

/// <summary>The action files of trees, model after model, in the order of FIELD_TREE_ACTION.</summary>
public abstract class CFieldTreeActionTimeData : Table<CFieldTreeActionTimeData.SFieldTreeActionTimeData>
{
    public static TableRows<SFieldTreeActionTimeData> mFieldTreeActionTimeDataStructDic => Rows;

    public struct SFieldTreeActionTimeData
    {
        public int mFIELD_TREE_ACTION_TIME_ID;
        [Asset<TextAsset>, OrNone] public string? mResourcePath;
    }
}

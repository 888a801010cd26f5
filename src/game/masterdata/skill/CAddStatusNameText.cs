namespace Quorel;

/// <summary>The names of statuses, as missions call them.</summary>
public abstract class CAddStatusNameText : Table<CAddStatusNameText.SAddStatusNameText>
{
    public static TableRows<SAddStatusNameText> mAddStatusNameTextStructDic => Rows;

    public struct SAddStatusNameText
    {
        public int mADD_STATUS_TEXT_ID;
        public string? mAddStatusName;
    }
}

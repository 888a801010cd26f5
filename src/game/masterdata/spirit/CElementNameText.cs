namespace Quorel;

/// <summary></summary>
public abstract class CElementNameText : Table<CElementNameText.SElementNameText>
{
    public static TableRows<SElementNameText> mElementNameTextStructDic => Rows;

    public struct SElementNameText
    {
        public int mELEMENT_NAME;
        public string? mName;
    }
}

namespace Quorel;

/// <summary>The spirits' names, shown as they stand here.</summary>
public abstract class CSpiritNameText : Table<CSpiritNameText.SSpiritNameText>
{
    public static TableRows<SSpiritNameText> mSpiritNameTextStructDic => Rows;

    public struct SSpiritNameText
    {
        public int mSPIRIT_NAME_ID;
        public string? mSpiritName;
    }
}

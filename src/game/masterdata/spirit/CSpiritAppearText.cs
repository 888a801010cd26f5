namespace Quorel;

/// <summary>What a spirit says when the shrine summons it for the first time.</summary>
public abstract class CSpiritAppearText : Table<CSpiritAppearText.SSpiritAppearText>
{
    public static TableRows<SSpiritAppearText> mSpiritAppearTextStructDic => Rows;

    public struct SSpiritAppearText
    {
        public int mSPIRIT_APPEAR_ID;
        public string? mSpiritAppear;
    }
}

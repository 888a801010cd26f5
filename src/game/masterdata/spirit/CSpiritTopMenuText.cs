namespace Quorel;

/// <summary>What a spirit of the deck says when the spirit menu opens.</summary>
public abstract class CSpiritTopMenuText : Table<CSpiritTopMenuText.SSpiritTopMenuText>
{
    public static TableRows<SSpiritTopMenuText> mSpiritTopMenuTextStructDic => Rows;

    public struct SSpiritTopMenuText
    {
        public int mSPIRIT_TOP_MENU_ID;
        public string? mSpiritTopMenu;
    }
}

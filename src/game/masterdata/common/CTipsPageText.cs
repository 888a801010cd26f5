namespace Quorel;

/// <summary>Titles and texts of the loading screen's tips.</summary>
public abstract class CTipsPageText : Table<CTipsPageText.STipsPageText>
{
    public static TableRows<STipsPageText> mTipsPageTextStructDic => Rows;

    public struct STipsPageText
    {
        public int mTIPS_PAGE_TEXT_ID;
        public string? mTipsPageText;
    }
}

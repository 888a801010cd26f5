/*
 * Holds the card names, looked up by the number that CCardCollectionData carries in mCardNameId.
 */
namespace Quorel;

/// <summary>The names of the cards.</summary>
public abstract class CCardNameText : Table<CCardNameText.SCardNameText>
{
    public static TableRows<SCardNameText> mCardNameTextStructDic => Rows;

    public struct SCardNameText
    {
        public int mCARD_NAME_ID;
        public string? mCardName;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CPictureBookNameText : Table<CPictureBookNameText.SPictureBookNameText>
{
    public static TableRows<SPictureBookNameText> mPictureBookNameTextStructDic => Rows;

    public struct SPictureBookNameText
    {
        public int mPICTURE_BOOK_NAME;
        public string? mName;
    }
}

/*
 * Pairs each title's id with its text, to which the mNameId of CPictureBookData refers; the text
 * may be null.
 */
namespace Quorel;

/// <summary>The titles of the picture book's parts.</summary>
public abstract class CPictureBookNameText : Table<CPictureBookNameText.SPictureBookNameText>
{
    public static TableRows<SPictureBookNameText> mPictureBookNameTextStructDic => Rows;

    public struct SPictureBookNameText
    {
        public int mPICTURE_BOOK_NAME;
        public string? mName;
    }
}

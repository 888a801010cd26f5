namespace Quorel;

/// <summary></summary>
public abstract class CPictureBookData : Table<CPictureBookData.SPictureBookData>
{
    public static TableRows<SPictureBookData> mPictureBookDataStructDic => Rows;

    public enum PICTURE_BOOK
    {
        ITEM,
        MONSTER,
        RECIPE,
        FURNITURE,
        EGG,
        HOME,
        SPIRIT,
        MAX,
    }

    public struct SPictureBookData
    {
        public int mPICTURE_BOOK;
        public string? mPictureBookIconName;
        public int mNameId;
    }
}

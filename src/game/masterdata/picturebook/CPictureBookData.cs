namespace Quorel;

/// <summary>The parts of the picture book, one for each table of things to discover.</summary>
public abstract class CPictureBookData : Table<CPictureBookData.SPictureBookData>
{
    public static TableRows<SPictureBookData> mPictureBookDataStructDic => Rows;

    public enum PICTURE_BOOK { ITEM, MONSTER, RECIPE, FURNITURE, EGG, HOME, SPIRIT, MAX }

    public struct SPictureBookData
    {
        [Named] public int mPICTURE_BOOK;
        [EtcIcon] public string? mPictureBookIconName;
        [RefersTo<CPictureBookNameText>] public int mNameId;
    }
}

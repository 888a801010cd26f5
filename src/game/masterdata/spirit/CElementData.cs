namespace Quorel;

/// <summary></summary>
public abstract class CElementData : Table<CElementData.SElementData>
{
    public static TableRows<SElementData> mElementDataStructDic => Rows;

    public enum ELEMENT
    {
        NORMAL,
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
    }

    public struct SElementData
    {
        public int mELEMENT;
        public string? mElementIconName;
        public string? mBgImagePath;
        public int mNameId;
    }
}

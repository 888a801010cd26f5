namespace Quorel;

/// <summary></summary>
public abstract class CCardCollectionResourceData : Table<CCardCollectionResourceData.SCardCollectionResourceData>
{
    public static TableRows<SCardCollectionResourceData> mCardCollectionResourceDataStructDic => Rows;

    public struct SCardCollectionResourceData
    {
        public int mCARD_RESOURCE_ID;
        public string? mResourcePath;
        public string? mAtlasName_01;
        public string? mAtlasName_02;
        public string? mAtlasName_03;
        public string? mAtlasName_04;
        public string? mAtlasName_05;
        public string? mAtlasName_06;
        public string? mAtlasName_07;
        public string? mAtlasName_08;
        public string? mAtlasName_09;
        public string? mAtlasName_10;
        public string? mAtlasName_11;
        public string? mAtlasName_12;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CLayoutObjectResourceData : Table<CLayoutObjectResourceData.SLayoutObjectResourceData>
{
    public static TableRows<SLayoutObjectResourceData> mLayoutObjectResourceDataStructDic => Rows;

    public struct SLayoutObjectResourceData
    {
        public int mLAYOUT_OBJ_RESOURCE_ID;
        public string? mResourcePath;
        public string? mAnimResourcePath;
        public int mObjectColorNomal;
        public string? mIconAtlasNameNomal;
        public string? mTexturePathNomal;
        public int mObjectColorChange1;
        public string? mIconAtlasNameChange1;
        public string? mTexturePathChange1;
        public int mObjectColorChange2;
        public string? mIconAtlasNameChange2;
        public string? mTexturePathChange2;
        public int mObjectColorChange3;
        public string? mIconAtlasNameChange3;
        public string? mTexturePathChange3;
    }
}

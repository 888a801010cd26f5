namespace Quorel;

/// <summary></summary>
public abstract class CSpiritResourceData : Table<CSpiritResourceData.SSpiritResourceData>
{
    public static TableRows<SSpiritResourceData> mSpiritResourceDataStructDic => Rows;

    public struct SSpiritResourceData
    {
        public int mSPIRIT_RESOURCE_ID;
        public string? mIconAtlasName;
        public int mAssaultEffectResourceId;
        [RefersTo<CEffectResourceData>] public int mSupportEffectResourceId;
        public int mSeResourceId;
        public string? mImageTexturePath;
        public string? mImageTextureAlphaPath;
    }
}

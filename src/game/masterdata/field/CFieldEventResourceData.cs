/*
 * Declares a table that gives each key the path of a banner's texture, or none, with its fields in
 * file order.
 */
namespace Quorel;

/// <summary>The banners of events.</summary>
public abstract class CFieldEventResourceData : Table<CFieldEventResourceData.SFieldEventResourceData>
{
    public static TableRows<SFieldEventResourceData> mFieldEventResourceDataStructDic => Rows;

    public struct SFieldEventResourceData
    {
        public int mEVENT_BANNER_RESOURCE_ID;
        [Asset<Texture>, OrNone] public string? mBannerTexturePath;
    }
}

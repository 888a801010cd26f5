namespace Quorel;

/// <summary>
/// The filters of spirit lists: by element or by stage of evolution. A spirit must fit one chosen row of either kind.
/// </summary>
public abstract class CSpiritFilterCategoryData : Table<CSpiritFilterCategoryData.SSpiritFilterCategoryData>
{
    public static TableRows<SSpiritFilterCategoryData> mSpiritFilterCategoryDataStructDic => Rows;

    public enum SPIRIT_FILTER_CATEGORY
    {
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
        EVO_01,
        EVO_02,
        MAX,
    }

    public struct SSpiritFilterCategoryData
    {
        [Dense, Named] public int mSPIRIT_FILTER_CATEGORY;
        [OneOf<CElementData.ELEMENT>, OrNone] public int mElement;
        [OrNone] public int mEvoLevel;
        [EtcIcon, OrNone] public string? mAtlasName;
        [RefersTo<CSpiritFilterText>] public int mTextId;
    }
}

namespace Quorel;

/// <summary>
/// The filters of the monster picture book: by element or by tribe. A monster must fit one chosen row of either kind.
/// </summary>
public abstract class CMonsterFilterCategoryData : Table<CMonsterFilterCategoryData.SMonsterFilterCategoryData>
{
    public static TableRows<SMonsterFilterCategoryData> mMonsterFilterCategoryDataStructDic => Rows;

    public enum MONSTER_FILTER_CATEGORY
    {
        FIRE,
        WATER,
        WIND,
        LIGHT,
        DARK,
        BEAST_TYPE,
        MARINE_TYPE,
        BIRD_TYPE,
        PLANT_TYPE,
        INSECT_TYPE,
        ZAKO_TYPE,
        DRAGON_TYPE,
        MAX,
    }

    public struct SMonsterFilterCategoryData
    {
        [Dense, Named] public int mMONSTER_FILTER_CATEGORY;
        [OneOf<CElementData.ELEMENT>, OrNone] public int mElement;
        [OneOf<CMonsterTribeTypeEnum.MONSTER_TRIBE_TYPE>, OrNone] public int mTribeType;
        [EtcIcon, OrNone] public string? mAtlasName;
        [RefersTo<CMonsterFilterText>] public int mTextId;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CMonsterTribeTypeEnum : Table<CMonsterTribeTypeEnum.SMonsterTribeTypeEnum>
{
    public static TableRows<SMonsterTribeTypeEnum> mMonsterTribeTypeEnumStructDic => Rows;

    public enum MONSTER_TRIBE_TYPE
    {
        BEAST_TYPE,
        MARINE_TYPE,
        BIRD_TYPE,
        PLANT_TYPE,
        INSECT_TYPE,
        MATTER_TYPE,
        ZAKO_TYPE,
        DRAGON_TYPE,
        MAX,
    }

    public struct SMonsterTribeTypeEnum
    {
        public int mMONSTER_TRIBE_TYPE;
        public int mMonsterTribeTypeNameId;
    }
}

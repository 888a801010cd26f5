namespace Quorel;

/// <summary>The tribes of monsters. The table has no file: names are found by the tribe itself.</summary>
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
        [RefersTo<CMonsterTribeTypeNameText>] public int mMonsterTribeTypeNameId;
    }
}

namespace Quorel;

/// <summary>What a monster's model can do. Each model has as many rows in a row of the table of action times.</summary>
public abstract class CMonsterActionEnum : Table<CMonsterActionEnum.SMonsterActionEnum>
{
    public static TableRows<SMonsterActionEnum> mMonsterActionEnumStructDic => Rows;

    public enum MONSTER_ACTION
    {
        RUN_01,
        BATTLE_IDLE_01,
        DAMAGE_01,
        DEATH_01,
        ATTACK_01,
        ABILITY_01,
        ABILITY_02,
        ABILITY_03,
        ABILITY_04,
        BATTLE_IDLE_RAGE_01,
        BATTLE_IDLE_BACK_01,
        UNIQUE_01,
        UNIQUE_02,
        UNIQUE_03,
        UNIQUE_04,
        MAX,
    }

    public struct SMonsterActionEnum
    {
        [Dense, Named] public int mMONSTER_ACTION;
        public int mOffset;
    }
}

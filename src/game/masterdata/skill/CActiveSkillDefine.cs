namespace Quorel;

/// <summary></summary>
public abstract class CActiveSkillDefine : Table<CActiveSkillDefine.SActiveSkillDefine>
{
    public static TableRows<SActiveSkillDefine> mActiveSkillDefineStructDic => Rows;

    public enum ACTIVE_SKILL_ENUM
    {
        ENEMY_NORMAL,
        ENEMY_POWER,
        ENEMY_FIRE,
        ENEMY_WATER,
        ENEMY_WIND,
        ENEMY_LIGHT,
        ENEMY_DARK,
        TREE_NORMAL,
        TREE_POWER,
        TREE_FIRE,
        TREE_WATER,
        TREE_WIND,
        TREE_LIGHT,
        TREE_DARK,
        MAX,
    }

    public struct SActiveSkillDefine
    {
        public int mACTIVE_SKILL_ENUM;
        [RefersTo<CActiveSkillData>] public int mSkillId01;
        public int mSkillId02;
        public int mSkillId03;
        public int mSkillId04;
        public int mSkillId05;
        public int mSkillId06;
    }
}

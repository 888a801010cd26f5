/*
 * Gives each key two sets of fifteen references into CActiveSkillData, one for assault and one for
 * support. In a column's name the number after Lv is the skill level and the ending is the
 * candidate, so mAssaultLv3_02 is the second candidate at level 3. The chances aren't kept here
 * but in the spirit's own row, which names its skills by mSpiritSkillId. SpiritCheck holds the two
 * against each other.
 */
namespace Quorel;

/// <summary>
/// The skills of spirits, by slot of the deck and skill level. There are three candidates each time, of which the spirit's
/// chances draw one; windows show the first.
/// </summary>
public abstract class CSpiritSkillData : Table<CSpiritSkillData.SSpiritSkillData>
{
    public static TableRows<SSpiritSkillData> mSpiritSkillDataStructDic => Rows;

    public struct SSpiritSkillData
    {
        public int mSPIRIT_SKILL_ID;

        /// <summary>
        /// First candidates carry no OrNone, so each level needs one, even for a spirit that has
        /// only this skill.
        /// </summary>
        [RefersTo<CActiveSkillData>] public int mAssaultLv1_01;
        [RefersTo<CActiveSkillData>] public int mAssaultLv2_01;
        [RefersTo<CActiveSkillData>] public int mAssaultLv3_01;
        [RefersTo<CActiveSkillData>] public int mAssaultLv4_01;
        [RefersTo<CActiveSkillData>] public int mAssaultLv5_01;

        /// <summary>
        /// Wanted as soon as the spirit's second chance isn't 0; SpiritCheck reads the level 1
        /// column, where only a key above 0 counts.
        /// </summary>
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv1_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv2_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv3_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv4_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv5_02;

        /// <summary>
        /// Wanted when the first two chances stay below 100: 60 and 30 leave 10 for this candidate.
        /// </summary>
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv1_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv2_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv3_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv4_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mAssaultLv5_03;

        [RefersTo<CActiveSkillData>] public int mSupportLv1_01;
        [RefersTo<CActiveSkillData>] public int mSupportLv2_01;
        [RefersTo<CActiveSkillData>] public int mSupportLv3_01;
        [RefersTo<CActiveSkillData>] public int mSupportLv4_01;
        [RefersTo<CActiveSkillData>] public int mSupportLv5_01;

        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv1_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv2_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv3_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv4_02;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv5_02;

        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv1_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv2_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv3_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv4_03;
        [RefersTo<CActiveSkillData>, OrNone] public int mSupportLv5_03;
    }
}

using static Quorel.CAddStatusData;

namespace Quorel;

/// <summary>What monsters do to the hero, to each other and to trees.</summary>
public abstract class CMonsterSkillData : Table<CMonsterSkillData.SMonsterSkillData>
{
    public static TableRows<SMonsterSkillData> mMonsterSkillDataStructDic => Rows;

    public struct SMonsterSkillData : ICheckedRow
    {
        public int mMONSTER_SKILL_ID;
        [OneOf<CSkillCategoryData.SKILL_CATEGORY>, Within(1, 4)] public int mSkillCategory;
        public bool mIsMagic;
        [OneOf<CElementData.ELEMENT>] public int mElement;

        /// <summary>In percent: of half the attack for damage, of all hit points for healing.</summary>
        [Within(0)] public int mPower;

        [Within(0, 100)] public int mAccuracy;
        [Within(0, 100)] public int mCritical;

        /// <summary>In steps from hex to hex; also how near the monster comes.</summary>
        [Within(1)] public int mRange;

        [OneOf<CSkillTargetData.SKILL_TARGET>, Within(1, 4)] public int mSkillTarget;
        [RefersTo<CSkillExtentTypeData>, Within(1)] public int mSkillExtentType;
        [RefersTo<CAddStatusData>] public int mAddStatus1;
        [Within(0, 100)] public int mAddStatusProb1;
        public int mAddStatusPower1;
        public int mAddStatusCount1;
        [RefersTo<CAddStatusData>] public int mAddStatus2;
        [Within(0, 100)] public int mAddStatusProb2;
        public int mAddStatusPower2;
        public int mAddStatusCount2;
        [RefersTo<CAddStatusData>] public int mAddStatus3;
        [Within(0, 100)] public int mAddStatusProb3;
        public int mAddStatusPower3;
        public int mAddStatusCount3;

        /// <summary>The monster's own action, or one that all share. It has a hit for each time that the skill strikes.</summary>
        [RefersTo<CMonsterActionTimeData>] public int mSkillActionId;

        [RefersTo<CMonsterSkillNameText>] public int mSkillNameId;
        [RefersTo<CMonsterSkillDescriptionText>] public int mSkillDescriptionId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mSkillTarget != (int)CSkillTargetData.SKILL_TARGET.PLAYER) yield break;
            // The hero's statuses are counted down as his turn begins, before anything asks for them.
            const string fault = "the status ends before it acts: it needs 2 turns or more";
            if (EndsTooSoon(mAddStatus1, mAddStatusCount1)) yield return (nameof(mAddStatusCount1), fault);
            if (EndsTooSoon(mAddStatus2, mAddStatusCount2)) yield return (nameof(mAddStatusCount2), fault);
            if (EndsTooSoon(mAddStatus3, mAddStatusCount3)) yield return (nameof(mAddStatusCount3), fault);
        }

        /// <summary>All do but those of the die, which count by rolls, and those that strike at once.</summary>
        private static bool EndsTooSoon(int status, int turns) => turns < 2 && !IsDice((ADD_STATUS)status) && (ADD_STATUS)status
            is not (ADD_STATUS.NORMAL or ADD_STATUS.KILLED or ADD_STATUS.DANGER or ADD_STATUS.PERCENT_DAMAGE);
    }
}

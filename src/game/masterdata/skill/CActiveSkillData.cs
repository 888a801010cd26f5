using static Quorel.CSkillExtentTypeData;

namespace Quorel;

/// <summary>What the player's side does on the boards of stages: the skills of spirits, and the hero's own blows.</summary>
public abstract class CActiveSkillData : Table<CActiveSkillData.SActiveSkillData>
{
    public static TableRows<SActiveSkillData> mActiveSkillDataStructDic => Rows;

    public struct SActiveSkillData : ICheckedRow
    {
        public int mACTIVE_SKILL_ID;
        [OneOf<CSkillCategoryData.SKILL_CATEGORY>, Within(1, 4)] public int mSkillCategory;
        public bool mIsMagic;
        [OneOf<CElementData.ELEMENT>] public int mElement;
        public int mSkillLevel;

        /// <summary>In percent: of half the attack for damage, of all hit points for healing. Trees lose a hundredth.</summary>
        [Within(0)] public int mPower;

        /// <summary>Goes past the target's defence.</summary>
        public bool mIsDirect;

        // Which of the target's statuses it ends.
        public bool mIsContradictBad;
        public bool mIsContradictGood;
        public bool mIsContradictAll;

        [Within(0, 100)] public int mAccuracy;
        [Within(0, 100)] public int mCritical;

        /// <summary>In steps from hex to hex.</summary>
        [Within(0, 7)] public int mRange;

        [OneOf<CSkillTargetData.SKILL_TARGET>, Within(1, 4)] public int mSkillTarget;
        [RefersTo<CSkillExtentTypeData>, Within(1)] public int mSkillExtentType;
        [Within(0, 10)] public int mUseMana;

        // The count is how many turns a status lasts, or how many rolls of the die.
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

        /// <summary>The hero's action. It has a hit for each time that the skill strikes.</summary>
        [RefersTo<CCharacterActionTimeData>] public int mSkillNormalActionId;

        [RefersTo<CActiveSkillNameText>] public int mSkillNameId;
        [RefersTo<CActiveSkillDescriptionText>] public int mSkillDescriptionId;
        [OrNone] public string? mIconAtlasName;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (!tables.Rows<SSkillExtentTypeData>().TryGetValue(mSkillExtentType, out var extent)) yield break;
            if (extent.HasEffects && extent.EffectAt(mRange) < 0)
            {
                yield return (nameof(mRange), "no effect shows this area at this range");
            }
        }
    }
}

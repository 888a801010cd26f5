using static Quorel.CItemCategoryData;

namespace Quorel;

/// <summary>What villagers are good for on a stage: they find things, or more gold.</summary>
public abstract class CVillagersSkillData : Table<CVillagersSkillData.SVillagersSkillData>
{
    public static TableRows<SVillagersSkillData> mVillagersSkillDataStructDic => Rows;

    public struct SVillagersSkillData : ICheckedRow
    {
        public int mVILLAGERS_SKILL_ID;
        [RefersTo<CVillagersSkillNameText>] public int mVillagersSkillIdNameId;

        /// <summary>How often the villager finds something, in percent.</summary>
        [Within(0, 100)] public int mGetProb;

        /// <summary>The three kinds of things to find; without the first, the skill is about gold.</summary>
        [OneOf<ITEM_CATEGORY>, OrNone] public int mItemCategory1;

        [OneOf<ITEM_CATEGORY>, OrNone] public int mItemCategory2;
        [OneOf<ITEM_CATEGORY>, OrNone] public int mItemCategory3;

        /// <summary>How the kinds share the finds; the third gets what the others leave.</summary>
        [Within(0, 100)] public int mItemCategory1Prob;

        [Within(0, 100)] public int mItemCategory2Prob;
        [Within(0, 100)] public int mItemCategory3Prob;

        /// <summary>How the stage's three things of a kind share its finds; again the third gets the rest.</summary>
        [Within(0, 100)] public int mItemCategory1Item1Prob;

        [Within(0, 100)] public int mItemCategory1Item2Prob;
        [Within(0, 100)] public int mItemCategory1Item3Prob;
        [Within(0, 100)] public int mItemCategory2Item1Prob;
        [Within(0, 100)] public int mItemCategory2Item2Prob;
        [Within(0, 100)] public int mItemCategory2Item3Prob;
        [Within(0, 100)] public int mItemCategory3Item1Prob;
        [Within(0, 100)] public int mItemCategory3Item2Prob;
        [Within(0, 100)] public int mItemCategory3Item3Prob;

        /// <summary>What becomes of the gold won on a stage, in percent.</summary>
        [Within(0)] public int mMoneyMultiply;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mGetProb == 0) yield break;
            if (mItemCategory1Prob > 0 && !IsOnStages(mItemCategory1))
                yield return (nameof(mItemCategory1), "no stage holds such things");
            if (mItemCategory2Prob > 0 && !IsOnStages(mItemCategory2))
                yield return (nameof(mItemCategory2), "no stage holds such things");
            if (mItemCategory1Prob + mItemCategory2Prob < 100 && !IsOnStages(mItemCategory3))
                yield return (nameof(mItemCategory3), "some finds fall to it, but no stage holds such things");
        }

        private static bool IsOnStages(int category) =>
            (ITEM_CATEGORY)category is ITEM_CATEGORY.STONE or ITEM_CATEGORY.FLOAT or ITEM_CATEGORY.SEAFOOD
                or ITEM_CATEGORY.VEGETABLE or ITEM_CATEGORY.TREASURE;
    }
}

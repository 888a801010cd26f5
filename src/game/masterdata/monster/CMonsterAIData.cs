using static Quorel.CMonsterAIConditionData;

namespace Quorel;

/// <summary>
/// The rules by which a monster decides what to do, in the order in which it tries them. Each monster has a file of its own,
/// which is read when the monster comes to the board and cleared for the next one.
/// </summary>
public abstract class CMonsterAIData : Table<CMonsterAIData.SMonsterAIData>
{
    public static TableRows<SMonsterAIData> mMonsterAIDataStructDic => Rows;

    /// <summary>
    /// What a monster on the board needs: its own copy of the rules in a file, in their order. Without a file, or with a
    /// damaged one, it has none and stands still. The table is free for the next monster afterwards.
    /// </summary>
    public static SMonsterAIData[] ReadRules(TextAsset? file)
    {
        Clear();
        try
        {
            if (!Setup(file)) Log.Error($"{nameof(CMonsterAIData)}: a monster has no rules");
            var rules = new SMonsterAIData[mMonsterAIDataStructDic.Count];
            for (int i = 0; i < rules.Length; i++) rules[i] = GetData(i);
            return rules;
        }
        catch (InvalidDataException fault)
        {
            Log.Error(fault.Message);
            return [];
        }
        finally
        {
            Clear();
        }
    }

    public struct SMonsterAIData : ICheckedRow
    {
        [Dense] public int mID_MONSTER_AI;

        // Both must hold.
        [OneOf<MONSTER_AI_CONDITION>] public int mMonsterAICondition1;
        [OneOf<MONSTER_AI_CONDITION>] public int mMonsterAICondition2;

        /// <summary>For SPECIFIC_LIVE and SPECIFIC_DEAD.</summary>
        [RefersTo<CMonsterData>, OrNone] public int mConditionMonster;

        /// <summary>How many turns the monster has been there at least.</summary>
        public int mConditionTurn;

        /// <summary>May break off what the monster is about to do.</summary>
        public bool mCutFlag;

        /// <summary>Of whom the conditions speak.</summary>
        [OneOf<CMonsterAIConditionTargetData.MONSTER_AI_CONDITION_TARGET>, Within(1)] public int mMonsterAIConditionTarget;

        [OneOf<CMonsterAITargetData.MONSTER_AI_TARGET>] public int mMonsterAITarget;

        /// <summary>In percent.</summary>
        [Within(0, 100)] public int mProbability;

        /// <summary>After how many times the rule rests, and for how many decisions; 0 for never.</summary>
        public int mLimitCount;

        public int mRevivalTurn;
        [OneOf<CMonsterAIActionEnum.MONSTER_AI_ACTION>] public int mMonsterAiAction;
        [OneOf<CMonsterAICategoryData.MONSTER_AI_CATEGORY>] public int mMonsterAICategory;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            foreach (int condition in (int[])[mMonsterAICondition1, mMonsterAICondition2])
            {
                bool asksForOne = condition is (int)MONSTER_AI_CONDITION.SPECIFIC_LIVE or (int)MONSTER_AI_CONDITION.SPECIFIC_DEAD;
                if (asksForOne && mConditionMonster < 0) yield return (nameof(mConditionMonster), "the condition needs it");
            }
        }
    }
}

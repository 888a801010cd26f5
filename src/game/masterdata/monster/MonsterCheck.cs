/*
 * Checks one monster's row against the tables it points to and yields a column and a reason for
 * each fault. Run joins two lazy passes: CheckLife looks at the monster's own columns and at whom
 * it calls, CheckModel at whether its model has the actions that it and its skills need. Nothing
 * is read before the caller walks through the result, and no state outlives a run.
 */
using static Quorel.CCommonModelResourceData;
using static Quorel.CMonsterActionEnum;
using static Quorel.CMonsterActionTimeData;
using static Quorel.CMonsterData;
using static Quorel.CMonsterSkillData;
using static Quorel.CSkillActionSkipData;

namespace Quorel;

/// <summary>
/// What a monster needs in other tables. Without it, it would stand still in the middle of its turn, and the game with it.
/// </summary>
internal static class MonsterCheck
{
    public static IEnumerable<(string Column, string Fault)> Run(SMonsterData monster, ITableLookup tables) =>
        CheckLife(monster, tables).Concat(CheckModel(monster, tables));

    private static IEnumerable<(string Column, string Fault)> CheckLife(SMonsterData monster, ITableLookup tables)
    {
        if (monster.mCatalogNumber > 0)
        {
            const string fault = "the picture book needs it";
            if (monster.mMonsterDescriptionId < 0) yield return (nameof(monster.mMonsterDescriptionId), fault);
            if (monster.mImageAtlasName is null) yield return (nameof(monster.mImageAtlasName), fault);
            if (monster.mFaceAtlasName is null) yield return (nameof(monster.mFaceAtlasName), fault);
        }
        if (monster.mIsMonsterHole && monster.mMonsterGenerateId < 0)
            yield return (nameof(monster.mMonsterGenerateId), "nothing would ever come out of the hole");
        // Type 3 is also let off RUN_01 in Needs; the two rules must change together.
        if (monster.mMov < 1 && monster.mAIType != 3) yield return (nameof(monster.mMov), "only monsters of type 3 never move");
        bool callsFit = Chances.Fit(
            (monster.mDivisionMonsterId1, monster.mDivisionMonsterProb1),
            (monster.mDivisionMonsterId2, monster.mDivisionMonsterProb2));
        if (!callsFit) yield return (nameof(monster.mDivisionMonsterProb1), Chances.Fault);
        // The search starts with an empty set of seen monsters, which the whole recursion then
        // shares.
        if (Calls(monster, monster.mMONSTER_ID, tables, []))
            yield return (nameof(monster.mDivisionMonsterId1), "those that it calls call it again, without end");
    }

    private static IEnumerable<(string Column, string Fault)> CheckModel(SMonsterData monster, ITableLookup tables)
    {
        // Without a model row there is no action index to reckon from, so this pass ends without a
        // fault of its own.
        if (!tables.Rows<SCommonModelResourceData>().TryGetValue(monster.mModelResourceId, out var model)) yield break;
        var actions = tables.Rows<SMonsterActionTimeData>();
        var known = new HashSet<string>();
        for (var action = MONSTER_ACTION.RUN_01; action < MONSTER_ACTION.MAX; action++)
        {
            // A model's actions lie in one block: with an index of 200, the action of value 3 is
            // row 203. A missing row is a fault for every action, a row without a path only where
            // Needs asks for the action.
            bool exists = actions.TryGetValue(model.mMonsterActionIndex + (int)action, out var time);
            if (!string.IsNullOrEmpty(time.mResourcePath)) known.Add(time.mResourcePath);
            else if (!exists || Needs(monster, action))
                yield return (nameof(monster.mModelResourceId), $"the model has no action {action}");
        }
        // Motions of these shared rows count as known for every model, so they must be added
        // before the skills are looked at.
        foreach (var shared in tables.Rows<SSkillActionSkipData>().Values)
        {
            if (actions.TryGetValue(shared.mMonsterActionTimeId, out var time)) known.Add(time.mResourcePath ?? "");
        }

        int[] skills = [monster.mAttackSkillId, monster.mSpecialSkillId1, monster.mSpecialSkillId2, monster.mSpecialSkillId3];
        foreach (int id in skills)
        {
            // Ids without a skill row, such as those for no skill, are passed over.
            if (!tables.Rows<SMonsterSkillData>().TryGetValue(id, out var skill)) continue;
            actions.TryGetValue(skill.mSkillActionId, out var time);
            // Skills are matched by the path of the motion, not by the row's id. A missing action
            // row leaves time at its default, whose path counts as empty here; that is known only
            // if a shared row has no path either.
            if (!known.Contains(time.mResourcePath ?? ""))
                yield return (nameof(monster.mModelResourceId), $"the model can't do what skill {id} wants");
        }
    }

    private static bool Needs(SMonsterData monster, MONSTER_ACTION action) => action switch
    {
        MONSTER_ACTION.RUN_01 => monster.mAIType != 3,
        MONSTER_ACTION.BATTLE_IDLE_01 or MONSTER_ACTION.DAMAGE_01 or MONSTER_ACTION.DEATH_01 => true,
        MONSTER_ACTION.BATTLE_IDLE_BACK_01 => monster.mIsInitialBack,
        MONSTER_ACTION.UNIQUE_01 => monster.mIsMonsterHole || monster.mIsInitialHidden,
        MONSTER_ACTION.UNIQUE_02 or MONSTER_ACTION.UNIQUE_04 => monster.mIsMonsterHole,
        _ => false,
    };

    /// <summary>Whether a monster that is hit calls a certain one, itself or through those that it calls.</summary>
    private static bool Calls(SMonsterData caller, int monster, ITableLookup tables, HashSet<int> seen)
    {
        // A limit of 0 means that this monster calls nobody, so the chain ends here whatever ids
        // it holds.
        if (caller.mDivisionLimitCount == 0) return false;
        foreach (int called in (int[])[caller.mDivisionMonsterId1, caller.mDivisionMonsterId2])
        {
            if (called == monster) return true;
            // Marking monsters as seen keeps the search finite where others call each other. If 1
            // calls 2, 2 calls 3 and 3 calls 2, the search for 1 stops at the second 2 and finds
            // nothing.
            if (!seen.Add(called) || !tables.Rows<SMonsterData>().TryGetValue(called, out var next)) continue;
            if (Calls(next, monster, tables, seen)) return true;
        }
        return false;
    }
}

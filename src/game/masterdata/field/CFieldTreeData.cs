/*
 * Gives a tree on a board its strength, its drops, its trap monster and its model, and checks that
 * the model can act as a tree. The check goes from the tree to its model row, takes
 * mFieldTreeActionIndex from there, and looks up a run of rows in the table of action times.
 */
using static Quorel.CCommonModelResourceData;
using static Quorel.CFieldTreeActionEnum;
using static Quorel.CFieldTreeActionTimeData;

namespace Quorel;

/// <summary>The trees on boards. The key is model x 1000 + kind.</summary>
public abstract class CFieldTreeData : Table<CFieldTreeData.SFieldTreeData>
{
    public static TableRows<SFieldTreeData> mFieldTreeDataStructDic => Rows;

    public struct SFieldTreeData : ICheckedRow
    {
        public int mTREE_ID;
        [RefersTo<CFieldTreeSpeciesData>] public int mSpecies;
        [RefersTo<CFieldTreeSubSpeciesData>] public int mSubSpecies;
        [OneOf<CElementData.ELEMENT>] public int mElement;
        public int mLv;

        /// <summary>A plain blow takes one.</summary>
        [Within(1)] public int mHp;

        public int mDef;
        [RefersTo<CFieldTreeItemData>] public int mTreeItemId;

        /// <summary>What the tree turns out to be where a board has it as a trap.</summary>
        [RefersTo<CMonsterData>, OrNone] public int mTrapMonsterId;

        [RefersTo<CCommonModelResourceData>] public int mModelResourceId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Without a model row there is no index to go on from, so the check ends here and
            // reports nothing itself.
            if (!tables.Rows<SCommonModelResourceData>().TryGetValue(mModelResourceId, out var model)) yield break;
            if (model.mFieldTreeActionIndex < 0) yield return (nameof(mModelResourceId), "the model is no tree");
            var actions = tables.Rows<SFieldTreeActionTimeData>();
            for (var action = FIELD_TREE_ACTION.IDLE_01; action < FIELD_TREE_ACTION.MAX; action++)
            {
                // With an index of 10, IDLE_01 is looked up at 10 and DEATHLOOP_01 at 14. IDLE_02
                // must have its row too, but may leave the path empty.
                if (!actions.TryGetValue(model.mFieldTreeActionIndex + (int)action, out var time)
                    || (action != FIELD_TREE_ACTION.IDLE_02 && string.IsNullOrEmpty(time.mResourcePath)))
                {
                    yield return (nameof(mModelResourceId), $"the model has no action {action}");
                }
            }
        }
    }
}

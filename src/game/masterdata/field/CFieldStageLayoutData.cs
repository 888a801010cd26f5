/*
 * Links boards into chains: each row has a layout, its music and the id of the next board, and a
 * stage refers to the first. FloorsFrom follows such a chain and GetStageNum counts it. Faults
 * makes sure that the chain from each row comes to an end.
 */
namespace Quorel;

/// <summary>The boards of stages, one after the other.</summary>
public abstract class CFieldStageLayoutData : Table<CFieldStageLayoutData.SFieldStageLayoutData>
{
    public static TableRows<SFieldStageLayoutData> mFieldStageLayoutDataStructDic => Rows;

    /// <summary>The boards of a stage from a first one on.</summary>
    public static IEnumerable<SFieldStageLayoutData> FloorsFrom(int layout_id) =>
        RowChain.Follow(Rows, layout_id, static board => board.mNextStageLayoutId);

    /// <summary>
    /// A first id that leads to no board still counts as one, so callers never get 0.
    /// </summary>
    public static int GetStageNum(int layout_id) => Math.Max(1, FloorsFrom(layout_id).Count());

    public struct SFieldStageLayoutData : ICheckedRow
    {
        public int mSTAGE_LAYOUT_ID;
        [Asset<TextAsset>] public string? mPath;
        [RefersTo<CFieldStageLayoutData>, OrNone] public int mNextStageLayoutId;
        [RefersTo<CSoundBgmResourceData>] public int mSoundBgmResourceId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var boards = tables.Rows<SFieldStageLayoutData>();
            // The row itself is in the set from the start, so a board that names itself as the
            // next is found at once.
            var seen = new HashSet<int> { mSTAGE_LAYOUT_ID };
            // The walk ends at the first id without a row, such as -1. With 1 leading to 2 and 2
            // back to 1, the walk from 1 adds 2, meets 1 again and reports it.
            for (int next = mNextStageLayoutId; boards.TryGetValue(next, out var board); next = board.mNextStageLayoutId)
            {
                if (seen.Add(next)) continue;
                yield return (nameof(mNextStageLayoutId), "the stage never ends");
                // Without this the walk would go round the loop forever.
                break;
            }
        }
    }
}

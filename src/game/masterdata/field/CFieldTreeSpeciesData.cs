/*
 * Keeps bare ids, so that mSpecies of a tree in CFieldTreeData has rows to refer to.
 */
namespace Quorel;

/// <summary>The kinds of trees.</summary>
public abstract class CFieldTreeSpeciesData : Table<CFieldTreeSpeciesData.SFieldTreeSpeciesData>
{
    public static TableRows<SFieldTreeSpeciesData> mFieldTreeSpeciesDataStructDic => Rows;

    public struct SFieldTreeSpeciesData
    {
        public int mFIELD_TREE_SPECIES_ID;
    }
}

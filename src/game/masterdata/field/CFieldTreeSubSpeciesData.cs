/*
 * Keeps bare ids for mSubSpecies of a tree; a row doesn't say to which species it belongs.
 */
namespace Quorel;

/// <summary>The varieties of trees.</summary>
public abstract class CFieldTreeSubSpeciesData : Table<CFieldTreeSubSpeciesData.SFieldTreeSubSpeciesData>
{
    public static TableRows<SFieldTreeSubSpeciesData> mFieldTreeSubSpeciesDataStructDic => Rows;

    public struct SFieldTreeSubSpeciesData
    {
        public int mFIELD_TREE_SUB_SPECIES_ID;
    }
}

/*
 * A row carries nothing but its id, so the table tells only which species exist.
 */
namespace Quorel;

/// <summary>The kinds of monsters.</summary>
public abstract class CMonsterSpeciesData : Table<CMonsterSpeciesData.SMonsterSpeciesData>
{
    public static TableRows<SMonsterSpeciesData> mMonsterSpeciesDataStructDic => Rows;

    public struct SMonsterSpeciesData
    {
        public int mMONSTER_SPECIES_ID;
    }
}

/*
 * A row carries nothing but its id, so the table tells only which varieties there are.
 */
namespace Quorel;

/// <summary>The varieties of monsters.</summary>
public abstract class CMonsterSubSpeciesData : Table<CMonsterSubSpeciesData.SMonsterSubSpeciesData>
{
    public static TableRows<SMonsterSubSpeciesData> mMonsterSubSpeciesDataStructDic => Rows;

    public struct SMonsterSubSpeciesData
    {
        public int mMONSTER_SUB_SPECIES_ID;
    }
}

/*
 * Lists up to ten statuses for each kind of resistance, as ids of CAddStatusData. The enum only
 * names the rows: which statuses a kind covers is decided by the table's data, not by the member's
 * name.
 */
namespace Quorel;

/// <summary>The statuses that a kind of monster never gets; NORMAL stands for none.</summary>
public abstract class CAddStatusResistanceTypeData : Table<CAddStatusResistanceTypeData.SAddStatusResistanceTypeData>
{
    public static TableRows<SAddStatusResistanceTypeData> mAddStatusResistanceTypeDataStructDic => Rows;

    public enum RESISTANCE_TYPE
    {
        ALL,
        ATTACK_DEFENCE,
        POISON_BURNED,
        TIRED_SLEEP_SEALED,
        NO_MOVE_ACTION,
        OTHER_THAN_PARAM_DOWN,
        MAX,
    }

    public struct SAddStatusResistanceTypeData
    {
        [Named] public int mRESISTANCE_TYPE;
        /// <summary>
        /// None of the ten columns has OrNone, so an unused one holds 0, the id of NORMAL, rather
        /// than a negative number. A kind that resists two statuses thus has eight columns at 0.
        /// </summary>
        [RefersTo<CAddStatusData>] public int mResistedStatus01;
        [RefersTo<CAddStatusData>] public int mResistedStatus02;
        [RefersTo<CAddStatusData>] public int mResistedStatus03;
        [RefersTo<CAddStatusData>] public int mResistedStatus04;
        [RefersTo<CAddStatusData>] public int mResistedStatus05;
        [RefersTo<CAddStatusData>] public int mResistedStatus06;
        [RefersTo<CAddStatusData>] public int mResistedStatus07;
        [RefersTo<CAddStatusData>] public int mResistedStatus08;
        [RefersTo<CAddStatusData>] public int mResistedStatus09;
        [RefersTo<CAddStatusData>] public int mResistedStatus10;
    }
}

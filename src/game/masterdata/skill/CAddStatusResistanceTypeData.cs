namespace Quorel;

/// <summary></summary>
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
        public int mRESISTANCE_TYPE;
        public int mResistedStatus01;
        public int mResistedStatus02;
        public int mResistedStatus03;
        public int mResistedStatus04;
        public int mResistedStatus05;
        public int mResistedStatus06;
        public int mResistedStatus07;
        public int mResistedStatus08;
        public int mResistedStatus09;
        public int mResistedStatus10;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CRecipeSpiritData : Table<CRecipeSpiritData.SRecipeSpiritData>
{
    public static TableRows<SRecipeSpiritData> mRecipeSpiritDataStructDic => Rows;

    public struct SRecipeSpiritData
    {
        public int mRECIPE_SPIRIT_ID;
        public int mGrowthTime;
        public int mGrowthCost;
        [RefersTo<CSpiritData>] public int mDestSpiritId1;
        public int mDestSpiritRate1;
        public int mDestSpiritId2;
        public int mDestSpiritRate2;
        public int mDestSpiritId3;
        public int mDestSpiritRate3;
        public int mDestSpiritId4;
        public int mDestSpiritRate4;
        public int mDestSpiritId5;
        public int mDestSpiritRate5;
        public int mDestSpiritId6;
        public int mDestSpiritRate6;
        public int mDestSpiritId7;
        public int mDestSpiritRate7;
        public int mDestSpiritId8;
        public int mDestSpiritRate8;
        public int mDestSpiritId9;
        public int mDestSpiritRate9;
        public int mDestSpiritId10;
        public int mDestSpiritRate10;
    }
}

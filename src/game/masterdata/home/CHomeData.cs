namespace Quorel;

/// <summary></summary>
public abstract class CHomeData : Table<CHomeData.SHomeData>
{
    public static TableRows<SHomeData> mHomeDataStructDic => Rows;

    public struct SHomeData
    {
        public int mHOME_ID;
        [RefersTo<CTownBuildingData>] public int mBuildingId;
        public int mNextHomeId;
        [RefersTo<CHomeRoomResourceData>] public int mResourceId1F;
        [RefersTo<CHomeRoomResourceData>, OrNone] public int mResourceId2F;
        [RefersTo<CHomeRoomResourceData>, OrNone] public int mResourceIdB1;
    }
}

namespace Quorel;

/// <summary>The player's homes: each is what the carpenter makes of the one before.</summary>
public abstract class CHomeData : Table<CHomeData.SHomeData>
{
    public static TableRows<SHomeData> mHomeDataStructDic => Rows;

    public struct SHomeData : ICheckedRow
    {
        [Named(1)] public int mHOME_ID;
        [RefersTo<CTownBuildingData>] public int mBuildingId;
        [RefersTo<CHomeData>, OrNone] public int mNextHomeId;
        [RefersTo<CHomeRoomResourceData>] public int mResourceId1F;
        [RefersTo<CHomeRoomResourceData>, OrNone] public int mResourceId2F;
        [RefersTo<CHomeRoomResourceData>, OrNone] public int mResourceIdB1;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mNextHomeId >= 0 && mNextHomeId <= mHOME_ID)
                yield return (nameof(mNextHomeId), "the next home has a higher number");
        }
    }
}

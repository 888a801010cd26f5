namespace Quorel;

/// <summary>The player's homes: each is what the carpenter makes of the one before.</summary>
public abstract class CHomeData : Table<CHomeData.SHomeData>
{
    public static TableRows<SHomeData> mHomeDataStructDic => Rows;

    /// <summary>The number that a stored home has today: the homes 4 and 7 were 2 and 3 once, and records of that time remain.</summary>
    public static int PresentId(int stored_id)
    {
        int later = stored_id switch { 2 => 4, 3 => 7, _ => stored_id };
        return !Rows.ContainsKey(stored_id) && Rows.ContainsKey(later) ? later : stored_id;
    }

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

namespace Quorel;

/// <summary>
/// The places where events happen and to which they lead: the world, the town with its rooms and houses, the sanctuary,
/// the floors of the stages.
/// </summary>
public abstract class CMapData : Table<CMapData.SMapData>
{
    public static TableRows<SMapData> mMapDataStructDic => Rows;

    /// <summary>The places of which there is only one.</summary>
    public enum MAP_ID
    {
        WORLD,
        TOWN,
        FARM,
        MINE,
        HOKORA,
        HOME,
        HOME_ROOM_01,
        HOME_ROOM_02,
        HOME_ROOM_03,
    }

    public struct SMapData : ICheckedRow
    {
        [Dense, Named] public int mMAP_ID;
        [OneOf<CMapCategoryData.MAP_CATEGORY>] public int mCategory;

        /// <summary>The place around it, whose events may begin here too.</summary>
        [RefersTo<CMapData>, OrNone] public int mParentMap;

        [RefersTo<CFieldStageData>, OrNone] public int mFieldStageId;

        /// <summary>Whose house it is.</summary>
        [RefersTo<CCharacterSpeciesEnum>, OrNone] public int mCharacterSpecies;

        /// <summary>The floor of the stage, counted from 1.</summary>
        public int mStratum;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var rows = tables.Rows<SMapData>();
            var seen = new HashSet<int> { mMAP_ID };
            for (int parent = mParentMap; rows.TryGetValue(parent, out var row); parent = row.mParentMap)
            {
                if (seen.Add(parent)) continue;
                yield return (nameof(mParentMap), "the way up the parents never ends");
                break;
            }
            bool isField = mCategory == (int)CMapCategoryData.MAP_CATEGORY.MAP_FIELD;
            if (isField != mFieldStageId >= 0) yield return (nameof(mFieldStageId), "fields have a stage, other places none");
        }
    }
}

using static Quorel.CWorldLandCategoryData;

namespace Quorel;

/// <summary>
/// The lands of the world map: what can be done there, which neighbours they join, and the egg that each hatches from.
/// </summary>
public abstract class CWorldLandData : Table<CWorldLandData.SWorldLandData>
{
    public static TableRows<SWorldLandData> mWorldLandDataStructDic => Rows;

    public struct SWorldLandData : ICheckedRow
    {
        // The ogre's land, the land of events, and the way home.
        [Named(11, 501, 901)] public int mLAND_ID;

        /// <summary>The place of the egg in the picture book; none below 1.</summary>
        public int mCatalogNumber;

        [OneOf<LAND_CATEGORY>] public int mLandCategory;

        // The first three open each other's harder stages in turn; the others offer only their first.
        [RefersTo<CFieldData>, OrNone] public int mFieldId1;
        [RefersTo<CFieldData>, OrNone] public int mFieldId2;
        [RefersTo<CFieldData>, OrNone] public int mFieldId3;
        [RefersTo<CFieldData>, OrNone] public int mFieldId4;
        [RefersTo<CFieldData>, OrNone] public int mFieldId5;
        [RefersTo<CFieldData>, OrNone] public int mFieldId6;
        [RefersTo<CFieldData>, OrNone] public int mFieldEvent1;
        [RefersTo<CFieldData>, OrNone] public int mFieldEvent2;
        [RefersTo<CFieldData>, OrNone] public int mFieldEvent3;
        [RefersTo<CFieldData>, OrNone] public int mFieldEvent4;
        [RefersTo<CFieldData>, OrNone] public int mFieldEvent5;

        // A neighbour that this land joins when the two lie side by side, the field that opens then, and what shows the link.
        [RefersTo<CWorldLandData>, OrNone] public int mConnectLandId1;
        [RefersTo<CFieldData>, OrNone] public int mConnectOpenFieldId1;
        [OrNone] public string? mConnectResourceName1;
        [RefersTo<CWorldConnectLandText>, OrNone] public int mConnectLandTextId1;
        [RefersTo<CWorldLandData>, OrNone] public int mConnectLandId2;
        [RefersTo<CFieldData>, OrNone] public int mConnectOpenFieldId2;
        [OrNone] public string? mConnectResourceName2;
        [RefersTo<CWorldConnectLandText>, OrNone] public int mConnectLandTextId2;

        [RefersTo<CWorldLandResourceData>, OrNone] public int mLandResourceId;
        [RefersTo<CWorldLandNameText>] public int mLandNameId;
        [RefersTo<CWorldLandDescriptionText>] public int mLandDescriptionId;
        [RefersTo<CWorldEggNameText>] public int mEggNameId;
        [RefersTo<CWorldEggDescriptionText>] public int mEggDescriptionId;
        [Within(0)] public int mChapterId;
        [Within(0)] public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mLandCategory == (int)LAND_CATEGORY.FIELD && mFieldId1 < 0)
            {
                yield return (nameof(mFieldId1), "there is nothing to do in the land");
            }
            if (mLandResourceId < 0 && mLandCategory != (int)LAND_CATEGORY.EVENT)
            {
                yield return (nameof(mLandResourceId), "the land can't be shown");
            }
            if (mConnectLandId1 >= 0 && (mConnectResourceName1 is null || mConnectLandTextId1 < 0))
            {
                yield return (nameof(mConnectLandId1), "a link needs its object and its text");
            }
            if (mConnectLandId2 >= 0 && (mConnectResourceName2 is null || mConnectLandTextId2 < 0))
            {
                yield return (nameof(mConnectLandId2), "a link needs its object and its text");
            }

            var lands = tables.Rows<SWorldLandData>();
            foreach (int neighbour in (int[])[mConnectLandId1, mConnectLandId2])
            {
                if (!lands.TryGetValue(neighbour, out var land)) continue;
                if (land.mConnectLandId1 != mLAND_ID && land.mConnectLandId2 != mLAND_ID)
                {
                    yield return (nameof(mConnectLandId1), $"land {neighbour} doesn't know of the link");
                }
            }
        }
    }
}

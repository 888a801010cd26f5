/*
 * Lists up to five items for a place in the ground, each with a chance from 0 to 100, and the
 * effect that belongs to it. The items are laid out as in CFieldTreasureBoxData, but there are no
 * monsters or traps.
 */
namespace Quorel;

/// <summary>Places where something lies in the ground.</summary>
public abstract class CFieldTreasurePointData : Table<CFieldTreasurePointData.SFieldTreasurePointData>
{
    public static TableRows<SFieldTreasurePointData> mFieldTreasurePointDataStructDic => Rows;

    public struct SFieldTreasurePointData
    {
        public int mTREASURE_POINT_ID;
        [Gives<CItemData>, OrNone] public int mTreasureItemId1;
        /// <summary>
        /// Goes with the item of the same number, as do the four below. The limits apply to each
        /// column by itself.
        /// </summary>
        [Within(0, 100)] public int mTreasureItemProb1;
        [Gives<CItemData>, OrNone] public int mTreasureItemId2;
        [Within(0, 100)] public int mTreasureItemProb2;
        [Gives<CItemData>, OrNone] public int mTreasureItemId3;
        [Within(0, 100)] public int mTreasureItemProb3;
        [Gives<CItemData>, OrNone] public int mTreasureItemId4;
        [Within(0, 100)] public int mTreasureItemProb4;
        [Gives<CItemData>, OrNone] public int mTreasureItemId5;
        [Within(0, 100)] public int mTreasureItemProb5;
        /// <summary>
        /// This is an id of an effect, while the column of the same name in CFieldTreasureBoxData
        /// is one of a model.
        /// </summary>
        [RefersTo<CEffectResourceData>] public int mResourceId;
    }
}

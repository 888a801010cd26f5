/*
 * Ties a layout object to its effects, sounds and behaviour: CLayoutObjectData refers to a row by
 * mGimmickId, and the row names kinds from LAYOUT_OBJ_GIMMICK_CATEGORY for what runs always and
 * what a tap starts. The attributes state the rule for a single column, while Faults adds the one
 * that spans several.
 */
namespace Quorel;

/// <summary>What layout objects do by themselves, and when they are touched.</summary>
public abstract class CLayoutObjectGimmickData : Table<CLayoutObjectGimmickData.SLayoutObjectGimmickData>
{
    public static TableRows<SLayoutObjectGimmickData> mLayoutObjectGimmickDataStructDic => Rows;

    public struct SLayoutObjectGimmickData : ICheckedRow
    {
        public int mLAYOUT_OBJ_GIMMICK_ID;
        [OneOf<CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY>, OrNone] public int mAlways;
        [OneOf<CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY>, OrNone] public int mAlways2;
        [OneOf<CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY>, OrNone] public int mTap;
        [OneOf<CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY>, OrNone] public int mTap2;
        [OneOf<CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY>, OrNone] public int mTap3;
        [OrNone] public int mAdjoinLayoutObject;
        [OrNone] public int mExistLayoutobject;
        public int mPatternAnimFrame;

        /// <summary>For a toy train: the straight rail, the bend, and what doesn't stand in its way.</summary>
        [RefersTo<CLayoutObjectData>, OrNone] public int mLayoutObjectId;

        [RefersTo<CLayoutObjectData>, OrNone] public int mLayoutObjectId2;
        [RefersTo<CLayoutObjectData>, OrNone] public int mLayoutObjectIgnore;
        [RefersTo<CEffectResourceData>, OrNone] public int mEffectResourceId;
        public float mEffectWallOffset;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mSoundSeId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            const int Train = (int)CLayoutObjectGimmickCategoryData.LAYOUT_OBJ_GIMMICK_CATEGORY.TRAIN;
            // Only the two always columns are looked at, and both rails must be there. With
            // mAlways at 10 (TRAIN), mLayoutObjectId at 5 and mLayoutObjectId2 at -1, the fault is
            // still reported under mLayoutObjectId. A missing mLayoutObjectIgnore is no fault.
            if ((mAlways == Train || mAlways2 == Train) && (mLayoutObjectId < 0 || mLayoutObjectId2 < 0))
                yield return (nameof(mLayoutObjectId), "a train has rails");
        }
    }
}

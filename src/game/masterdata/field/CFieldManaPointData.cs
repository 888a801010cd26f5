namespace Quorel;

/// <summary>Springs on the board that fill the mana gauge and grow again.</summary>
public abstract class CFieldManaPointData : Table<CFieldManaPointData.SFieldManaPointData>
{
    public static TableRows<SFieldManaPointData> mFieldManaPointDataStructDic => Rows;

    public struct SFieldManaPointData
    {
        public int mMANA_POINT_ID;

        /// <summary>Fills the gauge whole, whatever the increment says.</summary>
        public bool mIsGaugeFull;

        [Within(0, 10)] public int mManaIncrement;

        /// <summary>Turns until it has grown again.</summary>
        [Within(0)] public int mInterval;

        /// <summary>What stands on the hex.</summary>
        [RefersTo<CEffectResourceData>] public int mLoopEffectId;

        [RefersTo<CEffectResourceData>] public int mEndEffectId;
    }
}

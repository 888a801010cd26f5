namespace Quorel;

/// <summary>
/// Where and how characters stand in the town: for each group the rows that may apply, of which the first that does counts.
/// </summary>
public abstract class CCharacterLocate : GroupedTable<CCharacterLocate.CLOCATEID, CCharacterLocate.SCharacterLocate>
{
    public static TableRows<CLOCATEID> mCharacterLocateStructDic => Rows;

    public struct SCharacterLocate
    {
        public int mLOCATEID;

        /// <summary>What the player's record keeps, so a row that was once out stays.</summary>
        public int mLocateNo;

        /// <summary>"CharacterAnchors" and three digits; none for another place each time.</summary>
        [OrNone] public string? mSetCharacterAnchor;

        [RefersTo<CTownData>, OrNone] public int mBuilding_TownArea;

        /// <summary>The level that the house of the character's people needs: 1 or more. Those who found it have none.</summary>
        [OrNone] public int mBuilding_Level;

        [OrNone] public int mAppearTotalBuildingLevel;
        [OneOf<CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE>] public int mPlacementType;
        [Within(0, 100)] public int mProbability;
        [OneOf<CCharacterLocateMoveTypeEnum.CHARACTER_MOVE_TYPE>] public int mMoveType;

        /// <summary>In degrees; -1 for any.</summary>
        [Within(-1, 360)] public float mInitRotate;

        [Within(0)] public float mMoveSpeed;
        [Within(0, 100)] public int mMoveAdjacentProbability;
        [Within(0, 100)] public int mTalkProbability;
        [Within(0, 100)] public int mLookShopProbability;
        [RefersTo<CQuestData>, OrNone] public int mAPPEAR_QUEST_ID;
        public int mAPPEAR_QUEST_PROGRESS;
        [RefersTo<CQuestData>, OrNone] public int mDISAPPEAR_QUEST_ID;
        public int mDISAPPEAR_QUEST_PROGRESS;
    }

    public sealed class CLOCATEID : TableGroup<SCharacterLocate>
    {
        public int mLOCATEID => Key;
    }
}

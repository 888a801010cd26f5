using static Quorel.CLayoutObjectColorCategoryData;
using static Quorel.CRequestMessageText;

namespace Quorel;

/// <summary>The small things that villagers ask the player for, and what they give for them.</summary>
public abstract class CRequestData : Table<CRequestData.SRequestData>
{
    public static TableRows<SRequestData> mRequestDataStructDic => Rows;

    public struct SRequestData : ICheckedRow
    {
        public int mREQUEST_ID;

        /// <summary>The first of the request's lines.</summary>
        [RefersTo<CRequestMessageText>] public int mRequestMessageId;

        // What comes first: a quest, affection, a house of some size, another request.
        [RefersTo<CQuestData>, OrNone] public int mLeadQuestId;
        [RefersTo<CCharacterLovelityData>, OrNone] public int mLeadLovelityId;
        [Within(0)] public int mLeadBuildingLv;
        [RefersTo<CRequestData>, OrNone] public int mLeadRequestId;

        [RefersTo<CCharacterData>] public int mCharacterId;

        // What is wanted: furniture, which then stands in the villager's house, or an item.
        [RefersTo<CLayoutObjectData>, OrNone] public int mNeedLayoutOBJId;
        [OneOf<LAYOUT_OBJ_COLOR_CATEGORY>, OrNone] public int mLayoutOBJColorCategory;
        [RefersTo<CItemData>, OrNone] public int mNeedItemId;
        [Within(1)] public int mNeedNum;

        [Within(0)] public int mExp;
        [Within(0)] public int mMoney;
        [Within(0)] public int mRewardLovelity;

        // What the player gets: furniture or an item.
        [Gives<CLayoutObjectData>, OrNone] public int mRewardLayoutObjId;
        [OneOf<LAYOUT_OBJ_COLOR_CATEGORY>, OrNone] public int mRewardLayoutObjColor;
        [Gives<CItemData>, OrNone] public int mRewardItemId;
        [Within(1)] public int mRewardNum;

        [Asset<TextAsset>] public string? mEventFile;
        [Within(0, 1)] public int mChapterId;
        [Within(0, 1)] public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mNeedLayoutOBJId >= 0 == mNeedItemId >= 0)
                yield return (nameof(mNeedItemId), "one thing is wanted, an item or furniture");
            if (mRewardLayoutObjId >= 0 == mRewardItemId >= 0)
                yield return (nameof(mRewardItemId), "one thing is given, an item or furniture");
            bool hasLine = tables.Rows<SRequestMessageText>().TryGetValue(mRequestMessageId, out var line);
            if (hasLine && line.mCharacterId != mCharacterId)
                yield return (nameof(mRequestMessageId), "somebody else says that");
        }
    }
}

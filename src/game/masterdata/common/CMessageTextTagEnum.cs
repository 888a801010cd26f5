namespace Quorel;

/// <summary>
/// The words by which texts carry a tag, "[word]" or "[word,number]", for which the game puts a name or a number when
/// it shows them.
/// </summary>
public abstract class CMessageTextTagEnum : Table<CMessageTextTagEnum.SMessageTextTagEnum>
{
    public static TableRows<SMessageTextTagEnum> mMessageTextTagEnumStructDic => Rows;

    public enum ID_MESSAGETEXT_TAG
    {
        TAG_PLAYER,
        TAG_TOWN,
        TAG_CHARACTER,
        TAG_ITEM,
        TAG_MAP,
        TAG_BUILDING,
        TAG_EGG,
        TAG_LAND,
        TAG_A_AN,
        TAG_EVENT_TARGET_ITEM,
        TAG_EVENT_TARGET_CHARA,
        TAG_EVENT_TARGET_BUILDING,
        TAG_EVENT_TARGET_MONSTER,
        TAG_EVENT_TARGET_NUM,
        TAG_EVENT_FOLLOWER,
        TAG_QUEST_REWARD,
        TAG_QUEST_REWARD_NUM,
        TAG_REQUEST_TARGET_ITEM,
        TAG_REQUEST_TARGET_OBJ,
        TAG_REQUEST_TARGET_OBJ_COLOR,
        TAG_REQUEST_TARGET_ITEMS,
        TAG_REQUEST_TARGET_OBJS,
        TAG_REQUEST_TARGET_NUM,
        TAG_REQUEST_REWARD,
        TAG_REQUEST_REWARD_NUM,
        TAG_GIFT_ITEM,
        TAG_GIFT_RETURN,
        TAG_GIFT_RETURN_NUM,
        TAG_NAME_LOVELITY,
        MAX,
    }

    public struct SMessageTextTagEnum : ICheckedRow
    {
        [Dense, Named] public int mID_MESSAGETEXT_TAG;
        public string? mSearchWord;

        /// <summary>Tags are told apart by how they begin, and the first one that fits is taken.</summary>
        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            foreach (var earlier in tables.Rows<SMessageTextTagEnum>().Values)
            {
                bool isPlural = (ID_MESSAGETEXT_TAG)mID_MESSAGETEXT_TAG is ID_MESSAGETEXT_TAG.TAG_REQUEST_TARGET_ITEMS
                    or ID_MESSAGETEXT_TAG.TAG_REQUEST_TARGET_OBJS && earlier.mSearchWord + "s" == mSearchWord;
                if (earlier.mID_MESSAGETEXT_TAG < mID_MESSAGETEXT_TAG && !isPlural && mSearchWord!.StartsWith(earlier.mSearchWord!))
                {
                    yield return (nameof(mSearchWord), $"it begins with the word of row {earlier.mID_MESSAGETEXT_TAG}");
                }
            }
        }
    }
}

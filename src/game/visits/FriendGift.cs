namespace Quorel;

/// <summary>What a villager gives to visitors of a friend's home.</summary>
public static class FriendGift
{
    /// <summary>Draws one of the things that a villager has for visitors; none when it has nothing that is out yet.</summary>
    public static UserItem? Draw(int character_id)
    {
        var row = CCharacterFriendGiftData.GetData(CCharacterData.GetData(character_id).mFriendGiftId);
        ReadOnlySpan<(int Item, int Num, int Rate)> gifts =
        [
            (row.mFriendGiftItemId1, row.mFriendGiftNum1, Rate(row.mFriendGiftItemId1, row.mFriendGiftItemRate1)),
            (row.mFriendGiftItemId2, row.mFriendGiftNum2, Rate(row.mFriendGiftItemId2, row.mFriendGiftItemRate2)),
            (row.mFriendGiftItemId3, row.mFriendGiftNum3, Rate(row.mFriendGiftItemId3, row.mFriendGiftItemRate3)),
        ];
        int draw = Dice.Range(0, gifts[0].Rate + gifts[1].Rate + gifts[2].Rate);
        foreach (var (item, num, rate) in gifts)
        {
            if (draw < rate) return new() { item_id = item, num = num };
            draw -= rate;
        }
        return null;
    }

    private static int Rate(int item_id, int rate) =>
        item_id >= 0 && CItemData.GetData(item_id) is var item && Chapter.IsOpen(item.mChapterId, item.mChapterIdEn) ? rate : 0;
}

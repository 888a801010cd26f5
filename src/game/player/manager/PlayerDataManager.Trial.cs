/*
 * Keeps the flags of the demonstration and hands out its starting stock through the manager's
 * other operations. AddTrialVersion gives spirits, eggs, furniture, cards, level and gold
 * directly, while items and tickets go out as one request through NetworkRequestTrialItems. It
 * doesn't look at mIsTrialVersion, so the caller decides who qualifies; mIsTrialAdd alone stops a
 * second helping.
 */
using static Quorel.CItemCategoryData;

namespace Quorel;

/// <content>The demonstration: who plays it gets a stock of everything, once.</content>
public sealed partial class PlayerDataManager
{
    public bool GetIsTrial() => mPlayerData.mIsTrialVersion;

    /// <summary>Turns the record into one of the demonstration, for good.</summary>
    public void SetTrialVersion() => mPlayerData.mIsTrialVersion = true;

    public bool IsTrialLogin() => mPlayerData.mIsTrialLogin;

    public void TrialLoginPlayer() => mPlayerData.mIsTrialLogin = true;

    public bool GetIsTrialStoryPlaying() => mPlayerData.mIsTrialStoryPlaying;

    public void SetTrialStoryPlaying(bool b) => mPlayerData.mIsTrialStoryPlaying = b;

    public bool GetIsTrialAdd() => mPlayerData.mIsTrialAdd;

    /// <summary>Gives the stock. Items and tickets come when the server has answered.</summary>
    public void AddTrialVersion()
    {
        if (mPlayerData.mIsTrialAdd) return;
        // Set before anything is given, so a later call returns above and gold or furniture can't
        // pile up.
        mPlayerData.mIsTrialAdd = true;

        foreach (int spirit in (ReadOnlySpan<int>)[1010011, 2010151, 3010321]) AddSpiritStock(spirit);
        for (int land = 1; land <= 3; land++)
        {
            // A land that already appears on the map gets no egg.
            if (!IsAppearLand(land)) AddLandEgg(land);
        }
        NetworkRequestTrialItems();
        foreach (var row in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            if (row.mChapterId != 0 || row.mDevCraftLevel == DefineCommon.FURNITURE_DEV_MAX) continue;
            AddLayoutObject(row.mLAYOUT_OBJ_ID, 0, 5);
        }
        foreach (int id in CCardCollectionData.mCardCollectionDataStructDic.Keys)
        {
            var card = new PlayerCardCollectionParameter(id) { mIsComplete = id <= 0 };
            // Ids of 0 or below get the whole array and count as complete; card 7, say, gets its
            // first entry alone and stays incomplete.
            card.mIsHave.AsSpan(0, id <= 0 ? card.mIsHave.Length : 1).Fill(true);
            SetCardCollectionParam(card);
        }
        SetLevel(10);
        IncreaseGold(50000);
    }

    private void NetworkRequestTrialItems()
    {
        var items = new List<UserItem>();
        foreach (var row in CItemData.mItemDataStructDic.Values)
        {
            if (row.mITEM_ID is >= 204 and <= 211) continue;
            // Items of the two CHARGE categories come in fives, the others in thirties.
            bool isCharge = (ITEM_CATEGORY)row.mItemCategory is ITEM_CATEGORY.CHARGE_HEAL or ITEM_CATEGORY.CHARGE_TIME;
            items.Add(new UserItem { item_id = row.mITEM_ID, num = isCharge ? 5 : 30 });
        }
        items.Add(new UserItem { item_id = DefineCommon.TICKET_ID, num = 25 });
        NetworkRequestAddUserItems(items, null);
    }
}

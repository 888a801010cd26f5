/*
 * Keeps the player's level, experience, gold, tickets and items, along with lists of favourites
 * and of goods already seen in the shops. Items are entries in one list, found by id through
 * IndexOfItem, and an entry is dropped when its count reaches 0. Lottery tickets are a plain
 * number outside that list, which is why KeepItem and CountOf treat their id apart. What the
 * server gives goes through KeepItem, which cuts it to the room left and hands items on to
 * AddItem. None of these methods calls SavePlayerData, so saving is left to the caller.
 */
using System.Runtime.InteropServices;

namespace Quorel;

/// <content>Level, gold, items and what the player marks among them.</content>
public sealed partial class PlayerDataManager
{
    internal const int FURNITURE_COLOR_NUM = 4;

    public int GetLevel() => mPlayerData.mLevel;

    public void SetLevel(int level) => mPlayerData.mLevel = level;

    public int GetExp() => mPlayerData.mExp;

    public void SetExp(int exp) => mPlayerData.mExp = exp;

    /// <summary>Adds experience, and the levels that it makes. At the last level it is lost.</summary>
    public void IncreaseExp(int num)
    {
        // Experience counts from the start of the current level, not in total. If level 1 needs
        // 100 and level 2 needs 150, a player at level 1 with 80 who gains 200 has 280, pays 100
        // and 150, and stands at level 3 with 30. Reaching the needed number exactly is enough to
        // rise.
        mPlayerData.mExp += num;
        while (mPlayerData.mLevel < DefineCommon.PLAYER_LEVEL_MAX)
        {
            int next = CPlayerLevelData.GetData(mPlayerData.mLevel).mNext;
            if (mPlayerData.mExp < next) return;
            mPlayerData.mExp -= next;
            mPlayerData.mLevel++;
        }
        // Only the last level leads here, as the loop returns at any lower one.
        mPlayerData.mLevel = DefineCommon.PLAYER_LEVEL_MAX;
        mPlayerData.mExp = 0;
    }

    public int GetGold() => mPlayerData.mGold;

    /// <summary>
    /// The sum is made as a long and capped before the cast, so a large gain can't wrap round to a
    /// negative number.
    /// </summary>
    public void IncreaseGold(long num) => mPlayerData.mGold = (int)Math.Min(mPlayerData.mGold + num, DefineCommon.GOLD_MAX);

    public void DecreaseGold(int num)
    {
        // Spending 80 with 50 in hand leaves 0 and a warning. The caller gets no answer, so it has
        // to check the price first.
        mPlayerData.mGold -= num;
        if (mPlayerData.mGold >= 0) return;
        SystemLog.OutputLogWarning("所持金が 0 を下回りました.");
        mPlayerData.mGold = 0;
    }

    public int GetLotteryTicket() => mPlayerData.mLotteryTicket;

    public void SetLotteryTicket(int ticket_num) => mPlayerData.mLotteryTicket = ticket_num;

    /// <summary>
    /// This is the record's own list, so changes made to it change the record.
    /// </summary>
    public List<PlayerItemParameter> GetListItemParam() => mPlayerData.mListItemParam;

    /// <summary>A new list of what the player holds of a category.</summary>
    public List<PlayerItemParameter> GetListItemParamByCategory(CItemCategoryData.ITEM_CATEGORY category) =>
        mPlayerData.mListItemParam.FindAll(i =>
        {
            if (i.mItemId == DefineCommon.TICKET_ID) return false;
            var row = CItemData.GetData(i.mItemId);
            // Items of a chapter that isn't out stay in the record and are only hidden here.
            return row.mItemCategory == (int)category && Chapter.IsOpen(row.mChapterId, row.mChapterIdEn);
        });

    /// <summary>An item that isn't held, or whose chapter isn't out, answers with a count of 0.</summary>
    public PlayerItemParameter GetItemParamById(int item_id)
    {
        var none = new PlayerItemParameter { mItemId = item_id };
        // A negative id returns before the master data is asked for a row.
        if (item_id < 0) return none;
        var row = CItemData.GetData(item_id);
        int index = Chapter.IsOpen(row.mChapterId, row.mChapterIdEn) ? IndexOfItem(item_id) : -1;
        return index >= 0 ? mPlayerData.mListItemParam[index] : none;
    }

    /// <summary>
    /// An item of a closed chapter counts as 0 here, even if the record holds some.
    /// </summary>
    public bool HasEnough(UserItem material) => GetItemParamById(material.item_id).mCount >= material.num;

    /// <summary>How many of the things that shorten a work the player has.</summary>
    public int CountShorteners() => GetItemParamById(CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.REDUCTION_MID).mItemId).mCount;

    /// <summary>Adds to what is held, without a limit; the request that tells the server keeps it.</summary>
    public void AddItem(int item_id, int count)
    {
        if (item_id != DefineCommon.TICKET_ID) AddOnce(mPlayerData.mListDiscoveredItem, item_id);
        int index = IndexOfItem(item_id);
        if (index < 0)
        {
            mPlayerData.mListItemParam.Add(new()
            {
                mItemId = item_id,
                mCount = count,
                mTimeGetFirst = ServerTime,
                mTimeGetLast = ServerTime,
            });
            return;
        }
        var item = mPlayerData.mListItemParam[index];
        item.mCount += count;
        // Only the latest time moves; the first one stays as long as the entry lives.
        item.mTimeGetLast = ServerTime;
        mPlayerData.mListItemParam[index] = item;
    }

    /// <summary>Puts into the record what the server has given, items or tickets, up to the limit that the server keeps.</summary>
    public void KeepItem(int item_id, int count)
    {
        // With room for 3, a gift of 5 adds 3. With no room the count becomes 0, and for an item
        // AddItem then only renews the latest time.
        count = Math.Min(count, RoomFor(item_id));
        if (item_id == DefineCommon.TICKET_ID) mPlayerData.mLotteryTicket += count;
        else AddItem(item_id, count);
    }

    public void RemoveItem(int item_id, int count)
    {
        int index = IndexOfItem(item_id);
        if (index < 0)
        {
            SystemLog.OutputLogError("消費しようとしたアイテムを所持していません.");
            return;
        }
        var item = mPlayerData.mListItemParam[index];
        // As with furniture, asking for too many takes nothing.
        if (item.mCount < count)
        {
            SystemLog.OutputLogError("アイテムの消費しようとした数が, 所持数を上回っています.");
            return;
        }
        item.mCount -= count;
        // Entries with nothing left are removed, so an item that comes back later gets a new first
        // time.
        if (item.mCount > 0) mPlayerData.mListItemParam[index] = item;
        else mPlayerData.mListItemParam.RemoveAt(index);
    }

    public void SetItemParam(PlayerItemParameter param)
    {
        // Writes through the span into the list itself. An id that isn't held changes nothing, as
        // this never adds an entry.
        foreach (ref var item in CollectionsMarshal.AsSpan(mPlayerData.mListItemParam))
        {
            if (item.mItemId == param.mItemId) item = param;
        }
    }

    public void SetItemFavorite(int item_id, bool b) => Mark(mPlayerData.mListFavoriteItem, item_id, b);

    public bool IsFavoriteItem(int item_id) => mPlayerData.mListFavoriteItem.Contains(item_id);

    /// <summary>
    /// Favourites are marked for each colour; IsFavoriteFurnitureAnyColor asks for the piece as a
    /// whole.
    /// </summary>
    public void SetFurnitureFavorite(int furniture_id, int color_num, bool b) =>
        Mark(mPlayerData.mListFavoriteFurniture, (furniture_id, color_num), b);

    public bool IsFavoriteFurniture(int furniture_id, int color_num) =>
        mPlayerData.mListFavoriteFurniture.Contains((furniture_id, color_num));

    public bool IsFavoriteFurnitureAnyColor(int furniture_id)
    {
        for (int color = 0; color < FURNITURE_COLOR_NUM; color++)
        {
            if (IsFavoriteFurniture(furniture_id, color)) return true;
        }
        return false;
    }

    public void SetRecipeFavorite(int recipe_id, bool b) => Mark(mPlayerData.mListFavoriteRecipe, recipe_id, b);

    public bool IsFavoriteRecipe(int recipe_id) => mPlayerData.mListFavoriteRecipe.Contains(recipe_id);

    /// <summary>Whether the player has seen that the item shop has something new.</summary>
    public bool IsShopCheckedItem(int item_id) => mPlayerData.mListShopCheckedItem.Contains(item_id);

    public void AddShopCheckedItem(int item_id) => AddOnce(mPlayerData.mListShopCheckedItem, item_id);

    /// <summary>The same in the furniture shop, for all colours together.</summary>
    public bool IsShopCheckedFurniture(int furniture_id) => mPlayerData.mListShopCheckedFurniture.Contains(furniture_id);

    public void AddShopCheckedFurniture(int furniture_id) => AddOnce(mPlayerData.mListShopCheckedFurniture, furniture_id);

    /// <summary>
    /// Marking twice keeps a single entry, so one Remove is enough to take the mark away. Removing
    /// what isn't marked does nothing.
    /// </summary>
    private static void Mark<T>(List<T> marked, T what, bool b)
    {
        if (!b) marked.Remove(what);
        else if (!marked.Contains(what)) marked.Add(what);
    }

    /// <summary>
    /// Looks at the record whether or not the chapter is out, unlike GetItemParamById, so hidden
    /// items count towards the limit too.
    /// </summary>
    private int CountOf(int item_id) => item_id == DefineCommon.TICKET_ID ? mPlayerData.mLotteryTicket
        : IndexOfItem(item_id) is >= 0 and int index ? mPlayerData.mListItemParam[index].mCount : 0;

    /// <summary>
    /// AddItem knows no limit, so a count may already be above it. At 5 over, this gives 0 instead
    /// of -5, with which KeepItem would take items away.
    /// </summary>
    private int RoomFor(int item_id) => Math.Max(0, DefineCommon.ITEM_MAX - CountOf(item_id));

    /// <summary>
    /// Gives the place in the list, or -1 if the item isn't held. The place holds only until an
    /// entry is removed, as those behind it then move up.
    /// </summary>
    private int IndexOfItem(int item_id)
    {
        var items = CollectionsMarshal.AsSpan(mPlayerData.mListItemParam);
        for (int i = 0; i < items.Length; i++)
        {
            if (items[i].mItemId == item_id) return i;
        }
        return -1;
    }
}

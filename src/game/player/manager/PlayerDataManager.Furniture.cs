/*
 * Counts the furniture that the player owns in a dictionary keyed by piece and colour. Each entry
 * holds how many are owned, how many of those are placed, and when the first and the latest came.
 * Adding and removing change the owned count, while placing and putting away change only the
 * placed count, both through Place. A piece without an entry reads as zero, because FurnitureOf
 * answers with an empty value. The picture book and the shop's display times are kept apart from
 * this, by piece without colour.
 */
namespace Quorel;

/// <content>The furniture that the player owns, by piece and colour.</content>
public sealed partial class PlayerDataManager
{
    public int GetLayoutObjectNum(int layout_obj_id, int color) => FurnitureOf(layout_obj_id, color).mCount;

    public int GetLayoutObjectNumTotal(int layout_obj_id)
    {
        int total = 0;
        // Colours run from 0 to 3, so counts of 2, 0, 1 and 0 make 3.
        for (int color = 0; color < FURNITURE_COLOR_NUM; color++) total += GetLayoutObjectNum(layout_obj_id, color);
        return total;
    }

    public int GetLayoutObjectNumNotIncludedPlaced(int layout_obj_id, int color)
    {
        var furniture = FurnitureOf(layout_obj_id, color);
        // With 5 owned and 3 placed, 2 are still free.
        return furniture.mCount - furniture.mPlaced;
    }

    public int GetLayoutObjectNumOnlyPlaced(int layout_obj_id, int color) => FurnitureOf(layout_obj_id, color).mPlaced;

    /// <summary>Adds to what the player owns, up to the limit.</summary>
    public void AddLayoutObject(int layout_obj_id, int color, int count)
    {
        long now = TimeSupervision.GetUnixTime();
        // For a missing key the value comes back zeroed, so the count starts at 0 and only the
        // first time has to be set.
        if (!mPlayerData.mDictionaryFurnitureParam.TryGetValue((layout_obj_id, color), out var furniture))
        {
            furniture.mTimeGetFirst = now;
        }
        // What goes beyond the limit is dropped, and the caller isn't told.
        furniture.mCount = Math.Min(furniture.mCount + count, DefineCommon.ITEM_MAX);
        furniture.mTimeGetLast = now;
        mPlayerData.mDictionaryFurnitureParam[(layout_obj_id, color)] = furniture;
        AddOnce(mPlayerData.mListDiscoveredFurniture, layout_obj_id);
        // Once set, the flag needs no further look into the master data. RemoveLayoutObject
        // doesn't clear it, so it outlasts the landmark itself.
        if (count < 1 || mPlayerData.mIsHaveSymbol) return;
        int category = CLayoutObjectData.GetData(layout_obj_id).mObjectCategory;
        mPlayerData.mIsHaveSymbol = category == (int)CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY.LANDMARK;
    }

    public void RemoveLayoutObject(int layout_obj_id, int color, int count)
    {
        if (!mPlayerData.mDictionaryFurnitureParam.TryGetValue((layout_obj_id, color), out var furniture))
        {
            SystemLog.OutputLogError("所持していない家具の所持数を減らそうとしました.");
            return;
        }
        // Asking for more than is owned takes nothing at all, rather than what is there.
        if (furniture.mCount < count)
        {
            SystemLog.OutputLogError("家具を減少させようとした数が, 所持数を上回っています.");
            return;
        }
        furniture.mCount -= count;
        // An entry that reaches 0 goes, and its times with it. A piece that is got again later
        // therefore starts with a new first time.
        if (furniture.mCount == 0) mPlayerData.mDictionaryFurnitureParam.Remove((layout_obj_id, color));
        else mPlayerData.mDictionaryFurnitureParam[(layout_obj_id, color)] = furniture;
    }

    public void PlaceLayoutObject(int layout_obj_id, int color, int count) => Place(layout_obj_id, color, count);

    /// <summary>More than stand somewhere can't be put away.</summary>
    public void PutAwayLayoutObject(int layout_obj_id, int color, int count)
    {
        // A request for too many is dropped whole and without a log entry. A piece that isn't
        // owned has 0 placed, so it ends here too.
        if (count <= FurnitureOf(layout_obj_id, color).mPlaced) Place(layout_obj_id, color, -count);
    }

    public long GetFurnitureTimeGetLast(int layout_obj_id, int color)
    {
        // A piece whose count has fallen to 0 has no entry any more and gives -1 as well.
        if (mPlayerData.mDictionaryFurnitureParam.TryGetValue((layout_obj_id, color), out var owned)) return owned.mTimeGetLast;
        SystemLog.OutputLogError("所持していない家具の, 最終取得時刻を取得しようとしました.");
        return -1;
    }

    /// <summary>Shows in the picture book what is there from the first day.</summary>
    public void DiscoverFurnituresForcedOpen()
    {
        foreach (var row in CLayoutObjectData.mLayoutObjectDataStructDic.Values)
        {
            // This only marks the piece as discovered; the owned count stays as it is.
            if (row.mForcedCaralogOpen) AddOnce(mPlayerData.mListDiscoveredFurniture, row.mLAYOUT_OBJ_ID);
        }
    }

    /// <summary>Notes since when the furniture shop shows its goods, and saves.</summary>
    public void SetDisplayStartTimeFurniture(List<int> list_layout_obj_id, long time)
    {
        // A piece already on show keeps its first time: noted at 100 and passed again with 200, it
        // stays at 100.
        foreach (int id in list_layout_obj_id) mPlayerData.mDictionaryDisplayStartTimeFurniture.TryAdd(id, time);
        SavePlayerData();
    }

    public Dictionary<int, long> GetDictionaryDisplayStartTimeFurniture() => mPlayerData.mDictionaryDisplayStartTimeFurniture;

    public long GetDisplayStartTimeFurniture(int layout_obj_id)
    {
        if (mPlayerData.mDictionaryDisplayStartTimeFurniture.TryGetValue(layout_obj_id, out long time)) return time;
        SystemLog.OutputLogError("家具屋に陳列開始されていない家具の, 並び始めた時刻を取得しようとしました.");
        return -1;
    }

    /// <summary>Whether a town symbol was ever owned.</summary>
    public bool IsHaveSymbol() => mPlayerData.mIsHaveSymbol;

    private PlayerFurnitureParameter FurnitureOf(int layout_obj_id, int color) =>
        mPlayerData.mDictionaryFurnitureParam.GetValueOrDefault((layout_obj_id, color));

    /// <summary>
    /// Takes a negative count for putting away and checks no bounds itself; PutAwayLayoutObject
    /// does that before it calls. A piece that isn't owned is passed over.
    /// </summary>
    private void Place(int layout_obj_id, int color, int count)
    {
        // Where furniture is only looked at, rooms are filled with what nobody owns.
        if (SceneStateManager.GetSceneLevel() == DefineScene.SCENE.VIEW_FURNITURE) return;
        if (!mPlayerData.mDictionaryFurnitureParam.TryGetValue((layout_obj_id, color), out var furniture)) return;
        furniture.mPlaced += count;
        // The value read above is a copy, so the new count would be lost without this.
        mPlayerData.mDictionaryFurnitureParam[(layout_obj_id, color)] = furniture;
    }
}

namespace Quorel;

/// <content>From a stored layout to a room, or to the town's symbol.</content>
public sealed partial class LayoutObjectPlacement
{
    /// <summary>Finds a piece and colour in a list of what may be shown; -1 if it isn't there.</summary>
    public static int SearchListIndex(List<ColorObjData> list_color_obj_data, int layout_obj_id, int color_num)
    {
        int category = UIManager.ColourOf(layout_obj_id, color_num);
        return list_color_obj_data.FindIndex(
            d => d.layoutObjectId == layout_obj_id && (d.layoutObjectColorCategory < 0 || d.layoutObjectColorCategory == category));
    }

    /// <summary>Takes a room's layout from its owner and asks for everything in it.</summary>
    /// <param name="set_layout_func">Stores changes; none where the player can't make any.</param>
    public void SetFuncAndLoadLayoutResource(GetLayoutDelegate? get_layout_func, SetLayoutDelegate? set_layout_func)
    {
        mSetLayoutDelegate = set_layout_func;
        if (get_layout_func is null) return;
        get_layout_func(out int wall, out int wallColor, out int floor, out int floorColor,
            out mDictionaryFloorLayout, out mDictionaryFloorLayoutChip);
        mWallPaper = new(wall, wallColor);
        mFloorPaper = new(floor, floorColor);
        foreach (var map in (ReadOnlySpan<Dictionary<int, LayoutData>>)[mDictionaryFloorLayout, mDictionaryFloorLayoutChip])
        {
            foreach (var data in map.Values)
            {
                if (data.IsAnchor) LayoutObjectUtility.LoadLayoutObject(data.layoutObjectId, data.layoutObjectColor);
            }
        }
        LayoutObjectUtility.LoadLayoutObject(mWallPaper.Id, mWallPaper.Color);
        LayoutObjectUtility.LoadLayoutObject(mFloorPaper.Id, mFloorPaper.Color);
        AwaitLoading();
    }

    /// <summary>The same for the town's symbol.</summary>
    public void SetFuncAndLoadLayoutResource(GetSymbolDelegate? get_symbol_func, SetSymbolDelegate? set_symbol_func)
    {
        mSetSymbolDelegate = set_symbol_func;
        if (get_symbol_func is null) return;
        get_symbol_func(out mTownSymbolId);
        if (mTownSymbolId >= 0) LayoutObjectUtility.LoadSymbol(mTownSymbolId);
        AwaitLoading();
    }

    /// <summary>Shows the whole layout. Everything in it must be loaded, and the cells must be set.</summary>
    /// <param name="remove_unqualified">Put pieces of chapters that aren't out back into the player's store.</param>
    /// <param name="list_color_obj_data">What may be shown, an entry a piece; all if there is no list.</param>
    public void InstantiateLayoutAll(bool remove_unqualified, List<ColorObjData>? list_color_obj_data)
    {
        mIsRemoveUnqualified = remove_unqualified;
        if (mTownSymbolAnchor.Exists())
        {
            if (mTownSymbolId >= 0) PlaceSymbol(mTownSymbolId);
            return;
        }
        HangPaper(ref mFloorPaper, mListMaterialFloor, list_color_obj_data);
        HangPaper(ref mWallPaper, mListMaterialWall, list_color_obj_data);
        foreach (bool isChip in (ReadOnlySpan<bool>)[false, true])
        {
            foreach (int floor_id in MapOf(isChip).Keys.ToArray()) Instantiate(floor_id, isChip, list_color_obj_data);
        }
        mLayoutObjectGimmick.InformCustomInactive(mDictionaryFloorLayout, mDictionaryFloorLayoutChip);
        mLayoutObjectConnect.Reset();
        mLayoutObjectConnect.UpdateConnect(mDictionaryFloorLayout, new(), true);
        UpdateRenderingOrder();
        // What has found no place is back in the store, and mustn't come back there each time.
        StoreLayout();
    }

    /// <summary>Puts up a symbol in the town, in place of the one that stood there.</summary>
    /// <param name="layout_obj_id">-1 for none.</param>
    public void PlaceSymbol(int layout_obj_id)
    {
        if (!mTownSymbolAnchor.Exists()) return;
        foreach (var old in mTownSymbolAnchor.Children) CheckStopSound(old.Id);
        mTownSymbolAnchor.Clear();
        if (layout_obj_id != mTownSymbolId)
        {
            mPlayerDataManager.PlaceLayoutObject(layout_obj_id, 0, 1);
            mPlayerDataManager.PutAwayLayoutObject(mTownSymbolId, 0, 1);
        }
        mTownSymbolId = layout_obj_id;
        mSetSymbolDelegate?.Invoke(layout_obj_id);
        if (mLayoutObjectUtility.GetUtilityData(layout_obj_id).resourceObject is not { } template) return;
        var symbol = Scene.Instantiate(template, mTownSymbolAnchor);
        for (int i = 0; i < symbol.Children.Count; i++) symbol.Children[i].IsActive = i == 0;
        mLayoutObjectGimmick.InitGimmick(symbol, layout_obj_id, GetFloor, mLayoutObjectUtility);
    }

    private static bool IsReleased(int layout_obj_id) =>
        CLayoutObjectData.GetData(layout_obj_id) is var data && Chapter.IsOpen(data.mChapterId, data.mChapterIdEn);

    private static void HangPaper(Paper paper, List<Material> materials)
    {
        string? path = LayoutObjectUtility.GetTexturePath(paper.Id, paper.Color);
        var texture = path is null ? null : ResourceLoader.GetData(path) as Texture;
        foreach (var material in materials) material.MainTexture = texture;
    }

    private void AwaitLoading()
    {
        if (isInitialized) mStateManager.SetNextState(LAYOUT_OBJ_PLACEMENT_STATE.WAITING_LOAD);
    }

    private void HangPaper(ref Paper paper, List<Material> materials, List<ColorObjData>? allowed)
    {
        if (materials.Count == 0 || !CLayoutObjectData.mLayoutObjectDataStructDic.ContainsKey(paper.Id)) return;
        if (allowed is not null)
        {
            if (SearchListIndex(allowed, paper.Id, paper.Color) < 0) paper = paper with { Id = -1 };
        }
        else if (mIsRemoveUnqualified && !IsReleased(paper.Id))
        {
            PutAway(paper.Id, paper.Color);
            paper = paper with { Id = -1 };
        }
        if (paper.Id >= 0) HangPaper(paper, materials);
    }

    private void Instantiate(int floor_id, bool isChip, List<ColorObjData>? allowed)
    {
        var map = MapOf(isChip);
        // Clearing a piece may have emptied cells that were still to come.
        if (map[floor_id] is not { IsAnchor: true } data) return;
        if (allowed is not null)
        {
            int index = SearchListIndex(allowed, data.layoutObjectId, data.layoutObjectColor);
            if (index < 0) return;
            allowed.RemoveAt(index);
        }
        bool isKnown = CLayoutObjectData.mLayoutObjectDataStructDic.ContainsKey(data.layoutObjectId);
        if (isKnown && mIsRemoveUnqualified && !IsReleased(data.layoutObjectId))
        {
            PutAway(data.layoutObjectId, data.layoutObjectColor);
            ClearCells(map, floor_id);
            return;
        }
        if (!isKnown || Place(data.layoutObjectId, data.layoutObjectColor, floor_id) is not { } layout_obj)
        {
            // Nothing can be shown there; in the player's own rooms the piece goes back into the store.
            PutAway(data.layoutObjectId, data.layoutObjectColor);
            if (isKnown) ClearCells(map, floor_id);
            map[floor_id] = Vacant;
            return;
        }
        if (isChip || !IsWall(floor_id)) mLayoutObjectUtility.SetRotate(layout_obj, data.layoutObjectId, data.layoutObjectRot);
        map[floor_id] = new(data, layout_obj);
        mLayoutObjectGimmick.ReflectPattern(floor_id, map, mLayoutObjectUtility);
    }

    /// <summary>Only the player's own pieces are counted: rooms that can't be changed aren't furnished from the store.</summary>
    private void PutAway(int layout_obj_id, int color_num)
    {
        if (mSetLayoutDelegate is not null) mPlayerDataManager.PutAwayLayoutObject(layout_obj_id, color_num, 1);
    }
}

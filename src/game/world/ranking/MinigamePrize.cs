/*
 * Turns rows of the prize table into what the windows show and what the player is given. Of
 * supplies the rows of one minigame; the other methods each work on a single row. A row's kind is
 * found by testing its ids in a fixed order: item, then furniture piece, then, when both are below
 * 0, the series. ShowIcon, Name and Furniture repeat that order, so it must stay the same in all
 * three.
 */
using static Quorel.CFieldMinigameRankPrizeData;

namespace Quorel;

/// <summary>A prize of a minigame, as the player sees it: an item, a piece of furniture or a whole series of them.</summary>
internal static class MinigamePrize
{
    /// <summary>All prizes of a minigame, in the order of their table.</summary>
    public static IReadOnlyList<SFieldMinigameRankPrizeData> Of(int minigame_id)
    {
        // The minigame's row leads to its prize group through mRankPrizeID; a group that is not
        // found gives an empty list, so callers can loop without a null check.
        var group = CFieldMinigameRankPrizeData.GetData(CFieldStageMinigameData.GetData(minigame_id).mRankPrizeID);
        return group is null ? [] : group.m_data.Values;
    }

    /// <summary>
    /// A series without an atlas name shows nothing new and leaves the image as it was.
    /// </summary>
    public static void ShowIcon(this in SFieldMinigameRankPrizeData prize, Image image)
    {
        var atlases = UIManager.AtlasManager;
        // 0 counts as an id; only a negative value passes on to the next kind.
        if (prize.mPrizeItemID >= 0)
        {
            image.Show(atlases.GetItemIcon(prize.mPrizeItemID), atlases.GetItemIconMaterial(prize.mPrizeItemID));
        }
        else if (prize.mPrizeLayoutObjID >= 0)
        {
            int piece = prize.mPrizeLayoutObjID;
            image.Show(atlases.GetFurnitureIcon(piece, 0), atlases.GetFurnitureIconMaterial(piece));
        }
        else if (CLayoutObjectSeriesData.GetData(prize.mPrizeLayoutObjSeries).mIconAtlasName is { } name)
        {
            image.Show(atlases.GetSpriteFromFurnitureAtlasByName(name), atlases.GetMaterialFromFurnitureIconMaterial(name));
        }
    }

    public static string Name(this in SFieldMinigameRankPrizeData prize) =>
        (prize.mPrizeItemID >= 0 ? Names.Item(prize.mPrizeItemID)
        : prize.mPrizeLayoutObjID >= 0 ? Names.Furniture(prize.mPrizeLayoutObjID)
        : CLayoutObjectSeriesNameText.GetData(
            CLayoutObjectSeriesData.GetData(prize.mPrizeLayoutObjSeries).mLayoutObjSeriesNameId).mLayoutObjectSeriesName) ?? "";

    /// <summary>How many of it.</summary>
    public static string Number(this in SFieldMinigameRankPrizeData prize) =>
        UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001004) + prize.mPrizeNum;

    /// <summary>The furniture that the prize consists of.</summary>
    public static IEnumerable<int> Furniture(SFieldMinigameRankPrizeData prize)
    {
        if (prize.mPrizeItemID >= 0) return [];
        if (prize.mPrizeLayoutObjID >= 0) return [prize.mPrizeLayoutObjID];
        // The rows are picked while the caller loops. The prize comes by value because a lambda
        // cannot capture an in parameter.
        return CLayoutObjectData.mLayoutObjectDataStructDic.Values
            .Where(row => row.mLayoutObjSeriesId == prize.mPrizeLayoutObjSeries).Select(static row => row.mLAYOUT_OBJ_ID);
    }
}

namespace Quorel;

/// <summary>What the gnomes need to make furniture.</summary>
internal static class FurnitureCraft
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <param name="num">Pieces to be made.</param>
    public static List<UserItem> MaterialsOf(in CLayoutObjectData.SLayoutObjectData piece, int num) => ItemSlots.Read(num,
        (piece.mDevItemId1, piece.mDevItemNum1), (piece.mDevItemId2, piece.mDevItemNum2),
        (piece.mDevItemId3, piece.mDevItemNum3), (piece.mDevItemId4, piece.mDevItemNum4),
        (piece.mDevItemId5, piece.mDevItemNum5), (piece.mDevItemId6, piece.mDevItemNum6));

    public static bool CheckMaterial(in CLayoutObjectData.SLayoutObjectData piece, int num) =>
        MaterialsOf(piece, num).TrueForAll(PlayerManager.GetPlayerDataManager()!.HasEnough);

    /// <summary>Whether the player has coins and materials for one piece.</summary>
    public static bool CanMake(int id)
    {
        var piece = CLayoutObjectData.GetData(id);
        return piece.mDevMoney <= Player.GetGold() && CheckMaterial(piece, 1);
    }

    /// <summary>Whether the gnomes know by now how a piece is made.</summary>
    public static bool IsKnown(in CLayoutObjectData.SLayoutObjectData piece, int level) =>
        piece.mDevMoney != 0 && piece.mDevCraftLevel <= level && Chapter.IsOpen(piece.mChapterId, piece.mChapterIdEn);
}

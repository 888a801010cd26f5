using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>A thing that the player gets: an item, else a piece of furniture, else nothing.</summary>
public sealed class UIRewardItemController : UIWindowController
{
    [Child("/Icon_Item")] private readonly Image mImageItemIcon = null!;
    [Child("/Text_ItemName")] private readonly Text mTextItemName = null!;

    /// <param name="hidesUnknown">Shows only the shape of what the player doesn't know yet.</param>
    /// <param name="colour">1 to 3 for the other colours of furniture.</param>
    public void Show(int item, int furniture, int count, bool hidesUnknown = false, int colour = 0)
    {
        bool isItem = item >= 0, isShown = (isItem || furniture >= 0) && count >= 1;
        Object.IsActive = isShown;
        if (!isShown) return;
        var atlases = UIManager.AtlasManager;
        if (isItem) mImageItemIcon.Show(atlases.GetItemIcon(item), atlases.GetItemIconMaterial(item));
        else mImageItemIcon.Show(atlases.GetFurnitureIcon(furniture, colour), atlases.GetFurnitureIconMaterial(furniture));
        mTextItemName.Value = Figures.Counted(isItem ? Names.Item(item) : Names.Furniture(furniture), count);
        bool isKnown = !hidesUnknown || PlayerManager.GetPlayerDataManager()!.IsDiscovered(
            isItem ? PICTURE_BOOK.ITEM : PICTURE_BOOK.FURNITURE, isItem ? item : furniture);
        mImageItemIcon.Colour = isKnown ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
    }
}

using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>A reward with its icon, name and number.</summary>
public sealed class UIStageRewardController : UIWindowController
{
    [Child("Icon_Item")] private readonly Image mImageIconItem = null!;
    [Child("Text_Name")] private readonly Text mTextItemName = null!;
    [Child("Text_Number")] private readonly Text mTextItemNum = null!;

    /// <param name="isKnown">Shows more than the shape, also of what the player never had.</param>
    public void Show(StageReward reward, bool isKnown = false)
    {
        var atlases = UIManager.AtlasManager;
        mImageIconItem.Show(atlases.GetItemIcon(reward.ItemId), atlases.GetItemIconMaterial(reward.ItemId));
        isKnown |= PlayerManager.GetPlayerDataManager()!.IsDiscovered(PICTURE_BOOK.ITEM, reward.ItemId);
        mImageIconItem.Colour = isKnown ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
        mTextItemName.Value = Names.Item(reward.ItemId) ?? "";
        mTextItemNum.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001004) + reward.Count;
    }
}

namespace Quorel;

/// <summary>The buds or seeds that can be planted.</summary>
public sealed class UISanctuaryItemSelectController : UIOwnedItemListController
{
    protected override string Title => UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_ITEM);
}

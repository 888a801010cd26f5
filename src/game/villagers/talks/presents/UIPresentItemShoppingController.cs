namespace Quorel;

/// <summary>The treasures that can be given to somebody.</summary>
public sealed class UIPresentItemShoppingController : UIOwnedItemListController
{
    protected override string Title => UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0105002);
}

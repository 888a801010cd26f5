using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The list of what has been picked up on a stage.</summary>
[Window(UI_CALL_DEFINITION.FIELD_ITEM_LIST, DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_ItemList")]
public sealed class UIFieldItemListManager : UIWindowManager<UIFieldItemListController>
{
    public UIFieldItemListController GetFieldItemListController() => Controller;
}

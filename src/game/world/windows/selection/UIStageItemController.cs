/*
 * Shows one item as picture, category icon and name, all looked up from the item id.
 */
namespace Quorel;

/// <summary>An item that can be found on a stage.</summary>
[Template(Template)]
public sealed class UIStageItemController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_Button_FieldItem";

    [Child("Icon_Item")] private readonly Image mImageItem = null!;
    [Child("ItemCategory/Icon_ItemCategory")] private readonly Image mImageCategory = null!;
    [Child("ItemName/Text_ItemName")] private readonly Text mTextItemName = null!;

    public void SetItem(int item_id)
    {
        mImageItem.ShowItem(item_id);
        mImageCategory.Show(UIManager.AtlasManager.GetItemCategoryIcon(item_id));
        // An item without a name gets an empty label, not the text left in the template.
        mTextItemName.Value = Names.Item(item_id) ?? "";
    }
}

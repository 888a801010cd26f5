/*
 * Shows an item's name, icon and category, then lists the stages where it can be collected.
 * SetupItem passes the item's six stage slots to AddRow in table order, and AddRow makes a row for
 * a stage whose land the player has discovered. The list can therefore be shorter than the table,
 * or empty.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// Tells in which stages an item is found, as far as the player knows the lands. What nobody has found yet is a dark shape.
/// </summary>
[Child("Content/ItemName/Text_Description", Text = UI_TEXT_ITEM_HINT_DESCRIPTION)]
[Child("Content/Button_Ok/Text_Ok", Text = ID_UI_TEXT_0000004)]
public sealed class UIItemHintController : UIWindowController
{
    [Child("Content/ItemName/Text_ItemName")] private readonly Text mTextName = null!;
    [Child("Content/ItemName/Icon_Item")] private readonly Image mImageItem = null!;
    [Child("Content/ItemName/Icon_ItemCategory")] private readonly Image mImageCategory = null!;
    [Child("List/Scroll_View/Scroll_Contents")] private readonly SceneObject mItemHintScrollViewContents = null!;
    [Child("Content/Button_Ok", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03)]
    private readonly UIButtonController mButtonControllerOK = null!;

    public delegate void DecideDelegate();

    /// <param name="decide_func">What the button does; it has to close the window.</param>
    public void SetupItem(DecideDelegate? decide_func, int item_id)
    {
        // A negative id leaves the window as it was, its button included.
        if (item_id < 0) return;
        var item = CItemData.GetData(item_id);
        mTextName.Value = Names.Item(item_id) ?? "";
        mImageItem.ShowItem(item_id);
        mImageCategory.Show(UIManager.AtlasManager.GetItemCategoryIcon(item_id));

        // Rows are appended, so those of the previous item must go first.
        mItemHintScrollViewContents.Clear();
        AddRow(item.mCollectingStageId1);
        AddRow(item.mCollectingStageId2);
        AddRow(item.mCollectingStageId3);
        AddRow(item.mCollectingStageId4);
        AddRow(item.mCollectingStageId5);
        AddRow(item.mCollectingStageId6);
        // With null, the listener set earlier stays in place.
        if (decide_func is not null) mButtonControllerOK.SetListenerOnClick(decide_func.Invoke);
    }

    private void AddRow(int stage_id)
    {
        // A negative id marks an unused slot.
        if (stage_id < 0) return;
        // A stage knows its field and the field its land, so the land takes two lookups.
        int field_id = CFieldStageData.GetData(stage_id).mParentFieldId, land_id = CFieldData.GetData(field_id).mParentLandId;
        if (!PlayerManager.GetPlayerDataManager()!.IsDiscoveredLand(land_id)) return;
        UIManager.MakeRow<UIItemHintRowController>(UIItemHintRowController.Template, mItemHintScrollViewContents)
            .Show(land_id, field_id, stage_id);
    }
}

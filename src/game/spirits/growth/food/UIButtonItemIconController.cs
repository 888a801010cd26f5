/*
 * Shows one item in a list or on its own, along with a second picture that the finger carries
 * while dragging. Initialize prepares that second picture, and SetStatus then fills both from the
 * same item. The item given is kept unchanged, while the number on display can be set apart from
 * it. A drag is reported to the shared drag manager under the index given by SetDragIndex.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>An item as a small picture with its name and number, which can be tapped, dragged, and dropped on.</summary>
[Template(Template)]
public sealed class UIButtonItemIconController : UIDraggedIconController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_Button_ItemIcon";

    [Child] private readonly UIButtonItemIconDragController mDragController = null!;
    [Child("Base/Name")] private readonly SceneObject mName = null!;
    [Child("Base/Name/Text_Name")] private readonly Text mTextItemName = null!;
    [Child("Icon_Item")] private readonly Image mImageItemIcon = null!;
    [Child("Text_Num")] private readonly Text mTextNum = null!;
    [Child("Icon_Attribute")] private readonly Image mImageIconElement = null!;
    [Child("Icon_Rune")] private readonly SceneObject mIconRuneObject = null!;
    private Image mImageDraggingItem = null!;
    private PlayerItemParameter mItemParam;

    protected override UIDragControllerBase Drag => mDragController;

    public override void Initialize()
    {
        base.Initialize();
        // SetStatus writes to this picture, so Initialize has to come first.
        mImageDraggingItem = InitializeDrag(mImageItemIcon.Object).Get<Image>()!;
        mDragController.SetEnable(true);
    }

    public void SetStatus(PlayerItemParameter item_param)
    {
        mItemParam = item_param;
        int id = item_param.mItemId;
        var icons = UIManager.AtlasManager;
        mTextItemName.Value = Names.Item(id) ?? "";
        mImageItemIcon.Show(icons.GetItemIcon(id), icons.GetItemIconMaterial(id));
        // Copied from the icon just shown, so that the finger carries the same picture.
        mImageDraggingItem.Show(mImageItemIcon.Sprite, mImageItemIcon.Material);
        mImageIconElement.Show(icons.GetElementCategoryIcon(CItemData.GetData(id).mElement));
        // Starts with the full count. A list from which pieces have been taken has to call
        // SetItemNum afterwards, or the icon shows too many.
        SetItemNum(item_param.mCount);
    }

    /// <summary>
    /// Still holds the full count after SetItemNum, so a rest can be worked out from it again and
    /// again without subtracting twice.
    /// </summary>
    public PlayerItemParameter GetItemParam() => mItemParam;

    public void SetNameActive(bool b) => mName.IsActive = b;

    public void SetNumActive(bool b) => mTextNum.Object.IsActive = b;

    /// <summary>Shows another number than the player has.</summary>
    public void SetItemNum(int num) =>
        mTextNum.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001004) + num;

    /// <summary>Marks the food by which skills grow.</summary>
    public void SetRuneIcon(bool b) => mIconRuneObject.IsActive = b;

    public void SetDragManager(UIButtonItemIconDragManager drag_manager) => mDragController.SetDragManager(drag_manager);

    /// <summary>
    /// Has to be the icon's place in its list, because the list looks up the dragged item by this
    /// number.
    /// </summary>
    public void SetDragIndex(int index) => mDragController.SetItemIndex(index);

    public void SetFuncButtonIconItem(Action? func) => SetFuncClicked(func);
}

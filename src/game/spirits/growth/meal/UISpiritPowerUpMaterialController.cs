using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>The plate: up to eight pieces of food, each of which can be dragged away again.</summary>
[Child("Text_Title", Text = UI_TEXT_SPIRIT_POWER_UP_MATERIAL)]
public sealed class UISpiritPowerUpMaterialController : UIWindowController, IPointerClick
{
    [Child("/")] private readonly UIDropManagerBase mDropManager = null!;
    [Child("/")] private readonly UIDropControllerBase mDropController = null!;
    [Child("/")] private readonly UIButtonItemIconDragManager mItemIconDragManager = null!;
    [Child("DropArea_All")] private readonly SceneObject mDropArea = null!;
    [Child("DropArea_All/Sprite_Base")] private readonly SceneObject mDropRectangle = null!;
    [Child("ItemIcon_", Count = SPIRIT_POWER_UP_MATERIAL_MAX)] private readonly SceneObject[] mPlaces = null!;
    private readonly List<UIButtonItemIconController> mListUIButtonItemIconController = [];
    private Action? mFuncClicked;

    /// <summary>The food on the plate, an entry a piece.</summary>
    public List<PlayerItemParameter> Food { get; private set; } = [];

    /// <summary>The food by which the spirit's skills grow; -1 for none. It is marked from the next change on.</summary>
    public int RuneItemId { get; set; } = -1;

    public override void Initialize()
    {
        base.Initialize();
        mDropManager.Initialize();
        mItemIconDragManager.Initialize();
        mDropController.SetDropAreaObject(mDropArea);
        mDropController.SetWait();
        for (int i = 0; i < mPlaces.Length; i++)
        {
            var icon = UIManager.MakeRow<UIButtonItemIconController>(
                UIButtonItemIconController.Template, mPlaces[i], $"UI_Button_ItemIcon_{i:00}");
            icon.SetNameActive(false);
            icon.SetNumActive(false);
            icon.SetDragManager(mItemIconDragManager);
            icon.SetDragIndex(i);
            icon.SetFuncButtonIconItem(() => mFuncClicked?.Invoke());
            mListUIButtonItemIconController.Add(icon);
            mDropManager.AddListDropController(icon.GetDropController(), icon.GetDropArea());
        }
        // A piece under the finger goes before the plate as a whole.
        mDropManager.AddListDropController(mDropController, mDropRectangle);
        SetStatus([]);
    }

    public void SetStatus(List<PlayerItemParameter> food)
    {
        Food = food;
        for (int i = 0; i < mListUIButtonItemIconController.Count; i++)
        {
            var icon = mListUIButtonItemIconController[i];
            bool isTaken = i < food.Count;
            icon.Object.IsActive = isTaken;
            icon.SetDropEnable(isTaken);
            if (!isTaken)
            {
                icon.SetDragWait();
                continue;
            }
            icon.SetStatus(food[i]);
            icon.SetRuneIcon(food[i].mItemId == RuneItemId);
        }
    }

    /// <summary>Runs when the plate is touched, or a piece on it.</summary>
    public void SetFuncClicked(Action? action) => mFuncClicked = action;

    public void SetDragEnable(bool b)
    {
        foreach (var icon in mListUIButtonItemIconController) icon.SetDragEnable(b);
    }

    /// <summary>Whether the finger takes a piece along.</summary>
    public bool IsPicked() => mItemIconDragManager.IsPicked();

    public int GetPickedItemIndex() => mItemIconDragManager.GetItemIndex();

    /// <summary>The piece over which something is held.</summary>
    public int GetDroppedItemIndex() => mDropManager.GetSelectedIndex();

    /// <summary>Whether something is held over the plate, but over no piece.</summary>
    public bool IsSelected() => GetDroppedItemIndex() == SPIRIT_POWER_UP_MATERIAL_MAX;

    /// <summary>Whether something is held over a piece.</summary>
    public bool IsItemSelected() => GetDroppedItemIndex() >= 0 && !IsSelected();

    public void UpdateDropManager() => mDropManager.CheckSelected();

    public void ResetDropManager() => mDropManager.ResetSelected();

    public void OnPointerClick(PointerEvent pointer) => mFuncClicked?.Invoke();
}

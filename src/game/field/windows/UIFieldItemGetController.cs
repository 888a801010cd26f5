namespace Quorel;

/// <summary>
/// What the player has just picked up pops up over him and flies to the button that counts it, one thing after the other. A
/// touch skips each step.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_ItemGet")]
public sealed class UIFieldItemGetController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Icon_Itemcategory")] private readonly Image mImageIconItemCategory = null!;
    private readonly List<int> mListTaskItemId = [];
    private ITEM_GET_STATE mState = ITEM_GET_STATE.START;
    private UIFieldItemController mUIFieldItemController = null!;
    private Action? mFuncContinue, mFuncCompleted;

    public enum ITEM_GET_STATE
    {
        NONE = 0,
        START = 1,
        MOVE = 2,
    }

    public override void Initialize()
    {
        base.Initialize();
        Object.IsActive = false;
    }

    public void SetButtonItemController(UIFieldItemController controller) => mUIFieldItemController = controller;

    /// <summary>Runs after each find but the last.</summary>
    public void SetFuncContinue(Action action) => mFuncContinue = action;

    /// <summary>Runs after the last find.</summary>
    public void SetFuncCompleted(Action action) => mFuncCompleted = action;

    public void AddTaskItem(int item_id) => mListTaskItemId.Add(item_id);

    public List<int> GetListTaskItem() => mListTaskItemId;

    public void SetStateStart()
    {
        Object.IsActive = true;
        mImageIconItemCategory.Show(UIManager.AtlasManager.GetItemCategoryIcon(mListTaskItemId[0]));
        mAnimator.Play("UI_Field_ItemGet_Controller_In", 0, 0);
        mState = ITEM_GET_STATE.START;
    }

    public void SetStateMove()
    {
        mAnimator.Play("UI_Field_ItemGet_Controller_Move", 0, 0);
        mState = ITEM_GET_STATE.MOVE;
    }

    protected override void OnStep()
    {
        if (mAnimator.NormalisedTime < 1 && !InputManager.IsClick(0)) return;
        if (mState == ITEM_GET_STATE.START) SetStateMove();
        else Land();
    }

    private void Land()
    {
        Object.IsActive = false;
        mState = ITEM_GET_STATE.START;
        mUIFieldItemController.PlayItemGet();
        mListTaskItemId.RemoveAt(0);
        if (mListTaskItemId.Count == 0) mFuncCompleted?.Invoke();
        else mFuncContinue?.Invoke();
    }
}

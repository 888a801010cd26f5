/*
 * Draws one thing of the result list and moves it from sealed through smoke to opened. SetItem
 * binds the cell to a place in the list and picks the state from the thing's mIsOpened, so a cell
 * can be given another place at any time. SetStateSmoke starts the smoke, OnStep watches its
 * progress, and once the cell has opened, the function from SetFuncFinished hears of its place. Go
 * is the one way to change state, which keeps the visible parts in step with it.
 */
using static Quorel.CUiCommonAtlasData.ICON_COMMON;

namespace Quorel;

/// <summary>
/// A cell with something that the player gets. What was found on the board stays sealed until a puff of smoke opens it.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_ResultItem")]
public sealed class UIFieldResult01ContentController : UIWindowController
{
    /// <summary>The part of the smoke's time after which it hides the change best.</summary>
    private const float Thickest = 0.5f;

    [Child("Icon_Item")] private readonly Image mImageIconItem = null!;
    [Child("Icon_ItemCategory")] private readonly Image mImageIconItemCategory = null!;
    [Child("Sprite_Frame")] private readonly Image mImageFrame = null!;
    [Child("ItemName")] private readonly SceneObject name = null!;
    [Child("ItemName/Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Text_Num")] private readonly Text mTextNum = null!;
    [Child("Sprite_New")] private readonly SceneObject mImageIconNew = null!;
    [Child("ForClearing")] private readonly SceneObject forClearing = null!;
    [Child("ForMission")] private readonly SceneObject forMission = null!;
    [Child("Found")] private readonly SceneObject found = null!;
    private UIFieldResultSmokeController mUIFieldResultSmokeController = null!;
    private ITEM_RESULT_CONTENT_STATE state = ITEM_RESULT_CONTENT_STATE.SEALED;
    /// <summary>
    /// The same object that the list holds, not a copy, so what the controller marks on it counts
    /// here too.
    /// </summary>
    private UIFieldResult01Controller.ItemGetParameter shown = null!;
    private Action<int>? mFuncFinished;

    public enum ITEM_RESULT_CONTENT_STATE
    {
        NONE = 0,
        SEALED = 1,
        SMOKE = 2,
        OPENED = 3,
    }

    /// <summary>Place of what it shows in the list.</summary>
    public int Index { get; private set; }

    /// <summary>
    /// Has to run once the cell is in the list, because it climbs from the cell through its parents
    /// to hang the smoke there.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        // The list and its view lie between the cell and what may hang over.
        var above = Object.Parent!.Parent!.Parent!;
        mUIFieldResultSmokeController =
            UIManager.MakeRow<UIFieldResultSmokeController>(UIFieldResultSmokeController.Template, above);
        mUIFieldResultSmokeController.SetParentObject(Object);
        SetSmokeActive(false);
    }

    /// <param name="action">Runs with the cell's place when the smoke has opened it.</param>
    public void SetFuncFinished(Action<int> action) => mFuncFinished = action;

    public void SetItem(int index, UIFieldResult01Controller.ItemGetParameter item)
    {
        Index = index;
        // Set before any change of state below, since Go reads from it whether the thing is new.
        shown = item;
        var atlases = UIManager.AtlasManager;
        mImageIconItem.Show(atlases.GetItemIcon(item.mItemId), atlases.GetItemIconMaterial(item.mItemId));
        mImageIconItemCategory.Show(atlases.GetItemCategoryIcon(item.mItemId), atlases.GetEtcIconMaterial());
        // Clearing goes before mission: a thing with both flags would get the clear frame. With
        // neither it counts as found.
        mImageFrame.Sprite = atlases.GetSpriteFromCommonAtlas(
            item.mIsClear ? ITEM_FRAME_CLEAR : item.mIsMission ? ITEM_FRAME_MISSION : ITEM_FRAME_NORMAL);
        forClearing.IsActive = item.mIsClear;
        forMission.IsActive = item.mIsMission;
        found.IsActive = !item.mIsClear && !item.mIsMission;
        mTextItemName.Value = Names.Item(item.mItemId) ?? "";
        mTextNum.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001004) + item.mCount;
        // The cell may have shown another thing whose smoke was still running; that must not drift
        // over this one.
        SetSmokeActive(false);
        if (item.mIsOpened) SetStateOpened();
        else SetStateSealed();
    }

    public void SetSmokeActive(bool b) => mUIFieldResultSmokeController.Object.IsActive = b;

    public void SetStateSealed() => Go(ITEM_RESULT_CONTENT_STATE.SEALED);

    /// <param name="isQuiet">For many at once, which would be too loud.</param>
    public void SetStateSmoke(bool isQuiet = false)
    {
        Go(ITEM_RESULT_CONTENT_STATE.SMOKE);
        SetSmokeActive(true);
        mUIFieldResultSmokeController.PlayAnimation();
        if (!isQuiet) SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ITEM_CHANGE);
    }

    public void SetStateOpened() => Go(ITEM_RESULT_CONTENT_STATE.OPENED);

    public bool IsSealed() => state == ITEM_RESULT_CONTENT_STATE.SEALED;

    protected override void OnStep()
    {
        if (state != ITEM_RESULT_CONTENT_STATE.SMOKE) return;
        // Opens midway, so the swap of icons happens behind the smoke. At 0.49 it still waits, at
        // 0.5 it opens, and the smoke object is left active for the rest of its animation.
        if (mUIFieldResultSmokeController.GetAnimationNormalizedTime() < Thickest) return;
        // The state changes before the call, so the next step returns early and the function runs
        // once for each smoke.
        SetStateOpened();
        mFuncFinished?.Invoke(Index);
    }

    private void Go(ITEM_RESULT_CONTENT_STATE next)
    {
        state = next;
        // Smoke still looks sealed: the category icon stays until the item's own icon, name and
        // new mark take its place.
        bool isOpened = next == ITEM_RESULT_CONTENT_STATE.OPENED;
        mImageIconItem.Object.IsActive = isOpened;
        mImageIconItemCategory.Object.IsActive = !isOpened;
        name.IsActive = isOpened;
        mImageIconNew.IsActive = isOpened && shown.mIsNew;
    }
}

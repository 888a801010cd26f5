/*
 * Fills the large view of the eating spirit and lets it be touched or used as a drop target. The
 * base class keeps the spirit and the expected gain, and calls Show or ShowNone whenever either
 * changes. Show spreads the spirit and its forecast over the name, cost, experience, powers,
 * skills and icon, while ShowNone puts a hint in their place. Initialize must have run before a
 * handler is set, as it creates the icon that receives it.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>The spirit that is going to eat, in full. Another one can be dropped on it.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/power_up_status")]
[Child("Text_Title", Text = UI_TEXT_SPIRIT_POWER_UP_ORIGINAL)]
[Child("Text_Hint", Text = UI_TEXT_INFORMATION_SPIRIT_POWER_UP_01)]
[Child("SpiritName/Cost/Text_Cost", Text = UI_TEXT_COST_01)]
public sealed class UISpiritPowerUpOriginalStatusController : UISpiritPowerUpStatusController, IPointerClick
{
    [Child("/")] private readonly UIDropManagerBase mDropManager = null!;
    [Child("/")] private readonly UIDropControllerBase mDropController = null!;
    [Child("DropArea")] private readonly SceneObject mDropArea = null!;
    [Child("DropArea/Sprite_Base")] private readonly SceneObject mDropRectangle = null!;
    [Child("SpiritIcon")] private readonly SceneObject mIconPlace = null!;
    [Child("Text_Hint")] private readonly SceneObject mHint = null!;
    [Child("SpiritName")] private readonly SceneObject mName = null!;
    [Child("SpiritName/Text_SpiritName")] private readonly Text mTextSpiritName = null!;
    [Child("SpiritName/Cost/Text_CostNum")] private readonly Text mTextCost = null!;
    [Child("EXP")] private readonly UISpiritExpController mExp = null!;
    [Child] private readonly UISpiritPowersController mPowers = null!;
    [Child("Skill")] private readonly UISpiritSkillsController mSkills = null!;
    private UIButtonSpiritIconController mUIButtonSpiritIconController = null!;
    private Action? mFuncClicked;

    public override void Initialize()
    {
        base.Initialize();
        mDropManager.Initialize();
        mDropController.SetDropAreaObject(mDropArea);
        mDropController.SetWait();
        // This is the only area registered, so any index from 0 up means that something is held
        // over this view.
        mDropManager.AddListDropController(mDropController, mDropRectangle);
        mUIButtonSpiritIconController = UIButtonSpiritIconController.In(mIconPlace);
        // The icon is for showing and touching only. It cannot be dragged away, and drops are
        // taken by the area of the whole view instead.
        mUIButtonSpiritIconController.SetDragEnable(false);
        mUIButtonSpiritIconController.SetDropEnable(false);
        mUIButtonSpiritIconController.SetStatusEnable(false);
    }

    public UIButtonSpiritIconController GetButtonSpiritIconController() => mUIButtonSpiritIconController;

    /// <summary>Runs when the view is touched, or the spirit in it.</summary>
    public void SetFuncClicked(Action? action)
    {
        mFuncClicked = action;
        // The icon has a button of its own, so it gets the same action; a touch then does the same
        // on the icon as beside it.
        mUIButtonSpiritIconController.SetFuncButtonIconSpirit(action);
    }

    /// <summary>Whether something is held over the view.</summary>
    public bool IsSelected() => mDropManager.GetSelectedIndex() >= 0;

    public void ResetDropManager() => mDropManager.ResetSelected();

    /// <summary>To be called in every frame in which something is dragged.</summary>
    public void UpdateDropManager() => mDropManager.CheckSelected();

    public void OnPointerClick(PointerEvent pointer) => mFuncClicked?.Invoke();

    protected override void ShowNone()
    {
        // Hides the name, experience and icon, but the powers and skills stay in view and
        // therefore need placeholders.
        SetActive(false);
        mPowers.ShowNone(SpiritTexts.None);
        mSkills.ShowNone();
    }

    protected override void Show(PlayerSpiritParameter spirit, in SpiritForecast forecast)
    {
        SetActive(true);
        mTextSpiritName.Value = SpiritTexts.FullName(spirit.mSpiritId);
        mTextCost.Value = CSpiritData.GetData(spirit.mSpiritId).mCost.ToString();
        mExp.Show(spirit.mLevel, forecast);
        // The level reached goes before the present one here, the other way round from the usual
        // before and after, and swapping two whole numbers would still compile.
        mPowers.Show(spirit.mSpiritId, forecast.Level, spirit.mLevel);
        mSkills.Show(spirit, forecast);
        mUIButtonSpiritIconController.SetStatus(spirit);
    }

    private void SetActive(bool b)
    {
        // The hint is shown exactly when the spirit's parts are not, so the two never overlap.
        mName.IsActive = mExp.Object.IsActive = mUIButtonSpiritIconController.Object.IsActive = b;
        mHint.IsActive = !b;
    }
}

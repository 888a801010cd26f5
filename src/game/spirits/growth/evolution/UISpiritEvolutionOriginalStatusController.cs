/*
 * Shows the chosen spirit with its price on one side and the powers of its next form on the other.
 * SetStatus fills name, price and both forms together, and keeps the spirit for
 * GetSelectedSpiritParam. The view also serves as a single place to drop on: UpdateDropManager
 * looks for something held over it, IsSelected reports it, and ResetDropManager clears it.
 * Initialize has to run before the first SetStatus.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The spirit that is going to evolve, beside its next form. Another one can be dropped on it.</summary>
[Child("Text_Title", Text = UI_TEXT_SPIRIT_EVOLUTION_ORIGINAL)]
[Child("Spirit_Pre/Text_Title", Text = UI_TEXT_SPIRIT_EVOLUTION_PRE)]
[Child("Arrow/Text_Arrow", Text = UI_TEXT_SPIRIT_EVOLUTION_ARROW)]
[Child("Spirit_Post/Text_Title", Text = UI_TEXT_SPIRIT_EVOLUTION_POST)]
public sealed class UISpiritEvolutionOriginalStatusController : UIWindowController, IPointerClick
{
    [Child("/")] private readonly UIDropManagerBase mDropManager = null!;
    [Child("/")] private readonly UIDropControllerBase mDropController = null!;
    [Child("DropArea")] private readonly SceneObject mDropArea = null!;
    [Child("DropArea/Sprite_Base")] private readonly SceneObject mDropRectangle = null!;
    [Child("SpiritName/Text_SpiritName")] private readonly Text mTextSpiritName = null!;
    [Child("SpiritName/Price/Text_Price")] private readonly Text mTextPrice = null!;
    [Child("Spirit_Pre")] private readonly UISpiritEvolutionFormController mPre = null!;
    [Child("Spirit_Post")] private readonly UISpiritEvolutionFormController mPost = null!;
    private PlayerSpiritParameter mSelectedSpiritParam;
    private Action? mFuncClicked;
    private Colour mTextDefaultColor;

    public override void Initialize()
    {
        base.Initialize();
        // The colour is taken before SetStatus can turn the price red, as it is what the price
        // goes back to.
        mTextDefaultColor = mTextPrice.Colour;
        mDropManager.Initialize();
        mDropController.SetDropAreaObject(mDropArea);
        mDropController.SetWait();
        // This is the one place that is registered, so any selected index from 0 up means this
        // view.
        mDropManager.AddListDropController(mDropController, mDropRectangle);
    }

    /// <param name="player_money">Decides whether the price stands in red.</param>
    public void SetStatus(PlayerSpiritParameter spirit_param, int player_money)
    {
        // Kept even when its id is below 0, so that a caller can read from it that no spirit is
        // chosen.
        mSelectedSpiritParam = spirit_param;
        int id = spirit_param.mSpiritId;
        mTextSpiritName.Object.IsActive = id >= 0;
        // Undoes the red that an earlier spirit may have left, also for the dash shown without a
        // spirit.
        mTextPrice.Colour = mTextDefaultColor;
        if (id < 0)
        {
            mTextPrice.Value = "-";
            mPre.ShowNone();
            mPost.ShowNone();
            return;
        }
        int cost = SpiritFunctions.GetSpiritEvolutionCost(id);
        mTextSpiritName.Value = SpiritTexts.FullName(id);
        mTextPrice.Value = cost.ToStringMoney();
        // Gold that just covers the price is enough: with a cost of 500, 500 keeps the usual
        // colour and 499 turns it red.
        if (player_money < cost) mTextPrice.Colour = DefineColor.COMMON_NOT_ENOUGH;
        mPre.Show(spirit_param);
        // The next form is valued one level above the last level of the present one, so a spirit
        // that ends at 30 is compared with its next form at 31.
        mPost.ShowSecret(CSpiritData.GetData(id).mEvoAfterSpiritId, SpiritFunctions.GetSpiritLevelMax(id) + 1);
    }

    public PlayerSpiritParameter GetSelectedSpiritParam() => mSelectedSpiritParam;

    public UIButtonSpiritIconController GetSpiritIconControllerPre() => mPre.Icon;

    /// <summary>Runs when the view is touched, or one of the spirits in it.</summary>
    public void SetFuncClicked(Action? action)
    {
        mFuncClicked = action;
        mPre.Icon.SetFuncButtonIconSpirit(action);
        mPost.Icon.SetFuncButtonIconSpirit(action);
    }

    /// <summary>Whether something is held over the view.</summary>
    public bool IsSelected() => mDropManager.GetSelectedIndex() >= 0;

    public void ResetDropManager() => mDropManager.ResetSelected();

    public void UpdateDropManager() => mDropManager.CheckSelected();

    public void OnPointerClick(PointerEvent pointer) => mFuncClicked?.Invoke();
}

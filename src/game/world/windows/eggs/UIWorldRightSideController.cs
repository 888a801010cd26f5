/*
 * Drives the panel's two buttons and its opening and closing. SetAnimationOpen starts the opening
 * state and decides from the player's eggs, shells and lands which buttons can be pressed. OnStep
 * then leads the panel from the opening state to the shown one, and from the closing state to the
 * hidden one. A click in the shown state starts the closing, unless a tutorial delegate is set.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The panel at the edge of the world map: there an egg becomes a land, and a land moves.</summary>
public sealed class UIWorldRightSideController : UIWindowRightSideControllerBase
{
    private Action? mTutorialOpenDelegate;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        // OnStep compares these names with the animator's current state, so they must match its
        // states exactly. The shown state is the bare prefix.
        const string State = "UI_Window_RightSide_Controller_Set";
        (OPEN_ANIM_NAME, SHOW_ANIM_NAME) = (State + "_In", State);
        (CLOSE_ANIM_NAME, HIDDEN_ANIM_NAME) = (State + "_Out", State + "_Hidden");
        base.Initialize();
        mTextTitle.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0600001);
        mTextAvove.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0000020);
        mTextBelow.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0600002);
    }

    public override void SetAnimationOpen(bool moment)
    {
        Play(OPEN_ANIM_NAME, moment);
        SetPlaceButtonInteractable(Player.GetListLandEgg().Exists(Chapter.HasLand));
        int shells = Player.GetItemParamById(CItemDefine.GetData((int)CItemDefine.ITEM_ENUM.EGG_SHELL).mItemId).mCount;
        // Moving a land needs at least one egg shell and two lands on the map: with three shells
        // but one land the button stays off.
        SetRelocateButtonInteractable(shells >= 1 && CWorldLandData.mWorldLandDataStructDic.Keys.Count(Player.IsAppearLand) >= 2);
    }

    public override void SetAnimationClose(bool moment) => Play(CLOSE_ANIM_NAME, moment);

    public void SetPlaceFuncton(Action? func) => Listen(mButtonControllerAvove, func);

    public void SetRelocateFuncton(Action? func) => Listen(mButtonControllerBelow, func);

    public void SetPlaceButtonInteractable(bool b) => mButtonControllerAvove.SetInteractable(b);

    public void SetRelocateButtonInteractable(bool b) => mButtonControllerBelow.SetInteractable(b);

    /// <summary>Lets a guided tour hear that the panel is open; a touch beside it closes it no longer.</summary>
    public void SetTutorialOpenFuncton(Action? func) => mTutorialOpenDelegate = func ?? mTutorialOpenDelegate;

    protected override void OnStep()
    {
        bool isOver = mAnimator.NormalisedTime >= 1;
        if (InputManager.IsClick(0) && mTutorialOpenDelegate is null && mAnimator.StateName == SHOW_ANIM_NAME)
        {
            SetAnimationClose(false);
        }
        else if (isOver && mAnimator.StateName == OPEN_ANIM_NAME)
        {
            // The change of state that follows ends this branch, so the delegate isn't called
            // again until the next opening.
            mTutorialOpenDelegate?.Invoke();
            mAnimator.Play(SHOW_ANIM_NAME);
        }
        else if (isOver && mAnimator.StateName == CLOSE_ANIM_NAME)
        {
            mAnimator.Play(HIDDEN_ANIM_NAME);
        }
    }

    /// <summary>
    /// A null action is ignored, so the button keeps the listener it had.
    /// </summary>
    private static void Listen(UIButtonController button, Action? func)
    {
        if (func is not null) button.SetListenerOnClick(func);
    }

    /// <summary>
    /// A start time of 1 puts the state at its end; OnStep then finds it finished and goes straight
    /// on to the shown or hidden state.
    /// </summary>
    private void Play(string state, bool isAtEnd) => mAnimator.Play(state, 0, isAtEnd ? 1 : 0);
}

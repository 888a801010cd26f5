/*
 * Plays one flight of an icon and tells when it has arrived. A caller sets the kind with
 * SetMoveUp, gives the listeners and calls SetStateStart. The In motion then leads to MOVE or
 * MOVE_UP, and at the end of either the object hides itself, goes back to START and calls the
 * listener of that flight. The same object can therefore serve for one pick-up after another.
 */
using static Quorel.CUiEtcAtlasData.ICON_ETC;

namespace Quorel;

/// <summary>What the player picks up in the dice game flies to its place: a treasure to the score, a die to its button.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_ItemGet_Minigame_01")]
public sealed class UIFieldItemGetMinigame01Controller : UIWindowController
{
    private const string Motion = "UI_Field_ItemGet_Minigame_01_Controller_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Icon_Itemcategory")] private readonly Image mImageIconItemCategory = null!;
    private readonly StateManager<DICE_GET_STATE> mStateManager = new();
    private bool mIsMoveUp;
    private Action? mFuncMoveCompleted, mFuncMoveUpCompleted;

    public enum DICE_GET_STATE
    {
        NONE = 0,
        START = 1,
        MOVE = 2,
        MOVE_UP = 3,
    }

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(DICE_GET_STATE.START, ProcessStart);
        // The lambdas read the listener field at each run. Handing over its value here would fix
        // what it holds now, and listeners set after Initialize would never be called.
        mStateManager.RegistState(DICE_GET_STATE.MOVE, () => ProcessFlight(mFuncMoveCompleted));
        mStateManager.RegistState(DICE_GET_STATE.MOVE_UP, () => ProcessFlight(mFuncMoveUpCompleted));
        mStateManager.SetInitState(DICE_GET_STATE.START);
    }

    /// <summary>A treasure flies up, a die doesn't.</summary>
    public void SetMoveUp(bool b)
    {
        // The flag is read only when the In motion ends, so SetMoveUp must have been called by
        // then for the right flight and listener.
        mIsMoveUp = b;
        var atlases = UIManager.AtlasManager;
        mImageIconItemCategory.Show(
            atlases.GetSpriteFromEtcAtlas(b ? ICON_MINIGAME_01_TREASURE : ICON_MINIGAME_01_DICE), atlases.GetEtcIconMaterial());
    }

    /// <summary>Runs when a die has arrived.</summary>
    public void SetFuncMoveCompleted(Action action) => mFuncMoveCompleted = action;

    /// <summary>Runs when a treasure has arrived.</summary>
    public void SetFuncMoveUpCompleted(Action action) => mFuncMoveUpCompleted = action;

    public void SetStateStart()
    {
        // The last flight left the object hidden, so it has to be shown again for each new one.
        Object.IsActive = true;
        Go(DICE_GET_STATE.START, "In");
    }

    protected override void OnStep() => mStateManager.Update();

    private void ProcessStart()
    {
        if (mAnimator.NormalisedTime < 1) return;
        if (mIsMoveUp) Go(DICE_GET_STATE.MOVE_UP, "MoveUp");
        else Go(DICE_GET_STATE.MOVE, "Move");
    }

    private void ProcessFlight(Action? arrived)
    {
        if (mAnimator.NormalisedTime < 1) return;
        // Hiding and going back come before the call, so that the listener may start the next
        // flight at once with SetStateStart. The other way round, this line would hide that new
        // flight.
        Object.IsActive = false;
        mStateManager.SetNextState(DICE_GET_STATE.START);
        arrived?.Invoke();
    }

    private void Go(DICE_GET_STATE state, string motion)
    {
        mAnimator.Play(Motion + motion, 0, 0);
        mStateManager.SetNextState(state);
    }
}

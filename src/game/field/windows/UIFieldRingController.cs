/*
 * Opens a ring of choices in one of two forms and holds back touches until it has unfolded.
 * OpenClear and OpenAdvance share Open, which shows the ring and locks the buttons; OnStep unlocks
 * them when the opening animation ends and moves to LOOP. A touch runs the button's action and
 * hides the ring.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>The ring of buttons round the player on a goal or on the way to the next floor: go on, or wait here.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Ring")]
public sealed class UIFieldRingController : UIWindowController
{
    private const string State = "UI_Field_Ring_Controller_";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Clear/Button_Clear", Sound = COMMON_SE_ENTER_03)] private readonly UIButtonController mButtonControllerClear = null!;
    [Child("Go/Button_Go", Sound = COMMON_SE_ENTER_03)] private readonly UIButtonController mButtonControllerAdvance = null!;
    [Child("Wait/Button_Wait", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerWait = null!;
    private FIELD_RING_STATE mState = FIELD_RING_STATE.CLEAR;

    public enum FIELD_RING_STATE
    {
        NONE = -1,
        CLEAR = 0,
        ADVANCE = 1,
        LOOP = 2,
    }

    public override void Initialize()
    {
        base.Initialize();
        // Even with no action, SetProcess gives the button the listener that hides the ring, so a
        // touch closes it before any caller has set one.
        SetProcessButtonClear(null);
        SetProcessButtonAdvance(null);
        SetProcessButtonWait(null);
    }

    public void OpenClear() => Open(FIELD_RING_STATE.CLEAR, State + "ClearIn");

    public void OpenAdvance() => Open(FIELD_RING_STATE.ADVANCE, State + "GoIn");

    public void SetProcessButtonClear(Action? action) => SetProcess(mButtonControllerClear, action);

    public void SetProcessButtonAdvance(Action? action) => SetProcess(mButtonControllerAdvance, action);

    public void SetProcessButtonWait(Action? action) => SetProcess(mButtonControllerWait, action);

    protected override void OnStep()
    {
        // LOOP means the buttons are already unlocked, so that work is done once for each opening.
        if (mState == FIELD_RING_STATE.LOOP || mAnimator.NormalisedTime < 1) return;
        SetEnable(true);
        mState = FIELD_RING_STATE.LOOP;
    }

    private void Open(FIELD_RING_STATE state, string opening)
    {
        Object.IsActive = true;
        mAnimator.Play(opening, 0, 0);
        // Locks all three buttons whichever form opens, since OnStep unlocks all three together.
        SetEnable(false);
        mState = state;
    }

    /// <summary>The buttons can't be touched before they are where they belong.</summary>
    private void SetEnable(bool b)
    {
        mButtonControllerClear.SetEnable(b);
        mButtonControllerAdvance.SetEnable(b);
        mButtonControllerWait.SetEnable(b);
    }

    private void SetProcess(UIButtonController button, Action? action)
    {
        button.SetListenerOnClick(action);
        // Added after the action, so hiding belongs to the button and callers needn't do it in
        // their own actions.
        button.AddListenerOnClick(() => Object.IsActive = false);
    }
}

/*
 * Drives the title's screen as a small state machine. Each SetState method starts an animation and
 * moves the state manager on through Play; OnStep then runs the handler of the current state. The
 * company and game logos share a handler that watches the animation's progress and calls mFuncNext
 * at its end, while the warning and the wait have empty handlers and last until a caller sets
 * another state. Initialize has to come first, since it creates the state manager that Play and
 * IsWait use unchecked.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CEffectDefine;

namespace Quorel;

/// <summary>
/// The title's screen: plays the animation of each step and tells when a timed one has ended. Which step comes is up to
/// <see cref="TitleGameManager"/>.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_TITLE + "UI_Title")]
[Child("Title/Text_Copyright", Text = UI_TEXT_TITLE_COPYRIGHT)]
[Child("Title/Text_Start", Text = UI_TEXT_TITLE_START)]
[Child("Title/Button_Title/Text_Button", Text = UI_TEXT_TITLE_INPUT_KEY)]
[Child("Warning/Text_Title", Text = UI_TEXT_TITLE_WARNING_TITLE)]
[Child("Warning/Text_Warning", Text = UI_TEXT_TITLE_WARNING)]
[Child("Warning/Button_OK/Text_Button", Text = ID_UI_TEXT_0000004)]
public sealed class UITitleController : UIWindowController
{
    private StateManager<TITLE_STATE>? mStateManager;
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Title/Text_Version")] private readonly Text mTextVersion = null!;
    [Child("Warning/Button_OK", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerWarningOK = null!;
    [Child("Title/Button_Title")] private readonly UIButtonController mButtonControllerInputKey = null!;
    private SceneObject? mGameLogoEffectObject, mTitleLoopEffectObject;
    private Action? mFuncNext;

    public enum TITLE_STATE
    {
        NONE = -1,
        COMPANY_LOGO = 0,
        WARNING = 1,
        GAME_LOGO = 3,
        WAIT = 4,
    }

    public override void Initialize()
    {
        base.Initialize();
        mTextVersion.Value = UIManager.GetCommonUIText(UI_TEXT_TITLE_VERSION_TITLE) + GameMain.VERSION;
        mGameLogoEffectObject = mTitleLoopEffectObject = null;
        // Initialize drops the callback, so SetFuncNext has to be called after it.
        mFuncNext = null;
        // A repeated call keeps the manager with its registered handlers and its present state; it
        // doesn't go back to the company logo.
        if (mStateManager is not null) return;
        mStateManager = new();
        mStateManager.Initialize();
        mStateManager.RegistState(TITLE_STATE.COMPANY_LOGO, ProcessTimed);
        mStateManager.RegistState(TITLE_STATE.WARNING, static () => { });
        mStateManager.RegistState(TITLE_STATE.GAME_LOGO, ProcessTimed);
        mStateManager.RegistState(TITLE_STATE.WAIT, static () => { });
        // Sets the state without starting an animation; that takes SetStateCompanyLogo.
        mStateManager.SetInitState(TITLE_STATE.COMPANY_LOGO);
    }

    public void SetStateCompanyLogo() => Play("CompanyLogo_01", TITLE_STATE.COMPANY_LOGO);

    public void SetStateWarning() => Play("Warning", TITLE_STATE.WARNING);

    public void SetStateGameLogo()
    {
        Play("GameLogo", TITLE_STATE.GAME_LOGO);
        mButtonControllerWarningOK.SetEnable(false);
        mGameLogoEffectObject = UIManager.PlayEffect(EFFECT_ENUM.UI_TITLE_LOGO, Object);
        SoundManager.PlaySE(COMMON_SE_LOGO);
    }

    public void SetStateWait()
    {
        Play("Loop", TITLE_STATE.WAIT);
        if (mGameLogoEffectObject.Exists()) mGameLogoEffectObject.IsActive = false;
        // A repeated call keeps the loop effect that is already there instead of laying a second
        // one over it.
        if (!mTitleLoopEffectObject.Exists()) mTitleLoopEffectObject = UIManager.PlayEffect(EFFECT_ENUM.UI_TITLE_LOOP, Object);
    }

    /// <summary>Runs, again and again, from the end of a timed step until another step comes.</summary>
    public void SetFuncNext(Action? action) => mFuncNext = action;

    public void SetFuncButtonWarningOK(Action? action) => mButtonControllerWarningOK.SetListenerOnClick(action);

    /// <summary>The button that brings an account from another device.</summary>
    public void SetFuncButtonInputKey(Action? action) => mButtonControllerInputKey.SetListenerOnClick(action);

    public bool IsWait() => mStateManager!.GetStateEnum() == TITLE_STATE.WAIT;

    protected override void OnStep() => mStateManager?.Update();

    private void Play(string animation, TITLE_STATE state)
    {
        // Callers pass only the end of the name: "Warning" plays "UI_Title_Controller_Warning".
        mAnimator.Play("UI_Title_Controller_" + animation);
        mStateManager!.SetNextState(state);
    }

    private void ProcessTimed()
    {
        // Progress counts in lengths of the animation, so 1 is its end; with no callback set, the
        // step simply stays.
        if (mAnimator.NormalisedTime >= 1) mFuncNext?.Invoke();
    }
}

/*
 * Plays the turn banner as a chain of three animations, in a plain and a red version. The caller
 * writes the number with SetStatus and starts a chain with SetStateOpen or SetStateOpenAlert; the
 * banner does not choose the red one by itself. OnStep then moves from opening to waiting to
 * closing as each animation ends, and finally hides the window.
 */
namespace Quorel;

/// <summary>The banner that tells the number of the turn as it begins: red when few are left.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Turn")]
public sealed class UIFieldTurnController : UIWindowController
{
    private const string State = "UI_Field_Turn_Controller_";

    /// <summary>From so many turns before the last one on, the player is warned.</summary>
    public const int TurnsOfAlert = 10;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Text_Information")] private readonly Text mTextInformation = null!;
    private FIELD_TURN_STATE mState = FIELD_TURN_STATE.WAIT;

    /// <summary>
    /// The numbers matter: OnStep adds 1 to get the next state, so each chain must stay in the
    /// order open, wait, close.
    /// </summary>
    public enum FIELD_TURN_STATE
    {
        NONE = -1,
        OPEN = 0,
        WAIT = 1,
        CLOSE = 2,
        OPEN_ALERT = 3,
        WAIT_ALERT = 4,
        CLOSE_ALERT = 5,
    }

    /// <summary>
    /// With a limit of 30 the alert begins at turn 20, as 20 &gt;= 30 - 10, while turn 19 is still
    /// plain. With a limit of 10 or less, every turn from 0 on is an alert.
    /// </summary>
    public static bool IsAlert(int turn_count, int turn_limit) => turn_count >= turn_limit - TurnsOfAlert;

    public override void Initialize()
    {
        base.Initialize();
        Object.IsActive = false;
    }

    public void SetStatus(int turn_count) =>
        mTextInformation.Value = $"{UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_FIELD_TURN_02)} {turn_count}";

    public void SetStateOpen() => Open(FIELD_TURN_STATE.OPEN);

    public void SetStateOpenAlert() => Open(FIELD_TURN_STATE.OPEN_ALERT);

    protected override void OnStep()
    {
        if (mAnimator.NormalisedTime < 1) return;
        switch (mState)
        {
            // The closing states must end here: CLOSE + 1 is OPEN_ALERT, which would start the red
            // chain after the plain one.
            case FIELD_TURN_STATE.CLOSE or FIELD_TURN_STATE.CLOSE_ALERT:
                Object.IsActive = false;
                break;
            default:
                Enter(mState + 1);
                break;
        }
    }

    private void Open(FIELD_TURN_STATE state)
    {
        // Initialize and the end of each chain leave the window inactive, so it has to be switched
        // on for every opening.
        Object.IsActive = true;
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_TURN_START);
        Enter(state);
    }

    private void Enter(FIELD_TURN_STATE state)
    {
        mState = state;
        mAnimator.Play(state switch
        {
            FIELD_TURN_STATE.OPEN => State + "In",
            FIELD_TURN_STATE.WAIT => State + "Normal",
            FIELD_TURN_STATE.CLOSE => State + "Out",
            FIELD_TURN_STATE.OPEN_ALERT => State + "In_Red",
            FIELD_TURN_STATE.WAIT_ALERT => State + "Normal_Red",
            _ => State + "Out_Red",
        }, 0, 0);
    }
}

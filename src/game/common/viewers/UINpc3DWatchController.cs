using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>What lies in front of a model that is looked at: the way back, buttons that turn it, and a note that folds away.</summary>
[Child("Explanation/Text_Explanation", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0403017)]
public sealed class UINpc3DWatchController : UIWindowController
{
    /// <summary>Degrees a second.</summary>
    private const float TurnRate = 150;

    [Child("Button_Rotate_L")] private readonly UIButtonNpc3DWatchRotateController mButtonRotateLeft = null!;
    [Child("Button_Rotate_R")] private readonly UIButtonNpc3DWatchRotateController mButtonRotateRight = null!;
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_Explanation", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonExplanation = null!;
    [Child("Button_Close", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonClose = null!;
    private bool mIsExplanationOpen = true;

    /// <summary>Hears that the finger on the screen is meant for a button, not for the model.</summary>
    public Action? Pressed { get; set; }

    /// <summary>Hears by how many degrees the model is to turn to the right.</summary>
    public Action<float>? Turned { get; set; }

    public override void Initialize()
    {
        base.Initialize();
        mButtonExplanation.SetListenerOnClick(OnClickButtonExplanation);
        mButtonRotateLeft.SetPointerDownAction(() => Turn(-TurnRate));
        mButtonRotateRight.SetPointerDownAction(() => Turn(TurnRate));
    }

    public void SetButtonCloseFunction(Action action) => mButtonClose.SetListenerOnClick(action);

    private void Turn(float rate)
    {
        Pressed?.Invoke();
        Turned?.Invoke(rate * Clock.FrameTime);
    }

    private void OnClickButtonExplanation()
    {
        Pressed?.Invoke();
        mIsExplanationOpen = !mIsExplanationOpen;
        mAnimator.Play("UI_Villager_3DWatch_Controller_Explan" + (mIsExplanationOpen ? "ON" : "OFF"), 0, 0);
    }
}

using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>What lies in front of a model that is looked at: the way back, and a note on how to turn it, which can be folded away.</summary>
[Child("Explanation/Text_Explanation", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0403017)]
public sealed class UINpc3DWatchController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_Explanation", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonExplanation = null!;
    [Child("Button_Close", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mButtonClose = null!;
    private bool mIsExplanationOpen = true;

    public override void Initialize()
    {
        base.Initialize();
        mButtonExplanation.SetListenerOnClick(OnClickButtonExplanation);
    }

    public void SetButtonCloseFunction(Action action) => mButtonClose.SetListenerOnClick(action);

    private void OnClickButtonExplanation()
    {
        mIsExplanationOpen = !mIsExplanationOpen;
        mAnimator.Play("UI_Villager_3DWatch_Controller_Explan" + (mIsExplanationOpen ? "ON" : "OFF"), 0, 0);
    }
}

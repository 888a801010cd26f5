using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>A panel that slides in from the right: a title, a tab that opens and closes it, and two buttons.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_RightSide")]
public abstract class UIWindowRightSideControllerBase : UIWindowController
{
    /// <summary>States of the panel's animator; derived panels set them before <see cref="Initialize"/>.</summary>
    protected static string OPEN_ANIM_NAME = "", CLOSE_ANIM_NAME = "", SHOW_ANIM_NAME = "", HIDDEN_ANIM_NAME = "";

    [Child] protected UIAnimator mAnimator = null!;
    [Child("Title/Text_Title")] protected Text mTextTitle = null!;
    [Child("Base/Button_Tab")] protected UIButtonController mButtonControllerTab = null!;
    [Child("Button_Above", Sound = COMMON_SE_ENTER_01)] protected UIButtonController mButtonControllerAvove = null!;
    [Child("Button_Below", Sound = COMMON_SE_ENTER_01)] protected UIButtonController mButtonControllerBelow = null!;
    [Child("Button_Above/Text_Content")] protected Text mTextAvove = null!;
    [Child("Button_Below/Text_Content")] protected Text mTextBelow = null!;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerTab.AddListenerOnClick(OnClickTab);
        SetAnimationClose(true);
    }

    /// <param name="moment">Show the end at once.</param>
    public abstract void SetAnimationOpen(bool moment);

    /// <inheritdoc cref="SetAnimationOpen"/>
    public abstract void SetAnimationClose(bool moment);

    private void OnClickTab()
    {
        bool isClosed = mAnimator.StateName == CLOSE_ANIM_NAME || mAnimator.StateName == HIDDEN_ANIM_NAME;
        if (isClosed) SetAnimationOpen(false);
        else SetAnimationClose(false);
        SoundManager.PlaySE(isClosed ? COMMON_SE_ENTER_01 : COMMON_SE_CANCEL);
    }
}

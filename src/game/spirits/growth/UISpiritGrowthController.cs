using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>The base of the panels with a place for the spirit that is going to grow, and the button that lets it.</summary>
public abstract class UISpiritGrowthController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_OK", Sound = COMMON_SE_ENTER_03)] private readonly UIButtonController mButtonControllerOK = null!;

    public UIAnimator GetAnimator() => mAnimator;

    /// <summary>The spirit on show; the player may not have decided for it yet.</summary>
    public abstract PlayerSpiritParameter GetOriginalSpiritParam();

    public abstract UIButtonSpiritIconController GetOriginalSpiritIconController();

    /// <summary>Runs when the place is touched, or the spirit in it.</summary>
    public abstract void SetFuncOriginalStatusClicked(Action? action);

    /// <summary>Whether something is held over the place.</summary>
    public abstract bool IsOriginalStatusSelected();

    /// <summary>To be called in every frame in which something from a list is dragged.</summary>
    public abstract void UpdateDropManager();

    public abstract void ResetDropManager();

    public void SetButtonOKInteractable(bool b) => mButtonControllerOK.SetInteractable(b);

    public void SetFuncButtonOK(Action? action) => mButtonControllerOK.SetListenerOnClick(action);
}

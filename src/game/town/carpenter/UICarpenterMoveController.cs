/*
 * Fills two site panels side by side from two site ids and passes both buttons on to the caller;
 * it neither moves the house nor closes the window itself.
 */
namespace Quorel;

/// <summary>Shows the house that is to move, and beside it what stands where it goes.</summary>
[Child("Button_Move/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.CARPENTER_RELOCATE)]
public sealed class UICarpenterMoveController : UIWindowController
{
    [Child("Left")] private readonly UICarpenterSiteController mSource = null!;
    [Child("Right")] private readonly UICarpenterSiteController mDestination = null!;
    [Child("Button_Move")] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_Close", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mButtonControllerCancel = null!;

    public void SetupMove(Action decice_func, Action close_func, int src_anchor_id, int dest_anchor_id)
    {
        mButtonControllerOK.SetListenerOnClick(decice_func);
        mButtonControllerCancel.SetListenerOnClick(close_func);
        // Both panels read the player's record at this moment, so a free destination shows its
        // vacant sign and an occupied one the house there.
        mSource.Show(src_anchor_id);
        mDestination.Show(dest_anchor_id);
    }
}

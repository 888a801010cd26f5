namespace Quorel;

/// <summary>Shows the house that the player has touched on the map, and asks whether it is the right one.</summary>
public sealed class UICarpenterInformationController : UIWindowController
{
    [Child("Site")] private readonly UICarpenterSiteController mSite = null!;
    [Child("Button_Choice")] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_Choice/Text_Button")] private readonly Text mTextOK = null!;
    [Child("Button_Close")] private readonly UIButtonControllerAndroidReturn mButtonControllerCancel = null!;

    public void SetupInformation(Action decice_func, Action close_func, int anchor_id, string decide_text)
    {
        mButtonControllerOK.SetListenerOnClick(decice_func);
        mButtonControllerCancel.SetListenerOnClick(close_func);
        mTextOK.Value = decide_text;
        mSite.Show(anchor_id);
    }
}

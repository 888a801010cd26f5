using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Shows a building in work and the time that is left.</summary>
[Child("Button_OK/Text_Button", Text = ID_UI_TEXT_0000004)]
public sealed class UIWorkingController : UIWindowController
{
    private readonly WorksClock clock = new();
    [Child("Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Text_Time")] private readonly Text mTextTime = null!;
    [Child("Icon_Home")] private readonly Image mImageIconBuilding = null!;
    [Child("Button_OK")] private readonly UIButtonControllerAndroidReturn mButtonControllerOK = null!;
    private Action? mCloseDelegate;

    /// <summary>A countdown as a sentence.</summary>
    public static string Tell(long seconds) => UIManager.GetCommonUIText(POPUP_PROGRESS_01)
        + Figures.Time(seconds)
        + UIManager.GetCommonUIText(POPUP_PROGRESS_02);

    /// <param name="close_func">Has to close the notice: the player has read it, or the work is done.</param>
    /// <param name="anchor_id">Where the work is.</param>
    public void Setup(Action close_func, int anchor_id, string title_text)
    {
        mCloseDelegate = close_func;
        mButtonControllerOK.SetListenerOnClick(close_func);
        var site = PlayerManager.GetPlayerDataManager()!.GetBuildingParam(anchor_id);
        mImageIconBuilding.ShowBuilding(site.mBuildingId);
        mTextTitle.Value = title_text;
        clock.Follow(anchor_id);
    }

    protected override void OnStep()
    {
        if (clock.Step()) mTextTime.Value = Tell(clock.Left);
        if (clock.Left == 0) mCloseDelegate?.Invoke();
    }
}

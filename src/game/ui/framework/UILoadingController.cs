/*
 * Switches the loading screen between a plain "now loading" text and a download gauge. Initialize
 * writes the fixed words and starts in the plain state. From then on OnStep asks BundleUpdator for
 * its state, and ShowDownload and ShowProgress carry the answer to the children. Tips are apart
 * from this: they change when a caller draws one or hides them.
 */
using static Quorel.DefineText.TEXT_CALL_DEFINITION;

namespace Quorel;

/// <summary>Shows that the game loads, or how far a download has come; and a tip to read meanwhile.</summary>
public sealed class UILoadingController : UIWindowController
{
    [Child("LoadingGauge")] private SceneObject mDownloadObject = null!;
    [Child("LoadingGauge/Gauge_Load")] private Image mImageGaugeLoad = null!;
    [Child("LoadingGauge/Text_Percentage")] private Text mTextPercentage = null!;
    [Child("LoadingGauge/Text_Downloading")] private Text mTextDownloading = null!;
    [Child("LoadingAnimation/Text_Loading")] private Text mTextLoading = null!;
    [Child("Tips/Text_Tips")] private Text mTextTips = null!;
    [Child("Tips/Title/Text_Title")] private Text mTextTipsTitle = null!;
    [Child("Tips/Icon/Text_Icon")] private Text mTextTipsIcon = null!;
    /// <summary>
    /// Starts at -1 so that a first progress of 0 differs from it and gets drawn.
    /// </summary>
    private float shownProgress = -1;

    /// <summary>
    /// The base call comes first because the child fields start as null and are written to right
    /// after it.
    /// </summary>
    public override void Initialize()
    {
        base.Initialize();
        mTextDownloading.Value = UIManager.GetCodeText(TEXT_LOADING_UI_DOWNLOAD);
        mTextLoading.Value = UIManager.GetCodeText(TEXT_LOADING_UI_NOW_LOADING);
        mTextTipsIcon.Value = UIManager.GetCodeText(TEXT_LOADING_UI_TIPS);
        ShowDownload(false);
    }

    /// <summary>
    /// Switches the parent of the tip's text, so the title and icon below it go along.
    /// </summary>
    public void SetTipsActive(bool b) => mTextTips.Object.Parent!.IsActive = b;

    /// <summary>Draws a tip.</summary>
    public void SetTipsMessage()
    {
        var tip = CTipsData.GetData(Dice.Range(0, CTipsData.Length));
        mTextTips.Value = CTipsPageText.GetData(tip.mTipsPageTextId).mTipsPageText!;
        mTextTipsTitle.Value = CTipsPageText.GetData(tip.mTipsTitleTextId).mTipsPageText!;
    }

    protected override void OnStep()
    {
        // While BundleUpdator is still fetching, the plain text stays, even if an update is
        // running.
        bool isDownload = !BundleUpdator.IsFetching() && BundleUpdator.IsUpdating();
        ShowDownload(isDownload);
        if (isDownload) ShowProgress(BundleUpdator.GetUpdatingProgress());
    }

    private void ShowDownload(bool b)
    {
        mDownloadObject.IsActive = b;
        mTextLoading.Object.IsActive = !b;
    }

    private void ShowProgress(float progress)
    {
        // Skips setting the gauge and text again while the progress stands still between steps.
        if (progress == shownProgress) return;
        shownProgress = progress;
        mImageGaugeLoad.Fill = progress;
        mTextPercentage.Value = progress.ToStringPercent();
    }
}

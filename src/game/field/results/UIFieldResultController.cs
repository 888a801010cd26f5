namespace Quorel;

/// <summary>
/// What the windows with results have in common: they show one thing after the other, a touch hurries them, and the last one leads
/// on.
/// </summary>
public abstract class UIFieldResultController : UIWindowController
{
    private Action? mFuncFinished;

    public UIFieldResultGroundController Ground { get; set; } = null!;

    /// <summary>Runs at the last touch.</summary>
    public void SetFuncFinished(Action action) => mFuncFinished = action;

    protected void Finish(CCommonSoundDefine.COMMON_SOUND_ENUM sound)
    {
        if (mFuncFinished is null)
        {
            SystemLog.OutputLogError("リザルト完了時の処理が不定です.");
            return;
        }
        mFuncFinished();
        SoundManager.PlaySE(sound);
    }
}

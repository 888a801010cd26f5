using static Quorel.CCommonSoundDefine;
using static Quorel.CEffectDefine;

namespace Quorel;

/// <summary>
/// Plays the great moment of a spirit: pictures that move, sounds in time with them, a message, and a shower of light. A tap goes
/// on to the message, one after that closes the window.
/// </summary>
public abstract class UISpiritStageController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Message_Text")] private readonly CanvasGroup mCanvasGroupMessageText = null!;
    [Child("Message_Text/Text_Message")] private readonly Text mTextMessage = null!;
    [Child("Ground/Icon_SpiritBG")] private readonly Image mImageIconSpiritBG = null!;
    private Performance? performance;
    private bool mIsUIEffectPlayed, isLooping;
    private float mTimeCount;
    private int soundsPlayed;

    protected abstract DefineUI.UI_CALL_DEFINITION Window { get; }

    /// <summary>Ends the window's play and the window with it.</summary>
    public void SetStateClosed()
    {
        UIManager.Close(Window);
        if (performance is not null) EffectManager.Release(performance.Effect);
        performance = null;
    }

    /// <summary>Lets the ground of a spirit's element fill the screen; its picture has to be loaded.</summary>
    protected void SetGround(int spirit_id) => mImageIconSpiritBG.Show(UIManager.GetSpriteSpiritImageBG(spirit_id));

    protected void SetMessage(string? message) => mTextMessage.Value = UIManager.ConvertTagText(message) ?? "";

    /// <summary>Begins from the start.</summary>
    protected void Begin(Performance performance)
    {
        this.performance = performance;
        mIsUIEffectPlayed = isLooping = false;
        mTimeCount = 0;
        soundsPlayed = 0;
        mAnimator.Play(performance.Start, 0, 0);
    }

    protected override void OnStep()
    {
        if (performance is null) return;
        if (!isLooping) ProcessStart(performance);
        else if (InputManager.IsClick(0)) SetStateClosed();
    }

    private void ProcessStart(Performance performance)
    {
        mTimeCount += Clock.FrameTime;
        var cues = performance.Cues;
        while (soundsPlayed < cues.Length && mTimeCount >= cues[soundsPlayed].Time) SoundManager.PlaySE(cues[soundsPlayed++].Sound);
        if (mAnimator.NormalisedTime >= 1)
        {
            SetStateLoop(performance);
            return;
        }
        bool isMessageShown = mCanvasGroupMessageText.Alpha >= 1;
        if (isMessageShown) PlayEffect(performance);
        if (!InputManager.IsClick(0)) return;

        // Whoever is in a hurry hears the last sound all the same.
        foreach (var (_, sound) in cues.AsSpan(..^1)) SoundManager.StopSE(sound);
        if (soundsPlayed < cues.Length) SoundManager.PlaySE(cues[^1].Sound);
        if (isMessageShown) SetStateClosed();
        else SetStateLoop(performance);
    }

    private void SetStateLoop(Performance performance)
    {
        PlayEffect(performance);
        mAnimator.Play(performance.Loop, 0, 0);
        isLooping = true;
    }

    private void PlayEffect(Performance performance)
    {
        if (mIsUIEffectPlayed) return;
        mIsUIEffectPlayed = true;
        UIManager.PlayEffect(performance.Effect, Object);
    }

    /// <param name="Start">The animation up to the message.</param>
    /// <param name="Loop">The one that goes on until the player has read it.</param>
    /// <param name="Effect">The shower of light that comes with the message.</param>
    /// <param name="Cues">Sounds with the seconds at which they are due, the earliest first.</param>
    protected sealed record Performance(
        string Start, string Loop, EFFECT_ENUM Effect, params (float Time, COMMON_SOUND_ENUM Sound)[] Cues);
}

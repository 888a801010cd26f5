namespace Quorel;

/// <summary>A banner over the whole screen that marks a moment of a quest. It plays once; a touch ends it earlier.</summary>
public abstract class UIQuestBannerController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    private Action? mActionEnd;
    private bool isPlaying;

    protected UIAnimator Animator => mAnimator;

    /// <summary>Runs when the banner has been seen.</summary>
    public void SetEndAction(Action action_end) => mActionEnd = action_end;

    /// <summary>Shows the banner from its beginning.</summary>
    public virtual void Begin()
    {
        Object.MoveToFront();
        Object.IsActive = isPlaying = true;
        mAnimator.Speed = 1;
        mAnimator.Play(mAnimator.Clips is [var first, ..] ? first.Name : "");
    }

    protected override void OnStep()
    {
        if (isPlaying && (InputManager.IsClick(0) || mAnimator.NormalisedTime >= 1)) GoOn();
    }

    /// <summary>The banner has played, or was touched.</summary>
    protected virtual void GoOn() => End();

    protected void End()
    {
        isPlaying = false;
        mActionEnd?.Invoke();
    }
}

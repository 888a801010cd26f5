namespace Quorel;

/// <summary>
/// The curtain of events, talks and building scenes: the same mask that scenes change behind, moved by scripts, from 0, closed,
/// to 1, open. What it is closed with can have a colour.
/// </summary>
public sealed class EventFadeController : Component
{
    private SceneObject? mTransition;
    private Image? mImageMask;
    private Colour mFadeColor;
    private bool mIsUpdate, mIsFading;
    private float mTime, mDuration, mStartRange, mNowRange, mTargetRange;

    public void Initialize()
    {
        mIsUpdate = true;
        mIsFading = false;
        mFadeColor = Colour.Black;
        mTransition = UIManager.GetTransition(1, 1);
        mTransition.IsActive = true;
        mImageMask = mTransition.Get<Image>("Image_Mask");
        if (mImageMask is null) SystemLog.OutputLogError("The transition has no Image_Mask; events play without a curtain.");
    }

    /// <summary>Sets where the next fade begins. Nothing is drawn anew until then.</summary>
    public void SetRange(float range) => mNowRange = range;

    public float GetNowRange() => mNowRange;

    public void StartFade(float range, float duration)
    {
        mIsUpdate = mIsFading = true;
        mStartRange = mNowRange;
        mTargetRange = range;
        mTime = 0;
        mDuration = duration;
    }

    public void SetIsUpdate(bool is_update) => mIsUpdate = is_update;

    /// <summary>Seen when the mask moves next.</summary>
    public void SetFadeColor(float r, float g, float b, float a) => mFadeColor = new(r, g, b, a);

    /// <summary>Lets touches through to windows and world while a script leads.</summary>
    public void StartEvent() => SetTouchable(true);

    /// <summary>Keeps touches from everything below until the next scene.</summary>
    public void EndEvent() => SetTouchable(false);

    protected override void OnStep()
    {
        if (!mIsUpdate || !mIsFading) return;
        mTime += Clock.FrameTime;
        mIsFading = mTime < mDuration;
        mNowRange = mIsFading ? Maths.Lerp(mStartRange, mTargetRange, mTime / mDuration) : mTargetRange;
        // A colour lasts until everything is to be seen again.
        if (!mIsFading && mTargetRange == 1) mFadeColor = Colour.Black;
        if (!mImageMask.Exists() || mImageMask.Material is not { } material) return;
        // The image is drawn anew only for another material.
        material = material.Copy();
        material.SetFloat("_Range", mNowRange);
        material.Colour = mFadeColor;
        mImageMask.Material = material;
    }

    private void SetTouchable(bool isTouchable)
    {
        if (mImageMask.Exists()) mImageMask.CatchesPointers = !isTouchable;
    }
}

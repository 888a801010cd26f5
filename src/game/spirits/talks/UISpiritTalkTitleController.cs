/*
 * Lets the card's first animation run out, counts the time it stands, then plays the closing
 * animation and switches the object off at its end.
 */
namespace Quorel;

/// <summary>The card that names a talk of spirits. It goes after three seconds or a touch.</summary>
[Template(Template)]
public sealed class UISpiritTalkTitleController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_SpiritTalk_Title";

    private const string Out = "UI_SpiritTalk_Title_Controller_Out";
    private const float Seconds = 3;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Title/Sprite_NameBase/Text_Title")] private readonly Text mTextTitle = null!;
    private float mTimeCount;

    public void SetTitle(string title) => mTextTitle.Value = title;

    protected override void OnStep()
    {
        // Nothing counts while an animation is running, so the three seconds begin after the
        // opening, and a click during it isn't read.
        if (mAnimator.NormalisedTime < 1) return;
        if (mAnimator.StateName == Out)
        {
            Object.IsActive = false;
            return;
        }
        mTimeCount += Clock.FrameTime;
        if (mTimeCount >= Seconds || InputManager.IsClick(0)) mAnimator.Play(Out);
    }
}

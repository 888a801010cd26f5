/*
 * Runs a light through a flash and then to rest or to darkness. SetActive starts the same flash
 * both ways and notes the direction in two flags; OnStep waits for its end, then hides a closing
 * light and leaves an opening one resting. UIFieldMenuController asks IsHardlyClosing to space out
 * lights that go one after another.
 */
namespace Quorel;

/// <summary>One light of the mana gauge: it flashes when it comes and when it goes.</summary>
public sealed class UIFieldMenuManaGaugeContentController : UIWindowController
{
    private const string Flash = "UI_Field_Menu_Mana_Controller_Flash", Loop = "UI_Field_Menu_Mana_Controller_Loop",
        Disable = "UI_Field_Menu_Mana_Controller_Disable";

    [Child] private readonly UIAnimator mAnimator = null!;
    private bool mIsOpening, mIsClosing;

    public override void Initialize()
    {
        base.Initialize();
        Object.IsActive = false;
    }

    public bool IsOpening() => mIsOpening;

    public bool IsClosing() => mIsClosing;

    /// <summary>Whether it has just begun to go.</summary>
    public bool IsHardlyClosing() => Object.IsActive && mIsClosing && mAnimator.StateName == Flash && mAnimator.NormalisedTime < 0.5f;

    public void SetActive(bool b)
    {
        // What is dark already has nothing to flash out with.
        if (!b && !Object.IsActive) return;
        Object.IsActive = true;
        mIsOpening = b;
        mIsClosing = !b;
        Play(Flash, isMoving: true);
    }

    public void SetEnable(bool b)
    {
        if (!b)
        {
            // A closing light is left alone: OnStep hides it only at the end of Flash, so another
            // state here would keep it lit.
            if (!mIsClosing) Play(Disable, isMoving: false);
        }
        else if (mAnimator.StateName == Disable) Play(Flash, isMoving: true);
        else if (!mIsClosing) Rest(blinks: false);
    }

    public void Rest(bool blinks) => Play(Loop, blinks);

    protected override void OnStep()
    {
        if (mAnimator.StateName != Flash || mAnimator.NormalisedTime < 1) return;
        if (mIsClosing) Object.IsActive = false;
        mIsOpening = mIsClosing = false;
        Rest(blinks: false);
    }

    private void Play(string state, bool isMoving)
    {
        mAnimator.Play(state, 0, 0);
        // Speed 0 holds the first frame, which is how Loop serves both as blinking and as steady
        // light.
        mAnimator.Speed = isMoving ? 1 : 0;
    }
}

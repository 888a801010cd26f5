namespace Quorel;

/// <summary>
/// A spirit on its panel, which slides in, moves while the spirit speaks, stands grey while others do, and slides out.
/// </summary>
public sealed class UISpiritTalkController : UIWindowController
{
    private const string State = "UI_SpiritTalk_Controller_";

    [Child("/")] private readonly UIAnimator mAnimator = null!;
    [Child("/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    private Colour mColorDefault;

    public override void Initialize()
    {
        base.Initialize();
        mColorDefault = mImageIconSpirit.Colour;
    }

    public void SetSpirit(int spirit_id) =>
        mImageIconSpirit.ShowMasked(UIManager.GetSpriteSpiritImage(spirit_id), UIManager.GetTextureAlphaSpiritImage(spirit_id));

    public void SetTalkingColor(bool b)
    {
        mImageIconSpirit.Colour = b ? mColorDefault : DefineColor.SPIRIT_TALK_OFF;
        mAnimator.Enabled = b;
    }

    /// <param name="isMultiple">Whether more than two spirits talk.</param>
    public void SetOpening(bool isMultiple) => Play(isMultiple ? "Multiple_In" : "In");

    /// <inheritdoc cref="SetOpening"/>
    public void SetClosing(bool isMultiple)
    {
        mAnimator.Enabled = true;
        Play(isMultiple ? "Multiple_Out" : "Out");
    }

    /// <summary>Whether the panel has come in.</summary>
    public bool IsTalking() => mAnimator.StateName.EndsWith("Loop");

    protected override void OnStep()
    {
        if (mAnimator.StateName.EndsWith("Out") && mAnimator.NormalisedTime >= 1) Object.IsActive = false;
    }

    private void Play(string state) => mAnimator.Play(State + state);
}

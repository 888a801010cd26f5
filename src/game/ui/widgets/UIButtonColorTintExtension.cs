namespace Quorel;

/// <summary>
/// Tints everything inside a button while it is pressed or can't be used, where the button itself tints one graphic only.
/// </summary>
public sealed class UIButtonColorTintExtension : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>Frames that a press may last without a finger before it counts as lost.</summary>
    private const int INCORRECT_STATE_FRAME = 2;

    private readonly List<Graphic> mListChildrenGraphic = [];
    private readonly List<Outline> mListChildrenOutline = [];
    private Button? mButton;
    private Colour mPressedColor, mDisabledColor;
    private bool mIsInteractablePrev = true, mIsPressing, mIsPressingExiting, mIsChangeColor;
    private int mIncorrectStateCounter;

    /// <summary>To be called when the button's colours were changed.</summary>
    public void UpdateColorSettings()
    {
        if (!mButton.Exists()) return;
        mPressedColor = Divisible(mButton.PressedColour);
        mDisabledColor = Divisible(mButton.DisabledColour);
    }

    public void MultiplyColor(Colour color)
    {
        if (!mIsChangeColor) Tint(color);
        mIsChangeColor = true;
    }

    public void RestorationColor(Colour color)
    {
        if (mIsChangeColor) Tint(new(1 / color.R, 1 / color.G, 1 / color.B));
        mIsChangeColor = false;
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (mButton is not { Interactable: true }) return;
        MultiplyColor(mPressedColor);
        mIsPressing = true;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        mIncorrectStateCounter = 0;
        if (mButton is not { Interactable: true }) return;
        if (!mIsPressingExiting) RestorationColor(mPressedColor);
        mIsPressing = mIsPressingExiting = false;
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        if (!mIsPressing) return;
        OnPointerUp(pointer);
        mIsPressing = mIsPressingExiting = true;
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        if (!mIsPressingExiting) return;
        OnPointerDown(pointer);
        mIsPressingExiting = false;
    }

    protected override void OnCreated()
    {
        mButton = Get<Button>();
        if (mButton is null) return;
        UpdateColorSettings();
        // The button tints this one itself.
        var target = mButton.TargetGraphic?.Object;
        mListChildrenGraphic.AddRange(Object.GetAllBelow<Graphic>().Where(g => !ReferenceEquals(g.Object, target)));
        mListChildrenOutline.AddRange(Object.GetAllBelow<Outline>().Where(o => !ReferenceEquals(o.Object, target)));
    }

    protected override void OnStep()
    {
        if (!mButton.Exists()) return;
        if (mButton.Interactable != mIsInteractablePrev)
        {
            mIsInteractablePrev = mButton.Interactable;
            if (mIsInteractablePrev) RestorationColor(mDisabledColor);
            else MultiplyColor(mDisabledColor);
        }
        if (!mIsPressing || Input.Touches.Length > 0 || mIncorrectStateCounter++ < INCORRECT_STATE_FRAME) return;
        mIncorrectStateCounter = 0;
        RestorationColor(mPressedColor);
        mIsPressing = mIsPressingExiting = false;
    }

    private void Tint(Colour factor)
    {
        foreach (var graphic in mListChildrenGraphic) graphic.Colour *= factor;
        foreach (var outline in mListChildrenOutline) outline.Colour *= factor;
    }

    /// <summary>A colour by which one can multiply and divide back.</summary>
    private static Colour Divisible(Colour color) =>
        new(color.R == 0 ? 0.01f : color.R, color.G == 0 ? 0.01f : color.G, color.B == 0 ? 0.01f : color.B);
}

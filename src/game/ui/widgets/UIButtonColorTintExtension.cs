namespace Quorel;

/// <summary>
/// Tints everything inside a button while it is pressed or can't be used, where the button itself tints one graphic only. The
/// tint lies beside the graphics' own colours, which windows may therefore change at any time.
/// </summary>
public sealed class UIButtonColorTintExtension : Component
{
    /// <summary>What is left of letters and icons on a button that lies flat: dark ones would not show a tint.</summary>
    private const float FlatAlpha = 0.45f;

    private Button? mButton;
    private Colour mColor = Colour.White;

    protected override void OnCreated()
    {
        mButton = Get<Button>();
        if (mButton is null) return;
        mButton.LookChanged += UpdateColorSettings;
        UpdateColorSettings();
    }

    private void UpdateColorSettings()
    {
        bool isFlat = mButton!.DisabledSprite is not null && !mButton.IsInteractable;
        var color = mButton.StateColour.WithAlpha(isFlat ? FlatAlpha : 1);
        if (color == mColor) return;
        mColor = color;
        MultiplyColor(Object, mButton.TargetGraphic);
    }

    private void MultiplyColor(SceneObject item, Graphic? target)
    {
        if (item.Get<Graphic>() is { } graphic && !graphic.Is(target)) graphic.Tint = mColor;
        for (int i = 0; i < item.Children.Count; i++)
        {
            // A control inside the button shows its own state.
            if (item.Children[i].Get<Control>() is null) MultiplyColor(item.Children[i], target);
        }
    }
}

namespace Quorel.Engine;

/// <summary>Shows which part of something larger is in view, and moves it.</summary>
public sealed class Scrollbar : RangeControl
{
    /// <summary>Whether the handle's length shows how much is in view; else it is a bead that keeps its size.</summary>
    public bool HandleGrows;

    /// <summary>The bar with its arrows, if it is to be seen only while there is something to scroll.</summary>
    public SceneObject? ShownAtNeed;

    private float value, size = 1;

    /// <summary>Place of the view in the whole, 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (SetSilently(value, size)) Changed?.Invoke(this.value);
        }
    }

    /// <summary>The part that is in view.</summary>
    public float Size => size;

    private protected override float HandlePart => HandleGrows ? size : 0;

    private protected override float Part
    {
        get => value;
        set => Value = value;
    }

    /// <summary>Follows the view without moving it.</summary>
    /// <returns>Whether the value changed.</returns>
    public bool SetSilently(float newValue, float newSize)
    {
        bool isNew = newValue != value;
        value = Math.Clamp(newValue, 0, 1);
        size = Math.Clamp(newSize, 0.05f, 1);
        float start = value * (1 - HandlePart);
        Place(Handle, start, start + HandlePart);
        return isNew;
    }

    protected internal override void OnCreated() => SetSilently(value, size);
}

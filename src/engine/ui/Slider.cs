namespace Quorel.Engine;

/// <summary>Lets the player choose a number by a bead on a groove.</summary>
public sealed class Slider : RangeControl
{
    /// <summary>Grows from the start to the bead.</summary>
    public SceneObject? Filling;

    public float Lowest;
    public float Highest = 1;

    /// <summary>Only whole numbers.</summary>
    public bool IsWhole;

    private float value;

    [Authored]
    public float Value
    {
        get => Within(value);
        set
        {
            if (SetSilently(value)) Changed?.Invoke(Value);
        }
    }

    private protected override float HandlePart => 0;

    private protected override float Part
    {
        get => Highest > Lowest ? (Value - Lowest) / (Highest - Lowest) : 0;
        set => Value = Lowest + value * (Highest - Lowest);
    }

    /// <summary>Sets the value without telling anybody.</summary>
    /// <returns>Whether it changed.</returns>
    public bool SetSilently(float wanted)
    {
        float before = Value;
        // Kept as it came, since the bounds may be set after it.
        value = wanted;
        Show();
        return Value != before;
    }

    protected internal override void OnCreated() => Show();

    private float Within(float wanted)
    {
        wanted = float.IsNaN(wanted) ? Lowest : Math.Clamp(wanted, Lowest, Math.Max(Lowest, Highest));
        return IsWhole ? MathF.Round(wanted) : wanted;
    }

    private void Show()
    {
        Place(Filling, 0, Part);
        Place(Handle, Part, Part);
    }
}

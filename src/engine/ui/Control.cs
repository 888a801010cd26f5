namespace Quorel.Engine;

/// <summary>
/// Something that the player can use, or not, and that shows which: its target graphic takes the state's colour and sprite, and
/// what lies on it goes down with a press.
/// </summary>
public abstract class Control : CanvasScope, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    /// <summary>The graphic that shows the state; the first one on the same object if none is named.</summary>
    public Graphic? Target;

    /// <summary>Sprites of the target for the two states; none keeps its own.</summary>
    public Sprite? PressedSprite, DisabledSprite;

    /// <summary>How far everything below the control's object is drawn from its place during a press.</summary>
    public Vector2 PressedShift;

    private static readonly Colour dimmed = new(0.78f, 0.78f, 0.78f);

    private Colour normalColour = Colour.White, pressedColour = dimmed, disabledColour = dimmed;
    private bool interactable = true, isHeld, isUnderFinger;

    [Authored]
    public Colour NormalColour
    {
        get => normalColour;
        set => Set(ref normalColour, value);
    }

    [Authored]
    public Colour PressedColour
    {
        get => pressedColour;
        set => Set(ref pressedColour, value);
    }

    [Authored]
    public Colour DisabledColour
    {
        get => disabledColour;
        set => Set(ref disabledColour, value);
    }

    /// <summary>Whether the player may use it; unlike switching the component off, the player sees this.</summary>
    [Authored]
    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value);
    }

    /// <summary>The graphic that shows the state, named or not.</summary>
    public Graphic? TargetGraphic => Target ?? Get<Graphic>();

    /// <summary>Whether it answers the player now: enabled, shown, and interactable with all groups round it.</summary>
    public bool IsUsable => IsLive && IsInteractable;

    /// <summary>Whether a finger that went down on it is on it now.</summary>
    public bool IsPressed => isHeld && isUnderFinger && IsUsable;

    /// <summary>The colour of the state that it is in.</summary>
    public Colour StateColour => !IsInteractable ? disabledColour : IsPressed ? pressedColour : normalColour;

    /// <summary>Hears when its state or colours may have changed.</summary>
    public Action? LookChanged { get; set; }

    /// <summary>Whether it is interactable with all groups round it.</summary>
    public bool IsInteractable
    {
        get
        {
            if (!interactable) return false;
            for (var at = Object; at is not null; at = at.Parent)
            {
                if (at.Get<CanvasGroup>() is { IsLive: true, Interactable: false }) return false;
            }
            return true;
        }
    }

    private protected override Vector2 OwnShift => IsPressed ? PressedShift : Vector2.Zero;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        isHeld = isUnderFinger = true;
        RefreshLook();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        isHeld = false;
        RefreshLook();
    }

    public void OnPointerEnter(PointerEvent pointer)
    {
        isUnderFinger = true;
        RefreshLook();
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        isUnderFinger = false;
        RefreshLook();
    }

    internal void RefreshLook()
    {
        LookChanged?.Invoke();
        var graphic = TargetGraphic;
        if (!graphic.Exists()) return;
        graphic.Tint = StateColour;
        if (graphic is Image image) image.StateSprite = !IsInteractable ? DisabledSprite : IsPressed ? PressedSprite : null;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        RefreshLook();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        isHeld = false;
        RefreshLook();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (Object is not null) RefreshLook();
    }
}

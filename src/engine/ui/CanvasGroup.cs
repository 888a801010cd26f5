namespace Quorel.Engine;

/// <summary>Fades an object with all below it, and can switch off its controls or let touches through it.</summary>
public sealed class CanvasGroup : CanvasScope, IPointFilter
{
    private bool interactable = true;

    [Authored]
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the controls below may be used.</summary>
    [Authored]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            if (Object is not null) RefreshControls();
        }
    }

    /// <summary>Whether touches can meet anything here and below.</summary>
    [Authored]
    public bool CatchesPointers { get; set; } = true;

    private protected override float OwnAlpha => Math.Clamp(Alpha, 0, 1);

    public bool TakesPoint(Vector2 point) => CatchesPointers;

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        RefreshControls();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        RefreshControls();
    }

    private void RefreshControls() => RefreshControls(Object);

    /// <summary>Balloons come and go all day: this makes no list of what it finds.</summary>
    private static void RefreshControls(SceneObject top)
    {
        foreach (var component in top.Components) (component as Control)?.RefreshLook();
        foreach (var child in top.Children)
        {
            if (child.IsActive) RefreshControls(child);
        }
    }
}

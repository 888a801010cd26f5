namespace Quorel.Engine;

/// <summary>A switch that a tap turns over; in a group, one that a tap turns on and its neighbours off.</summary>
public sealed class Toggle : Control, IPointerClick
{
    /// <summary>Shown while the switch is on, and while it is off.</summary>
    public SceneObject? OnPart, OffPart;

    private ToggleGroup? group;
    private bool isOn;

    /// <summary>Hears of every tap that changed the state, with the new one; changes by code run nothing.</summary>
    public Action<bool>? Changed { get; set; }

    [Authored]
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            ShowState();
            if (value && IsLive && group.Exists()) group.SwitchOffOthers(this);
        }
    }

    [Authored]
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (IsLive) group?.Remove(this);
            group = value;
            if (IsLive) group?.Add(this);
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsUsable || (isOn && group.Exists() && !group.MayBeOff)) return;
        IsOn = !isOn;
        Changed?.Invoke(isOn);
    }

    protected internal override void OnCreated() => ShowState();

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        group?.Add(this);
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        group?.Remove(this);
    }

    private void ShowState()
    {
        if (OnPart.Exists()) OnPart.IsActive = isOn;
        if (OffPart.Exists()) OffPart.IsActive = !isOn;
    }
}

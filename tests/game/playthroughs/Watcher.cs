namespace Quorel.Tests.Game;

/// <summary>Stands beside the running game and looks at each of its frames.</summary>
internal sealed class Watcher : Component
{
    public Action? Look { get; set; }

    protected internal override void OnLateStep() => Look?.Invoke();
}

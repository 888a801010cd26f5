namespace Quorel;

/// <summary>
/// The base of what makes a window, an entry of a list or a part of them work: its fields marked <see cref="ChildAttribute"/>
/// lead to children of the template from <see cref="Initialize"/> on.
/// </summary>
public abstract class UIWindowController : Component, IInitialized
{
    /// <summary>Runs once, when the object has been made. Overrides begin with the base's.</summary>
    public virtual void Initialize() => ChildBinder.Bind(this);
}

namespace Quorel;

/// <summary>
/// The manager of a window, as <see cref="UIManager"/> knows it by number. Most derive from
/// <see cref="UIWindowManager{TController}"/>.
/// </summary>
public abstract class UIClassBase
{
    /// <summary>Asks for everything that the window needs; it may be opened once that is there.</summary>
    public virtual void Load() { }

    public virtual void Open() { }

    public virtual void Close() { }

    public virtual bool IsClosed() => true;

    /// <summary>Lets go of what went with a scene's canvases, as that would hold the place that was left.</summary>
    public virtual void ForgetDestroyed() { }
}

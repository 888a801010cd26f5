/*
 * Declares the window only as a way to its controller, through which a caller sets the centre
 * button's action and opens it with a message.
 */
namespace Quorel.Borrowed;

/// <summary>The window that asks before a download.</summary>
public abstract class UIWindowDialogDownloadConfirmManager : UIClassBase
{
    public abstract UIWindowDialogDownloadConfirmController GetWindowDialogDownloadConfirmController();
}

public abstract class UIWindowDialogDownloadConfirmController : Component
{
    public abstract void Open(string message);

    public abstract void SetFuncButtonCenter(Action action);
}

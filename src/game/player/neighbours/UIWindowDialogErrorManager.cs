/*
 * Declares how callers reach the error window: the manager hands out a controller, which takes the
 * message, an optional url, the retry action and the button text.
 */
namespace Quorel.Borrowed;

/// <summary>The window for errors.</summary>
public abstract class UIWindowDialogErrorManager : UIClassBase
{
    public abstract UIWindowDialogErrorController GetWindowDialogErrorController();
}

public abstract class UIWindowDialogErrorController : Component
{
    public abstract void Open(string message, string? url);

    public abstract void SetMoveType(DefineUI.UI_DIALOG_ERROR_MOVE_TYPE move_type);

    public abstract void SetFuncRetry(Action action);

    public abstract void SetTextButtonCenter(string text);
}

using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The dialog for errors, in front of everything and there in all scenes.</summary>
[Window(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR, Template, Name = "UI_Window_Dialog_Error", Panel = 3, Stays = true)]
public sealed class UIWindowDialogErrorManager : UIWindowManager<UIWindowDialogErrorController>
{
    public const string Template = DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_02";

    /// <summary>Whether the game has started far enough to show it.</summary>
    public static bool IsReady => UIManager.IsLoaded(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR) && ResourceLoader.Has(Template);

    public UIWindowDialogErrorController GetWindowDialogErrorController() => Controller;

    /// <summary>Opens the dialog with a message and what its button does.</summary>
    /// <param name="url">The page that tells about a maintenance.</param>
    public static UIWindowDialogErrorController? Tell(string message, UI_DIALOG_ERROR_MOVE_TYPE follow_up, string? url = null)
    {
        var dialog = UIManager.Open<UIWindowDialogErrorManager>()?.Controller;
        dialog?.Open(message, url);
        dialog?.SetMoveType(follow_up);
        return dialog;
    }
}

/*
 * Shows the download message in a window of its own, with the prefab of UIWindowDialog02Manager
 * but another name and panel 3.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The dialog of the download, in front of everything.</summary>
[Window(UI_CALL_DEFINITION.DIALOG_WINDOW_DOWNLOAD, DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_Dialog_02",
    Name = "UI_Window_Dialog_Download", Panel = 3, Stays = true)]
public sealed class UIWindowDialogDownloadConfirmManager : UIWindowManager<UIWindowDialogDownloadConfirmController>
{
    public UIWindowDialogDownloadConfirmController GetWindowDialogDownloadConfirmController() => Controller;

    public override void Open()
    {
        base.Open();
        // The Window attribute names no sound here, so the opening plays one itself.
        SoundManager.PlaySE("Sound/SE/se_01_005_01_2");
    }
}

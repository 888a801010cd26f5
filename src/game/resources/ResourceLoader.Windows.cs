using static Quorel.DefineText.TEXT_CALL_DEFINITION;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>What the player sees of loading: the window between scenes, and the end when a package is lost.</summary>
public static partial class ResourceLoader
{
    private static UILoadingController? mUILoadingController;

    public static void OpenLoadingWindow()
    {
        if (UIManager.Open(UI_CALL_DEFINITION.LOADING) is not UILoadingManager window) return;
        mUILoadingController = window.GetLoadingController();
        mUILoadingController.SetTipsActive(true);
        mUILoadingController.SetTipsMessage();
    }

    public static void CloseLoadingWindow()
    {
        UIManager.Close(UI_CALL_DEFINITION.LOADING);
        mUILoadingController = null;
        ReleaseUnusedAssets();
    }

    /// <summary>The game can't go on without it: the player is told to start again, and the next start fetches everything.</summary>
    private static void ReportLostPackage()
    {
        if (PlayerManager.GetPlayerDataManager() is { } player)
        {
            player.SetForcedToDownloadBundle(true);
            player.SavePlayerData();
        }
        UIWindowDialogErrorManager.Tell(UIManager.GetCodeText(TEXT_NETWORK_ERROR_BUNDLE_DOWNLOAD), UI_DIALOG_ERROR_MOVE_TYPE.EXIT);
        is_error_dialog_opened = true;
    }
}

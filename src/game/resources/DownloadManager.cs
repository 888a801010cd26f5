using System.Collections;
using static Quorel.DefineText.TEXT_CALL_DEFINITION;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Asks the package server whether the packages are current. In the download scene it brings them up to date once the player
/// agrees; everywhere else the player is asked to start the game again, since the old ones are in use.
/// </summary>
public sealed class DownloadManager : Component
{
    private PlayerDataManager? mPlayerDataManager;
    private bool mIsForced, mIsConfirmationDialogOpened, mIsConfirmed, mIsFinished;

    /// <summary>Whether the packages are current; a failed check goes on when the player retries it.</summary>
    public bool IsFinished() => mIsFinished;

    protected override void OnStart()
    {
        mPlayerDataManager = PlayerManager.GetPlayerDataManager();
        mIsForced = mPlayerDataManager?.IsForcedToDownloadBundle() ?? false;
        StartRoutine(UpdateBundle());
    }

    private IEnumerator UpdateBundle()
    {
        if (!BundleUpdator.StartFetch())
        {
            Fail("Failed to start fetch update bundles.");
            yield break;
        }
        while (BundleUpdator.IsFetching()) yield return null;
        if (!BundleUpdator.IsFetchSucceeded())
        {
            Fail("Failed to fetch update bundles.");
            yield break;
        }

        if (mIsForced || BundleUpdator.IsNeedToUpdate())
        {
            if (!mIsConfirmed) OpenDialogConfirmation();
            while (mIsConfirmationDialogOpened) yield return null;
            mIsConfirmed = true;
            UIManager.SetButtonDown(false);
            SystemLog.OutputLogWarning("Bundles need to update.");

            if (!BundleUpdator.StartUpdate())
            {
                Fail("Failed to start update bundles.");
                yield break;
            }
            // The new list is in use now. Should packages fail to come, a retry has to look for them all the same.
            mIsForced = true;
            while (BundleUpdator.IsUpdating()) yield return null;
            if (!BundleUpdator.IsUpdateSucceeded())
            {
                Fail("Failed to update bundles.");
                yield break;
            }
            while (!ResourceLoader.IsEndAll()) yield return null;
            BundleResourceLoader.ReloadBundleInfoList();
        }
        Finish();
    }

    private void Finish()
    {
        mIsFinished = true;
        if (mPlayerDataManager?.IsForcedToDownloadBundle() != true) return;
        mPlayerDataManager.SetForcedToDownloadBundle(false);
        mPlayerDataManager.SavePlayerData();
    }

    private void Fail(string message)
    {
        SystemLog.OutputLogError(message);
        OpenDialogErrorConnect();
    }

    private void OpenDialogConfirmation()
    {
        bool canUpdate = SceneStateManager.GetSceneLevel() == DefineScene.SCENE.DOWNLOAD;
        mIsConfirmationDialogOpened = true;
        if (UIManager.Open(UI_CALL_DEFINITION.DIALOG_WINDOW_DOWNLOAD) is not UIWindowDialogDownloadConfirmManager window) return;
        var dialog = window.GetWindowDialogDownloadConfirmController();
        dialog.Open(UIManager.GetCodeText(canUpdate ? TEXT_DATA_UPDATE_START : TEXT_DATA_UPDATE_EXIST));
        dialog.SetFuncButtonCenter(canUpdate ? () => mIsConfirmationDialogOpened = false : Platform.Quit);
    }

    private void OpenDialogErrorConnect()
    {
        if (UIManager.Open(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR) is not UIWindowDialogErrorManager window) return;
        var dialog = window.GetWindowDialogErrorController();
        dialog.Open(UIManager.GetCodeText(TEXT_NETWORK_ERROR), null);
        dialog.SetMoveType(UI_DIALOG_ERROR_MOVE_TYPE.RETRY);
        dialog.SetFuncRetry(() =>
        {
            UIManager.SetButtonDown(false);
            StartRoutine(UpdateBundle());
        });
    }
}

using static Quorel.DefineText.TEXT_CALL_DEFINITION;
using static Quorel.DefineUI.UI_DIALOG_ERROR_MOVE_TYPE;

namespace Quorel;

/// <summary>Tells what went wrong; its one button then does what whoever opened it has chosen.</summary>
public sealed class UIWindowDialogErrorController : UIWindowDialog02Controller
{
    private const string OpenSound = "Sound/SE/se_01_005_01_2", ButtonSound = "Sound/SE/se_01_001_01_2";
    private const string StorePage = DefineCommon.APPLICATION_STORE_PAGE_ANDROID;

    private DefineUI.UI_DIALOG_ERROR_MOVE_TYPE mMoveType = NONE;
    private Action? mFuncRetry;
    private string? mUrl;

    /// <param name="url">The page that tells about the maintenance.</param>
    public void Open(string message, string? url = null)
    {
        SetButtonOne();
        SetTextDialog(message);
        ButtonCenter.SetListenerOnClick(ProcessMove);
        SoundManager.PlaySE(OpenSound);
        mUrl = url;
    }

    public void SetMoveType(DefineUI.UI_DIALOG_ERROR_MOVE_TYPE move_type)
    {
        mMoveType = move_type;
        if (move_type is < CLOSE or > UPDATE) return;
        SetTextButtonCenter(UIManager.GetCodeText(move_type switch
        {
            RETRY => TEXT_UI_BUTTON_RETRY,
            TITLE => TEXT_UI_BUTTON_TITLE,
            _ => TEXT_UI_BUTTON_OK,
        }));
    }

    public void SetFuncRetry(Action? action) => mFuncRetry = action;

    public override void ProcessClose() => UIManager.Close(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR);

    public void ProcessMove()
    {
        SoundManager.PlaySE(ButtonSound);
        switch (mMoveType)
        {
            case CLOSE:
                ProcessClose();
                break;
            case RETRY:
                mFuncRetry?.Invoke();
                ProcessClose();
                break;
            case TITLE:
                Leave(DefineScene.SCENE.TITLE);
                break;
            case REBOOT:
                Leave(DefineScene.SCENE.SET_UP);
                break;
            case EXIT:
                Platform.Quit();
                break;
            case MAINTENANCE:
                if (string.IsNullOrEmpty(mUrl)) SystemLog.OutputLogError("ジャンプ先の指定がありません.");
                else Platform.OpenUrl(mUrl);
                Platform.Quit();
                break;
            case UPDATE:
                if (StorePage.Length > 0) Platform.OpenUrl(StorePage);
                Platform.Quit();
                break;
        }
    }

    /// <summary>Whatever has opened on its panel since, the loading window above all, stays behind it.</summary>
    protected override void OnLateStep()
    {
        if (!Object.Parent!.Children[^1].Is(Object)) Object.MoveToFront();
    }

    private void Leave(DefineScene.SCENE scene)
    {
        // Stages may run faster; the scenes that come now don't.
        GameSystem.SetTimeScale(DefineCommon.DEFAULT_TIME_SCALE);
        SceneStateManager.BreakOff(scene);
        // Later scenes close all windows when they end, the first ones don't.
        if (SceneStateManager.GetSceneLevel() < DefineScene.SCENE.START) ProcessClose();
    }
}

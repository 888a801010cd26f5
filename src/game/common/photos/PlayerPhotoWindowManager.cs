using System.Globalization;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Takes a photo of the running scene and lets the player keep it, on a page with name and date, or show it to others.</summary>
public sealed class PlayerPhotoWindowManager
{
    private const string TEXT_DATE_FORMAT = "yyyyMMddHHmmss";
    private const string BG_CAMERA_NAME = "Bg Camera";

    private readonly List<Graphic> mListHidden = [];
    private UIPlayerPhotoController mController = null!;
    private Action? mClosedDelegate;

    /// <summary>Where the page lies, once it has been kept.</summary>
    private string? mFilename;

    /// <summary>Runs when the window has closed.</summary>
    public void SetFuncClosed(Action? closed_func) => mClosedDelegate = closed_func;

    /// <param name="render_effect_camera">Whether the photo shows the effects over the world.</param>
    /// <param name="render_ui_camera">
    /// Whether it shows what of the interface bears the mark <see cref="PlayerPhotoCapturedObject"/>.
    /// </param>
    public void Open(bool render_effect_camera, bool render_ui_camera)
    {
        mFilename = null;
        if (render_ui_camera) HideUnmarked();
        var photo = PhotoCamera.Render(
            Scene.Find(BG_CAMERA_NAME), Camera.Main?.Object, render_effect_camera ? EffectManager.mEffectCamera : null,
            render_ui_camera ? UIManager.GetUiCamera() : null);
        ShowHidden();

        mController = UIManager.Open<UIPlayerPhotoManager>()!.GetPlayerPhotoController();
        mController.Setup(Save, Share, Close, photo);
        var player = PlayerManager.GetPlayerDataManager()!;
        mController.SetInteractableSaveButton(!player.GetIsTrial());
        mController.SetInteractableTweetButton(!player.GetIsTrial());

        TutorialManager.ExplainOnce(CTutorialData.TUTORIAL_TYPE.TUTORIAL_SCREEN_SHOT_01);
    }

    /// <summary>The folder of the photos and the one that holds it: enough to find them, and short enough for a dialog.</summary>
    private static string Album => Path.Join(Platform.PicturesFolder.Split(Path.DirectorySeparatorChar).TakeLast(2).ToArray());

    private static void PopDialog(CCommonUiText.COMMON_UI_TEXT message) =>
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller()
        .Tell(UIManager.GetCommonUIText(message).Replace("[FOLDER]", Text.Verbatim(Album)));

    private void Save()
    {
        if (SaveToDevice())
        {
            mController.SetInteractableSaveButton(false);
            PopDialog(UI_TEXT_PHOTO_SAVE_SUCCEED);
        }
        else
        {
            PopDialog(UI_TEXT_PHOTO_SAVE_FAILED);
        }
    }

    /// <summary>Opens the page in the program that the player uses for pictures; from there it can go anywhere.</summary>
    private void Share()
    {
        if (!SaveToDevice()) PopDialog(UI_TEXT_PHOTO_TWEET_FAILED);
        else if (!Platform.OpenPicture(mFilename!)) PopDialog(UI_TEXT_PHOTO_TWITTER_PLEASE);
    }

    private void Close()
    {
        mController.ReleaseCaptureTexture();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.PHOTO);
        mClosedDelegate?.Invoke();
    }

    /// <summary>Writes the page into the player's pictures, once.</summary>
    /// <returns>Whether it lies there.</returns>
    private bool SaveToDevice()
    {
        if (mFilename is not null) return true;
        string date = Clock.UtcNow.ToLocalTime().ToString(TEXT_DATE_FORMAT, CultureInfo.InvariantCulture);
        try
        {
            string file = Path.Combine(Directory.CreateDirectory(Platform.PicturesFolder).FullName, $"QUOREL_{date}.png");
            File.WriteAllBytes(file, TakePage().ToPng());
            mFilename = file;
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            SystemLog.OutputLogError($"The photo can't be kept: {fault.Message}");
            return false;
        }
    }

    private Texture TakePage()
    {
        var bar = UIManager.GetStatusBar();
        bool isBarShown = bar.IsActive;
        bar.IsActive = false;
        UIManager.ShowTouchEffects(false);
        mController.SetAnimationImmediateCapture();
        var page = PhotoCamera.Render(UIManager.GetUiFrontCamera());
        mController.SetAnimationImmediateNormal();
        UIManager.ShowTouchEffects(true);
        bar.IsActive = isBarShown;
        return page;
    }

    private void HideUnmarked()
    {
        foreach (var graphic in UIManager.GetCanvas().GetAllBelow<Graphic>())
        {
            if (!graphic.Enabled || graphic.Get<PlayerPhotoCapturedObject>() is not null) continue;
            graphic.Enabled = false;
            mListHidden.Add(graphic);
        }
    }

    private void ShowHidden()
    {
        foreach (var graphic in mListHidden) graphic.Enabled = true;
        mListHidden.Clear();
    }
}

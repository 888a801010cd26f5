using System.Globalization;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// A photo on a page with the player's name and the date. For the picture that is kept, the page fills the whole window for a moment.
/// </summary>
[Child("Message/Text_Message", Text = UI_TEXT_PHOTO_MESSAGE)]
[Child("Button/Button_Save/Text_Button", Text = UI_TEXT_PHOTO_SAVE)]
[Child("Button/Button_Cooperation/Text_Button", Text = UI_TEXT_PHOTO_TWEET)]
public sealed class UIPlayerPhotoController : UIWindowController
{
    private const string TEXT_DATE_FORMAT = "yyyy.MM.dd";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Main/Sprite_Photo")] private readonly RawImage mRawImage = null!;
    [Child("Main/Date/Text_CharacterName")] private readonly Text mTextPlayerName = null!;
    [Child("Main/Date/Text_Date")] private readonly Text mTextDate = null!;
    [Child("Button/Button_Save")] private readonly UIButtonController mButtonControllerSave = null!;
    [Child("Button/Button_Cooperation")] private readonly UIButtonController mButtonControllerTweet = null!;
    [Child("Button/Button_Close")] private readonly UIButtonControllerAndroidReturn mButtonControllerClose = null!;

    public void Setup(Action save_func, Action tweet_func, Action close_func, Texture tex_capture)
    {
        mButtonControllerSave.SetListenerOnClick(save_func);
        mButtonControllerTweet.SetListenerOnClick(tweet_func);
        mButtonControllerClose.SetListenerOnClick(close_func);
        mRawImage.Picture = tex_capture;
        mTextPlayerName.Value = PlayerManager.GetPlayerDataManager()!.GetPlayerCharacterName();
        mTextDate.Value = Clock.UtcNow.ToLocalTime().ToString(TEXT_DATE_FORMAT, CultureInfo.InvariantCulture);
    }

    public void ReleaseCaptureTexture() => mRawImage.Picture = null;

    public void SetInteractableSaveButton(bool value) => mButtonControllerSave.SetInteractable(value);

    public void SetInteractableTweetButton(bool value) => mButtonControllerTweet.SetInteractable(value);

    /// <summary>Shows only the page, as large as the window.</summary>
    public void SetAnimationImmediateCapture() => mAnimator.Pose("UI_Photo_Controller_Photo", 0);

    /// <summary>Shows the page among the buttons.</summary>
    public void SetAnimationImmediateNormal() => mAnimator.Pose("UI_Photo_Controller_Normal", 0);
}

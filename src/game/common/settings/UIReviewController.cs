/*
 * Leads through a short survey in one window. SetReview01 shows the question with two characters,
 * and the caller's actions then choose SetReview02 or SetReview03 for the follow-up. All three go
 * through Show, which switches between two panels but uses the same two buttons for every step, so
 * captions and actions have to be set again each time.
 */
using static Quorel.CCharacterDefine;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Two villagers ask whether the player likes the town; each answer leads to a request.</summary>
public sealed class UIReviewController : UIWindowController
{
    [Child("Button_OK", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mUIButtonControllerDecide = null!;
    [Child("Button_Cancel", Sound = COMMON_SE_CANCEL)] private readonly UIButtonControllerAndroidReturn mUIButtonControllerCancel = null!;
    [Child("Button_OK/Text_Button")] private readonly Text mTextDecide = null!;
    [Child("Button_Cancel/Text_Button")] private readonly Text mTextCancel = null!;
    /// <summary>
    /// Holds the question, with mText01 and both characters; mObject02 holds the follow-up with
    /// mText02. Show keeps exactly one of them active.
    /// </summary>
    [Child("Confirmation")] private readonly SceneObject mObject01 = null!;
    [Child("Review")] private readonly SceneObject mObject02 = null!;
    [Child("Confirmation/Text_Dialog")] private readonly Text mText01 = null!;
    [Child("Review/Text_Dialog")] private readonly Text mText02 = null!;
    [Child("Confirmation/Sprite_Chara_L")] private readonly Image mImageLeft = null!;
    [Child("Confirmation/Sprite_Chara_R")] private readonly Image mImageRight = null!;

    /// <summary>Asks the question.</summary>
    public void SetReview01(Action? decide_func, Action? cancel_func)
    {
        Show(isQuestion: true, UI_TEXT_REVIEW_01, ID_UI_TEXT_0000001, ID_UI_TEXT_0000002, decide_func, cancel_func);
        // Only the question needs the characters, as both images lie below Confirmation, which the
        // follow-ups hide.
        ShowCharacter(mImageLeft, CHARACTER_ENUM.REVIEW_01);
        ShowCharacter(mImageRight, CHARACTER_ENUM.REVIEW_02);
    }

    /// <summary>Asks somebody who likes it whether the others may know.</summary>
    public void SetReview02(Action? decide_func, Action? cancel_func) =>
        Show(isQuestion: false, UI_TEXT_REVIEW_02, UI_TEXT_REVIEW_OK, UI_TEXT_REVIEW_CANCEL, decide_func, cancel_func);

    /// <summary>Asks somebody who doesn't what is wrong.</summary>
    public void SetReview03(Action? decide_func, Action? cancel_func) =>
        Show(isQuestion: false, UI_TEXT_REVIEW_03, ID_UI_TEXT_0000001, ID_UI_TEXT_0000002, decide_func, cancel_func);

    /// <summary>
    /// The role is not itself a character: its data gives the id, and that id selects both the
    /// picture and the alpha texture that masks it.
    /// </summary>
    private static void ShowCharacter(Image image, CHARACTER_ENUM role)
    {
        int character = CCharacterDefine.GetData((int)role).mCharacterId;
        image.ShowMasked(UIManager.GetSpriteCharacterImage(character), UIManager.GetTextureAlphaCharacterImage(character));
    }

    private void Show(bool isQuestion, CCommonUiText.COMMON_UI_TEXT text, CCommonUiText.COMMON_UI_TEXT decide,
        CCommonUiText.COMMON_UI_TEXT cancel, Action? decide_func, Action? cancel_func)
    {
        // The flag picks the panel here and the text to fill below, so both have to follow the
        // same value.
        mObject01.IsActive = isQuestion;
        mObject02.IsActive = !isQuestion;
        (isQuestion ? mText01 : mText02).Value = UIManager.GetCommonUIText(text);
        mTextDecide.Value = UIManager.GetCommonUIText(decide);
        mTextCancel.Value = UIManager.GetCommonUIText(cancel);
        // A null action leaves the button's listener as it was: passing null to SetReview02 keeps
        // what SetReview01 had set, though the caption is already new.
        if (decide_func is not null) mUIButtonControllerDecide.SetListenerOnClick(decide_func);
        if (cancel_func is not null) mUIButtonControllerCancel.SetListenerOnClick(cancel_func);
    }
}

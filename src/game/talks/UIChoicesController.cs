/*
 * Shows a question's answers and remembers the number of the one pressed. SetButtons writes the
 * texts, forgets the last answer and plays the animation for that many buttons; a press goes
 * through Select, which stores the number and closes the window. The asker polls IsComplete and
 * then reads GetSelectedAnswer.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>One to four answers, of which the player presses one. It is kept until the next question.</summary>
public sealed class UIChoicesController : UIWindowController
{
    private const int None = -1;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Button_", Count = 4, Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController[] mButtonControllers = null!;
    [Child("Button_", Count = 4, Then = "/Text_Button")] private readonly Text[] mTexts = null!;
    private int mSelectedAnswer = None;

    public override void Initialize()
    {
        base.Initialize();
        for (int i = 0; i < mButtonControllers.Length; i++)
        {
            // Each listener needs a variable of its own, since a lambda over i would see the value
            // i has after the loop. Index 0 gives answer 1.
            int answer = i + 1;
            mButtonControllers[i].SetListenerOnClick(() => Select(answer));
        }
    }

    /// <summary>Offers up to four answers.</summary>
    public void SetButtons(params ReadOnlySpan<string?> texts)
    {
        // All texts are checked before any is written, so one empty text leaves the buttons, the
        // stored answer and the animation unchanged.
        foreach (string? text in texts)
        {
            if (!string.IsNullOrEmpty(text)) continue;
            SystemLog.OutputLogError("選択肢のテキストが設定されてしません");
            return;
        }
        for (int i = 0; i < texts.Length; i++) mTexts[i].Value = texts[i]!;
        mSelectedAnswer = None;
        // The number of texts picks the animation: two texts play UI_Choices_Controller_2button.
        mAnimator.Play($"UI_Choices_Controller_{texts.Length}button");
    }

    public void SetButton1(string? text1) => SetButtons(text1);

    public void SetButton2(string? text1, string? text2) => SetButtons(text1, text2);

    public void SetButton3(string? text1, string? text2, string? text3) => SetButtons(text1, text2, text3);

    public void SetButton4(string? text1, string? text2, string? text3, string? text4) => SetButtons(text1, text2, text3, text4);

    /// <summary>
    /// None is -1, so 0 from SetSelectedAnswer would also count as an answer.
    /// </summary>
    public bool IsComplete() => mSelectedAnswer >= 0;

    /// <returns>1 for the first answer, and so on.</returns>
    public int GetSelectedAnswer()
    {
        // Asking too early is logged but does not throw; the caller gets -1.
        if (!IsComplete()) SystemLog.OutputLogError("回答していない選択肢の番号を取得しようとしました.");
        return mSelectedAnswer;
    }

    public void ResetSelectedAnswer() => mSelectedAnswer = None;

    /// <summary>For questions that another window asks.</summary>
    public void SetSelectedAnswer(int answer) => mSelectedAnswer = answer;

    private void Select(int answer)
    {
        // Stored before closing, so the number is there as soon as the window counts as closed.
        mSelectedAnswer = answer;
        UIManager.Close(UI_CALL_DEFINITION.CHOICES);
    }
}

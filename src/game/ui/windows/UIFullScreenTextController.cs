/*
 * Writes queued pages of text through two states that OnStep drives. Callers queue pages with
 * AddMessage and start with SetStateWriting; ProcessWriting then reveals a letter per step and
 * falls back to WAIT, where ProcessWait turns to the next page or closes. The fade runs beside the
 * states in OnStep, and automatic turning waits until it is over.
 */
namespace Quorel;

/// <summary>
/// Pages of text over the whole screen, written letter by letter. They are turned by the player's clicks or by themselves; after
/// the last one the window closes.
/// </summary>
public sealed class UIFullScreenTextController : UIWindowController
{
    private readonly StateManager<MESSAGE_TYPE> mStateManager = new();
    private readonly List<string> mListMessage = [];
    [Child("Text_Message")] private readonly Text mTextMessage = null!;
    [Child("Next")] private readonly SceneObject mNext = null!;
    private float mAlphaText = 1, mTimeWaitFade, mTimeFade, mTimeWaitPaging, mTimeNextPaging;
    /// <summary>
    /// mMessageCount is how many letters of the current page are shown. mMessageIndex moves on as
    /// soon as a page is written, so while waiting it points at the page to come, and equals the
    /// list's count when none is left.
    /// </summary>
    private int mMessageCount, mMessageIndex;
    private bool mIsAuto;
    private Action? mCloseAction;

    public enum MESSAGE_TYPE
    {
        WAIT = 0,
        WRITING = 1,
    }

    private string Page => mMessageIndex < mListMessage.Count ? mListMessage[mMessageIndex] : "";

    public override void Initialize()
    {
        base.Initialize();
        mTextMessage.Value = "";
        mNext.IsActive = false;
        mStateManager.Initialize();
        mStateManager.RegistState(MESSAGE_TYPE.WAIT, ProcessWait);
        mStateManager.RegistState(MESSAGE_TYPE.WRITING, ProcessWriting);
        mStateManager.SetInitState(MESSAGE_TYPE.WAIT);
    }

    /// <param name="disp_type">0 writes the page letter by letter, 1 shows it at once.</param>
    public void AddMessage(string message, int disp_type)
    {
        mListMessage.Add(message);
        if (disp_type == 0) mMessageCount = 0;
        else if (disp_type == 1) mMessageCount = Page.Length;
    }

    public void SetTextColor(Colour color) => mTextMessage.Colour = color;

    /// <summary>Lets pages turn by themselves.</summary>
    public void SetIsAuto(bool is_auto) => mIsAuto = is_auto;

    /// <summary>Seconds before a page turns by itself.</summary>
    public void SetTimeNextPaging(float time) => mTimeNextPaging = time;

    /// <summary>Runs when the player closes the last page.</summary>
    public void SetCloseAction(Action? action) => mCloseAction = action;

    /// <summary>Lets the text fade in over some seconds; 0 shows it at once.</summary>
    public void SetTimeFade(float time)
    {
        mTimeFade = time;
        SetAlpha(time > 0 ? 0 : 1);
    }

    public void SetStateWriting()
    {
        mTimeWaitFade = mTimeWaitPaging = 0;
        mStateManager.SetNextState(MESSAGE_TYPE.WRITING);
    }

    public void SetStateWait() => mStateManager.SetNextState(MESSAGE_TYPE.WAIT);

    /// <summary>Ends the fade at once.</summary>
    public void ActiveText()
    {
        mTimeWaitFade = mTimeFade;
        SetAlpha(1);
    }

    protected override void OnStep()
    {
        mStateManager.Update();
        // The mark shows only when a click is awaited: the page is wholly written (ShownLetters
        // below 0) and opaque, and pages don't turn by themselves.
        mNext.IsActive = !mIsAuto && mAlphaText >= 1 && mTextMessage.ShownLetters < 0;
        if (mTimeFade <= 0 || mAlphaText >= 1) return;
        mTimeWaitFade += Clock.FrameTime;
        SetAlpha(Math.Min(mTimeWaitFade / mTimeFade, 1));
    }

    private void SetAlpha(float alpha)
    {
        mAlphaText = alpha;
        mTextMessage.Colour = mTextMessage.Colour.WithAlpha(alpha);
    }

    private void ProcessWriting()
    {
        string page = Page;
        if (mTextMessage.Value != page) mTextMessage.Value = page;
        mTextMessage.ShownLetters = mMessageCount;
        // A page of 3 letters shows 0, 1 and 2 of them in three steps and is whole in the fourth;
        // an empty page ends at once.
        if (mMessageCount >= page.Length)
        {
            mTextMessage.ShownLetters = -1;
            mMessageIndex++;
            SetStateWait();
            return;
        }
        mMessageCount++;
        if (!InputManager.IsClick(0)) return;
        // Takes effect in the next step, which finds the count at the page's length and ends the
        // page.
        mMessageCount = page.Length;
        ActiveText();
    }

    private void ProcessWait()
    {
        if (mIsAuto) TurnAfterTime();
        else if (InputManager.IsClick(0)) TurnAfterClick();
    }

    private void TurnAfterTime()
    {
        // The time before paging counts only once the text is opaque.
        if (mAlphaText < 1) return;
        mTimeWaitPaging += Clock.FrameTime;
        if (mTimeWaitPaging <= mTimeNextPaging) return;
        if (mMessageIndex < mListMessage.Count) TurnPage();
        else Close();
    }

    private void TurnAfterClick()
    {
        // A click turns to a waiting page even during a fade. With none left it first ends the
        // fade, and closes only when the text is opaque.
        if (mMessageIndex < mListMessage.Count)
        {
            TurnPage();
        }
        else if (mAlphaText < 1)
        {
            ActiveText();
        }
        else
        {
            // Runs before Close, which empties the list, so pages added by the action would be
            // lost. Automatic closing skips it.
            mCloseAction?.Invoke();
            Close();
        }
    }

    private void TurnPage()
    {
        mMessageCount = 0;
        SetStateWriting();
    }

    private void Close()
    {
        mTextMessage.Value = "";
        mMessageCount = mMessageIndex = 0;
        mTimeWaitPaging = 0;
        mListMessage.Clear();
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.FULLSCREEN_MESSAGE);
    }
}

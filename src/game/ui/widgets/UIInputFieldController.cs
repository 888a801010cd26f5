namespace Quorel;

/// <summary>
/// Text that the player types into the bar over the window instead of into the field itself. What comes back is cleaned and cut
/// to the field's limit.
/// </summary>
public sealed class UIInputFieldController : Component, IPointerClick
{
    private readonly List<Action<string>> mListEventFuncOnEndEdit = [];
    private readonly List<Action> mListEventFuncOnPointerClick = [];
    private InputField? mInputField;
    private Text? mTextInputFieldComponent;
    private Action<string>? mReflectionTouchKeyBoardAction;
    private string mStringPrevTextInputField = "";
    private int mOpenLimit, mLimit;
    private bool mIsKeyBoardOpen;

    /// <param name="open_limit">Most characters that can be typed.</param>
    /// <param name="limit">Most characters that are kept.</param>
    public void Initialize(int open_limit, int limit)
    {
        if (mInputField is not null) return;
        mOpenLimit = open_limit;
        mLimit = limit;
        mInputField = Object.GetOrAdd<InputField>();
        mInputField.CharacterLimit = open_limit;
        mInputField.Enabled = false;
        mTextInputFieldComponent = mInputField.Label;
    }

    public int GetCharacterLimit() => mLimit;

    /// <summary>Forgets the open bar: what the player still types there is lost.</summary>
    public void DeleteTouchKeyBoard()
    {
        mIsKeyBoardOpen = false;
        Attach();
    }

    public void SetInputText(string text)
    {
        if (mInputField.Exists()) mInputField.Value = text;
    }

    /// <summary>Takes the final text, whether done or cancelled.</summary>
    public void SetReflectionTouchKeyBoardAction(Action<string>? func) => mReflectionTouchKeyBoardAction = func;

    public void AddListerOnEndEdit(Action<string>? func) => Listeners.Add(mListEventFuncOnEndEdit, func);

    public void RemoveListerOnEndEdit(Action<string> func) => mListEventFuncOnEndEdit.Remove(func);

    public void RemoveAllListerOnEndEdit() => mListEventFuncOnEndEdit.Clear();

    public void AddListerOnPointerClick(Action? func) => Listeners.Add(mListEventFuncOnPointerClick, func);

    public void RemoveListerOnPointerClick(Action func) => mListEventFuncOnPointerClick.Remove(func);

    public void RemoveAllListerOnPointerClick() => mListEventFuncOnPointerClick.Clear();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (mIsKeyBoardOpen || ScreenKeyboard.IsOpen || mInputField is null) return;
        StartInputKeyBoard();
    }

    public void StartInputKeyBoard()
    {
        Listeners.Run(mListEventFuncOnPointerClick);
        OpenKeyBoard();
    }

    public void OpenKeyBoard()
    {
        mStringPrevTextInputField = mInputField!.Value;
        ScreenKeyboard.Open(mStringPrevTextInputField, mOpenLimit, mInputField.Kind);
        mIsKeyBoardOpen = true;
        // While the bar is open, the field keeps showing what it showed.
        mInputField.Label = null;
    }

    protected override void OnStep()
    {
        if (!mIsKeyBoardOpen) return;
        if (ScreenKeyboard.IsDone) Finish(SystemFunctions.ReplaceText(ScreenKeyboard.Text));
        else if (ScreenKeyboard.IsCancelled) Finish(mStringPrevTextInputField);
    }

    protected override void OnDisabled()
    {
        if (mIsKeyBoardOpen) ScreenKeyboard.Close();
        DeleteTouchKeyBoard();
    }

    private void Finish(string text)
    {
        if (text.Length > mLimit) text = text[..mLimit];
        DeleteTouchKeyBoard();
        SetInputText(text);
        mReflectionTouchKeyBoardAction?.Invoke(text);
        Listeners.Run(mListEventFuncOnEndEdit, text);
    }

    private void Attach()
    {
        if (mInputField.Exists()) mInputField.Label = mTextInputFieldComponent;
    }
}

namespace Quorel;

/// <summary>
/// Text that the player types into a field, with listeners for the beginning and the end. What was typed is cleaned before it
/// is kept.
/// </summary>
public sealed class UIInputFieldController : Component, IPointerClick
{
    private readonly List<Action<string>> mListEventFuncOnEndEdit = [];
    private readonly List<Action> mListEventFuncOnPointerClick = [];
    private InputField? mInputField;
    private Action<string>? mReflectionTouchKeyBoardAction;
    private string mStringPrevTextInputField = "";
    private bool mIsKeyBoardOpen;

    /// <param name="limit">Most characters that can be typed.</param>
    public void Initialize(int limit)
    {
        if (mInputField is not null) return;
        mInputField = Object.GetOrAdd<InputField>();
        mInputField.CharacterLimit = limit;
        mInputField.Ended = Finish;
        // It works only while it is open, so that the listeners hear of a tap first.
        mInputField.Enabled = false;
    }

    public int GetCharacterLimit() => mInputField?.CharacterLimit ?? 0;

    /// <summary>Ends the typing without a word to the listeners.</summary>
    public void DeleteTouchKeyBoard()
    {
        mIsKeyBoardOpen = false;
        if (mInputField.Exists()) mInputField.Enabled = false;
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
        if (mIsKeyBoardOpen || mInputField is null) return;
        StartInputKeyBoard();
    }

    public void StartInputKeyBoard()
    {
        Listeners.Run(mListEventFuncOnPointerClick);
        OpenKeyBoard();
    }

    /// <param name="replaces">Whether the first key replaces what stands there.</param>
    public void OpenKeyBoard(bool replaces = false)
    {
        mStringPrevTextInputField = mInputField!.Value;
        mIsKeyBoardOpen = mInputField.Enabled = true;
        mInputField.Begin(choosesAll: replaces);
    }

    private void Finish(string text)
    {
        if (!mIsKeyBoardOpen) return;
        DeleteTouchKeyBoard();
        // A window that closes takes what was being typed with it.
        if (!Object.IsShown) return;
        if (text != mStringPrevTextInputField) text = SystemFunctions.ReplaceText(text);
        SetInputText(text);
        mReflectionTouchKeyBoardAction?.Invoke(text);
        Listeners.Run(mListEventFuncOnEndEdit, text);
    }
}

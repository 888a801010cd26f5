namespace Quorel;

/// <summary>
/// Stands beside every <see cref="Button"/>: at most one press counts in a frame, with its own sound, and none while the game
/// waits for its server or another finger is on the screen.
/// </summary>
public class UIButtonController : Component, IInitialized
{
    /// <summary>What an accepted press plays.</summary>
    public CCommonSoundDefine.COMMON_SOUND_ENUM mSoundDefine;

    private readonly List<Action> mListEventFuncOnClick = [];
    private Button? mButton;

    /// <summary>The button on the same object.</summary>
    protected Button Button
    {
        get
        {
            if (!mButton.Exists()) Initialize();
            return mButton!;
        }
    }

    public virtual void Initialize()
    {
        if (mButton is not null) return;
        mButton = Object.GetOrAdd<Button>();
        mButton.Clicked += ButtonFunc;
        Object.GetOrAdd<UIButtonColorTintExtension>();
    }

    public void SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM sound_define) => mSoundDefine = sound_define;

    public void AddListenerOnClick(Action? func) => Listeners.Add(mListEventFuncOnClick, func);

    public void RemoveListenerOnClick(Action func) => mListEventFuncOnClick.Remove(func);

    public void RemoveAllListenersOnClick() => mListEventFuncOnClick.Clear();

    /// <summary>Lets the action take the place of all others.</summary>
    public void SetListenerOnClick(Action? func)
    {
        RemoveAllListenersOnClick();
        AddListenerOnClick(func);
    }

    /// <summary>Makes another button of it, so that a double click on what it meant before doesn't press it, too.</summary>
    public void Renew()
    {
        Object.IsActive = false;
        Object.IsActive = true;
    }

    /// <summary>Switches clicks off and on without changing the look.</summary>
    public void SetEnable(bool b) => Button.Enabled = b;

    public bool IsEnable() => Button.Enabled;

    /// <summary>Switches the button off and on, and shows it.</summary>
    public void SetInteractable(bool b) => Button.Interactable = b;

    public bool IsInteractable() => Button.Interactable;

    public void SetTargetGraphic(Graphic graphic) => Button.Target = graphic;

    public void ButtonFunc()
    {
        if (UIManager.IsConnecting() || UIManager.TryButtonDown() || InputManager.GetTouchCount() > 1) return;
        CommonButtonFunc();
        Listeners.Run(mListEventFuncOnClick);
    }

    /// <summary>What every accepted press does.</summary>
    public void CommonButtonFunc()
    {
        UIManager.SetButtonDown(true);
        Listeners.Play(mSoundDefine);
    }
}

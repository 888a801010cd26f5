namespace Quorel;

/// <summary>Stands beside every <see cref="Toggle"/> and tells of its changes, whoever made them.</summary>
public sealed class UIToggleController : Component, IInitialized
{
    /// <summary>What a change plays.</summary>
    public CCommonSoundDefine.COMMON_SOUND_ENUM mSoundDefine;

    private readonly List<Action<bool>> mListEventFuncOnClick = [];
    private Toggle? mToggle;
    private bool mIsOn;

    private Toggle Toggle
    {
        get
        {
            if (!mToggle.Exists()) Initialize();
            return mToggle!;
        }
    }

    public void Initialize()
    {
        if (mToggle is not null) return;
        mToggle = Object.GetOrAdd<Toggle>();
        mIsOn = mToggle.IsOn;
    }

    public void SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM sound_define) => mSoundDefine = sound_define;

    public void AddListenerOnClick(Action<bool>? func) => Listeners.Add(mListEventFuncOnClick, func);

    public void RemoveListenerOnClick(Action<bool> func) => mListEventFuncOnClick.Remove(func);

    public void RemoveAllListenersOnClick() => mListEventFuncOnClick.Clear();

    /// <summary>Lets the action take the place of all others.</summary>
    public void SetListenerOnClick(Action<bool>? func)
    {
        RemoveAllListenersOnClick();
        AddListenerOnClick(func);
    }

    public void SetEnable(bool b) => Toggle.Enabled = b;

    public bool IsEnable() => Toggle.Enabled;

    /// <summary>Changes the state without a word to the listeners.</summary>
    public void SetOn(bool is_on) => Toggle.IsOn = mIsOn = is_on;

    public bool IsOn() => Toggle.IsOn;

    /// <summary>What every change does.</summary>
    public void CommonToggleFunc()
    {
        UIManager.SetButtonDown(true);
        Listeners.Play(mSoundDefine);
    }

    protected override void OnStep()
    {
        if (!mToggle.Exists() || mToggle.IsOn == mIsOn) return;
        mIsOn = mToggle.IsOn;
        CommonToggleFunc();
        for (int i = 0; i < mListEventFuncOnClick.Count; i++) mListEventFuncOnClick[i](mToggle.IsOn);
    }
}

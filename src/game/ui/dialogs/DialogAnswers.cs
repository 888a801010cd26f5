namespace Quorel;

/// <summary>What the buttons of all dialogs have in common.</summary>
internal static class DialogAnswers
{
    /// <summary>Lets a click run an action, if there is one, and then close the dialog.</summary>
    public static void SetAnswer(
        this UIButtonController button, Action? action, Action close, CCommonSoundDefine.COMMON_SOUND_ENUM sound)
    {
        button.SetListenerOnClick(() =>
        {
            action?.Invoke();
            close();
        });
        button.SetSoundSE(sound);
    }
}

namespace Quorel;

/// <summary>
/// Lets a field of a <see cref="UIWindowController"/> lead to a child of its template: the object itself, or a component,
/// which is added if it is one of the game's own and missing. Paths count from the child "Controller" if there is one, else
/// from the controller's own object; one with "/" before it always from the latter.
/// <code>
/// [Child] private UIAnimator mAnimator = null!;
/// [Child("Title/Text_Title", Text = COMMON_UI_TEXT.UI_TEXT_HELP_MAIN)] private Text mTextTitle = null!;
/// [Child("Button_OK", Sound = COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)] private UIButtonController mButtonControllerOK = null!;
/// [Child("Upper/Toggle_", Count = 8)] private UIToggleController[] mToggles = null!;    "Toggle_01" to "Toggle_08"
/// </code>
/// On the class itself it gives a child that no field needs its text or sound.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class, AllowMultiple = true)]
public sealed class ChildAttribute(string path = "") : Attribute
{
    public string Path => path;

    /// <summary>How many numbered children a field of an array type takes.</summary>
    public int Count { get; set; }

    /// <summary>What follows the number of numbered children, like "/Sprite_Icon".</summary>
    public string Then { get; set; } = "";

    /// <summary>Fixed text that the child shows.</summary>
    public CCommonUiText.COMMON_UI_TEXT Text { get; set; }

    /// <summary>What a button or toggle plays.</summary>
    public CCommonSoundDefine.COMMON_SOUND_ENUM Sound { get; set; }
}

namespace Quorel;

/// <summary>
/// What a window consists of. It makes the manager class known to <see cref="UIManager"/> under its number; nothing else
/// needs to name it.
/// <code>
/// [Window(UI_CALL_DEFINITION.HELP_OTHER, PATH_PREFAB_UI_HELP + "UI_Help_Other",
///     Frame = 2, Needs = [PATH_PREFAB_UI_HELP + "UI_Button_Help_Other"])]
/// public sealed class UIHelpOtherManager : UIWindowManager&lt;UIHelpOtherController&gt;
/// </code>
/// </summary>
/// <param name="number">The window's number.</param>
/// <param name="template">Path of its template.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class WindowAttribute(DefineUI.UI_CALL_DEFINITION number, string template = "") : Attribute
{
    public DefineUI.UI_CALL_DEFINITION Number => number;

    public string Template => template;

    /// <summary>Name of the window's object; that of the template if none is given.</summary>
    public string Name { get; set; } = template[(template.LastIndexOf('/') + 1)..];

    /// <summary>Number of the mask panel that it stands on: 0 the main one, higher ones in front, -1 behind.</summary>
    public int Panel { get; set; }

    /// <summary>Number of the shared frame with the return button, 2 or 3; 0 for none.</summary>
    public int Frame { get; set; }

    /// <summary>Place in the list of mask panels where the frame stands.</summary>
    public int FramePanel { get; set; } = DefineUI.UI_CANVAS_MAIN_INDEX;

    /// <summary>Whether the shared background covers the world behind it.</summary>
    public bool Background { get; set; }

    /// <summary>Whether the shared message panel stands in front of it, in which somebody comments on what it shows.</summary>
    public bool Message { get; set; }

    /// <summary>Whether its templates stay loaded when scenes change.</summary>
    public bool Stays { get; set; }

    /// <summary>Paths of further templates that it makes rows or parts from.</summary>
    public string[] Needs { get; set; } = [];

    /// <summary>Played by every opening.</summary>
    public CCommonSoundDefine.COMMON_SOUND_ENUM Sound { get; set; }
}

using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// The pieces that windows and scenes share. Each is found by name on a mask panel, or made there from its template; whoever
/// asks for it shows, hides and fills it. And the two marks by which a touch that the interface took stays off the world.
/// </summary>
public static partial class UIManager
{
    private static bool isButtonDown, isPreventRaycastUiDown;

    /// <param name="panel_index">Place in the list of mask panels: 0 is the front one, 3 the main one.</param>
    public static SceneObject GetTransition(int id, int panel_index = 3) =>
        GetPiece(PATH_PREFAB_UI_COMMON, $"UI_Transition_{id:00}", panel_index);

    /// <summary>A window frame with its return button; it carries a <see cref="UIWindowMenuController"/>.</summary>
    /// <inheritdoc cref="GetTransition"/>
    public static SceneObject GetWindowMenu(int id, int panel_index = 3) =>
        GetPiece<UIWindowMenuController>(PATH_PREFAB_UI_COMMON, $"UI_Window_Menu_{id:00}", panel_index);

    public static SceneObject GetWindowBG(int panel_index = 3) => GetPiece(PATH_PREFAB_UI_COMMON, "UI_Window_BG", panel_index);

    /// <summary>What somebody says in a feature's own window; it carries a <see cref="UIMessageSystemController"/>.</summary>
    public static SceneObject GetMessageSystem(int panel_index = 2) =>
        GetPiece<UIMessageSystemController>(PATH_PREFAB_UI_COMMON, "UI_Message_System", panel_index);

    public static SceneObject GetButtonReturn(int panel_index = 3) =>
        GetPiece(PATH_PREFAB_UI_COMMON, "UI_Button_Return", panel_index);

    public static SceneObject GetButtonSkip(int panel_index = 3) => GetPiece(PATH_PREFAB_UI_COMMON, "UI_Button_Skip", panel_index,
        "Controller/Button/Text_Button", GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_BUTTON_SKIP));

    /// <summary>Shown at panel index 0 while the game waits for its server.</summary>
    public static SceneObject GetConnecting(int panel_index = 3) => GetPiece(PATH_PREFAB_UI_COMMON, "UI_Connecting", panel_index,
        "Controller/Text_Connecting", "Connecting...");

    public static SceneObject GetSpiritCapture() => GetSpiritGet(3);

    public static SceneObject GetSpiritGet(int panel_index) => GetPiece(PATH_PREFAB_UI_SPIRIT, "UI_Spirit_Capture", panel_index);

    public static SceneObject GetStatusBar(int panel_index = 2) => GetPiece(PATH_PREFAB_UI_COMMON, "UI_StatusBar", panel_index);

    public static SceneObject GetButtonWorld(int panel_index = 3) =>
        GetPiece(PATH_PREFAB_UI_COMMON, "UI_Button_World", panel_index);

    public static SceneObject GetButtonSpiritTalk(int panel_index = 3) =>
        GetPiece(PATH_PREFAB_UI_SPIRIT, "UI_Button_SpiritTalk", panel_index);

    public static SceneObject GetButtonPhoto(int panel_index = 3) =>
        GetPiece(PATH_PREFAB_UI_COMMON, "UI_Button_Photo", panel_index);

    /// <summary>Whether the game waits for its server; buttons and scenes then hold still.</summary>
    public static bool IsConnecting() => maskPanels.Count > 0 && maskPanels[0].Find("UI_Connecting") is { IsActive: true };

    /// <summary>Marks that a button took this frame's touch; the running scene takes the mark away.</summary>
    public static void SetButtonDown(bool b) => isButtonDown = b;

    public static bool TryButtonDown() => isButtonDown;

    /// <summary>Marks that the first finger lies on a part of the interface that covers the world.</summary>
    public static void SetPreventRaycastUiDown(bool b) => isPreventRaycastUiDown = b;

    public static bool TryPreventRaycastUiDown() => isPreventRaycastUiDown;

    internal static string FrameTemplate(int id) => $"{PATH_PREFAB_UI_COMMON}UI_Window_Menu_{id:00}";

    private static SceneObject GetPiece<T>(string folder, string name, int panel_index) where T : UIWindowController, new()
    {
        var piece = GetPiece(folder, name, panel_index);
        if (piece.Get<T>() is null) piece.Add<T>().Initialize();
        return piece;
    }

    /// <param name="label">Path of a child that shows a text from the beginning.</param>
    private static SceneObject GetPiece(string folder, string name, int panel_index, string? label = null, string text = "")
    {
        var panel = maskPanels[panel_index];
        if (panel.Find(name) is { } known) return known;
        var piece = Make(folder + name, name, panel);
        // Templates may carry their controller themselves.
        foreach (var controller in piece.GetAll<UIWindowController>()) controller.Initialize();
        if (label is not null && piece.Get<Text>(label) is { } shown) shown.Value = text;
        return piece;
    }
}

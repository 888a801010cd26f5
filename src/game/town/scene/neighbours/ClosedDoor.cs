using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// A door behind which nothing is built yet. The player finds a note on it instead of stepping into the void, and stays in the
/// town. A scene or window that comes opens its door by being there.
/// </summary>
internal static class ClosedDoor
{
    /// <summary>The text that says so.</summary>
    private const int Note = 601015;

    public static bool IsClosed(DefineScene.SCENE scene) => scene switch
    {
        DefineScene.SCENE.MYHOME => IsMissing("MyHome"),
        DefineScene.SCENE.VILLAGER => IsMissing("Villager"),
        DefineScene.SCENE.SANCTUARY => IsMissing("Sanctuary"),
        DefineScene.SCENE.SPIRIT_TALK => IsMissing("SpiritTalk"),
        _ => false,
    };

    public static bool IsClosed(UI_CALL_DEFINITION window) => !UIManager.Managers.ContainsKey(window);

    public static void Show(string? place, Action closed) => Show(place, CCommonUiText.GetData(Note).mText, closed);

    public static void Show(string? place, string? words, Action closed)
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog)
        {
            closed();
            return;
        }
        dialog.Open(UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetTextDialog(place is null ? words ?? "" : $"<size=26>{place}</size>\n\n{words}");
        dialog.SetFuncButtonOK(closed);
    }

    private static bool IsMissing(string scene) => !Assets.Has<SceneObject>($"Prefabs/Scene/{scene}Scene");
}

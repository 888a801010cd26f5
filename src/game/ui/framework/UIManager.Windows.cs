using System.Reflection;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The windows by number. Features load a window, open it when everything is there, and close it; while any is open, touches
/// don't reach the world.
/// </summary>
public static partial class UIManager
{
    private static readonly Dictionary<UI_CALL_DEFINITION, UIClassBase> windows = [];
    private static Dictionary<UI_CALL_DEFINITION, Type>? managers;

    /// <summary>The classes that manage the windows, as their <see cref="WindowAttribute"/> tells.</summary>
    internal static Dictionary<UI_CALL_DEFINITION, Type> Managers => managers ??= typeof(UIManager).Assembly.GetTypes()
        .Where(static t => t.IsSubclassOf(typeof(UIClassBase)) && t.IsDefined(typeof(WindowAttribute), inherit: false))
        .ToDictionary(NumberOf);

    /// <summary>Registers a window and asks for what it needs.</summary>
    public static UIClassBase? Load(UI_CALL_DEFINITION called_ui)
    {
        if (!windows.TryGetValue(called_ui, out var window))
        {
            if (!Managers.TryGetValue(called_ui, out var type))
            {
                SystemLog.OutputLogError("読み込もうとした UI の指定が不正です.");
                return null;
            }
            windows[called_ui] = window = (UIClassBase)Activator.CreateInstance(type)!;
        }
        window.Load();
        return window;
    }

    public static UIClassBase? Open(UI_CALL_DEFINITION called_ui)
    {
        if (!windows.TryGetValue(called_ui, out var window))
        {
            SystemLog.OutputLogError("読み込んでいない UI を, 開こうとしました");
            return null;
        }
        window.Open();
        TouchFunctions.SetRaycastEnable(false);
        return window;
    }

    /// <summary>Opens the window that a class manages.</summary>
    public static T? Open<T>() where T : UIClassBase => Open(NumberOf(typeof(T))) as T;

    public static void Close(UI_CALL_DEFINITION called_ui)
    {
        if (!windows.TryGetValue(called_ui, out var window)) return;
        window.Close();
        TouchFunctions.SetRaycastEnable(IsClosedAll());
    }

    /// <summary>Whether a registered window is closed; false for one that isn't registered.</summary>
    public static bool IsClosed(UI_CALL_DEFINITION called_ui) => windows.TryGetValue(called_ui, out var window) && window.IsClosed();

    public static bool IsLoaded(UI_CALL_DEFINITION called_ui) => windows.ContainsKey(called_ui);

    public static bool IsClosedAll()
    {
        foreach (var window in windows.Values)
        {
            if (!window.IsClosed()) return false;
        }
        return true;
    }

    /// <summary>Forgets the windows that belong to one scene.</summary>
    public static void CleanUpDictionary()
    {
        foreach (var number in windows.Keys.ToArray())
        {
            if (!IsKept(number)) windows.Remove(number);
        }
    }

    /// <summary>Whether a window's manager lives on when scenes change.</summary>
    private static bool IsKept(UI_CALL_DEFINITION number) => (int)number is
        <= 10 or >= 12 and <= 14 or 17 or 19 or 26 or 48 or 54 or >= 64 and <= 67 or >= 71 and <= 73 or 95 or 101 or 102;

    private static UI_CALL_DEFINITION NumberOf(Type manager) => manager.GetCustomAttribute<WindowAttribute>()!.Number;
}

namespace Quorel;

/// <summary>Rows of short lists, and effects that play among windows.</summary>
public static partial class UIManager
{
    /// <summary>Adds a row to a list, made from a loaded template.</summary>
    /// <param name="name">That of the template if none is given.</param>
    public static T MakeRow<T>(string template, SceneObject list, string? name = null) where T : UIWindowController, new()
    {
        var row = Make(template, name ?? template[(template.LastIndexOf('/') + 1)..], list).GetOrAdd<T>();
        row.Initialize();
        return row;
    }

    /// <summary>Plays an effect in front of the main canvas, attached to a window.</summary>
    public static SceneObject? PlayEffect(CEffectDefine.EFFECT_ENUM effect, SceneObject parent)
    {
        if (EffectManager.Play(effect) is not { } item) return null;
        item.SetParent(parent);
        SetEffectSortingLayer(item, DefineUI.UI_CANVAS_MAIN_INDEX);
        return item;
    }

    /// <summary>Words in the toffee of notes, so that they don't run into the name before them.</summary>
    public static string AsNote(string? words) => $"<color=toffee>{words}</color>";
}

namespace Quorel.Gallery;

/// <summary>What stands on the stage together: a model as often as it has actions, or a row of effects.</summary>
public abstract class StagePage(string name)
{
    private const int Rows = 3, Windows = 6;

    public string Name { get; } = name;

    public static IEnumerable<StagePage> All()
    {
        foreach (var model in CCommonModelResourceData.mCommonModelResourceDataStructDic.Values)
        {
            var actions = ActionPage.ActionsOf(model);
            foreach (var some in actions.Chunk(ActionPage.Columns * Rows)) yield return new ActionPage(model.mResourcePath!, some);
        }
        foreach (bool isForWindows in new[] { false, true })
        {
            foreach (var some in EffectPage.Paths(isForWindows).Chunk(isForWindows ? Windows : EffectPage.Columns * Rows))
                yield return new EffectPage(some, isForWindows);
        }
    }

    /// <summary>Asks for everything that the page needs.</summary>
    public abstract void Request();

    public abstract void Build(SceneObject performers, SceneObject labels);

    /// <summary>The place of the n-th on the ground, from the back left to the front right as it is seen.</summary>
    protected static Vector3 PlaceOf(int number, int columns)
    {
        var (row, column) = Math.DivRem(number, columns);
        // The view is narrower at the front.
        float width = 13.6f - row * 1.1f;
        return new(((columns - 1) / 2f - column) * width / columns, 0, -3.6f + row * 3.1f);
    }

    /// <summary>Writes what somebody does below his feet.</summary>
    protected static void Label(SceneObject labels, Vector3 place, string text)
    {
        var seen = Camera.Main!.WorldToScreen(place);
        Label(labels, labels.GetAbove<Canvas>()!.ScreenToCanvas(new(seen.X, seen.Y)), text);
    }

    protected static void Label(SceneObject labels, Vector2 place, string text)
    {
        var label = SceneObject.Create("Label", labels);
        label.Layer = Layers.UI;
        var rect = label.AddRect();
        rect.SizeDelta = new(110, 14);
        rect.AnchoredPosition = place - new Vector2(0, 12);
        var words = label.Add<Text>();
        words.Size = 10;
        words.Colour = Palette.Get("ink");
        words.Value = text;
    }
}

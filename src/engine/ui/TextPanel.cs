namespace Quorel.Engine;

/// <summary>
/// Pages of text in a scroll view, like terms or credits. The text stands in blocks below each other, and only those in view
/// are drawn, so that its length costs nothing.
/// </summary>
public sealed class TextPanel : Component
{
    private const int LettersInBlock = 600;

    /// <summary>Shows the text; its content grows to the text's height. The one on the same object if none is named.</summary>
    public ScrollView? Scroll;

    /// <summary>The text whose look and width all blocks take over; it lies in the content and stays hidden itself.</summary>
    public Text? Pattern;

    private readonly List<Text> blocks = [];
    private string value = "";

    public string Value
    {
        get => value;
        set
        {
            this.value = value;
            Fill();
        }
    }

    // After the scroll view, which may just have moved.
    protected internal override int Order => 1;

    protected internal override void OnCreated()
    {
        if (Pattern.Exists()) Pattern.Object.IsActive = false;
    }

    protected internal override void OnSettle()
    {
        if ((Scroll ?? Get<ScrollView>()) is not { } scroll || !scroll.Content.Exists()) return;
        var view = (scroll.View ?? scroll.Object).AddRect();
        float above = scroll.Content.LocalPosition.Y;
        foreach (var block in blocks)
        {
            if (!block.Exists()) continue;
            float top = above + block.Object.LocalPosition.Y;
            block.Enabled = top > view.Min.Y && top - block.Rect.Size.Y < view.Max.Y;
        }
    }

    private void Fill()
    {
        foreach (var block in blocks) block.Object.Destroy();
        blocks.Clear();
        if ((Scroll ?? Get<ScrollView>()) is not { } scroll || !scroll.Content.Exists() || !Pattern.Exists()) return;
        float height = 0;
        for (int start = 0; start < value.Length;)
        {
            int end = value.Length - start <= LettersInBlock ? -1 : value.IndexOf('\n', start + LettersInBlock);
            if (end < 0) end = value.Length;
            height += Add(scroll.Content, value[start..end], height);
            start = end + 1;
        }
        var rect = scroll.Content.AddRect();
        rect.Size = new(rect.Size.X, height);
        scroll.StopMovement();
        scroll.NormalizedPosition = new(0, 1);
    }

    /// <returns>The height of the block.</returns>
    private float Add(SceneObject content, string text, float fromTop)
    {
        var block = Scene.Instantiate(Pattern!.Object, content);
        var label = block.Get<Text>()!;
        label.Value = text;
        block.IsActive = true;
        var rect = block.AddRect();
        float width = rect.Size.X, height = label.Measure(width).Y;
        rect.AnchorMin = new(rect.AnchorMin.X, 1);
        rect.AnchorMax = new(rect.AnchorMax.X, 1);
        rect.Pivot = new(rect.Pivot.X, 1);
        rect.Size = new(width, height);
        rect.AnchoredPosition = new(rect.AnchoredPosition.X, -fromTop);
        blocks.Add(label);
        return height;
    }
}

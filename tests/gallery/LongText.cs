namespace Quorel.Gallery;

/// <summary>Fills the text panel beside it in the present language.</summary>
public sealed class LongText : Component
{
    public string Jp = "", En = "";

    protected override void OnStep()
    {
        var panel = Get<TextPanel>()!;
        string text = Text.Language == TextLanguage.Japanese ? Jp : En;
        if (panel.Value != text) panel.Value = text;
    }
}

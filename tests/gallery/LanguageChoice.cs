namespace Quorel.Gallery;

/// <summary>One of the toggles that change the language of all fixed texts.</summary>
public sealed class LanguageChoice : Component
{
    public TextLanguage Language;

    protected override void OnCreated()
    {
        var toggle = Get<Toggle>()!;
        toggle.IsOn = Text.Language == Language;
        toggle.Changed += isOn => Text.Language = isOn ? Language : Text.Language;
    }
}

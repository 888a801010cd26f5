namespace Quorel.Gallery;

/// <summary>A slider and a switch for the music, and a gauge that shows what comes out.</summary>
public sealed class Loudness : Component
{
    public Toggle? Switch;
    public Slider? Slider;
    public Image? Filling;
    public Text? Text;

    private int shown = -1;

    protected override void OnStep()
    {
        float volume = Switch!.IsOn ? Slider!.Value : 0;
        Scene.Get<Gallery>()!.Music!.Volume = volume;
        int percent = (int)MathF.Round(volume * 100);
        if (percent == shown) return;
        shown = percent;
        Filling!.Fill = volume;
        Text!.Value = $"{percent} %";
    }
}

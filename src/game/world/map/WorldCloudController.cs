namespace Quorel;

/// <summary>One cloud of the map; it dissolves when a land appears near it.</summary>
public sealed class WorldCloudController : Component
{
    private const float FadeStep = 0.01f;

    private FadingModels? fading;

    /// <param name="immediate">Be gone at once.</param>
    public void FadeOut(bool immediate)
    {
        if (immediate) Object.Destroy();
        else fading ??= new(Object);
    }

    protected override void OnCreated()
    {
        // All layers of a cloud begin at one place, each cloud at another.
        float shift = Dice.Range(0f, 1f);
        foreach (var scroll in Object.GetAllBelow<KsUVScrollAlphaMask>(true)) scroll.mTexture1Offset.X += shift;
    }

    protected override void OnStep()
    {
        if (fading is null) return;
        fading.SetOpacity(fading.Opacity - FadeStep);
        if (fading.Opacity == 0) Object.Destroy();
    }
}

namespace Quorel;

/// <summary>
/// Lets an action say how large, how fast and in which colour an effect's particles appear: whoever plays the effect sets it in
/// the same frame, before the first particle comes. Only systems with "_color" in their name take the colour.
/// </summary>
public sealed class EffectScriptScaling_StartSize : Component
{
    public bool isUseColor;
    public Colour startColor = new(255, 255, 255);

    private float startSize = 1, animationSpeed = 1;
    private Template[] templates = [];
    private bool isSettled, isUsedColorOfTemplate;

    public void setStartSize(float size) => startSize = size;

    public void setAnimationSpeed(float speed) => animationSpeed = speed;

    public void setStartColor(float red, float green, float blue, bool use)
    {
        isUseColor = use;
        startColor = startColor with { R = red, G = green, B = blue };
    }

    /// <summary>Takes factors anew, for an effect that is used again.</summary>
    internal void Restart()
    {
        (startSize, animationSpeed, isUseColor) = (1, 1, isUsedColorOfTemplate);
        isSettled = false;
    }

    protected override void OnCreated()
    {
        isUsedColorOfTemplate = isUseColor;
        templates = [.. Object.GetAllBelow<ParticleSystem>().Select(static s => new Template(s))];
    }

    /// <summary>Comes before the particle systems below, which are younger.</summary>
    protected override void OnAnimate()
    {
        if (isSettled) return;
        isSettled = true;
        foreach (var template in templates)
        {
            var system = template.System;
            system.StartSize = template.Size * startSize;
            system.StartSpeed = template.Speed * startSize;
            system.PlaybackSpeed = animationSpeed;
            system.StartColour = isUseColor && template.TakesColour ? startColor : template.Colour;
        }
    }

    /// <summary>A particle system as the template has it.</summary>
    private readonly struct Template(ParticleSystem system)
    {
        public readonly ParticleSystem System = system;
        public readonly FloatRange Size = system.StartSize, Speed = system.StartSpeed;
        public readonly Colour Colour = system.StartColour;
        public readonly bool TakesColour = system.Object.Name.Contains("_color", StringComparison.Ordinal);
    }
}

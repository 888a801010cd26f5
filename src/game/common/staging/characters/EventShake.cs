namespace Quorel;

/// <summary>Trembles by chance, for a while or until it is told to fade out.</summary>
internal sealed class EventShake
{
    private Vector2 reach;
    private float duration, time, fadeDuration, fadeTime;
    private bool isFading;

    public bool IsRunning { get; private set; }

    /// <param name="seconds">0 for without an end.</param>
    public void Start(float horizontal, float vertical, float seconds)
    {
        IsRunning = horizontal != 0 || vertical != 0;
        if (!IsRunning) return;
        reach = new(horizontal, vertical);
        duration = seconds;
        time = 0;
    }

    /// <summary>Lets it grow weaker. Where nothing trembles, the next time it does so from the start.</summary>
    public void FadeOut(float seconds)
    {
        isFading = true;
        fadeDuration = seconds;
        fadeTime = 0;
    }

    public void CancelFadeOut() => isFading = false;

    /// <summary>How far from its place the thing is in this frame.</summary>
    public Vector2 Next()
    {
        if (!IsRunning) return Vector2.Zero;
        time += Clock.FrameTime;
        if (duration > 0 && time >= duration) IsRunning = false;
        var offset = new Vector2(Dice.Range(-reach.X, reach.X), Dice.Range(-reach.Y, reach.Y));
        if (!isFading) return offset;
        fadeTime += Clock.FrameTime;
        if (fadeTime < fadeDuration) return offset * (1 - fadeTime / fadeDuration);
        IsRunning = isFading = false;
        return Vector2.Zero;
    }
}

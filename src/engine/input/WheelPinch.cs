namespace Quorel.Engine;

/// <summary>
/// Turns the wheel into a pinch of two fingers, which is how the game's cameras zoom. The game counts a pinch only after
/// a frame in which it began, and only changes of distance between 0.1 % and 10 % of the screen's width a frame; so a
/// notch is spread over several frames, and the fingers never come nearer than 10 %: then their leaving isn't a change
/// that counts either.
/// </summary>
internal sealed class WheelPinch
{
    private const float PixelsPerNotch = 100;
    private const float Nearest = 0.12f * Screen.Width;
    private const float Farthest = 0.9f * Screen.Width;
    private const float SmallestCounted = 0.0011f * Screen.Width;
    private const float SmallestStep = 0.004f * Screen.Width;
    private const float LargestStep = 0.08f * Screen.Width;

    private float distance;
    private float pending;

    public bool IsActive { get; private set; }

    /// <param name="notches">Away from the player spreads the fingers, toward them brings them together.</param>
    public void Add(float notches) => pending += notches * PixelsPerNotch;

    /// <summary>Gives up what is left of the turn; the fingers leave in this frame.</summary>
    public void Stop() => pending = 0;

    public void Reset()
    {
        pending = 0;
        IsActive = false;
    }

    public void Advance(Span<Touch?> slots)
    {
        if (IsActive) Move(slots);
        else if (pending != 0) Begin(slots);
    }

    private void Begin(Span<Touch?> slots)
    {
        foreach (var slot in slots)
        {
            if (slot is null) continue;
            // Fingers on the screen are busy with something else.
            pending = 0;
            return;
        }
        distance = pending > 0 ? Nearest : Farthest;
        IsActive = true;
        Place(slots, TouchPhase.Began);
    }

    private void Move(Span<Touch?> slots)
    {
        // Large turns go faster, the last bit glides out.
        float size = MathF.Abs(pending);
        float step = size < 2 * SmallestStep ? size : Math.Clamp(size * 0.3f, SmallestStep, LargestStep);
        float next = distance + MathF.CopySign(step, pending);
        if (step < SmallestCounted || next is < Nearest or > Farthest)
        {
            // What doesn't fit between the fingers goes on with a fresh pair.
            if (step < SmallestCounted) pending = 0;
            IsActive = false;
            Place(slots, TouchPhase.Cancelled);
            return;
        }
        pending -= next - distance;
        distance = next;
        Place(slots, TouchPhase.Moved);
    }

    private void Place(Span<Touch?> slots, TouchPhase phase)
    {
        var half = new Vector2(distance / 2, 0);
        var centre = new Vector2(Screen.Width, Screen.Height) / 2;
        slots[0] = new Touch(0, phase, centre - half, IsWheel: true);
        slots[1] = new Touch(1, phase, centre + half, IsWheel: true);
    }
}

namespace Quorel.Engine;

/// <summary>A component that knows which size its object should have, for layouts and <see cref="FitContent"/>.</summary>
public interface IMeasured
{
    /// <param name="width">The width that it may take, if that is known; else infinite.</param>
    Vector2 Measure(float width = float.PositiveInfinity);
}

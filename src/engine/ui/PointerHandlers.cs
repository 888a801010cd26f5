namespace Quorel.Engine;

// What components implement to hear of fingers. An event goes to every component of the object that was hit, or else of its
// nearest ancestor that has one for it: always to one object alone. Components that are off hear nothing.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent pointer);
}

/// <summary>
/// Comes to the object that the finger went down on, wherever it is lifted, and when something else takes the touch.
/// </summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent pointer);
}

/// <summary>Comes when a finger went down and up on the same object, and nobody took the touch for a drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}

/// <summary>A finger came onto the object, also by going down on it.</summary>
public interface IPointerEnter
{
    void OnPointerEnter(PointerEvent pointer);
}

/// <summary>The finger left the object or the screen.</summary>
public interface IPointerExit
{
    void OnPointerExit(PointerEvent pointer);
}

/// <summary>A finger went down that may yet drag the object.</summary>
public interface IDragPrepare
{
    void OnDragPrepare(PointerEvent pointer);
}

/// <summary>A finger went down on the object and has now moved far enough to mean a drag.</summary>
public interface IDragBegin
{
    void OnDragBegin(PointerEvent pointer);
}

/// <summary>Comes in every frame of a drag in which the finger moved.</summary>
public interface IDragMove
{
    void OnDragMove(PointerEvent pointer);
}

public interface IDragEnd
{
    void OnDragEnd(PointerEvent pointer);
}

/// <summary>The wheel turned over the object.</summary>
public interface IWheelTurn
{
    /// <summary>Whether it could scroll at all; else the wheel means something to others.</summary>
    bool CanScroll { get; }

    /// <param name="notches">x to the right, y away from the player.</param>
    void OnWheelTurn(Vector2 notches);
}

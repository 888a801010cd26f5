namespace Quorel.Engine;

/// <summary>
/// Turns the touches of a frame into events for the user interface, before any step of the scene, and answers what lies under
/// a point of the screen.
/// </summary>
public static class PointerEvents
{
    /// <summary>Movement in screen pixels from which on a touch is a drag.</summary>
    private const float DragDistance = 10;

    private static readonly Finger?[] fingers = new Finger?[Input.Slots];
    private static readonly List<Component> handlers = [];
    private static readonly Func<Vector2, bool> scrollsAt = static point => FindScroller(point) is not null;

    /// <summary>
    /// Whether the latest touch was meant for something that is gone, as the second half of a double click. Such a touch may
    /// scroll, but it presses nothing.
    /// </summary>
    public static bool IsBelated { get; private set; }

    /// <summary>
    /// Everything under a point of the logical screen that catches touches, the front first. The list is used again by the
    /// next call.
    /// </summary>
    public static IReadOnlyList<Graphic> HitTest(Vector2 screenPoint) => PointerHits.Find(screenPoint, onlyFirst: false);

    /// <summary>The front object under a point of the logical screen that catches touches.</summary>
    public static SceneObject? Hit(Vector2 screenPoint) =>
        PointerHits.Find(screenPoint, onlyFirst: true) is [var first, ..] ? first.Object : null;

    internal static void Dispatch()
    {
        PointerHits.Forget();
        Input.ScrollsAt = scrollsAt;
        ScreenKeyboardBar.Refresh();
        LastClick.Watch();
        // What the player has moved or closed himself is no surprise to him.
        if (Input.Wheel != Vector2.Zero || Input.Pressed != Key.None) LastClick.Forget();
        foreach (var touch in Input.Touches)
        {
            // The right button lies where the left one does, and would press the same button again.
            if (!touch.IsWheel && !touch.IsRightButton) (fingers[touch.Finger] ??= new Finger(touch.Finger)).Follow(touch);
        }
        if (Input.Wheel != Vector2.Zero) FindScroller(Input.Pointer)?.OnWheelTurn(Input.Wheel);
    }

    /// <summary>Forgets all touches, for tests.</summary>
    internal static void Reset()
    {
        Array.Clear(fingers);
        LastClick.Forget();
        IsBelated = false;
    }

    /// <summary>The object, or its nearest ancestor, with a component that hears of something.</summary>
    private static SceneObject? FindHandler<T>(SceneObject? from) where T : class => FindListener<T>(from)?.Object;

    internal static Component? FindListener<T>(SceneObject? from) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
        {
            var components = at.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is T && components[i].IsLive) return components[i];
            }
        }
        return null;
    }

    private static IWheelTurn? FindScroller(Vector2 screenPoint)
    {
        for (var at = Hit(screenPoint); at is not null; at = at.Parent)
        {
            var components = at.Components;
            for (int i = 0; i < components.Count; i++)
            {
                if (components[i] is IWheelTurn { CanScroll: true } scroller && components[i].IsLive) return scroller;
            }
        }
        return null;
    }

    /// <summary>Calls every component of an object that hears of something, as far as the calls before leave it there.</summary>
    private static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> call) where T : class
    {
        if (!target.Exists()) return;
        int first = handlers.Count;
        var components = target.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is T) handlers.Add(components[i]);
        }
        int end = handlers.Count;
        for (int i = first; i < end; i++)
        {
            var component = handlers[i];
            if (!component.IsLive) continue;
            try
            {
                call((T)(object)component, pointer);
            }
            catch (Exception fault) when (Scene.Tolerates(fault))
            {
                Log.Error($"{component.GetType().Name} on {component.Object.Path}: {fault}");
            }
        }
        handlers.RemoveRange(first, end - first);
    }

    /// <summary>What one finger does from its coming down to its lifting.</summary>
    private sealed class Finger(int number)
    {
        private readonly PointerEvent pointer = new() { Finger = number };
        private SceneObject? underFinger, pressed, clicked, dragged;
        private Component? target;
        private int pressedAt;

        public void Follow(in Touch touch)
        {
            if (touch.Phase == TouchPhase.Began) Begin(touch.Position);
            else Move(touch);
            if (touch.IsOver) End(isLifted: touch.Phase == TouchPhase.Ended);
        }

        private void Begin(Vector2 position)
        {
            // A touch whose end got lost must not leave a button pressed.
            End(isLifted: false);
            pointer.Position = pointer.StartPosition = position;
            pointer.Delta = Vector2.Zero;
            Look();
            var hit = pointer.Hit;
            IsBelated = LastClick.IsBelated(position);
            (pressedAt, target) = (Clock.Frame, LastClick.FindTarget(position));
            dragged = FindHandler<IDragMove>(hit) ?? FindHandler<IDragBegin>(hit);
            Send<IDragPrepare>(dragged, pointer, static (h, p) => h.OnDragPrepare(p));
            if (IsBelated) return;
            pressed = FindHandler<IPointerUp>(hit);
            clicked = FindHandler<IPointerClick>(hit);
            Send<IPointerDown>(FindHandler<IPointerDown>(hit), pointer, static (h, p) => h.OnPointerDown(p));
        }

        private void Move(in Touch touch)
        {
            var delta = (touch.Position - pointer.Position) * Screen.UnitsPerPixel;
            // The frame of the lifting holds only the rest of the movement.
            if (!touch.IsOver || delta.LengthSquared() > pointer.Delta.LengthSquared()) pointer.Delta = delta;
            pointer.Position = touch.Position;
            Look();
            if (delta == Vector2.Zero) return;
            if (!pointer.IsDragging) BeginDrag();
            if (pointer.IsDragging) Send<IDragMove>(dragged, pointer, static (h, p) => h.OnDragMove(p));
        }

        private void BeginDrag()
        {
            if (!dragged.Exists() || Vector2.Distance(pointer.Position, pointer.StartPosition) < DragDistance) return;
            pointer.IsDragging = true;
            if (!dragged.Is(clicked)) clicked = null;
            if (!dragged.Is(pressed)) Release();
            Send<IDragBegin>(dragged, pointer, static (h, p) => h.OnDragBegin(p));
        }

        private void End(bool isLifted)
        {
            bool isClick = isLifted && clicked.Exists() && FindHandler<IPointerClick>(pointer.Hit).Is(clicked);
            if (isLifted) Remember();
            Release();
            if (isClick) Send<IPointerClick>(clicked, pointer, static (h, p) => h.OnPointerClick(p));
            if (pointer.IsDragging) Send<IDragEnd>(dragged, pointer, static (h, p) => h.OnDragEnd(p));
            pointer.IsDragging = false;
            target = null;
            pointer.Hit = clicked = dragged = null;
            Enter(null);
        }

        /// <summary>Takes note of a click. After a stroke, nobody goes on clicking.</summary>
        private void Remember()
        {
            if (pointer.IsDragging || !LastClick.IsNear(pointer.Position, pointer.StartPosition)) LastClick.Forget();
            else if (!IsBelated) LastClick.Set(pressedAt, pointer.Position, target);
        }

        private void Release()
        {
            var target = pressed;
            pressed = null;
            Send<IPointerUp>(target, pointer, static (h, p) => h.OnPointerUp(p));
        }

        private void Look()
        {
            var hits = PointerHits.Find(pointer.Position, onlyFirst: true);
            pointer.Hit = hits is [var first, ..] ? first.Object : null;
            pointer.WorldPosition = PointerHits.WorldPoint(hits, pointer.Position);
            Enter(FindHandler<IPointerEnter>(pointer.Hit) ?? FindHandler<IPointerExit>(pointer.Hit));
        }

        private void Enter(SceneObject? target)
        {
            if (ReferenceEquals(underFinger, target)) return;
            var left = underFinger;
            underFinger = target;
            Send<IPointerExit>(left, pointer, static (h, p) => h.OnPointerExit(p));
            Send<IPointerEnter>(target, pointer, static (h, p) => h.OnPointerEnter(p));
        }
    }
}

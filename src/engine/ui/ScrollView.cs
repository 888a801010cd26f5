namespace Quorel.Engine;

/// <summary>What becomes of content that was moved out of its view.</summary>
public enum ScrollMovement
{
    /// <summary>It gives way and glides back.</summary>
    Elastic,

    /// <summary>It stops at the edge.</summary>
    Clamped,

    /// <summary>It stays where it is, as endless lists need.</summary>
    Unrestricted,
}

/// <summary>
/// A window on something larger, which follows the finger, glides on and comes back. Whoever moves the content, the view tells of
/// it once a frame, after all steps.
/// </summary>
public sealed class ScrollView : Component, IDragPrepare, IDragBegin, IDragMove, IDragEnd, IWheelTurn
{
    /// <summary>Speed that is left after a second of gliding.</summary>
    private const float SpeedLeft = 0.135f;

    /// <summary>Part of the way back to the edge, and of the wheel's way, that a frame covers.</summary>
    private const float Ease = 0.35f;

    public SceneObject? Content;

    /// <summary>The rectangle in which the content is seen; the own one if none is named.</summary>
    public SceneObject? View;

    public bool Horizontal = true;
    public bool Vertical = true;
    public ScrollMovement Movement;

    /// <summary>Whether the content glides on after a drag.</summary>
    public bool Inertia = true;

    /// <summary>How far a notch of the wheel moves the content, in UI units.</summary>
    public float WheelStep = 60;

    public Scrollbar? HorizontalBar, VerticalBar;

    private Vector2 dragStart, contentStart, told, velocity, wheel;
    private SceneObject? toldContent;
    private bool isDragged;

    /// <summary>What the wheel has turned towards the next whole notch.</summary>
    private float partOfNotch;

    /// <summary>Hears once a frame that the content moved, with <see cref="NormalizedPosition"/>.</summary>
    public Action<Vector2>? Moved { get; set; }

    /// <summary>
    /// For a view of pages, which the wheel must not leave between two: hears of whole notches in place of the content, above 0
    /// towards the right or lower end.
    /// </summary>
    public Action<int>? PagesTurned { get; set; }

    /// <summary>Place of the content in its parent, relative to its anchors.</summary>
    public Vector2 ContentPosition
    {
        get => Content.Exists() ? Content.AddRect().AnchoredPosition : Vector2.Zero;
        set
        {
            if (Content.Exists()) Content.AddRect().AnchoredPosition = value;
        }
    }

    /// <summary>Which part is in view: (0, 0) is the lower left end, (1, 1) the upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (offset, room) = (Box(out var view).Min - view.Min, Room);
            return new(room.X > 0 ? -offset.X / room.X : 0, room.Y > 0 ? -offset.Y / room.Y : 1);
        }
        set => ContentPosition += (NormalizedPosition - value) * Room;
    }

    public bool CanScroll =>
        Content.Exists() && ((Horizontal && (Room.X > 0.5f || IsFree)) || (Vertical && (Room.Y > 0.5f || IsFree)));

    private bool IsFree => Movement == ScrollMovement.Unrestricted;

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>How much larger the content is than the view.</summary>
    private Vector2 Room
    {
        get
        {
            var content = Box(out var view);
            return content.Max - content.Min - (view.Max - view.Min);
        }
    }

    /// <summary>Ends gliding where it is.</summary>
    public void StopMovement() => velocity = wheel = Vector2.Zero;

    public void OnDragPrepare(PointerEvent pointer) => StopMovement();

    public void OnDragBegin(PointerEvent pointer)
    {
        isDragged = true;
        StopMovement();
        dragStart = ToView(pointer.WorldPosition);
        contentStart = ContentPosition;
    }

    public void OnDragMove(PointerEvent pointer)
    {
        if (!isDragged) return;
        Vector2 current = ContentPosition, finger = ToView(pointer.WorldPosition);
        // An axis that is switched on during the drag goes on from where the finger is then.
        var held = Vector2.One - Axes;
        dragStart += (finger - dragStart) * held;
        contentStart += (current - contentStart) * held;
        var wanted = contentStart + finger - dragStart;
        ContentPosition = current + (wanted - current) * Axes;
        if (IsFree) return;
        var outside = WayBack() * Axes;
        ContentPosition += Movement == ScrollMovement.Clamped ? outside : outside - GiveWay(outside);
    }

    public void OnDragEnd(PointerEvent pointer) => isDragged = false;

    public void OnWheelTurn(Vector2 notches)
    {
        velocity = Vector2.Zero;
        // A list that runs across follows the ordinary wheel too.
        if (!Vertical && notches.X == 0) notches = new(notches.Y, 0);
        if (PagesTurned is null) wheel += new Vector2(notches.X, -notches.Y) * WheelStep * Axes;
        else if (!isDragged) TurnPages(-(Vertical ? notches.Y : notches.X));
    }

    protected internal override void OnEnabled()
    {
        isDragged = false;
        StopMovement();
    }

    protected internal override void OnSettle()
    {
        if (!Content.Exists()) return;
        if (isDragged) Track();
        else Glide();
        ShowBars();
        var position = ContentPosition;
        if (position == told && Content.Is(toldContent)) return;
        bool isFirst = toldContent is null;
        (told, toldContent) = (position, Content);
        if (!isFirst) Moved?.Invoke(NormalizedPosition);
    }

    private void TurnPages(float notches)
    {
        partOfNotch = notches * partOfNotch < 0 ? notches : partOfNotch + notches;
        int pages = (int)partOfNotch;
        partOfNotch -= pages;
        if (pages != 0) PagesTurned!(pages);
    }

    /// <summary>Remembers how fast the finger moves the content.</summary>
    private void Track() => velocity = Vector2.Lerp(velocity, (ContentPosition - told) / Clock.FrameTime, 0.5f);

    private void Glide()
    {
        if (wheel != Vector2.Zero)
        {
            var step = wheel.Length() < 1 ? wheel : wheel * Ease;
            wheel -= step;
            ContentPosition += step;
            // The wheel never pulls beyond the edge.
            if (!IsFree && WayBack() * Axes is var back && back != Vector2.Zero)
            {
                ContentPosition += back;
                wheel = Vector2.Zero;
            }
            return;
        }
        if (!Inertia) velocity = Vector2.Zero;
        if (velocity != Vector2.Zero)
        {
            ContentPosition += velocity * Clock.FrameTime * Axes;
            velocity *= MathF.Pow(SpeedLeft, Clock.FrameTime);
            if (velocity.LengthSquared() < 25) velocity = Vector2.Zero;
        }
        if (IsFree) return;
        var outside = WayBack() * Axes;
        if (outside == Vector2.Zero) return;
        bool isThere = Movement == ScrollMovement.Clamped || outside.LengthSquared() < 0.25f;
        ContentPosition += isThere ? outside : outside * Ease;
        velocity *= isThere ? 0 : 0.5f;
    }

    /// <summary>The way by which the content must move to fill its view again.</summary>
    private Vector2 WayBack()
    {
        var content = Box(out var view);
        // Where the content is larger, it may lie anywhere between its two ends.
        Vector2 toMin = view.Min - content.Min, toMax = view.Max - content.Max;
        return Vector2.Min(toMin, Vector2.Zero) + Vector2.Max(toMax, Vector2.Zero);
    }

    /// <summary>
    /// The content in the view's coordinates. One that is smaller counts as large as the view, grown from its pivot.
    /// </summary>
    private (Vector2 Min, Vector2 Max) Box(out (Vector2 Min, Vector2 Max) view)
    {
        var viewObject = View ?? Object;
        var viewRect = viewObject.AddRect();
        view = (viewRect.Min, viewRect.Max);
        if (!Content.Exists()) return view;
        var rect = Content.AddRect();
        Vector2 min = rect.Min, max = rect.Max;
        // Not by the world: a window that pops up from nothing has no size there.
        for (var at = Content; at is not null && !ReferenceEquals(at, viewObject); at = at.Parent)
        {
            Vector2 scale = Flat.Of(at.LocalScale), place = Flat.Of(at.LocalPosition);
            (min, max) = (min * scale + place, max * scale + place);
        }
        var missing = Vector2.Max(view.Max - view.Min - (max - min), Vector2.Zero);
        return (min - missing * rect.Pivot, max + missing * (Vector2.One - rect.Pivot));
    }

    private Vector2 ToView(Vector2 worldPoint) =>
        Matrix3x2.Invert(Flat.PlaceOf(View ?? Object), out var toLocal) ? Vector2.Transform(worldPoint, toLocal) : worldPoint;

    /// <summary>How far content follows a finger that pulls it beyond the edge: ever less.</summary>
    private Vector2 GiveWay(Vector2 outside)
    {
        var size = Vector2.Max((View ?? Object).AddRect().Size, Vector2.One);
        return outside / (Vector2.One + Vector2.Abs(outside) * 2 / size);
    }

    private void ShowBars()
    {
        if (!HorizontalBar.Exists() && !VerticalBar.Exists()) return;
        var content = Box(out var view);
        var part = (view.Max - view.Min) / Vector2.Max(content.Max - content.Min, Vector2.One);
        var position = NormalizedPosition;
        if (HorizontalBar.Exists()) Show(HorizontalBar, position.X, part.X);
        if (VerticalBar.Exists()) Show(VerticalBar, position.Y, part.Y);
    }

    private void Show(Scrollbar bar, float value, float part)
    {
        bar.Changed ??= _ => NormalizedPosition = new(
            HorizontalBar.Exists() ? HorizontalBar.Value : NormalizedPosition.X,
            VerticalBar.Exists() ? VerticalBar.Value : NormalizedPosition.Y);
        bar.SetSilently(value, part);
        if (bar.ShownAtNeed.Exists()) bar.ShownAtNeed.IsActive = CanScroll;
    }
}

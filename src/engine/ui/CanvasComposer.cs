using System.Runtime.InteropServices;

namespace Quorel.Engine;

/// <summary>
/// Keeps a canvas's picture up to date: it looks for graphics that came, went, moved or changed, writes only those anew, and
/// deals the whole into batches again when their order may have changed.
/// </summary>
internal sealed class CanvasComposer(Canvas canvas)
{
    private readonly CanvasPicture picture = new();
    private readonly CanvasBatcher batcher = new();
    private readonly List<CanvasScope> scopes = [];
    private List<Graphic> graphics = [], previous = [];
    private int treeVersion = -1, switchVersion = -1, canvasVersion = -1, collection;

    /// <summary>Kept for the next packing, so that texts which come and go cost no memory.</summary>
    private CanvasVertex[] spare = [];
    private int usedVertices;

    /// <summary>Something moved and may now cover what is drawn after it; the indices no longer fit the graphics.</summary>
    private bool isMoved, isRecounted;

    /// <summary>The shown graphics from back to front.</summary>
    public List<Graphic> Collect()
    {
        if (treeVersion == SceneObject.TreeVersion && switchVersion == Graphic.SwitchVersion) return graphics;
        (treeVersion, switchVersion) = (SceneObject.TreeVersion, Graphic.SwitchVersion);
        (graphics, previous) = (previous, graphics);
        graphics.Clear();
        scopes.Clear();
        collection++;
        if (canvas.IsLive) Collect(canvas.Object, null);
        if (!CollectionsMarshal.AsSpan(graphics).SequenceEqual(CollectionsMarshal.AsSpan(previous))) isRecounted = true;
        foreach (var graphic in previous)
        {
            if (graphic.Place is var at && ReferenceEquals(at.Owner, this) && at.Collection != collection) at.Owner = null;
        }
        // What is gone must not be held in memory.
        previous.Clear();
        return graphics;
    }

    public CanvasPicture Refresh()
    {
        Collect();
        var place = Flat.PlaceOf(canvas.Object);
        foreach (var scope in scopes) scope.Refresh(place);
        bool canvasMoved = canvasVersion != canvas.Object.PlacementVersion;
        canvasVersion = canvas.Object.PlacementVersion;
        var toCanvas = place.IsIdentity || !Matrix3x2.Invert(place, out var inverse) ? Matrix3x2.Identity : inverse;
        foreach (var graphic in graphics)
        {
            var at = graphic.Place;
            if (at.IsStale || canvasMoved || at.PlacementVersion != graphic.Object.PlacementVersion
                || (at.Scope is { } scope && at.ScopeVersion != scope.Version)) Write(graphic, toCanvas);
        }
        if (isMoved || isRecounted) Arrange();
        return picture;
    }

    private void Collect(SceneObject item, CanvasScope? scope)
    {
        var components = item.Components;
        // Groups take in the graphics of their own object, other scopes only what lies below.
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is CanvasGroup { IsLive: true } group) scope = Enter(group, scope);
        }
        var below = scope;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { IsLive: true } graphic) Take(graphic, scope);
            else if (components[i] is CanvasScope { IsLive: true } own and not CanvasGroup) below = Enter(own, below);
        }
        var children = item.Children;
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].IsShown && children[i].Get<Canvas>() is not { IsLive: true }) Collect(children[i], below);
        }
    }

    private CanvasScope Enter(CanvasScope scope, CanvasScope? above)
    {
        scope.Above = above;
        scopes.Add(scope);
        return scope;
    }

    private void Take(Graphic graphic, CanvasScope? scope)
    {
        var at = graphic.Place;
        if (!ReferenceEquals(at.Owner, this))
        {
            at.Owner = this;
            at.First = at.Capacity = at.Count = 0;
            at.IsStale = true;
        }
        if (!ReferenceEquals(at.Scope, scope))
        {
            at.Scope = scope;
            at.IsStale = true;
        }
        at.Collection = collection;
        graphics.Add(graphic);
    }

    private void Write(Graphic graphic, in Matrix3x2 toCanvas)
    {
        var at = graphic.Place;
        var scope = at.Scope;
        var corners = graphic.Corners;
        at.IsStale = false;
        at.PlacementVersion = graphic.Object.PlacementVersion;
        at.ScopeVersion = scope?.Version ?? 0;

        float alpha = scope?.AlphaBelow ?? 1;
        int count = alpha > 0 ? corners.Length : 0;
        if (count > at.Capacity) Reserve(at, count);
        var place = Flat.PlaceOf(graphic.Object) * toCanvas;
        if (scope is not null) place.Translation += scope.ShiftBelow;
        if (graphic.KeepsToPixels) KeepToPixels(ref place);
        if (count > 0 && !Write(corners, place, alpha, picture.VertexArray.AsSpan(at.First, count), out at.Box)) count = 0;
        if (count > 0) picture.TellChange(at.First, count);

        var key = new BatchKey(graphic.Texture, graphic.Material, scope?.ClipBelow, scope?.MaskBelow);
        if (count != at.Count || !key.IsSame(at.Key)) isRecounted = true;
        at.Count = count;
        at.Key = key;
        isMoved = true;
    }

    /// <returns>Whether anything can be seen of it.</returns>
    private static bool Write(
        ReadOnlySpan<GraphicVertex> corners, in Matrix3x2 place, float alpha, Span<CanvasVertex> vertices, out Vector4 box)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        var colour = new Colour(float.NaN, 0, 0);
        uint bytes = 0, seen = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            ref readonly var corner = ref corners[i];
            var position = Vector2.Transform(corner.Position, place);
            min = Vector2.Min(min, position);
            max = Vector2.Max(max, position);
            if (corner.Colour != colour)
            {
                colour = corner.Colour;
                bytes = colour.WithAlpha(colour.A * alpha).ToBytes();
                seen |= bytes >> 24;
            }
            vertices[i] = new CanvasVertex { Position = position, UV = corner.UV, Colour = bytes };
        }
        box = new(min, max.X, max.Y);
        return seen != 0;
    }

    /// <summary>Moves a graphic by less than a pixel, so that its own pixels fall on those of the window.</summary>
    private static void KeepToPixels(ref Matrix3x2 place)
    {
        if (place.M11 != 1 || place.M22 != 1 || place.M12 != 0 || place.M21 != 0) return;
        float scale = Fonts.PixelsPerUnit;
        var corner = Canvas.Reference / 2;
        var pixel = (place.Translation + corner) * scale;
        place.Translation = new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) / scale - corner;
    }

    /// <summary>Finds a new stretch of vertices. The old one stays unused until all are packed anew.</summary>
    private void Reserve(CanvasPlace at, int count)
    {
        // Numbers that count up grow by a letter now and then.
        int capacity = count + count / 4 & ~3;
        capacity = Math.Max(capacity, count);
        at.Capacity = at.Count = 0;
        if (usedVertices + capacity > picture.VertexArray.Length) Pack(capacity);
        at.First = usedVertices;
        at.Capacity = capacity;
        usedVertices += capacity;
    }

    /// <summary>Moves all stretches together, into a larger array if need be.</summary>
    private void Pack(int room)
    {
        int needed = room;
        foreach (var graphic in graphics) needed += graphic.Place.Capacity;
        var from = picture.VertexArray;
        int length = Math.Max(from.Length, 256);
        while (needed > length / 4 * 3) length *= 2;
        var to = spare.Length == length ? spare : new CanvasVertex[length];
        usedVertices = 0;
        foreach (var graphic in graphics)
        {
            var at = graphic.Place;
            from.AsSpan(at.First, at.Count).CopyTo(to.AsSpan(usedVertices));
            at.First = usedVertices;
            usedVertices += at.Capacity;
        }
        picture.VertexArray = to;
        spare = from;
        picture.ForgetChanges();
        picture.TellChange(0, usedVertices);
        isRecounted = true;
    }

    /// <summary>Deals the graphics into batches and, if that changed anything, writes the indices anew.</summary>
    private void Arrange()
    {
        batcher.Begin();
        foreach (var graphic in graphics)
        {
            var at = graphic.Place;
            if (at.Count == 0) continue;
            int batch = batcher.Add(at.Key, at.Box, at.Count / 4 * 6);
            if (batch == at.Batch) continue;
            at.Batch = batch;
            isRecounted = true;
        }
        if (isRecounted) WriteIndices();
        isMoved = isRecounted = false;
    }

    private void WriteIndices()
    {
        int count = batcher.Finish(picture.BatchList);
        if (count > picture.IndexArray.Length) picture.IndexArray = new uint[Math.Max(count + count / 2, 256)];
        var indices = picture.IndexArray;
        foreach (var graphic in graphics)
        {
            var at = graphic.Place;
            if (at.Count == 0) continue;
            int next = batcher.Advance(at.Batch, at.Count / 4 * 6);
            for (int corner = at.First; corner < at.First + at.Count; corner += 4)
            {
                uint first = (uint)corner;
                indices[next++] = first;
                indices[next++] = first + 1;
                indices[next++] = first + 2;
                indices[next++] = first;
                indices[next++] = first + 2;
                indices[next++] = first + 3;
            }
        }
        picture.IndexCount = count;
        picture.IndexVersion++;
    }
}

/*
 * Checks the picture that a canvas makes of its tree: few batches without breaking the drawing
 * order, small updates, and the effects of groups and masks. Reading Canvas.Picture brings the
 * picture up to date, so each test changes the tree and reads it again, in places only for that
 * effect. DrawingOrder and Seen work back from the indices to what is really drawn, while IsSeen
 * asks a clip about single points.
 */
namespace Quorel.Tests.Engine;

public sealed class CanvasPictureTests : UITest
{
    /// <summary>
    /// Three textures, because images with different ones can't share a batch. That makes the
    /// batching try to reorder.
    /// </summary>
    private readonly Texture[] textures = [new("a", 8, 8), new("b", 8, 8), new("c", 8, 8)];

    /// <summary>However few the batches, nothing that lies over something else may be drawn before it.</summary>
    [Fact]
    public void OrderOfTheTreeHoldsWhereGraphicsOverlap()
    {
        // A fixed seed, so that a failure can be repeated.
        var random = new Random(7);
        var images = new List<RawImage>();
        for (int i = 0; i < 300; i++)
        {
            var place = Somewhere();
            var image = Box(Canvas.Object, "I", place.X, place.Y, random.Next(5, 90), random.Next(5, 90)).Add<RawImage>();
            image.Picture = textures[random.Next(3)];
            images.Add(image);
        }
        AssertOrder();
        // The order alone could be kept with a batch for each image. This limit makes sure that
        // the 300 are really gathered.
        Assert.True(Canvas.Picture.Batches.Length < 60);
        for (int round = 0; round < 20; round++)
        {
            for (int i = 0; i < 10; i++) images[random.Next(300)].Rect.AnchoredPosition = Somewhere();
            images[random.Next(300)].Object.SiblingIndex = random.Next(300);
            images[random.Next(300)].Enabled = random.Next(2) == 0;
            // Checked after each round, so that updates of an existing picture are tested and not
            // just its first making.
            AssertOrder();
        }

        // Some hang out of the screen.
        Vector2 Somewhere() => new(random.Next(-500, 500), random.Next(-280, 280));

        void AssertOrder()
        {
            // The order of the children is the order from back to front.
            var shown = Canvas.Object.Children.Select(static c => c.Get<RawImage>()!).Where(static i => i.Enabled).ToArray();
            var order = DrawingOrder();
            // Holds only while no two images share both place and size, as those two are the key
            // of the order.
            Assert.Equal(shown.Length, order.Count);
            for (int back = 0; back < shown.Length; back++)
            {
                for (int front = back + 1; front < shown.Length; front++)
                {
                    UIRect a = shown[back].Rect, b = shown[front].Rect;
                    // Twice the distance between the centres less both sizes, which is negative
                    // where the two overlap. With centres 30 apart and widths of 40 and 30 it is
                    // 60 - 70 = -10. Both axes must be negative, and images that only touch may be
                    // drawn in either order.
                    var gap = Vector2.Abs(a.AnchoredPosition - b.AnchoredPosition) * 2 - a.Size - b.Size;
                    if (gap is not { X: < 0, Y: < 0 }) continue;
                    Assert.True(order[(a.AnchoredPosition, a.Size)] < order[(b.AnchoredPosition, b.Size)]);
                }
            }
        }
    }

    [Fact]
    public void LikeThingsShareABatch()
    {
        for (int i = 0; i < 100; i++)
        {
            // Ten columns and ten rows whose cells touch without overlapping. Number 23 lies at (3
            // * 90 - 400, 2 * 50 - 230) = (-130, -130).
            var button = Area("Button", i % 10 * 90 - 400, i / 10 * 50 - 230, 90, 50);
            Box(button, "Text", 0, 0, 80, 40).Add<Text>().Value = "Row " + i;
        }
        // One batch holds the buttons and one the texts, which is allowed because no text reaches
        // a neighbouring button.
        Assert.Equal(2, Canvas.Picture.Batches.Length);

        // A text that slides over its neighbour's button needs a call of its own.
        Canvas.Object.Children[0].Get<Text>("Text")!.Rect.AnchoredPosition = new(60, 0);
        // The moved text must lie over its own button but under the next one, so the order becomes
        // buttons, this text, the covering button and the other texts.
        Assert.Equal(4, Canvas.Picture.Batches.Length);
    }

    [Fact]
    public void OnlyWhatChangedIsWritten()
    {
        var panel = Area("Panel", 0, 0, 200, 200);
        var text = Box(panel, "Text", 0, 0, 200, 50).Add<Text>();
        text.Value = "Hello";
        var other = Area("Other", 300, 0, 50, 50);
        var picture = Canvas.Picture;
        int version = picture.IndexVersion;
        // Empties the record of changes, so that what is found later comes from the steps below.
        picture.ForgetChanges();

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) _ = Canvas.Picture;
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.True(picture.ChangedVertices.IsEmpty);

        panel.LocalPosition = new(10, 0, 0);
        _ = Canvas.Picture;
        // Four corners for the panel and four for each of the five letters. "Other" did not move
        // and must not be counted.
        Assert.Equal(4 + 5 * 4, picture.ChangedVertices.ToArray().Sum(static c => c.Count));
        // Moving changes vertices only. The indices, and with them the order of drawing, stay as
        // they were.
        Assert.Equal(version, picture.IndexVersion);

        other.Destroy();
        // The panel and five letters are left, six quads of six indices each.
        Assert.Equal(6 * 6, Canvas.Picture.Indices.Length);
    }

    [Fact]
    public void GroupsFadeAndShiftAllBelow()
    {
        var group = Box(Canvas.Object, "Group", 0, 0, 100, 100).Add<CanvasGroup>();
        var button = Area("Button", 0, 0, 100, 40, group.Object);
        button.Add<Button>().PressedShift = new(0, -5);
        Area("Face", 0, 0, 10, 10, button);
        group.Alpha = 0.5f;
        // The highest byte of the colour is the opacity: 0.5 * 255 = 127.5, rounded up to 128.
        Assert.All(Seen(), static vertex => Assert.Equal(128u, vertex.Colour >> 24));

        Down(0, 0);
        // The button's own picture stays at -20 to 20. Only what lies below it shifts, so the face
        // goes from -5 to 5 down to -10 to 0.
        Assert.Equal([-20f, 20, -10, 0], Seen().Select(static vertex => vertex.Position.Y).Distinct());
        group.Alpha = 0;
        Assert.Empty(Seen());
    }

    [Fact]
    public void MasksCutTogether()
    {
        var outer = Box(Canvas.Object, "Outer", 100, 0, 200, 100);
        outer.Add<RectMask>();
        var inner = Box(outer, "Inner", 50, 0, 200, 50);
        inner.Add<RectMask>();
        // The scale has to count for the mask: doubled, it spans -50 to 350 and covers the outer
        // one, which spans 0 to 200. Undoubled it would begin at 50 and the point at x = 1 would
        // be cut.
        inner.LocalScale = new(2, 2, 1);
        Area("Row", 0, 0, 10, 10, inner);
        var clip = Assert.Single(Canvas.Picture.Batches.ToArray()).Clip!;
        Assert.Equal([false, true, true, false], new[] { -1f, 1, 199, 201 }.Select(x => IsSeen(clip, new(x, 0))));
        Assert.Equal([true, false], new[] { 49f, 51 }.Select(y => IsSeen(clip, new(100, y))));

        // Sliding a list costs no new batches.
        outer.LocalPosition = new(-100, 0, 0);
        // The clip is the same object with new values. Reading the picture here refreshes it, so
        // the points below must be asked after this line.
        Assert.Same(clip, Canvas.Picture.Batches[0].Clip);
        Assert.True(IsSeen(clip, new(-199, 0)) && !IsSeen(clip, new(1, 0)));

        var shape = Box(inner, "Shape", 0, 0, 40, 40);
        shape.Add<ShapeMask>().Sprite = new Sprite { Name = "s", Texture = textures[0], X = 2, Y = 4, Width = 4, Height = 4 };
        Area("Face", 0, 0, 80, 80, shape);
        var mask = Canvas.Picture.Batches[^1].Mask!;
        // The sprite's part of the texture as fractions, left and top before right and bottom: 2 /
        // 8, 4 / 8, 6 / 8 and 8 / 8.
        Assert.Equal(new Vector4(0.25f, 0.5f, 0.75f, 1), mask.Part);
        // The shape's centre is now at x = -50, and its half size of 20 is doubled by the inner
        // scale. Its upper left corner must become the origin of the mask.
        var corner = Vector2.Transform(new(-50 - 40, 40), mask.FromCanvas);
        Assert.True(Maths.IsNear(corner, Vector2.Zero));
    }

    private static bool IsSeen(CanvasClip clip, Vector2 point)
    {
        // FromCanvas puts the middle of the clip at the origin, so one comparison with the half
        // size covers both sides. A point on the very edge counts as cut.
        var inside = clip.HalfSize - Vector2.Abs(Vector2.Transform(point, clip.FromCanvas));
        return inside is { X: > 0, Y: > 0 };
    }

    private List<CanvasVertex> Seen()
    {
        var picture = Canvas.Picture;
        // Goes through the indices, because a vertex counts as seen only if something drawn uses
        // it. Distinct drops the corners that the two triangles of a quad share.
        return [.. picture.Indices.ToArray().Distinct().Select(index => picture.VertexArray[index])];
    }

    /// <summary>When each picture is drawn, by its place and size.</summary>
    private Dictionary<(Vector2 Place, Vector2 Size), int> DrawingOrder()
    {
        var picture = Canvas.Picture;
        var order = new Dictionary<(Vector2, Vector2), int>();
        // Each image is one quad of six indices, whose first and third name opposite corners. The
        // position in the index list serves as the rank, as later indices are drawn over earlier
        // ones.
        for (int i = 0; i < picture.Indices.Length; i += 6)
        {
            var min = picture.VertexArray[picture.Indices[i]].Position;
            var max = picture.VertexArray[picture.Indices[i + 2]].Position;
            order[((min + max) / 2, max - min)] = i;
        }
        return order;
    }
}

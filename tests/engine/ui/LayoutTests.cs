/*
 * Checks where rows, columns, grids and content-fitted boxes put their children after a frame, and
 * what scrolling costs. Children are placed by their pivot, in units from the middle of a parent
 * whose own pivot is central, so the expected numbers can be added up by hand. A layout does its
 * work during Frame, so a change shows in the positions only after the next one. The last two
 * tests guard the cost: no allocation once play is steady, and no drawing of text far outside the
 * view.
 */
namespace Quorel.Tests.Engine;

public sealed class LayoutTests : UITest
{
    [Fact]
    public void RowsAndColumnsLeaveOutWhatIsHidden()
    {
        var row = Box(Canvas.Object, "Row", 0, 0, 200, 100);
        var layout = row.Add<RowLayout>();
        layout.Spacing = 10;
        layout.Padding = new(5, 0, 5, 0);
        var a = Box(row, "A", 0, 0, 20, 20);
        Box(row, "Hidden", 0, 0, 50, 20).IsActive = false;
        var gone = Box(row, "Gone", 0, 0, 50, 20);
        var b = Box(row, "B", 0, 0, 30, 40);
        // With its pivot in the corner B is placed by its lower left, while A is placed by its
        // middle.
        b.Rect!.Pivot = Vector2.Zero;
        gone.Destroy();

        Frame();
        // The row starts at -100 + 5 = -95, so A's middle is at -85. B follows after 20 and a gap
        // of 10, at -65. The hidden and the destroyed box leave no gap either.
        Assert.Equal((-85, 40), Place(a));
        Assert.Equal((-65, 10), Place(b));

        layout.Align = Align.Centre;
        Frame();
        // 20 + 10 + 30 = 60 units are centred, so they start at -30 and A's middle lies at -20.
        Assert.Equal((-20, 0), Place(a));
        int version = a.PlacementVersion;
        Frame();
        // A layout with nothing new to do must not touch its children, or whatever watches this
        // version would work every frame.
        Assert.Equal(version, a.PlacementVersion);

        layout.Destroy();
        row.Add<ColumnLayout>().Align = Align.Bottom;
        Frame();
        // B's 40 units stand on the bottom at -50, and A's middle is 10 above them. Sideways both
        // are centred.
        Assert.Equal((0, 0), Place(a));
        Assert.Equal((-15, -50), Place(b));
    }

    [Theory]
    [InlineData(0, false, 60, 25)]
    [InlineData(2, false, -60, -25)]
    [InlineData(2, true, -60, 25)]
    public void GridFillsRowByRow(int columns, bool fromBottom, float x, float y)
    {
        // With 0 columns as many are used as fit: 3 * 50 + 2 * 10 = 170. The third cell then ends
        // the first row, while with two columns it begins the second.
        var grid = Box(Canvas.Object, "Grid", 0, 0, 170, 90).Add<GridLayout>();
        grid.CellSize = new(50, 40);
        grid.Spacing = new(10, 10);
        grid.Columns = columns;
        grid.FromBottom = fromBottom;
        for (int i = 0; i < 4; i++) Box(grid.Object, "Cell", 0, 0, 1, 1);
        Frame();
        Assert.Equal(4, grid.Count);
        Assert.Equal((x, y), Place(grid.Object.Children[2]));
        Assert.Equal(grid.CellSize, grid.Object.Children[2].Rect!.Size);
    }

    /// <summary>A bubble round a text that was set in this very frame: all sizes stand before the picture.</summary>
    [Fact]
    public void ContentDecidesFromTheInsideOut()
    {
        var bubble = Box(Canvas.Object, "Bubble", 0, 0, 1, 1);
        bubble.Add<Image>();
        bubble.Add<FitContent>();
        bubble.Add<ColumnLayout>().Padding = new(10);
        var text = Box(bubble, "Text", 0, 0, 1, 1).Add<Text>();
        text.Object.Add<FitContent>().LargestWidth = 100;
        text.Value = "パンのにおいがする";
        Frame();
        // Nine letters of 20 would take 180, so the text wraps at 100 into two lines. The bubble
        // can only be right if it is measured after the text.
        Assert.Equal(new Vector2(100, 2 * 20 * TextLayout.LineHeight), text.Rect.Size);
        Assert.Equal(text.Rect.Size + new Vector2(20), bubble.Rect!.Size);
        Assert.Equal((0, 0), Place(text.Object));
    }

    [Fact]
    public void SteadyPlayAllocatesNothing()
    {
        var row = Area("Row", 0, 0, 300, 50);
        row.Add<RowLayout>();
        for (int i = 0; i < 5; i++)
        {
            var text = Box(row, "Text", 0, 0, 10, 10).Add<Text>();
            text.Value = "Row";
            text.Object.Add<FitContent>();
        }
        var scroll = Area("List", 0, 0, 300, 200).Add<ScrollView>();
        scroll.Content = Area("Button", 0, 0, 300, 400, scroll.Object).Add<Button>().Object;
        // The finger stays down, so that a held pointer is part of what is measured.
        Down(0, 0);
        // Buffers and caches may grow during these frames; only what comes after them is counted.
        for (int i = 0; i < 200; i++) Play();

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++) Play();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Play()
        {
            Frames();
            // Moving the content makes each frame differ from the last, so an unchanged picture
            // can't hide an allocation.
            scroll.ContentPosition += Vector2.UnitY;
            _ = Canvas.Picture;
        }
    }

    [Fact]
    public void OnlyPagesInViewAreDrawn()
    {
        var scroll = Area("Terms", 0, 0, 300, 200).Add<ScrollView>();
        scroll.Content = Box(scroll.Object, "Content", 0, 0, 300, 10);
        scroll.Content.Rect!.Pivot = new(0.5f, 1);
        var panel = scroll.Object.Add<TextPanel>();
        panel.Pattern = Box(scroll.Content, "Pattern", 0, 0, 280, 50).Add<Text>();
        panel.Value = string.Concat(Enumerable.Repeat("一行め。\n", 2000));
        Frame();
        Assert.Equal(2000 * 20 * TextLayout.LineHeight, scroll.Content.Rect.Size.Y, 50f);
        // A letter takes six indices, so this allows 1800 letters out of the 8000 that can be seen
        // in the whole text.
        Assert.True(Canvas.Picture.Indices.Length < 3 * 600 * 6);
        int top = Canvas.Picture.Indices.Length;
        Assert.True(top > 0);
        scroll.NormalizedPosition = new(0, 0.4f);
        Frame();
        // Far down the text there must be about as much to draw as at the top: neither nothing nor
        // all that was passed.
        Assert.InRange(Canvas.Picture.Indices.Length, top / 2, top * 3);
    }

    private static (float X, float Y) Place(SceneObject item) =>
        (MathF.Round(item.LocalPosition.X, 2), MathF.Round(item.LocalPosition.Y, 2));
}

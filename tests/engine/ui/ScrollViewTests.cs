/*
 * Checks how a scroll view moves its content by code, finger, wheel and scrollbar, and what it
 * reports. The constructor sets up the same list for each test: content of 400 in a view of 100,
 * so ContentPosition.Y runs from 0 at the top to 300 at the end. The normalized position runs the
 * other way, from 1 at the top to 0 at the end. Corrections and reports come with the next frame,
 * so the tests call Frame between a change and its check.
 */
namespace Quorel.Tests.Engine;

public sealed class ScrollViewTests : UITest
{
    private readonly ScrollView scroll;
    private readonly List<Vector2> told = [];

    /// <summary>A view of 200 by 100 on a column of 100 by 400 that hangs from its top.</summary>
    public ScrollViewTests()
    {
        scroll = Area("List", 0, 0, 200, 100).Add<ScrollView>();
        scroll.Horizontal = false;
        scroll.Content = Box(scroll.Object, "Content", 0, 0, 100, 400);
        var rect = scroll.Content.Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        // The first frame settles the layout. Moved is attached after it, so the list of reports
        // starts with what the test itself does.
        Frame();
        scroll.Moved = told.Add;
    }

    [Theory]
    [InlineData(ScrollMovement.Clamped, 300)]
    [InlineData(ScrollMovement.Elastic, 300)]
    [InlineData(ScrollMovement.Unrestricted, 420)]
    public void ContentOutsideItsViewReturns(ScrollMovement movement, float rest)
    {
        scroll.Movement = movement;
        // 120 beyond the end at 300.
        scroll.ContentPosition = new(7, 420);
        Frame();
        float first = scroll.ContentPosition.Y;
        for (int i = 0; i < 30; i++) Frame();

        // Sideways it is not the view's business.
        Assert.Equal(new Vector2(7, rest), scroll.ContentPosition);
        // Only the elastic view is still on its way after one frame. The clamped one is back at
        // 300 at once, and the unrestricted one stays at 420.
        Assert.Equal(movement == ScrollMovement.Elastic, first > 300 && first < 420);
        // On its way back the elastic view must not tell the same position twice. The others have
        // one report each.
        Assert.Equal(movement == ScrollMovement.Elastic ? told.Distinct().Count() : 1, told.Count);
    }

    [Fact]
    public void EveryMovementIsToldOnceAFrame()
    {
        Frame();
        Assert.Empty(told);
        scroll.ContentPosition = new(0, 10);
        scroll.ContentPosition = new(0, 150);
        Frame();
        Frame();
        // Only the last of the two positions is told: 1 - 150 / 300 = 0.5. The second frame
        // brought no movement and so no report.
        Assert.Equal([new Vector2(0, 0.5f)], told);

        scroll.NormalizedPosition = new(0, 0);
        Assert.Equal(300, scroll.ContentPosition.Y, 3);

        // A position kept from a longer list must not leave a shorter one empty.
        scroll.Movement = ScrollMovement.Clamped;
        scroll.Content!.Rect!.Size = new(100, 50);
        Frame();
        // Content of 50 is shorter than the view of 100, so the top is the only place it may have.
        Assert.Equal(0, scroll.ContentPosition.Y, 3);
    }

    [Fact]
    public void FingerMovesAndThrowsTheContent()
    {
        int clicks = 0;
        Area("Row", 0, 0, 100, 400, scroll.Content).Add<Button>().Clicked = () => clicks++;

        Down(0, -40);
        MoveTo(30, -20);
        // The move that turns the touch into a drag sets the starting point and shifts nothing.
        // After it the content follows by 20 and 20, and the sideways part is ignored.
        Assert.Equal(new Vector2(0, 0), scroll.ContentPosition);
        MoveTo(30, 0);
        MoveTo(30, 20);
        Assert.Equal(new Vector2(0, 40), scroll.ContentPosition);
        Up(30, 20);
        Frame();
        float thrown = scroll.ContentPosition.Y;
        // One frame after the release the content has gone on by more than 10 units, with no
        // finger on it.
        Assert.True(thrown > 50);
        Assert.Equal(0, clicks);

        // The next touch holds it, and moves nothing by itself.
        Down(0, 0);
        thrown = scroll.ContentPosition.Y;
        Frame();
        Assert.Equal(thrown, scroll.ContentPosition.Y);
        Up(0, 0);
        // This finger never moved, so the button under it gets its click although the list was
        // flying.
        Assert.Equal(1, clicks);
    }

    /// <summary>An icon in a list holds it still until it knows that the finger doesn't want the icon.</summary>
    [Fact]
    public void HeldListGoesOnWithoutAJump()
    {
        scroll.Vertical = false;
        Down(0, -40);
        MoveTo(0, -10);
        scroll.Vertical = true;
        MoveTo(0, -5);
        // The 30 units covered while the list couldn't scroll are not made up for; only the 5
        // since then count.
        Assert.Equal(5, scroll.ContentPosition.Y, 3);
    }

    [Fact]
    public void WheelScrollsWhatItPointsAt()
    {
        // The mouse has to stand over the view first, because the wheel goes to whatever lies
        // under it.
        Devices.Move(Devices.Mouse, Pixel(0, 0));
        Frame();
        Devices.TurnWheel(new(0, -1), Pixel(0, 0));
        // The content glides to its new place over several frames, so the full step is checked
        // only at the end.
        for (int i = 0; i < 20; i++) Frame();
        Assert.Equal(scroll.WheelStep, scroll.ContentPosition.Y, 2);
        Assert.False(Input.ScrollsAt!(Pixel(300, 0)));

        // With nothing to scroll the wheel is free for the world's camera.
        scroll.Content!.Rect!.Size = new(100, 80);
        Assert.False(Input.ScrollsAt(Pixel(0, 0)));
    }

    /// <summary>A window that pops up starts at no size; its lists must not be thrown about by that.</summary>
    [Fact]
    public void SizeOfTheWindowPlaysNoPart()
    {
        scroll.Movement = ScrollMovement.Clamped;
        scroll.ContentPosition = new(0, 120);
        scroll.Object.LocalScale = Vector3.Zero;
        // At scale zero a size measured in world units would be nothing, and clamping against it
        // would lose the 120. The limits have to come from unscaled sizes.
        Frame();
        Assert.Equal(120, scroll.ContentPosition.Y);
    }

    [Fact]
    public void ScrollbarFollowsAndLeads()
    {
        var bar = scroll.VerticalBar = Area("Bar", 150, 0, 20, 100).Add<Scrollbar>();
        bar.Direction = Direction.BottomToTop;
        bar.Handle = Area("Bead", 0, 0, 20, 20, bar.Object);
        scroll.ContentPosition = new(0, 75);
        Frame();
        // The bar shows the normalized position, 1 - 75 / 300 = 0.75. Its handle stands at -50 +
        // 0.75 * 100 = 25.
        Assert.Equal(0.75f, bar.Value, 3);
        Assert.Equal(25, bar.Handle.LocalPosition.Y, 3);

        Tap(150, -25);
        // A tap at -25 sets the bar to 0.25, which is (1 - 0.25) * 300 = 225 for the content.
        Assert.Equal(225, scroll.ContentPosition.Y, 3);
    }

    [Fact]
    public void ScrollbarIsSeenOnlyWhileThereIsSomethingToScroll()
    {
        var bar = scroll.VerticalBar = Area("Bar", 150, 0, 20, 100).Add<Scrollbar>();
        // The bar hides its own object here, so coming back must work even from the inactive
        // state.
        bar.ShownAtNeed = bar.Object;
        var content = scroll.Content!.AddRect();
        var size = content.Size;
        content.Size = new(size.X, 10);
        Frame();
        Assert.False(bar.Object.IsActive);

        content.Size = size;
        Frame();
        Assert.True(bar.Object.IsActive);
    }
}

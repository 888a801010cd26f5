/*
 * Drives scrolling lists, grids and paged views by position, finger and wheel, and checks which
 * entries stand in the view afterwards. Scroller builds the view and its contents, on which Make
 * puts a table and ThreePages a paging controller. The callbacks that Make hands to Setup count
 * the cells in made and note in shown which entry each cell got last; Seen turns these notes into
 * a string of visible entries. A Touch is a frame of its own, so the tests can choose the movement
 * just before Lift.
 */
namespace Quorel.Tests.Game;

/// <summary>Lists that use their cells again: what is seen where, after any movement.</summary>
public sealed class TableViewTests : InterfaceTest
{
    private const int CellLength = 100;

    /// <summary>
    /// A cell is entered again whenever it gets another entry, so this keeps the latest entry of
    /// each cell, hidden ones included.
    /// </summary>
    private readonly Dictionary<SceneObject, int> shown = [];
    private int made;

    /// <param name="seen">The entries in the view, from its start on.</param>
    /// <param name="cells">How many cells there are for them.</param>
    [Theory]
    [InlineData(1000, 0, 0, "0 1 2", 4)]
    [InlineData(1000, 500, 0, "500 501 502", 4)]
    [InlineData(1000, 500, 730, "507 508 509 510", 4)]
    [InlineData(1000, 500, -730, "492 493 494 495", 4)]
    [InlineData(3, 2, 0, "0 1 2", 3)]
    [InlineData(0, 0, 0, "", 0)]
    public void CellsFollowTheView(int entries, int first, float scroll, string seen, int cells)
    {
        // A view of 300 shows three whole cells, or four when it stands between two, so four cells
        // are enough. Example: entry 500 starts at 50000; 730 further on, the view covers 50730 to
        // 51030 and cuts entries 507 and 510. Three entries fit as a whole, so asking for entry 2
        // moves nothing.
        var table = Make<UITableViewController>(300, vertical: true);
        table.SetData(entries, first);
        // In small steps and in one leap.
        float start = table.GetScrollPos();
        for (int i = 1; i <= 10; i++) table.SetScrollPos(start + scroll * i / 10);
        Assert.Equal((seen, cells), (Seen(table, 300), made));
        // The leap leads 20 cells further and back, so that no cell in the view can simply keep
        // its entry; made must not grow by it. Short lists don't leap.
        table.SetScrollPos(start + scroll + 20 * CellLength * (entries > 10 ? 1 : 0));
        table.SetScrollPos(start + scroll);
        Assert.Equal((seen, cells), (Seen(table, 300), made));
    }

    [Fact]
    public void AnEndlessListBeginsAgainBehindItsLastEntry()
    {
        var table = Make<UITableViewController>(300, vertical: false, t => t.mLoop = true);
        table.SetData(5, 3);
        Assert.Equal("3 4 0", Seen(table, 300));
        // A horizontal list runs forward into negative positions, so 400 more goes four entries
        // back: from 3 over 2, 1 and 0 to 4.
        table.SetScrollPos(table.GetScrollPos() + 400);
        Assert.Equal("4 0 1", Seen(table, 300));
        Assert.Equal((true, true), (table.IsArrowBackEnable(), table.IsArrowFrontEnable()));
        // What fits doesn't go round.
        table.SetData(3, 1);
        // Three cells of 100 fill the 300 exactly, so nothing goes round although mLoop is still
        // set.
        Assert.Equal(("0 1 2", false), (Seen(table, 300), table.IsArrowBackEnable()));
    }

    /// <param name="way">How far the finger draws the list, in ten frames.</param>
    /// <param name="last">Its movement in the last frame.</param>
    [Theory]
    [InlineData(-30, -1, 2)] // less than half a cell: back again
    [InlineData(-30, -6, 3)] // a stroke turns a page
    [InlineData(30, 6, 1)]
    [InlineData(-70, 1, 3)]
    [InlineData(-170, -1, 4)]
    [InlineData(400, 1, 0)] // never beyond the ends
    public void AfterADragTheChosenCellRestsInTheMiddle(float way, float last, int chosen)
    {
        // Entry 2 starts in the middle. Drawn by -171 the list stands at 3.71 and settles on 4;
        // drawn by -31 it falls back to 2. With a last movement of -6, a mere -36 is enough for 3.
        // Drawn by 401 it would come to -2.01 and is held at 0.
        var table = Make<UITableViewController>(300, vertical: false, static t => t.mPaging = t.mCentering = true);
        table.SetData(5, 2);
        Frame();
        Touch(0, 0);
        for (int i = 1; i <= 10; i++) Touch(way * i / 10, 0);
        Touch(way + last, 0);
        Lift(way + last, 0);
        Assert.True(table.IsMoving());
        for (int i = 0; i < 12; i++) Frame();
        Assert.Equal((false, chosen), (table.IsMoving(), table.GetNearIndex()));
        Assert.Equal(-chosen * CellLength, table.GetScrollPos(), 0.01f);
        Assert.Equal((chosen > 0, chosen < 4), (table.IsArrowBackEnable(), table.IsArrowFrontEnable()));
    }

    [Fact]
    public void AGridMovesWholeLinesAndHidesWhatLiesBehindTheLastEntry()
    {
        var table = Make<UITableViewMultiController>(200, vertical: true, static t => t.mStages = 3);
        table.SetData(7, 5);
        Assert.Equal("0 1 2 3 4 5", Seen(table, 200));

        table.SetData(20, 7);
        Assert.Equal("6 7 8 9 10 11", Seen(table, 200));
        table.SetPosSelectDataCenter();
        Assert.Equal("3 4 5 6 7 8 9 10 11", Seen(table, 200));
        table.SetScrollPos(500);
        Assert.Equal("15 16 17 18 19", Seen(table, 200));
        Assert.Equal(new Vector2(CellLength, -600), shown.Single(c => c.Value == 19).Key.AddRect().AnchoredPosition);
        table.SetScrollPos(0);
        Assert.Equal("0 1 2 3 4 5", Seen(table, 200));
    }

    [Fact]
    public void ScrollingAllocatesNothing()
    {
        var table = Make<UITableViewController>(300, vertical: true);
        // Empty callbacks replace those of Make, whose writing to the dictionary could allocate
        // and be counted.
        table.Setup((_, _) => { }, (_, _) => { });
        table.SetData(1000, 0);
        // The first 50 steps let cells be made and code be compiled before the count begins.
        for (int i = 0; i < 50; i++) table.SetScrollPos(i * 30);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 50; i < 500; i++) table.SetScrollPos(i * 30);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <param name="start">The page to which an arrow has turned before.</param>
    /// <param name="last">The finger's movement in its last frame.</param>
    [Theory]
    [InlineData(0, -80, -3, 0)]
    [InlineData(0, -80, -6, 1)]
    [InlineData(0, -120, 0, 1)]
    [InlineData(0, -900, -6, 2)]
    [InlineData(1, -80, -6, 2)]
    [InlineData(2, 120, 6, 1)]
    public void PagesTurnByHalfTheirWidthOrByAStroke(int start, float way, float last, int page)
    {
        // Half a page is 100. A way of 83 falls back although the earlier frames moved 8 each,
        // since only the last movement of 3 tells the speed; with 6 at the end, 86 turns the page.
        // 906 still stops at the last page.
        var paging = ThreePages<UIPagingScrollViewControllerX>(out var scroll);
        for (int i = 1; i <= start; i++) paging.SetPageIndexWithAnimation(i);
        for (int i = 0; i < 15; i++) Frame();
        Touch(0, 0);
        for (int i = 1; i <= 10; i++) Touch(way * i / 10, 0);
        Touch(way + last, 0);
        Lift(way + last, 0);
        for (int i = 0; i < 15; i++) Frame();
        Assert.Equal((page, -200f * page), (paging.GetPageIndex(), scroll.ContentPosition.X));
    }

    /// <param name="notches">What the wheel turns towards the player, frame after frame.</param>
    [Theory]
    [InlineData(1, -1f)]
    [InlineData(0, -0.4f)]
    [InlineData(1, -0.4f, -0.4f, -0.4f)]
    [InlineData(2, -1f, -1f)]
    [InlineData(1, -1f, -1f, -1f, -1f, 1f)] // nothing is saved up at the end
    public void ANotchOfTheWheelTurnsOnePage(int page, params float[] notches)
    {
        // Parts of a notch add up: three times 0.4 turns one page, a single 0.4 none. In the last
        // row two notches reach page 2, two more are dropped, and one back gives page 1.
        var across = ThreePages<UIPagingScrollViewControllerX>(out var scroll);
        Turn(1);
        Assert.Equal((page, -200f * page), (across.GetPageIndex(), scroll.ContentPosition.X));

        // This pager goes on when the wheel turns the other way, hence the reversed sense; its
        // pages are 100 high.
        var upwards = ThreePages<UIPagingScrollViewControllerY>(out scroll);
        Turn(-1);
        Assert.Equal((page, -100f * page), (upwards.GetPageIndex(), scroll.ContentPosition.Y));

        var table = Make<UITableViewController>(CellLength, vertical: false, static t => t.mPaging = true);
        table.SetData(3, 0);
        Turn(1);
        Assert.Equal((page, (float)-CellLength * page), (table.GetNearIndex(), table.GetScrollPos()));

        void Turn(int sense)
        {
            Devices.Move(Devices.Mouse, Pixel(0, 0));
            Frame();
            foreach (float notch in notches)
            {
                Devices.TurnWheel(new(0, notch * sense), Pixel(0, 0));
                Frame();
            }
            for (int i = 0; i < 15; i++) Frame();
        }
    }

    private static T ThreePages<T>(out ScrollView scroll) where T : UIPagingScrollViewController, new()
    {
        scroll = Scroller(200);
        scroll.Content!.Add<GridLayout>().CellSize = new(200, 100);
        for (int i = 0; i < 3; i++) SceneObject.Create($"Page{i}", scroll.Content).AddRect();
        scroll.Movement = ScrollMovement.Unrestricted;
        scroll.Vertical = typeof(T) == typeof(UIPagingScrollViewControllerY);
        scroll.Horizontal = !scroll.Vertical;
        var paging = scroll.Object.Add<T>();
        paging.Initialize();
        return paging;
    }

    private T Make<T>(float length, bool vertical, Action<T>? settings = null) where T : UITableViewBase, new()
    {
        var scroll = Scroller(length);
        var table = scroll.Object.Add<T>();
        var cell = SceneObject.Create("Cell", scroll.Object);
        cell.AddRect().Size = new(CellLength);
        cell.Rect!.AnchorMin = cell.Rect.AnchorMax = cell.Rect.Pivot = new(0, 1);
        table.mCellBase = cell;
        table.mDirection = vertical ? UITableViewBase.DIRECTION.VERTICAL : UITableViewBase.DIRECTION.HORIZONTAL;
        settings?.Invoke(table);
        // The settings stand before Initialize is called. Setup has to precede the first SetData,
        // or the cells made there would be missing from made and shown.
        table.Initialize();
        table.Setup((_, _) => made++, (index, item) => shown[item] = index);
        return table;
    }

    private static ScrollView Scroller(float length)
    {
        var scroll = Area(UIManager.GetMaskPanel(), "View", 0, 0, length, length).Add<ScrollView>();
        scroll.Content = SceneObject.Create("Scroll_Contents", scroll.Object);
        var rect = scroll.Content.AddRect();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);
        rect.Size = new(length);
        return scroll;
    }

    /// <summary>The entries of the cells that lie in the view, in order.</summary>
    private string Seen(UITableViewBase table, float length)
    {
        bool isVertical = table.mDirection == UITableViewBase.DIRECTION.VERTICAL;
        var scrolled = table.Get<ScrollView>()!.ContentPosition;
        var seen = new List<(float Line, float Slot, int Entry)>();
        foreach (var (cell, entry) in shown)
        {
            if (!cell.Exists() || !cell.IsActive) continue;
            var place = cell.AddRect().AnchoredPosition;
            // Line is the distance from the start of the view in the direction of scrolling. Entry
            // 507 at y -50700, with the contents at 50730, gives -30. This relies on cells and
            // contents being anchored at their top left corner.
            var (line, slot) = isVertical ? (-place.Y - scrolled.Y, place.X) : (place.X + scrolled.X, -place.Y);
            // Both limits are open, so a cell that only touches an edge isn't seen.
            if (line > -CellLength && line < length) seen.Add((line, slot, entry));
        }
        return string.Join(' ', seen.Order().Select(static c => c.Entry));
    }
}

/*
 * Plays touches on an icon in a scrolling list and checks whether they mean a tap, a hold, a
 * scroll or a pick, and then where a picked icon would be dropped. The constructor builds the
 * list, the icon, its hidden copy and a small panel. Source and Panel write words into one shared
 * list, so the order of the reactions can be read from it. The last test is about neighbours of
 * this: areas that keep touches off the world, and children sorted by index.
 */
namespace Quorel.Tests.Game;

/// <summary>Icons that are tapped, held, scrolled with their list, or picked up and dropped. Distances are in UI units.</summary>
public sealed class DragAndDropTests : InterfaceTest
{
    private readonly List<string> told = [];
    private readonly ScrollView list;
    private readonly Source source;
    private readonly SceneObject copy;
    private readonly Panel panel;

    public DragAndDropTests()
    {
        list = Area(UIManager.GetMaskPanel(), "List", 0, 0, 400, 100).Add<ScrollView>();
        var icon = Area(list.Object, "Icon", 0, 0, 80, 80);
        copy = Area(icon, "Copy", 0, 0, 80, 80);
        // The copy travels under the finger and must not catch the touches itself.
        copy.Get<Image>()!.CatchesPointers = false;
        copy.IsActive = false;
        panel = Area(icon, "Panel", 0, 0, 80, 80).Add<Panel>();
        source = icon.Add<Source>();
        source.Initialize();
        source.Tell(told);
        source.SetDraggingObject(copy);
        source.SetParentObject(icon);
        source.SetScrollRect(list);
        source.SetStatusMiniController(panel);
        // Has to be set before a finger is held on the icon, as SetActive() writes to this list
        // without a check for null.
        panel.Told = told;
    }

    /// <param name="isOnlyUp">Whether the icon may be picked up by an upward movement alone.</param>
    /// <param name="frames">How long the finger stays before it moves.</param>
    /// <param name="length">Of what the list shows; there is room for 400.</param>
    [Theory]
    [InlineData(false, 3, 0, 0, "tap rest")]
    [InlineData(false, 20, 0, 0, "panel rest")]
    [InlineData(false, 3, 15, 10, "tap rest")]
    [InlineData(false, 3, 30, 0, "pick rest")]
    [InlineData(true, 3, 0, 30, "pick rest")]
    [InlineData(true, 3, 30, 5, "rest")] // along the list: it scrolls
    [InlineData(true, 3, 0, -30, "rest")] // the other way: it may scroll as well
    [InlineData(true, 3, 30, 5, "pick rest", 400)] // nothing to scroll
    public void WhatAFingerMeans(bool isOnlyUp, int frames, float x, float y, string expected, float length = 800)
    {
        list.Content = SceneObject.Create("Icons", list.Object);
        // The list is 400 wide: a content of 800 can scroll, one of 400 can't, and then a sideways
        // movement picks the icon up even if only upward ones should.
        list.Content.AddRect().Size = new(length, 80);
        source.SetEnable(true);
        source.SetDraggedOnlyUp(isOnlyUp);
        for (int i = 0; i < frames; i++) Touch(0, 0);
        // While the finger rests on the icon the list is held still, until it is clear whether the
        // movement belongs to the icon or to the list.
        Assert.False(list.Horizontal);
        // A movement of (15, 10), about 18 units, is still a tap, while 30 units pick the icon up.
        Touch(x, y);
        Touch(x, y);
        Lift(x, y);
        Frame();
        Frame();
        Assert.Equal(expected, string.Join(' ', told));
        // However the touch ends, the list can scroll again and the copy is hidden.
        Assert.Equal((true, false), (list.Horizontal, copy.IsActive));
    }

    [Fact]
    public void ThePlaceUnderTheCopyIsChosenAndTheFirstOneWins()
    {
        source.SetEnable(true);
        var drops = SceneObject.Create("Drops").Add<UIDropManagerBase>();
        drops.Initialize();
        // The areas are registered in this order and get the indices 0, 1 and 2. The disabled one
        // is the largest and contains every point tried below, so it would win each time if it
        // were asked.
        UIDropControllerBase off = Drop(150, 100, 400), first = Drop(150, 100, 100), second = Drop(180, 100, 100);
        off.Enabled = false;
        // The picture hangs below the point by which it is held.
        copy.AddRect().Pivot = new(0.5f, 1);

        Touch(0, 0);
        Touch(0, 0);
        Touch(170, 40);
        Touch(170, 40);
        Touch(170, 40);
        Assert.True(source.IsPicked());
        Assert.Same(UIManager.GetMaskPanel(1), copy.Parent);
        // The copy is held 64 above the finger. Its picture, 80 high, hangs from there, so its
        // middle is at (170, 64). That lies in both small areas, and the one registered first
        // wins. The finger itself, at 40, is below both, as they begin at 50.
        Assert.Equal(0, Vector3.Distance(new(170, 104, 0), copy.LocalPosition), 0.01f);
        drops.CheckSelected();
        Assert.Equal((1, true, false), (drops.GetSelectedIndex(), IsLit(first), IsLit(second)));

        // The middle is now at 215, past the right edge of the first area at 200 but within the
        // second, which ends at 230.
        Touch(215, 40);
        drops.CheckSelected();
        Assert.Equal((2, false, true), (drops.GetSelectedIndex(), IsLit(first), IsLit(second)));

        // The middle is at 144, just under the upper edge at 150, while the point by which the
        // copy is held, 184, is already outside.
        Touch(215, 120);
        drops.CheckSelected();
        Assert.Equal(2, drops.GetSelectedIndex());

        Touch(215, -80);
        drops.CheckSelected();
        Assert.Equal((-1, false), (drops.GetSelectedIndex(), IsLit(second)));

        UIDropControllerBase Drop(float x, float y, float size)
        {
            var area = Area(UIManager.GetMaskPanel(), "Drop", x, y, size, size);
            area.Get<Image>()!.CatchesPointers = false;
            var drop = area.Add<UIDropControllerBase>();
            drop.SetDropAreaObject(SceneObject.Create("Light", area));
            drop.SetWait();
            drops.AddListDropController(drop, area);
            return drop;
        }

        static bool IsLit(UIDropControllerBase drop) => drop.Object.Find("Light")!.IsActive;
    }

    [Fact]
    [Provokes("Sibling Index")]
    public void AreasOfTheInterfaceKeepTouchesOffTheWorldAndSortTheirChildren()
    {
        Area(UIManager.GetMaskPanel(), "Bar", 0, 200, 100, 40).Add<UIPreventTouch>();
        var ghost = Area(UIManager.GetMaskPanel(), "Ghost", 0, 200, 100, 40);
        ghost.Add<UIIgnoreTouch>();
        Touch(200, -200);
        Assert.False(UIManager.TryPreventRaycastUiDown());
        // The ghost was added later at the same place as the bar, yet the bar must still be found
        // beneath it.
        Touch(0, 200);
        Assert.True(UIManager.TryPreventRaycastUiDown());

        Template("Test/Parent", """
            <object name="Parent">
              <object name="a"><UISiblingIndex mSiblingIndex="2"/></object>
              <object name="b"><UISiblingIndex/></object>
              <object name="c"><UISiblingIndex mSiblingIndex="2"/></object>
            </object>
            """);
        var parent = Scene.Instantiate(Assets.Load<SceneObject>("Test/Parent")!);
        Frame();
        // a and c share the index 2 and keep the order in which they were written; b, with no
        // index given, comes before them.
        Assert.Equal("b a c", Order());
        parent.Get<UISiblingIndex>("c")!.mSiblingIndex = 1;
        Frame();
        Assert.Equal("b c a", Order());
        SceneObject.Create("d", parent);
        // With 9, b would go to the end. It stays first because d has no index component: the
        // error is reported and nothing is sorted.
        parent.Get<UISiblingIndex>("b")!.mSiblingIndex = 9;
        Frame();
        Assert.Equal(("b c a d", "Error:d: Sibling Index が設定されていません."), (Order(), LastError));

        string Order() => string.Join(' ', parent.Children.Select(static c => c.Name));
    }

    /// <summary>
    /// Fills the base class's hooks with words, so that a test can read which of them ran and in
    /// what order.
    /// </summary>
    private sealed class Source : UIDragControllerBase
    {
        public void Tell(List<string> told)
        {
            mFuncTouch = () => told.Add("tap");
            mFuncPicked = () => told.Add("pick");
            mFuncWait = () => told.Add("rest");
        }
    }

    private sealed class Panel : UIStatusMiniControllerBase
    {
        public List<string>? Told { get; set; }

        /// <summary>
        /// Writes a word where a real panel would show itself; it appears only when the finger has
        /// stayed long enough.
        /// </summary>
        public override void SetActive() => Told!.Add("panel");
    }
}

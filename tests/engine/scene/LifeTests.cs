/*
 * Pins down the order in which components are told of creation, showing, stepping, hiding and
 * removal, and how copying, destroying and routines fit into it. Scribe components write each call
 * they get, with their object's name, into one shared list, which the tests compare with the
 * expected sequence. Tests that look at a single moment clear the list just before it, since the
 * calls of the set-up are in there as well. The last test uses Still instead, which writes
 * nothing, to measure allocations.
 */
using System.Collections;

namespace Quorel.Tests.Engine;

/// <summary>The life of objects and components within a frame, on which every window rests.</summary>
public sealed class LifeTests : SceneTest
{
    /// <summary>
    /// Static so that each Scribe can reach it without a reference to the test. That works because
    /// xUnit runs the tests of one class one after another.
    /// </summary>
    private static readonly List<string> calls = [];

    /// <summary>
    /// xUnit makes a new instance for each test, so this empties the shared list every time.
    /// </summary>
    public LifeTests() => calls.Clear();

    [Fact]
    public void WhatAFrameCreatesStartsInItAndStepsFromTheNext()
    {
        var maker = SceneObject.Create("maker").Add<Scribe>();
        Frames();
        calls.Clear();
        maker.DoInStep = () => SceneObject.Create("made").Add<Scribe>();
        Frames();
        // The new object is created, enabled and started in the middle of its maker's step. It
        // still takes part in the late round of that frame, but its first step has to wait for the
        // next.
        Assert.Equal(["maker step", "made created", "made enabled", "made start", "maker late", "made late"], calls);
        calls.Clear();
        Frames();
        Assert.Equal(["maker step", "made step", "maker late", "made late"], calls);
    }

    [Fact]
    public void CreationRunsFromTheTopDownAlsoOnHiddenObjects()
    {
        var template = new SceneObject("top");
        template.Add<Scribe>();
        var hidden = new SceneObject("hidden") { IsActive = false };
        hidden.Add<Scribe>();
        template.AddChild(hidden);
        // Building a template with new makes no calls. They begin with Instantiate.
        Assert.Empty(calls);

        var copy = Scene.Instantiate(template);
        // Every object of the copy is created before any is enabled. The hidden one is created
        // too, but is enabled only when it is shown.
        Assert.Equal(["top created", "hidden created", "top enabled"], calls);
        calls.Clear();
        copy.Find("hidden")!.IsActive = true;
        Assert.Equal(["hidden enabled"], calls);
        copy.IsActive = false;
        // The list was not cleared after showing the child, so its first entry is still there.
        // Hiding the parent disables from the top down.
        Assert.Equal(["hidden enabled", "top disabled", "hidden disabled"], calls);
    }

    [Fact]
    public void ShownAgainInAFrameItStepsFromTheNext()
    {
        var made = SceneObject.Create("it");
        made.Add<Scribe>();
        // Gets creation and start out of the way, so that only the effects of the switching are
        // left to see.
        Frames(2);
        calls.Clear();
        var switcher = SceneObject.Create("switcher");
        Clock.Advance();
        // Runs the frame by hand instead of through Frames, to hide and show the object inside it.
        // The step is lost for this frame, while the late call still comes.
        Scene.Step(() =>
        {
            made.IsActive = false;
            made.IsActive = true;
        });
        Assert.Equal(["it disabled", "it enabled", "it late"], calls);
    }

    [Fact]
    public void DestroyedCountsAsNoneAtOnce()
    {
        var parent = SceneObject.Create("parent");
        var child = SceneObject.Create("child", parent);
        var scribe = child.Add<Scribe>();
        scribe.Note = "kept";
        calls.Clear();
        child.Destroy();
        // Destroying twice must not repeat the calls, which the list below shows.
        child.Destroy();

        Assert.Equal(["child disabled", "child removed"], calls);
        Assert.False(child.Exists());
        Assert.False(scribe.Exists());
        Assert.Empty(parent.Children);
        Assert.Null(parent.Find("child"));
        Assert.Null(Scene.Find("child"));
        // The C# object outlives its place in the scene: Exists is false, but its fields can still
        // be read.
        Assert.Equal("kept", scribe.Note);

        SceneObject.Create("a", parent);
        SceneObject.Create("b", parent);
        var kept = SceneObject.Create("kept", parent);
        SceneObject.Create("c", parent);
        // Children are destroyed while the list is being walked. The loop must neither fail nor
        // skip one, or more than "kept" would be left.
        foreach (var each in parent.Children)
        {
            if (!each.Is(kept)) each.Destroy();
        }
        Assert.Equal(["kept"], parent.Children.Select(static c => c.Name));
    }

    [Fact]
    public void AnObjectThatDestroysItselfWhileItIsMadeNeverBecomesLive()
    {
        var template = new SceneObject("suicidal");
        // The action is copied along with the template and gets the component it runs on, so it
        // destroys the copy and not the template.
        template.Add<Scribe>().DoInCreated = scribe => scribe.Object.Destroy();
        var copy = Scene.Instantiate(template);
        Frames(2);
        Assert.False(copy.Exists());
        Assert.DoesNotContain(calls, call => call.EndsWith("enabled") || call.EndsWith("step"));
    }

    [Fact]
    public void OrderNumbersComeBeforeAge()
    {
        SceneObject.Create("elder").Add<Scribe>();
        // Made after "elder" but stepped before it, because its Order of -2 comes first. Among
        // equal orders the older one goes first, which "younger" shows.
        SceneObject.Create("first").Add<Early>();
        Frames();
        calls.Clear();
        SceneObject.Create("younger").Add<Scribe>();
        Frames();
        Assert.Equal(["first step", "elder step", "younger step"], calls.Where(c => c.EndsWith("step")));
    }

    [Fact]
    public void CopiesKeepSettingsAndTurnInnerReferences()
    {
        var template = new SceneObject("window");
        var button = new SceneObject("button");
        template.AddChild(button);
        var outside = SceneObject.Create("outside");
        var scribe = template.Add<Scribe>();
        // One target lies inside the template and one outside. In the copy the first must point to
        // the copied button, while the second stays the same object.
        scribe.Targets = [button, outside];
        scribe.Friend = button.Add<Scribe>();
        scribe.Note = "hello";

        var copy = Scene.Instantiate(template).Get<Scribe>()!;
        Assert.Equal("hello", copy.Note);
        Assert.Same(copy.Object.Find("button"), copy.Targets[0]);
        Assert.Same(outside, copy.Targets[1]);
        Assert.Same(copy.Object.Find("button")!.Get<Scribe>(), copy.Friend);
        // The copy needs an array of its own. If it shared this one, turning the reference would
        // have changed the template as well.
        Assert.Same(button, scribe.Targets[0]);
    }

    [Fact]
    public void RoutinesRunTheirFirstStretchAtOnceAndTheirLastWordOnce()
    {
        var owner = SceneObject.Create("owner").Add<Scribe>();
        owner.StartRoutine(Steps());
        // Skips "owner created" and "owner enabled". "one" is there before any frame has run, as
        // StartRoutine runs up to the first yield.
        Assert.Equal(["one"], calls.Skip(2));
        Frames();
        Assert.Equal(["one", "two"], calls.Where(c => !c.StartsWith("owner")));
        Frames(16);
        Assert.Equal(["one", "two", "inner", "three", "finally"], calls.Where(c => !c.StartsWith("owner")));

        IEnumerator Steps()
        {
            try
            {
                calls.Add("one");
                yield return null;
                calls.Add("two");
                yield return Inner();
                yield return Wait.Seconds(0.4f);
                // Destroying the owner does not cut off the stretch that is running, so "three" is
                // still written. The routine ends at the next yield, and "never" is not reached.
                owner.Object.Destroy();
                calls.Add("three");
                yield return Inner();
                calls.Add("never");
            }
            finally
            {
                // An iterator left waiting at a yield runs its finally block only when it is
                // disposed, so this entry shows that the engine disposes the routines of destroyed
                // owners.
                calls.Add("finally");
            }
        }

        static IEnumerator Inner()
        {
            // Waits before it writes, so the second Inner, dropped with its owner, leaves no
            // trace.
            yield return null;
            calls.Add("inner");
        }
    }

    [Fact]
    public void SteadyFramesAllocateNothing()
    {
        for (int i = 0; i < 100; i++) SceneObject.Create("still").Add<Still>();
        // Warms up first, so that one-time costs such as compiling methods and growing lists are
        // not counted.
        Frames(60);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(60);
        // Leaves 64 bytes a frame, 3840 in all. Even one tiny object for each of the 100
        // components in every frame would go far beyond that.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 60 * 64);
    }

    private class Scribe : Component
    {
        public string Note = "";
        public SceneObject[] Targets = [];
        public Scribe? Friend;
        /// <summary>
        /// Gets the component as an argument because a copy runs the same action as its template.
        /// </summary>
        public Action<Scribe>? DoInCreated;
        public Action? DoInStep;

        protected internal override void OnCreated()
        {
            Say("created");
            DoInCreated?.Invoke(this);
        }

        protected internal override void OnEnabled() => Say("enabled");

        protected internal override void OnStart() => Say("start");

        protected internal override void OnStep()
        {
            Say("step");
            DoInStep?.Invoke();
            // Cleared after the call so that the action runs in one step only. Otherwise "maker"
            // would create another object in each frame.
            DoInStep = null;
        }

        protected internal override void OnLateStep() => Say("late");

        protected internal override void OnDisabled() => Say("disabled");

        protected internal override void OnRemoved() => Say("removed");

        private void Say(string what) => calls.Add($"{Object.Name} {what}");
    }

    private sealed class Early : Scribe
    {
        protected internal override int Order => -2;
    }

    /// <summary>
    /// Moves its object in each step to give the frames real work, without building strings as
    /// Scribe does.
    /// </summary>
    private sealed class Still : Component
    {
        protected internal override void OnStep() => Object.LocalPosition += Vector3.UnitX;
    }
}

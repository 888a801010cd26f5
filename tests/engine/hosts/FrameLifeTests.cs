/*
 * Plays taps through a HeadlessHost and checks the order in which components are called. A tap on
 * Desk/Button creates a Window, whose first step creates a Guest, whose routine destroys it a
 * frame later. Each of them writes its calls through Scribe into the static list calls, which the
 * constructor clears and the test compares frame by frame.
 */
using System.Collections;

namespace Quorel.Tests.Engine;

/// <summary>A player's tap on its way through a whole frame of the host.</summary>
public sealed class FrameLifeTests : IDisposable
{
    /// <summary>
    /// Static, since the components are made by the scene and have no way to the test instance.
    /// </summary>
    private static readonly List<string> calls = [];

    private readonly HeadlessHost host = new();

    public FrameLifeTests()
    {
        calls.Clear();
        var desk = SceneObject.Create("Desk");
        desk.Add<Canvas>();
        var button = SceneObject.Create("Button", desk);
        button.AddRect().Size = new(160, 64);
        button.Add<Image>();
        button.Add<Button>().Clicked = () => SceneObject.Create("Window").Add<ClosesOnTap>();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void NothingStepsInTheFrameThatMadeIt()
    {
        host.Tap("Desk/Button");

        // The window starts, animates and has its late step in the frame of the tap, but no step.
        // So it doesn't see the end of the tap that opened it, which would close it again.
        Assert.Equal(
            ["Window start", "Window animate", "Window late"],
            calls);
        calls.Clear();
        host.Step();
        Assert.Equal(
            ["Window step", "Guest start", "Window animate", "Guest animate", "Window late", "Guest late"],
            calls);
        calls.Clear();
        host.Step();
        // The routine runs on to its next yield after Destroy, hence leaves. Then it is disposed
        // with its owner, which runs the finally block but not the line after the yield. The guest
        // gets no further calls in this frame.
        Assert.Equal(
            ["Window step", "Guest step", "Guest leaves", "Guest finally", "Window animate", "Window late"],
            calls);
        Assert.Null(Scene.Find("Guest"));

        host.Tap(100, 100);
        Assert.Null(Scene.Find("Window"));
    }

    [Fact]
    public void ATapMeetsWhatIsThereOrSaysWhyItCannot()
    {
        Assert.Throws<PlayingException>(() => host.Tap("Desk/Missing"));
        // Made after the button under the same parent, the cover lies over it and takes its taps.
        var cover = SceneObject.Create("Cover", Scene.Find("Desk"));
        cover.AddRect().Size = Canvas.Reference;
        cover.Add<Image>();
        Assert.Contains("covered by Desk/Cover", Assert.Throws<PlayingException>(() => host.Tap("Desk/Button")).Message);

        // The image stays visible but lets the tap through. The button is then found by its name
        // alone, without a path.
        cover.Get<Image>()!.CatchesPointers = false;
        host.Tap("Button");
        Assert.NotNull(Scene.Find("Window"));
    }

    private class Scribe : Component
    {
        protected internal override void OnStart() => Note("start");

        protected internal override void OnStep() => Note("step");

        protected internal override void OnAnimate() => Note("animate");

        protected internal override void OnLateStep() => Note("late");

        protected void Note(string call) => calls.Add($"{Object.Name} {call}");
    }

    /// <summary>Like a window that any tap closes; it must not see the one that opened it.</summary>
    private sealed class ClosesOnTap : Scribe
    {
        private bool hasGuest;

        protected internal override void OnStep()
        {
            base.OnStep();
            // The flag keeps this to one guest; otherwise each step would make another.
            if (!hasGuest) SceneObject.Create("Guest").Add<Guest>();
            hasGuest = true;
            foreach (var touch in Input.Touches)
            {
                if (touch.Phase == TouchPhase.Ended) Object.Destroy();
            }
        }
    }

    /// <summary>Leaves by a routine that ends its own owner.</summary>
    private sealed class Guest : Scribe
    {
        protected internal override void OnStart()
        {
            base.OnStart();
            // The routine runs at once up to its first yield and goes on in the next frame, after
            // the guest's step.
            StartRoutine(Leave());
        }

        private IEnumerator Leave()
        {
            try
            {
                yield return null;
                Object.Destroy();
                Note("leaves");
                yield return null;
                Note("comes back");
            }
            finally
            {
                Note("finally");
            }
        }
    }
}

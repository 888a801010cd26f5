/*
 * Plays roads, small scripts of taps, waits and expectations, through a RoadPlayer on a headless
 * host and checks its verdict, its printed output and the pictures it asks for. The constructor
 * builds a scene with one sign, whose Gate notes the input that arrives. Roads.SceneName is a
 * static hook that stands in for the game's scenes, so Dispose has to clear it for the tests that
 * follow.
 */
namespace Quorel.Tests.Engine;

public sealed class RoadPlayerTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly StringWriter output = new();
    private readonly Pictures pictures = new();

    public RoadPlayerTests()
    {
        var eyes = SceneObject.Create("Eyes").Add<Camera>();
        eyes.IsOrthographic = true;
        // Half the height of the view, which makes it 540 units high, the same scale as the
        // coordinates in the roads.
        eyes.OrthographicSize = 270;
        eyes.Object.LocalPosition = new(0, 0, -10);
        var board = SceneObject.Create("Board");
        board.AddRect();
        var sign = SceneObject.Create("Town Sign", board);
        // Counted from the middle, with y upwards. In a road, where 480,270 is the middle and y
        // runs down, this is 480 - 240, 270 - 135, the 240,135 that Gate notes for the tap.
        sign.AddRect().AnchoredPosition = new(-240, 135);
        sign.Add<Text>().Value = "はなの町\n2";
        sign.Add<Gate>();
        // The scene changes after two seconds: a road that waits 1.5 s and then up to 3 s sees
        // MYTOWN, one that gives up after 1.5 s in all still finds TITLE.
        Roads.SceneName = static () => Clock.Time > 2 ? "MYTOWN" : "TITLE";
    }

    public void Dispose()
    {
        Roads.SceneName = null;
        host.Dispose();
    }

    [Fact]
    public void ARoadIsPlayedToItsLineOfFigures()
    {
        // In this raw string \n stays a backslash and an n, so the player itself has to turn it
        // into the line break that the sign holds.
        bool isDone = Play("""
            program gallery
            # as a new player
            wait scene TITLE            # at once
            expect text "Board/Town Sign" "はなの町\n2"     expect gone Board/Inn
            wait 1.5
            wait scene MYTOWN 3
            tap  "Board/Town Sign"
            wait object Inn 2
            hold 480,270 1.0     drag 480,270 300,270 0.5     type はな     key Escape
            expect object Inn
            expect scene MYTOWN
            shot town
            """);

        const string figures =
            @"^frames=\d+ logic_ms=[\d.]+/[\d.]+ draw_ms=[\d.]+/[\d.]+ bytes_per_frame=\d+ allocating=\d+% peak_mb=\d+\s*$";
        // The pattern spans the whole output, so a road that succeeds prints its figures and
        // nothing else.
        Assert.Matches(figures, output.ToString());
        Assert.True(isDone);
        Assert.Equal(["town"], pictures.Taken);
        // The hold and the drag both begin at 480,270, hence the pair. Where the drag ends is not
        // noted.
        Assert.Equal(["240,135", "480,270", "480,270", "type はな", "key Escape"], Gate.Seen);
    }

    [Theory]
    [InlineData("wait 1", false)]
    [InlineData("expect error rusty  wait 1", true)]
    [Provokes("rusty")]
    public void AnErrorInTheLogEndsARoadThatHasNotAnnouncedIt(string road, bool isDone)
    {
        // Logs the error whenever the scene's name is asked for, as the last line of the road
        // does.
        Roads.SceneName = static () =>
        {
            Log.Error("The gate is rusty.");
            return "TITLE";
        };
        Assert.Equal(isDone, Play(road + "\nexpect scene TITLE"));
        Assert.Equal(!isDone, output.ToString().Contains("The gate is rusty."));
    }

    [Theory]
    [InlineData("tap Board/Inn", "There is no Board/Inn")]
    [InlineData("wait object Inn 3", "within 3 s")]
    [InlineData("wait scene MYTOWN 1", "TITLE")]
    [InlineData("expect gone Board", "still there")]
    [InlineData("expect text Board \"Inn\"", "はなの町")]
    public void AStepThatFailsEndsTheRoadWithItsLineAndAPicture(string step, string reason)
    {
        Assert.False(Play($"wait 0.5\n\n{step}\nshot later"));

        Assert.StartsWith($"3: {step}", output.ToString());
        Assert.Contains(reason, output.ToString());
        Assert.Equal(["failed"], pictures.Taken);
    }

    [Theory]
    [InlineData("wait for it")]
    [InlineData("tap")]
    [InlineData("key Banana")]
    [InlineData("hold Board long")]
    public void AStepThatMakesNoSenseIsToldBeforeAnythingIsPlayed(string step)
    {
        Assert.False(Play($"wait 60\n{step}"));

        Assert.StartsWith("2: ", output.ToString());
        // The whole road is read before its first step is played, so not one frame of the 60
        // seconds has run.
        Assert.Equal(0, Clock.Frame);
    }

    private bool Play(string road) => new RoadPlayer(host, host.Figures, pictures, output).Play(road);

    private sealed class Pictures : IRoadCamera
    {
        public List<string> Taken { get; } = [];

        public void TakePicture(string name) => Taken.Add(name);
    }

    /// <summary>Notes what the player does, and builds an inn at the first touch.</summary>
    private sealed class Gate : Component
    {
        public static List<string> Seen { get; } = [];

        /// <summary>
        /// The list is static and outlives a test, so each new gate empties it. OnStep also relies
        /// on that to know the first touch.
        /// </summary>
        protected internal override void OnCreated() => Seen.Clear();

        protected internal override void OnStep()
        {
            foreach (var touch in Input.Touches)
            {
                if (touch.Phase != TouchPhase.Began) continue;
                if (Seen.Count == 0) SceneObject.Create("Inn");
                // Touches come in pixels, 1.5 to a road unit, with y from the bottom: 360, 607.5
                // becomes 240, 540 - 405 = 135.
                Seen.Add($"{touch.Position.X / 1.5f:0},{540 - touch.Position.Y / 1.5f:0}");
            }
            if (Input.Text != "") Seen.Add("type " + Input.Text);
            if (Input.Pressed != Key.None) Seen.Add("key " + Input.Pressed);
        }
    }
}

/*
 * Builds a crowded scene from templates and code, measures it like the others, and then weighs the
 * engine against its own recorded OpenGL calls. Fill sets up two cameras: one sees the animals and
 * fountains, the other lays the panels over them. For the comparison one frame is recorded and its
 * pixels are read, then the calls are repeated and the pixels read again. Only equal pixels make
 * the ratio of times meaningful, and the result tells the caller whether they were equal.
 */
namespace Quorel.Bench;

/// <summary>
/// More than the game ever shows at once: 20 panels with 2,000 images and texts, of which 40 animators move some, over 500
/// animals that swim and flutter, and 3,000 particles.
/// </summary>
internal static class HeavyScene
{
    /// <summary>
    /// These make 5 * 4 = 20 panels with 20 * 17 = 340 rows, and 25 * 20 = 500 animals.
    /// </summary>
    private const int PanelsInRow = 5, PanelRows = 4, RowsOnPanel = 17, AnimalsInRow = 25, AnimalRows = 20, Fountains = 10;

    /// <summary>
    /// The paths must name objects inside the row template. Each track ends on the value it starts
    /// with, so the loop closes without a jump.
    /// </summary>
    private const string Sway = """
        <animator default="Sway">
          <state name="Sway" loop="true">
            <track path="Icon" property="position" relative="true" keys="0: 0 0; 0.5: 0 8; 1: 0 0"/>
            <track path="Icon" property="rotation" keys="0: -8; 0.5: 8; 1: -8"/>
            <track path="Text_Note" property="alpha" keys="0: 1; 0.5: 0.4; 1: 1"/>
          </state>
        </animator>
        """;

    /// <summary>
    /// Also compares with a bare loop that hands OpenGL the very same calls. That shows the engine's bookkeeping alone: a
    /// needless pass or upload counts on both sides.
    /// </summary>
    /// <returns>Whether the bare loop drew the same picture.</returns>
    public static bool Measure(BenchScreen screen)
    {
        using var host = new HeadlessHost();
        Fill();
        host.Step();
        screen.Measure(host, Describe(), stepGoal: 2, pictureGoal: null);

        // Record drops the calls left by screen.Measure and takes those of one whole frame.
        GLCalls.Record(Frame);
        // Read before Repeat, which draws over the same picture.
        byte[] seen = screen.Renderer.ReadPixels();
        GLCalls.Repeat();
        bool isSame = screen.Renderer.ReadPixels().AsSpan().SequenceEqual(seen);
        // Both take turns, so that a busy moment of the machine meets both.
        var (engine, bare) = Measurement.OfBoth(30, Frame, () =>
        {
            // Repeat only issues the calls; Finish waits for the picture as Draw does, so both
            // sides include that wait.
            GLCalls.Repeat();
            screen.Renderer.Finish();
        });
        // An engine frame of 5 ms against 4 ms bare gives 1.25, just at the goal. When the
        // pictures differ, the ratio is withheld.
        Report.Line("engine / the same calls bare", isSame ? $"{engine.Median / bare.Median:0.00}" : "THE PICTURES DIFFER", "up to 1.25");
        return isSame;

        void Frame()
        {
            host.Step();
            screen.Draw();
        }
    }

    private static void Fill()
    {
        var eye = SceneObject.Create("Camera");
        eye.Tag = Camera.MainTag;
        eye.LocalPosition = new(0, 6, 12);
        eye.LocalAngles = new(25, 180, 0);
        var camera = eye.Add<Camera>();
        (camera.FieldOfView, camera.LayerMask, camera.Background) = (40, 1 << Layers.Default, Palette.Get("leaf"));
        AddAnimals();
        AddFountains();
        AddPanels();
    }

    /// <summary>What there is, counted in the scene.</summary>
    private static string Describe() =>
        $"{Scene.All<Image>().Count + Scene.All<Text>().Count} images and texts on {Scene.All<Canvas>().Count} panels, "
        + $"{Scene.All<UIAnimator>().Count} animators, {Scene.All<MeshRenderer>().Count} moving meshes of "
        + $"{Scene.All<MeshRenderer>().Sum(m => m.Mesh!.Indices.Length / 3)} triangles, "
        + $"{Scene.All<ParticleSystem>().Sum(p => (int)(p.Rate * p.Life.Max))} particles";

    private static void AddAnimals()
    {
        string[] kinds = ["duck", "butterfly", "butterfly-blue", "butterfly-yellow"];
        for (int i = 0; i < AnimalsInRow * AnimalRows; i++)
        {
            var animal = Scene.Instantiate(Load($"models/animals/{kinds[i % kinds.Length]}"));
            // Columns run from -12 to 12, so x goes from -5.4 to 5.4. The division by AnimalsInRow
            // is a whole one and comes first: animal 60 stands in row 2, at z = 5 - 0.9 = 4.1.
            animal.LocalPosition = new((i % AnimalsInRow - AnimalsInRow / 2) * 0.45f, 0, 5 - i / AnimalsInRow * 0.45f);
            animal.LocalScale = new(1.5f);
            // Nobody swims in step.
            if (animal.Get<ClipPlayer>() is { Current: { } clip }) clip.Time = i * 0.37f % clip.Length;
        }
    }

    private static void AddFountains()
    {
        for (int i = 0; i < Fountains; i++)
        {
            // At 100 particles a second that live 3 seconds, a fountain holds about 300, and ten
            // of them 3,000.
            var sparks = SceneObject.Create("Fountain").Add<ParticleSystem>();
            sparks.Object.LocalPosition = new(i - Fountains / 2f, 0, -2);
            (sparks.Rate, sparks.Life, sparks.StartSpeed, sparks.StartSize) = (100, 3, new(2, 4), new(0.04f, 0.1f));
            (sparks.Gravity, sparks.StartColour) = (2, Palette.Get("honey"));
        }
    }

    private static void AddPanels()
    {
        // This camera's view is as high as the reference canvas, so panel positions can be given
        // in canvas units. It clears depth only, which keeps the animals' picture beneath the
        // panels.
        var eye = SceneObject.Create("WindowCamera");
        eye.LocalPosition = new(0, 0, -100);
        var camera = eye.Add<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize, camera.Depth) = (true, Canvas.Reference.Y / 2, 1);
        (camera.Clear, camera.LayerMask) = (CameraClear.DepthOnly, 1 << Layers.UI);
        var sway = AnimatorFile.Read("sway", Sway);
        for (int i = 0; i < PanelsInRow * PanelRows; i++)
        {
            var panel = SceneObject.Create($"Panel_{i}");
            panel.Layer = Layers.UI;
            panel.AddRect().Size = Canvas.Reference;
            // A fifth of the canvas fills a cell's width exactly, but the cells are a quarter of
            // its height, so a gap stays between the rows of panels.
            panel.LocalScale = new(1f / PanelsInRow);
            var cell = Canvas.Reference / new Vector2(PanelsInRow, PanelRows);
            // Panel 7 is in column 2 of row 1, so its middle is at (2.5, 1.5) cells; half the
            // canvas is then taken off because positions count from the centre.
            var middle = new Vector2(i % PanelsInRow + 0.5f, i / PanelsInRow + 0.5f) * cell;
            panel.LocalPosition = new(middle - Canvas.Reference / 2, 0);
            panel.Add<Canvas>();
            Scene.Instantiate(Load("common/paper"), panel).AddRect().Size = Canvas.Reference;
            var rows = SceneObject.Create("Rows", panel);
            rows.AddRect().Size = Canvas.Reference;
            var grid = rows.Add<GridLayout>();
            (grid.CellSize, grid.Columns, grid.Align) = (new(376, 58), 2, Align.Centre);
            // Only the first two rows of a panel sway, which gives 20 * 2 = 40 animators. The
            // names stay unique while a panel has fewer than 100 rows: row 4 of panel 3 is 304.
            for (int row = 0; row < RowsOnPanel; row++) AddRow(rows, $"{i * 100 + row}", row < 2 ? sway : null);
        }
    }

    private static void AddRow(SceneObject parent, string name, AnimatorFile? moves)
    {
        var row = Scene.Instantiate(Load("common/row"), parent);
        row.Get<Text>("Text_Name")!.Value = row.Get<Text>("Text_Note")!.Value = row.Get<Text>("Text_Value")!.Value = name;
        if (moves is not null) row.Add<UIAnimator>().SetUp(moves);
    }

    /// <summary>
    /// A missing template stops the run with its name.
    /// </summary>
    private static SceneObject Load(string template) =>
        Assets.Load<SceneObject>(template) ?? throw new InvalidOperationException($"There is no template {template}.");
}

/*
 * Keeps a light sheet's texture up to date and paints it when asked. TextureOf decides whether
 * painting is due; Paint gathers the casters, flattens them into two surfaces, blurs the soft one
 * and joins both. The casters go through the shared ModelPainter, whose Begin drops whatever it
 * had gathered, so a sheet must not be painted between gathering a frame's models and drawing
 * them. The finished surface stays in the sheet's RendererData; the others last for one painting.
 */
using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Draws the light sheet of a place. Everything that stands still is flattened onto the ground twice: along the sun, which
/// gives clear shadows, and straight down, which gives the soft dark round the foot of things. Both are then blurred; the
/// soft one is made much smaller, which costs little and doesn't show.
/// </summary>
internal sealed class LightSheetPainter : IDisposable
{
    private const float PixelsPerUnit = 48;
    private const int LargestSide = 4096;

    /// <summary>How many pixels of the sheet lie along one of the soft dark.</summary>
    private const int Coarseness = 3;

    /// <summary>Width of the soft dark's blur in world units.</summary>
    private const float SoftBelow = 0.10f;

    private readonly GraphicsDevice device;
    private readonly ModelPainter models;
    private readonly ShaderProgram flatten, blur, join;
    private readonly GpuName noCorners;
    private readonly List<DrawItem> casters = [];

    public LightSheetPainter(GraphicsDevice device, ModelPainter models)
    {
        this.device = device;
        this.models = models;
        flatten = new(device, FlattenSource, "", ModelShader.Inputs, ModelShader.Pictures);
        blur = new(device, WholeSheetSource + BlurSource, "", [], ["below"]);
        join = new(device, WholeSheetSource + JoinSource, "", [], ["below", "inSun"]);
        noCorners = device.CreateVertexArray();
    }

    /// <summary>The texture for a place's ground: red is the light from above, green that of the sun. 0 for no place.</summary>
    public uint TextureOf(LightSheet? sheet)
    {
        if (sheet is null) return 0;
        var data = sheet.RendererData as Painted;
        // A texture name holds just on its own device, so a sheet painted elsewhere, or not yet,
        // is told to redraw. TakeRequest must then answer true, or data would stay null for a new
        // sheet.
        if (data?.Device != device) sheet.Redraw();
        if (sheet.TakeRequest()) sheet.RendererData = data = Paint(sheet, data?.Device == device ? data.Sheet : null);
        return data!.Sheet.Texture;
    }

    public void Dispose()
    {
        flatten.Delete();
        blur.Delete();
        join.Delete();
    }

    private Painted Paint(LightSheet sheet, Surface? old)
    {
        // A sheet of 20 by 10 units gets 48 pixels a unit, so 960 by 480; one of 100 by 50 is held
        // to 40.96, about 4096 by 2048. Sides stay at least Coarseness long, so that the coarse
        // surfaces keep a pixel.
        float finest = Math.Min(PixelsPerUnit, LargestSide / Math.Max(sheet.Size.X, sheet.Size.Y));
        int width = Math.Max((int)(sheet.Size.X * finest), Coarseness), height = Math.Max((int)(sheet.Size.Y * finest), Coarseness);
        var finished = old?.Width == width && old.Height == height ? old : Make(1);
        using Surface inSun = Make(1), below = Make(Coarseness), between = Make(Coarseness);
        var gl = device.GL;
        device.Use(Layering.OnTop);
        device.UseSides(mirrored: false, backs: true);

        PrepareCasters(sheet);
        // Where casters overlap, Max keeps the closeness of the point nearest the ground, in
        // whatever order they are drawn.
        gl.BlendEquation(BlendEquationModeEXT.Max);
        Flatten(below, straightDown: true);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // The sun's pass writes 1 wherever a caster falls, so overlaps need no blending, and the
        // passes after it replace whole surfaces.
        gl.Disable(EnableCap.Blend);
        Flatten(inSun, straightDown: false);

        blur.Use();
        // Counted in coarse pixels: at 48 pixels a unit this is 0.10 * 48 / 3 = 1.6.
        gl.Uniform1(blur.Find("softness"), SoftBelow * finest / Coarseness);
        gl.Uniform2(blur.Find("pixel"), new Vector2(1f / below.Width, 0));
        // First across into a second surface, then down and back, as a surface can't be read while
        // it is drawn to. Two passes of 9 looks do the work of 81.
        Fill(between, below);
        gl.Uniform2(blur.Find("pixel"), new Vector2(0, 1f / below.Height));
        Fill(below, between);

        join.Use();
        gl.Uniform2(join.Find("pixel"), 1f / width, 1f / height);
        device.UseTexture(1, inSun.Texture);
        Fill(finished, below);
        // Switched off directly above, not through the device's layering, so it is switched on
        // again the same way.
        gl.Enable(EnableCap.Blend);
        return new(device, finished);

        Surface Make(int coarseness) => new(device, width / coarseness, height / coarseness, samples: 1, hasDepth: false);
    }

    private void PrepareCasters(LightSheet sheet)
    {
        sheet.FindCasters(casters);
        models.Begin();
        foreach (var item in casters) models.Gather(item, follows: false);
        models.Upload();
        casters.Clear();

        var gl = device.GL;
        var toSun = Maths.Normalize(SceneLight.Current.ToSun);
        flatten.Use();
        gl.Uniform3(flatten.Find("centre"), sheet.Object.Position);
        gl.Uniform2(flatten.Find("halfSize"), sheet.Size / 2);
        // Shift along the ground per unit of height. With toSun at (0.6, 0.8, 0) it is 0.75, so a
        // point 2 units up lands 1.5 away from the sun. The floor of 0.1 keeps a low sun from
        // stretching shadows without end.
        gl.Uniform2(flatten.Find("fall"), new Vector2(toSun.X, toSun.Z) / Math.Max(toSun.Y, 0.1f));
    }

    private void Flatten(Surface to, bool straightDown)
    {
        Aim(to);
        device.GL.Uniform1(flatten.Find("straightDown"), straightDown ? 1f : 0f);
        models.DrawShapes(flatten.Find("first"), flatten.Find("stride"));
    }

    /// <summary>Covers a whole surface by the program in use.</summary>
    private void Fill(Surface to, Surface from)
    {
        Aim(to);
        device.UseTexture(0, from.Texture);
        device.UseVertexArray(noCorners);
        device.GL.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    private void Aim(Surface at)
    {
        at.Bind();
        device.GL.Viewport(0, 0, (uint)at.Width, (uint)at.Height);
    }

    private sealed record Painted(GraphicsDevice Device, Surface Sheet);

    /// <summary>
    /// Height counts from the centre, and points below it are taken as lying on the ground.
    /// Straight down, closeness falls from 1 at the ground to 0 at 0.45 units, so it is 0.8 at
    /// 0.09; along the sun it stays 1.
    /// </summary>
    private const string FlattenSource = ModelShader.PlacesSource + """
        #ifdef VERTEX
        uniform float straightDown;
        uniform vec3 centre;
        uniform vec2 halfSize, fall;
        in vec3 position;
        in uvec4 surface;
        out float closeness;

        void main()
        {
            vec3 world = placeOf(int(surface.z)) * vec4(position, 1.0) - centre;
            float height = max(world.y, 0.0);
            closeness = 1.0 - straightDown * height / 0.45;
            vec2 fallen = world.xz - fall * (height * (1.0 - straightDown));
            gl_Position = vec4(fallen / halfSize, 0.0, 1.0);
        }

        #else
        in float closeness;
        out vec4 result;

        void main()
        {
            result = vec4(closeness, 0.0, 0.0, 1.0);
        }
        #endif
        """;

    /// <summary>
    /// One triangle without corner data: numbers 0, 1 and 2 give (0,0), (2,0) and (0,2), which
    /// reach past the view, so that "at" runs from 0 to 1 across it. The empty last line keeps the
    /// directive that follows on a line of its own.
    /// </summary>
    private const string WholeSheetSource = """
        #ifdef VERTEX
        out vec2 at;

        void main()
        {
            at = vec2(gl_VertexID << 1 & 2, gl_VertexID & 2);
            gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
        }

        #else
        in vec2 at;
        uniform sampler2D below;
        uniform vec2 pixel;
        out vec4 result;
        #endif

        """;

    /// <summary>
    /// Dividing by the sum of the weights keeps evenly dark areas as they are, although the curve
    /// is cut off 4 pixels out.
    /// </summary>
    private const string BlurSource = """
        #ifndef VERTEX
        uniform float softness;

        void main()
        {
            float sum = 0.0, weights = 0.0;
            for (int i = -4; i <= 4; i++)
            {
                float x = float(i), weight = exp(-x * x / (2.0 * softness * softness));
                sum += texture(below, at + pixel * x).r * weight;
                weights += weight;
            }
            result = vec4(sum / weights, 0.0, 0.0, 1.0);
        }
        #endif
        """;

    /// <summary>
    /// Where the dark is full, 0.68 of the light from above is left and 0.08 of the sun's.
    /// </summary>
    private const string JoinSource = """
        #ifndef VERTEX
        uniform sampler2D inSun;

        // Four looks between the pixels, each of which mixes four of them, soften the sun's shadows by about a pixel.
        float shadowAt(float x, float y) { return texture(inSun, at + pixel * vec2(x, y)).r; }

        void main()
        {
            float shadow = (shadowAt(1.25, 0.5) + shadowAt(-0.5, 1.25) + shadowAt(-1.25, -0.5) + shadowAt(0.5, -1.25)) / 4.0;
            result = vec4(1.0 - 0.32 * texture(below, at).r, 1.0 - 0.92 * shadow, 0.0, 1.0);
        }
        #endif
        """;
}

using Silk.NET.OpenGL;

namespace Quorel.Desktop;

/// <summary>
/// Draws the light sheet of a place. Everything that stands still is flattened onto the ground twice: along the sun, which
/// gives clear shadows, and straight down, which gives the soft dark round the foot of things. Both are then blurred.
/// </summary>
internal sealed class LightSheetPainter : IDisposable
{
    private const float PixelsPerUnit = 48;
    private const int LargestSide = 4096;

    /// <summary>Widths of the blur in world units.</summary>
    private const float SoftBelow = 0.10f, SoftInSun = 0.022f;

    private readonly GraphicsDevice device;
    private readonly ModelPainter models;
    private readonly ShaderProgram flatten, blur;
    private readonly GpuName noCorners;
    private readonly List<DrawItem> casters = [];

    public LightSheetPainter(GraphicsDevice device, ModelPainter models)
    {
        this.device = device;
        this.models = models;
        flatten = new(device, FlattenSource, "", ModelShader.Inputs, ModelShader.Pictures);
        blur = new(device, BlurSource, "", [], ["sheet"]);
        noCorners = device.CreateVertexArray();
    }

    /// <summary>The texture for a place's ground: red is the light from above, green that of the sun. 0 for no place.</summary>
    public uint TextureOf(LightSheet? sheet)
    {
        if (sheet is null) return 0;
        var data = sheet.RendererData as Surfaces;
        if (data?.Device != device) sheet.Redraw();
        if (sheet.TakeRequest()) sheet.RendererData = data = Paint(sheet, data);
        return data!.Finished.Texture;
    }

    public void Dispose()
    {
        flatten.Delete();
        blur.Delete();
    }

    private Surfaces Paint(LightSheet sheet, Surfaces? old)
    {
        float finest = Math.Min(PixelsPerUnit, LargestSide / Math.Max(sheet.Size.X, sheet.Size.Y));
        int width = Math.Max((int)(sheet.Size.X * finest), 1), height = Math.Max((int)(sheet.Size.Y * finest), 1);
        var surfaces = old?.Device == device && old.Finished.Width == width && old.Finished.Height == height
            ? old : new Surfaces(device, width, height);
        var gl = device.GL;
        gl.Viewport(0, 0, (uint)width, (uint)height);
        device.Use(Layering.OnTop);
        device.UseSides(mirrored: false, backs: true);

        surfaces.Finished.Bind();
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        gl.BlendEquation(BlendEquationModeEXT.Max);
        Flatten(sheet);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);

        gl.Disable(EnableCap.Blend);
        Blur(surfaces.Finished, surfaces.Between, new Vector2(1f / width, 0), finest, isLast: false);
        Blur(surfaces.Between, surfaces.Finished, new Vector2(0, 1f / height), finest, isLast: true);
        gl.Enable(EnableCap.Blend);
        return surfaces;
    }

    private void Flatten(LightSheet sheet)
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
        gl.Uniform2(flatten.Find("fall"), new Vector2(toSun.X, toSun.Z) / Math.Max(toSun.Y, 0.1f));
        foreach (float straightDown in (ReadOnlySpan<float>)[0, 1])
        {
            gl.Uniform1(flatten.Find("straightDown"), straightDown);
            models.DrawShapes(flatten.Find("first"), flatten.Find("stride"));
        }
    }

    private void Blur(Surface from, Surface to, Vector2 step, float pixelsPerUnit, bool isLast)
    {
        var gl = device.GL;
        to.Bind();
        blur.Use();
        device.UseTexture(0, from.Texture);
        gl.Uniform2(blur.Find("pixel"), step);
        gl.Uniform2(blur.Find("softness"), new Vector2(SoftBelow, SoftInSun) * pixelsPerUnit);
        gl.Uniform1(blur.Find("isLast"), isLast ? 1f : 0f);
        device.UseVertexArray(noCorners);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    private sealed class Surfaces(GraphicsDevice device, int width, int height)
    {
        public GraphicsDevice Device { get; } = device;

        public Surface Finished { get; } = new(device, width, height, samples: 1, hasDepth: false);

        public Surface Between { get; } = new(device, width, height, samples: 1, hasDepth: false);
    }

    private const string FlattenSource = ModelShader.PlacesSource + """
        uniform float straightDown;

        #ifdef VERTEX
        uniform vec3 centre;
        uniform vec2 halfSize, fall;
        in vec3 position;
        in uvec4 surface;
        out float closeness;

        void main()
        {
            vec3 world = placeOf(int(surface.z)) * vec4(position, 1.0) - centre;
            float height = max(world.y, 0.0);
            closeness = 1.0 - height / 0.45;
            vec2 fallen = world.xz - fall * (height * (1.0 - straightDown));
            gl_Position = vec4(fallen / halfSize, 0.0, 1.0);
        }

        #else
        in float closeness;
        out vec4 result;

        void main()
        {
            result = straightDown > 0.5 ? vec4(clamp(closeness, 0.0, 1.0), 0.0, 0.0, 1.0) : vec4(0.0, 1.0, 0.0, 1.0);
        }
        #endif
        """;

    private const string BlurSource = """
        #ifdef VERTEX
        out vec2 at;

        void main()
        {
            at = vec2(gl_VertexID << 1 & 2, gl_VertexID & 2);
            gl_Position = vec4(at * 2.0 - 1.0, 0.0, 1.0);
        }

        #else
        in vec2 at;
        uniform sampler2D sheet;
        uniform vec2 pixel, softness;
        uniform float isLast;
        out vec4 result;

        void main()
        {
            vec2 sum = vec2(0.0), weights = vec2(0.0);
            for (int i = -14; i <= 14; i++)
            {
                float x = float(i);
                vec2 weight = exp(-x * x / (2.0 * softness * softness));
                sum += texture(sheet, at + pixel * x).rg * weight;
                weights += weight;
            }
            vec2 dark = sum / weights;
            result = vec4(mix(dark, 1.0 - dark * vec2(0.32, 0.92), isLast), 0.0, 1.0);
        }
        #endif
        """;
}

namespace Quorel.Desktop;

/// <summary>What a model's surface needs beyond its own colours.</summary>
[Flags]
internal enum ModelFeatures
{
    None = 0,
    Lit = 1,
    Picture = 2,

    /// <summary>Further pictures that lie over or cut the first.</summary>
    Layers = 4,

    /// <summary>Shadows from the light sheet.</summary>
    Ground = 8,
}

/// <summary>
/// Paints models. Light is computed for each corner and handed on as a finished colour; the ground hands on two, in the
/// sun and in the shade, between which the light sheet chooses for each pixel.
/// </summary>
internal sealed class ModelShader
{
    public const int Variants = 16;

    public const int LightSheetUnit = 5;

    /// <summary>Texture units from the first one on.</summary>
    public static readonly string[] Pictures =
        ["picture", "layer", "cut0", "cut1", "cut2", "lightSheet", "spare6", "spare7", "places"];

    public static readonly string[] Inputs = ["position", "normal", "uv", "colour", "surface"];

    /// <summary>
    /// Gives "placeOf", which takes a node's points to the world. The buffer holds for each copy its colour, then three rows
    /// for each node.
    /// </summary>
    public const string PlacesSource = """
        #ifdef VERTEX
        uniform samplerBuffer places;
        uniform int first, stride;

        int copyAt() { return first + gl_InstanceID * stride; }

        mat4x3 placeOf(int node)
        {
            int at = copyAt() + 1 + node * 3;
            return transpose(mat3x4(texelFetch(places, at), texelFetch(places, at + 1), texelFetch(places, at + 2)));
        }
        #endif

        """;

    private readonly ShaderProgram program;

    public ModelShader(GraphicsDevice device, ModelFeatures features)
    {
        program = new(device, ViewBlock.Source + PictureLayers.Source + PlacesSource + Source,
            features.ToString().Replace(',', ' '), Inputs, Pictures);
        First = program.Find("first");
        Stride = program.Find("stride");
        Cover = program.Find("cover");
        Shifts = program.Find("shifts");
    }

    /// <summary>Where the first copy's colour and nodes stand among the places, and how far on those of the next.</summary>
    public int First { get; }

    public int Stride { get; }

    /// <summary>1 hides what lies behind, 0 adds to it.</summary>
    public int Cover { get; }

    public int Shifts { get; }

    public void Use() => program.Use();

    public void Delete() => program.Delete();

    private const string Source = """
        #ifdef VERTEX
        in vec3 position, normal;
        in vec2 uv;
        in vec4 colour;
        in uvec4 surface;

        centroid out vec4 inSun;
        #ifdef Ground
        centroid out vec3 inShade;
        out vec2 onSheet;
        #endif
        #ifdef Picture
        centroid out vec2 at;
        #endif

        vec3 light(vec3 n, vec3 c, float gloss, float glow, float shade, float hazy)
        {
            float sunward = clamp((dot(n, toSun.xyz) + 0.3) / 1.3, 0.0, 1.0);
            float w = sunward * (0.35 + 0.65 * sunward) * (1.0 - shade);
            vec3 around = mix(bounce.rgb, sky.rgb, 0.5 + 0.5 * n.y) * (1.0 - 0.1 * shade);
            vec3 lit = c * (sun.rgb * w + around + vec3(0.34, 0.10, 0.02) * (w * (1.0 - w)));

            float edge = 1.0 - max(dot(n, towardEye.xyz), 0.0);
            lit += (0.8 * c + 0.06) * sky.rgb * (edge * edge * edge * (0.66 + 0.44 * n.y));

            float shine = max(dot(n, halfway.xyz), 0.0);
            shine *= shine; shine *= shine; shine *= shine; shine *= shine;
            lit += sun.rgb * (gloss * 0.22 * shine * (0.35 + shine) * (1.0 - shade));

            return mix(mix(lit, 1.15 * c, glow), haze.rgb, hazy);
        }

        // From light to what the screen shows: soft highlights, full colours, cool shadows and warm lights.
        vec3 grade(vec3 c)
        {
            c = sqrt(max(1.22 * c / (1.0 + 0.22 * c), 0.0));
            float grey = dot(c, vec3(0.3, 0.59, 0.11));
            c = mix(vec3(grey), c, 1.13);
            c = mix(c, c * c * (3.0 - 2.0 * c), 0.16);
            return c * mix(vec3(0.97, 0.97, 1.05), vec3(1.015, 1.0, 0.975), grey);
        }

        void main()
        {
            vec4 tint = texelFetch(places, copyAt());
            mat4x3 place = placeOf(int(surface.z));
            vec3 world = place * vec4(position, 1.0);
            gl_Position = toClip * vec4(world, 1.0);
        #ifdef Picture
            at = uv;
        #endif
        #ifdef Lit
            vec3 n = mat3(place) * normal;
            n *= inversesqrt(max(dot(n, n), 1e-12));
            vec3 c = colour.rgb * tint.rgb;
            c *= c;
            float gloss = float(surface.x) / 255.0, glow = float(surface.y) / 255.0;
            float hazy = clamp((distance(eye.xyz, world) - hazeRange.x) * hazeRange.y, 0.0, hazeRange.z);
            inSun = vec4(grade(light(n, c, gloss, glow, 0.0, hazy)), colour.a * tint.a);
        #ifdef Ground
            inShade = grade(light(n, c, 0.0, glow, 1.0, hazy));
            onSheet = (world.xz - sheet.xy) * sheet.zw;
        #endif
        #else
            inSun = colour * tint;
        #endif
        }

        #else
        centroid in vec4 inSun;
        #ifdef Ground
        centroid in vec3 inShade;
        in vec2 onSheet;
        uniform sampler2D lightSheet;
        #endif
        #ifdef Picture
        centroid in vec2 at;
        #endif
        uniform float cover;
        out vec4 result;

        void main()
        {
            vec3 c = inSun.rgb;
        #ifdef Ground
            // Beyond the sheet the ground is lit, or a shadow on its rim would run on to the horizon.
            vec2 rim = smoothstep(0.48, 0.5, abs(onSheet - 0.5));
            vec2 open = mix(texture(lightSheet, onSheet).rg, vec2(1.0), max(rim.x, rim.y));
            c = mix(inShade, c, open.g) * open.r;
        #endif
            result = vec4(c, 1.0) * inSun.a;
        #ifdef Picture
            result *= pictureAt(vec2(at.x, 1.0 - at.y));
        #endif
            result.a *= cover;
        }
        #endif
        """;
}

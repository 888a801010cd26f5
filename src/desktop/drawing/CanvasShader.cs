/*
 * Holds the shader of the user interface and the features that can be compiled into it. One source
 * serves the vertex and the fragment stage, and the names of the set flags become the symbols its
 * #ifdef lines ask for, so each combination gives a program of its own. CanvasPainter picks the
 * combination, keeps the programs and sets the uniforms whose places the constructor looks up.
 * Colours are multiplied by their alpha early on, which lets every later cut scale all four
 * channels alike.
 */
namespace Quorel.Desktop;

/// <summary>What a stretch of a canvas needs beyond a coloured picture.</summary>
[Flags]
internal enum CanvasFeatures
{
    None = 0,

    /// <summary>Further pictures that lie over or cut the first.</summary>
    Layers = 1,

    /// <summary>Cut by a soft rectangle.</summary>
    Clip = 2,

    /// <summary>Cut by the shape of a sprite, or of two.</summary>
    Mask = 4,
    /// <summary>
    /// Means something only with Mask set, because its lines in the source stand within those of
    /// Mask.
    /// </summary>
    SecondMask = 8,

    /// <summary>The cover that closes over the screen.</summary>
    Transition = 16,

    /// <summary>Smooth edges for a picture that has none of its own.</summary>
    BareEdges = 32,
}

/// <summary>Paints the user interface: pictures and letters in their colours.</summary>
internal sealed class CanvasShader
{
    /// <summary>
    /// Six flags make 2 to the 6th combinations. Another flag needs twice as many, or CanvasPainter
    /// would index past its array.
    /// </summary>
    public const int Variants = 64;
    /// <summary>
    /// The place of "mask0" in the list of pictures below; the five before it belong to the picture
    /// and its layers. The two have to change together.
    /// </summary>
    public const int FirstMaskUnit = 5;

    private static readonly string[] pictures = ["picture", "layer", "cut0", "cut1", "cut2", "mask0", "mask1"];

    private readonly ShaderProgram program;

    public CanvasShader(GraphicsDevice device, CanvasFeatures features)
    {
        // Clip and Mask together read "Clip, Mask", and without the comma they are two separate
        // symbols. Renaming a flag therefore means renaming it in the source too. The inputs are
        // listed in the order in which GpuCanvas lays out a corner.
        program = new(device, PictureLayers.Source + Source, features.ToString().Replace(',', ' '),
            ["position", "uv", "colour"], pictures);
        ToClip = program.Find("toClip");
        Tint = program.Find("tint");
        Cover = program.Find("cover");
        Shifts = program.Find("shifts");
        ToClipArea = program.Find("toClipArea");
        ClipArea = program.Find("clipArea");
        ToMask = program.Find("toMask");
        MaskPart = program.Find("maskPart");
        Openness = program.Find("openness");
    }

    public int ToClip { get; }

    public int Tint { get; }

    /// <summary>1 hides what lies behind, 0 adds to it.</summary>
    public int Cover { get; }

    public int Shifts { get; }

    /// <summary>
    /// Leads from the canvas to a space with the clip's centre at 0, so that one comparison with
    /// half the size covers both sides.
    /// </summary>
    public int ToClipArea { get; }

    /// <summary>Half the size, and 1 by the width of the soft edge.</summary>
    public int ClipArea { get; }

    public int ToMask { get; }

    /// <summary>
    /// The sprite's rectangle in its texture: one corner in xy, the opposite one in zw. The mask's
    /// own 0 to 1 is mapped into it, and outside of 0 to 1 the mask cuts everything away.
    /// </summary>
    public int MaskPart { get; }

    /// <summary>
    /// From 1 upwards nothing of the cover is seen; at 0 or below it hides the whole screen.
    /// </summary>
    public int Openness { get; }

    public void Use() => program.Use();

    public void Delete() => program.Delete();

    /// <summary>
    /// Each cut yields a factor from 0 to 1, and the factors multiply. For the clip, with half size
    /// 100 and softness 10, a point 95 from the centre gets (100 - 95) * 0.1 = 0.5. In closed(),
    /// lengths are in half screen heights at 16:9, where a corner lies about 2.04 from the centre;
    /// the factor 2.1 puts the opening just beyond it as openness nears 1. At 0.5 the radius is
    /// 1.05, up to 7 percent more at the petals. The step() raises the lower bound to 1 once
    /// openness is 0, so no dot stays open in the middle.
    /// </summary>
    private const string Source = """
        #ifdef VERTEX
        uniform mat4 toClip;
        uniform vec4 tint;
        in vec2 position, uv;
        in vec4 colour;
        out vec2 at;
        out vec4 shade;
        #ifdef Clip
        uniform mat3x2 toClipArea;
        out vec2 inClip;
        #endif
        #ifdef Mask
        uniform mat3x2 toMask[2];
        out vec4 inMasks;
        #endif
        #ifdef Transition
        out vec2 onScreen;
        #endif

        void main()
        {
            gl_Position = toClip * vec4(position, 0.0, 1.0);
            at = uv;
            shade = colour * tint;
            shade.rgb *= shade.a;
            vec3 p = vec3(position, 1.0);
        #ifdef Clip
            inClip = toClipArea * p;
        #endif
        #ifdef Mask
            inMasks = vec4(toMask[0] * p, toMask[1] * p);
        #endif
        #ifdef Transition
            onScreen = gl_Position.xy * vec2(16.0 / 9.0, 1.0);
        #endif
        }

        #else
        in vec2 at;
        in vec4 shade;
        uniform float cover;
        #ifdef Clip
        in vec2 inClip;
        uniform vec4 clipArea;
        #endif
        #ifdef Mask
        in vec4 inMasks;
        uniform sampler2D mask0, mask1;
        uniform vec4 maskPart[2];

        float cut(sampler2D mask, vec2 p, vec4 part)
        {
            vec2 inside = step(vec2(0.0), p) * step(p, vec2(1.0));
            return texture(mask, mix(part.xy, part.zw, clamp(p, 0.0, 1.0))).a * inside.x * inside.y;
        }
        #endif
        #ifdef Transition
        in vec2 onScreen;
        uniform float openness;

        // How much of the cover is seen round a flower-shaped opening that shrinks to nothing.
        float closed()
        {
            float petals = 1.0 + 0.07 * abs(cos(atan(onScreen.y, onScreen.x) * 4.0));
            float beyond = length(onScreen) / petals - openness * 2.1;
            return openness >= 1.0 ? 0.0 : clamp(beyond / max(fwidth(beyond), 1e-5) + 0.5, step(openness, 0.0), 1.0);
        }
        #endif
        #ifdef BareEdges
        // Fades over the outermost pixel, unless the edge runs along the pixels and is smooth as it is.
        float insideOfEdges()
        {
            vec2 pixels = min(at, 1.0 - at) / max(fwidth(at), 1e-6);
            bool isAskew = abs(dFdy(at.x)) + abs(dFdx(at.y)) > 1e-6;
            return isAskew ? clamp(min(pixels.x, pixels.y), 0.0, 1.0) : 1.0;
        }
        #endif
        out vec4 result;

        void main()
        {
            vec4 colour = pictureAt(at) * shade;
        #ifdef BareEdges
            colour *= insideOfEdges();
        #endif
        #ifdef Clip
            vec2 edge = clamp((clipArea.xy - abs(inClip)) * clipArea.zw, 0.0, 1.0);
            colour *= edge.x * edge.y;
        #endif
        #ifdef Mask
            colour *= cut(mask0, inMasks.xy, maskPart[0]);
        #ifdef SecondMask
            colour *= cut(mask1, inMasks.zw, maskPart[1]);
        #endif
        #endif
        #ifdef Transition
            colour *= closed();
        #endif
            result = vec4(colour.rgb, colour.a * cover);
        }
        #endif
        """;
}

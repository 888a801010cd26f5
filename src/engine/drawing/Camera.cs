namespace Quorel.Engine;

/// <summary>What a camera wipes before it draws.</summary>
public enum CameraClear { All, DepthOnly, Nothing }

/// <summary>
/// Looks along its object's forward direction and draws the layers of its mask, on the screen or into a texture.
/// Screen points count in pixels of the logical screen (or of the target) from the bottom left; their z is the distance
/// in front of the camera.
/// </summary>
public sealed partial class Camera : Component
{
    /// <summary>The tag text that makes an enabled camera the main one.</summary>
    public const string MainTag = "MainCamera";

    public bool IsOrthographic;

    /// <summary>Vertical angle of view in degrees.</summary>
    public float FieldOfView = 60;

    /// <summary>Half the height of the view in world units.</summary>
    public float OrthographicSize = 5;

    public float Near = 0.3f;
    public float Far = 1000;

    /// <summary>Cameras draw by rising depth, each over what stands there.</summary>
    public float Depth;

    public CameraClear Clear;
    public Colour Background = Colour.Black;

    /// <summary>A bit for each layer that the camera draws.</summary>
    public int LayerMask = -1;

    /// <summary>The part of the screen or target that the camera fills: left, bottom, width and height, from 0 to 1.</summary>
    public Vector4 Viewport = new(0, 0, 1, 1);

    /// <summary>Where the camera draws instead of on the screen.</summary>
    public RenderTexture? Target;

    private static readonly List<Camera> live = [];

    private float? ownAspect;

    /// <summary>All cameras that draw, in no order.</summary>
    public static IReadOnlyList<Camera> Live => live;

    /// <summary>Who draws pictures on demand; none where nothing is drawn at all.</summary>
    public static ICameraPainter? Painter { get; set; }

    /// <summary>The enabled camera with the main camera's tag, if there is one.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in live)
            {
                if (camera.Object.Tag == MainTag) return camera;
            }
            return null;
        }
    }

    /// <summary>Width of the view by its height. It follows the viewport until it is set.</summary>
    public float Aspect
    {
        get => ownAspect ?? (PixelSize is { X: > 0, Y: > 0 } size ? size.X / size.Y : 1);
        set => ownAspect = value;
    }

    /// <summary>Whether its picture needs to know what stands before what: models do, windows don't.</summary>
    public bool NeedsDepth
    {
        get
        {
            foreach (var renderer in Renderer.Live)
            {
                if (!Sees(renderer)) continue;
                if (Clear == CameraClear.Nothing || renderer is MeshRenderer or ParticleSystem { Mesh: not null }) return true;
            }
            return false;
        }
    }

    /// <summary>Size of what the camera draws on, in pixels.</summary>
    private Vector2 SurfaceSize => Target is { } target ? new(target.Width, target.Height) : new(Screen.Width, Screen.Height);

    private Vector2 PixelOrigin => SurfaceSize * new Vector2(Viewport.X, Viewport.Y);

    private Vector2 PixelSize => SurfaceSize * new Vector2(Viewport.Z, Viewport.W);

    /// <summary>
    /// Draws a picture now, into the target, with everything as it stands in this moment. Works on a camera that is switched
    /// off, too. A camera without a target has nowhere to draw between frames.
    /// </summary>
    public void Render()
    {
        if (Target is null)
        {
            Log.Error($"{Object.Path} was asked for a picture and has no target.");
            return;
        }
        ArrangeCanvases();
        Painter?.Paint(this);
    }

    /// <summary>Lets the aspect follow the viewport again.</summary>
    public void ResetAspect() => ownAspect = null;

    /// <summary>Whether the renderer's layer is among those that the camera draws.</summary>
    internal bool Sees(Renderer renderer) => (LayerMask >> renderer.Object.Layer & 1) != 0;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);

    /// <summary>Does for a picture in the middle of a frame what otherwise happens at its end.</summary>
    private void ArrangeCanvases()
    {
        foreach (var canvas in Canvas.Live)
        {
            if (!canvas.IsDrawnBy(this)) continue;
            foreach (var component in canvas.Object.GetAllBelow<Component>())
            {
                if (component is FitContent fitting) fitting.Fit();
                else if (component is Layout layout) layout.Arrange();
            }
        }
    }
}

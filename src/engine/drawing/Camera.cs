namespace Quorel.Engine;

/// <summary>What a camera wipes before it draws.</summary>
public enum CameraClear { All, DepthOnly, Nothing }

/// <summary>Looks along its object's forward direction and draws the layers of its mask.</summary>
public sealed class Camera : Component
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
    public int LayerMask = -1;
}

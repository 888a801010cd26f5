using System.Runtime.InteropServices;

namespace Quorel.Desktop;

/// <summary>What all programs know of a camera and of the light that it sees, as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct ViewBlock
{
    public const string Source = """
        layout(std140) uniform View
        {
            mat4 toClip;
            vec4 eye, towardEye, toSun, halfway, sun, sky, bounce, haze, hazeRange, sheet;
        };

        """;

    private Matrix4x4 toClip;
    private Vector4 eye, towardEye, toSun, halfway, sun, sky, bounce, haze, hazeRange, sheet;

    public ViewBlock(Camera camera, SceneLight light, LightSheet? ground)
    {
        Vector3 forward = camera.Object.Forward, position = camera.Object.Position;
        var way = SunFor(light, forward);
        toClip = ToClip(camera);
        eye = new(position, 1);
        towardEye = new(-forward, 0);
        toSun = new(way, 0);
        halfway = new(Maths.Normalize(way - forward), 0);
        sun = Plain(light.Sun);
        sky = Plain(light.Sky);
        bounce = Plain(light.Bounce);
        haze = Plain(light.Haze * light.Haze);
        hazeRange = camera.IsOrthographic ? default : new(light.HazeStart, 1 / Math.Max(light.HazeDepth, 0.01f), 0.6f, 0);
        if (ground is null) return;
        var corner = ground.Object.Position - new Vector3(ground.Size.X, 0, ground.Size.Y) / 2;
        sheet = new(corner.X, corner.Z, 1 / ground.Size.X, 1 / ground.Size.Y);
    }

    /// <summary>The way to the sun as this camera sees it.</summary>
    public readonly Vector3 ToSun => new(toSun.X, toSun.Y, toSun.Z);

    /// <summary>From the world to OpenGL's clip space, whose depths begin at -1.</summary>
    public static Matrix4x4 ToClip(Camera camera)
    {
        var deeper = Matrix4x4.Identity;
        deeper.M33 = 2;
        deeper.M43 = -1;
        return camera.View * camera.Projection * deeper;
    }

    private static Vector3 SunFor(SceneLight light, Vector3 forward)
    {
        var toSun = Maths.Normalize(light.ToSun);
        return forward.Z > 0 ? toSun with { X = -toSun.X, Z = -toSun.Z } : toSun;
    }

    private static Vector4 Plain(Colour colour) => new(colour.R, colour.G, colour.B, colour.A);
}

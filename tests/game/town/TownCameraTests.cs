/*
 * Drives the town's camera with made-up mouse and finger input over five anchors. The constructor
 * writes the anchors into the tables and the scene, then hands the ground to the camera. One test
 * asks directly for the nearest point of the guide lines. The others go through Frame, which
 * passes input on to the components, and compare where the camera has come to.
 */
using static Quorel.CTownData;

namespace Quorel.Tests.Game;

public sealed class TownCameraTests : PlayerTest
{
    private readonly MyTownCameraController camera;

    public TownCameraTests()
    {
        InputManager.Initialize();
        UIManager.SetPreventRaycastUiDown(false);
        var ground = SceneObject.Create("Ground");
        (TOWN_AREA Area, Vector3 Place, float Pitch)[] anchors =
        [
            (TOWN_AREA.HOME, new(0, 9, 20), 20), (TOWN_AREA.CARPENTER, new(-10, 9, 20), 20), (TOWN_AREA.FURNITURE, new(10, 9, 20), 20),
            (TOWN_AREA.PARK, new(4, 11, 28), 30), (TOWN_AREA.HOUSE_C, new(0, 9, 24), 20),
        ];
        // The number of the area links both tables, and its name in the resource row is the name
        // of the scene object made below.
        Rows([.. anchors.Select(static a => new STownData { mTOWN_AREA = (int)a.Area, mTownResourceId = (int)a.Area })]);
        Rows([.. anchors.Select(static a => new CTownResourceData.STownResourceData
        {
            mTOWN_RESOURCE_ID = (int)a.Area, mCameraAnchorName = a.Area.ToString(),
        })]);
        foreach (var (area, place, pitch) in anchors)
        {
            var anchor = SceneObject.Create(area.ToString(), ground);
            anchor.LocalPosition = place;
            anchor.LocalAngles = new(pitch, 180, 0);
        }
        var holder = SceneObject.Create("Camera");
        holder.Tag = Camera.MainTag;
        holder.Add<Camera>();
        camera = holder.Add<MyTownCameraController>();
        // Comes last, since the anchors must already hang on the ground that is handed over.
        camera.Initialize(ground);
    }

    /// <summary>
    /// The lines run from HOME to HOUSE_C and on to PARK. From (3, 18) to HOME at (0, 20) it is the
    /// root of 9 + 4, or 3.61. (2, 26) lies midway between heights 9 and 11 and pitches 20 and 30.
    /// From (9, 33) to PARK at (4, 28) it is the root of 50, or 7.07.
    /// </summary>
    [Theory]
    [InlineData(3, 18, 9, 20, 3.61f)] // before the first line: its first anchor
    [InlineData(1, 22, 9, 20, 1)] // beside the first line
    [InlineData(2, 26, 10, 25, 0)] // half way along the second
    [InlineData(9, 33, 11, 30, 7.07f)] // beyond its end
    public void TheGuideLinesGiveHeightAndTurn(float x, float z, float height, float pitch, float distance)
    {
        var place = new Vector3(x, 0, z);
        camera.GetNearestPoint(ref place, out _, out var turn, out float length);
        Assert.Equal((x, z), (place.X, place.Z));
        Assert.Equal((height, pitch, 180, distance), (MathF.Round(place.Y, 2), MathF.Round(turn.X, 2), turn.Y, MathF.Round(length, 2)));
    }

    [Fact]
    public void TheWheelLeavesTheTownWhereItIs()
    {
        Frame();
        var before = camera.Object.LocalPosition;
        for (int i = 0; i < 20; i++)
        {
            Devices.TurnWheel(Vector2.UnitY, new(700, 400));
            Frame();
        }
        Assert.Equal(before, camera.Object.LocalPosition);
    }

    [Fact]
    public void ADragStopsAtTheTownsEdgeAndALiftedFingerLetsTheCameraGlide()
    {
        // A finger that has strayed 29 pixels doesn't yet move the camera.
        Devices.Press(1, new(700, 400));
        Frame();
        Devices.Move(1, new(729, 400));
        Frame();
        Assert.Equal(0, camera.Object.LocalPosition.X);

        Devices.Move(1, new(740, 400));
        Frame();
        Devices.Move(1, new(840, 400));
        Frame();
        float dragged = camera.Object.LocalPosition.X;
        Assert.True(dragged > 0.5f, "The ground follows the finger to the right, so the camera goes left, where x grows.");
        Devices.Release(1, new(840, 400));
        for (int i = 0; i < 30; i++) Frame();
        // The glide adds one and a half times the way that was dragged: a drag of 2 would end at
        // 5.
        Assert.Equal(dragged * 2.5f, camera.Object.LocalPosition.X, 0.01f);

        // Two swipes of 14 frames each, from 20 to 1320 pixels, push far beyond the edge. The
        // camera must stop at exactly 10, the x of the FURNITURE anchor.
        for (int x = 0; x < 2800; x += 100)
        {
            var place = new Vector2(x % 1400 + 20, 400);
            if (x % 1400 == 0) Devices.Press(1, place);
            else if (x % 1400 == 1300) Devices.Release(1, place);
            else Devices.Move(1, place);
            Frame();
        }
        Assert.Equal(10, camera.Object.LocalPosition.X);
    }

    private static void Frame()
    {
        // The devices move on first, then InputManager reads them, so that the components see this
        // frame's input.
        Devices.Advance();
        InputManager.Update();
        Frames();
    }
}

/*
 * Checks the camera that scripts steer: timed moves and zooms, shaking, following a character, the
 * projection for each kind of map, and the sums that find where to stand to see a place. The
 * constructor tags a camera as the main one before it sets up the controller, which is never
 * handed that camera directly. Tests command the controller, let frames pass, and read the result
 * from the controller or from the lens itself.
 */
using static Quorel.CMapCategoryData;
using static Quorel.EventCameraController;

namespace Quorel.Tests.Game;

/// <summary>The camera under the hand of scripts.</summary>
public sealed class EventCameraTests : PlayerTest
{
    private readonly Camera lens;
    private readonly EventCameraController camera;

    public EventCameraTests()
    {
        lens = SceneObject.Create("Main Camera").Add<Camera>();
        lens.Object.Tag = Camera.MainTag;
        camera = SceneObject.Create("EventCameraController").Add<EventCameraController>();
        camera.Initialize();
        camera.InitializePosition();
    }

    [Fact]
    public void JobsRunSideBySideAndEachKindHasOne()
    {
        camera.Move(new(0, 9, 19), 1, CURVE.LINEAR);
        camera.Zoom(40, 0.5f, CURVE.EASE_INOUT);
        Frames(7);
        // The new move replaces the old one and starts from where that had come to, 9 + 10 * 7 /
        // 30 = 11.33, without a jump. The zoom is another kind of job and still finishes on its
        // fifteenth frame, 7 + 8. The new move needs 60 frames, and 8 + 54 cover them.
        camera.Move(new(0, 9, 9), 2, CURVE.LINEAR);
        Assert.Equal(9 + 10 * 7 / 30f, camera.GetPosition().Z, 1e-4f);
        Frames(8);
        Assert.Equal(40, lens.FieldOfView);
        Assert.True(camera.IsMoving());
        Frames(54);
        Assert.Equal((false, 9f), (camera.IsMoving(), camera.GetPosition().Z));

        // Trembling is no job, and leaves no trace.
        camera.Shake(0.5f, 0.5f, 0.5f);
        Frames(3);
        Assert.False(camera.IsMoving());
        Assert.NotEqual(new(0, 9, 9), camera.GetPosition());
        // The move leads to where the camera stood before it shook, and the comparison is exact,
        // so any offset left over from the shaking would show.
        camera.Move(new(0, 9, 9), 1, CURVE.EASE_OUT);
        Frames(40);
        Assert.Equal(new(0, 9, 9), camera.GetPosition());
        camera.Shake(0.5f, 0.5f, 0.1f);
        Frames(5);
        Assert.Equal(new(0, 9, 9), camera.GetPosition());
    }

    [Fact]
    public void WhatIsLookedAtStaysWhereItIsWhenTheCameraFollowsSomebodyElse()
    {
        SceneObject one = SceneObject.Create("One"), other = SceneObject.Create("Other");
        one.LocalPosition = new(3, 0, 0);
        other.LocalPosition = new(0, 0, 5);
        camera.SetTargetPosition(new(1, 1, 1));
        // While linked, the look-at point is given relative to the character: (1, 1, 1) less (3,
        // 0, 0) is (-2, 1, 1), and less (0, 0, 5) it is (1, 1, -4). The point in the world stays
        // the same through both links. Without a link the index is -1.
        camera.Link(101, one);
        Assert.Equal(new(-2, 1, 1), camera.GetLookAt());
        camera.Link(102, other);
        Assert.Equal((102, new Vector3(1, 1, -4)), (camera.GetLinkedCharacterIndex(), camera.GetLookAt()));
        camera.Fix();
        Assert.Equal(-1, camera.GetLinkedCharacterIndex());
    }

    [Fact]
    public void APlaceWithItsOwnCameraGivesTheViewBack()
    {
        // The farm switches this lens off. The world map must switch it on again as orthographic,
        // and the town must then bring back perspective.
        camera.CheckCameraProjection((int)MAP_CATEGORY.MAP_FARM);
        Assert.False(lens.Enabled);
        camera.CheckCameraProjection((int)MAP_CATEGORY.MAP_WORLD);
        Assert.Equal((true, true), (lens.Enabled, lens.IsOrthographic));
        camera.CheckCameraProjection((int)MAP_CATEGORY.MAP_TOWN);
        Assert.Equal((true, false), (lens.Enabled, lens.IsOrthographic));
    }

    [Fact]
    public void KnowsWhereToStandToSeeAPlace()
    {
        Vector3 target = new(7, 0, -3), raised = new(7, 2, -3);
        camera.SetPosition(new(1, 20, 30));
        camera.SetRotation(new(35, 180, 0));
        // Whatever is seen from far away lies on parallel lines.
        lens.IsOrthographic = true;
        // A round trip: the place to stand is worked out from the target, and the ground seen from
        // there must be the target again.
        Assert.Equal(0, Vector3.Distance(target, camera.GetTargetGroundPosition(camera.GetPositionMyTownMoveAfterMove(target))), 0.01f);

        // The camera keeps its height of 20 while the target lies at height 2. Projecting the
        // target back must hit the middle of the screen to within half a pixel, which fails if the
        // target's own height is ignored.
        var place = camera.GetPositionWorldMapCameraAfterMove(raised);
        Assert.Equal(20, place.Y);
        camera.SetPosition(place);
        var seen = lens.WorldToScreen(raised);
        Assert.Equal(0, Vector2.Distance(new(Screen.Width / 2f, Screen.Height / 2f), new(seen.X, seen.Y)), 0.5f);
    }

    /// <summary>Over the town the rail says how steeply the camera looks; the place still comes to the middle of the screen.</summary>
    [Fact]
    public void GlidesOverTheTownToAPlace()
    {
        var ground = SceneObject.Create("Ground");
        (CTownData.TOWN_AREA Area, Vector3 Place, float Pitch)[] anchors =
        [
            (CTownData.TOWN_AREA.HOME, new(0, 9, 20), 20), (CTownData.TOWN_AREA.HOUSE_C, new(10, 9, 20), 40),
            (CTownData.TOWN_AREA.PARK, new(10, 9, 40), 40),
        ];
        // Each area's number also serves as its resource id, which ties the two tables together.
        // The resource row names the anchor object, so the objects created below must carry the
        // same "Of" names.
        Rows([.. anchors.Select(static a => new CTownData.STownData { mTOWN_AREA = (int)a.Area, mTownResourceId = (int)a.Area })]);
        Rows([.. anchors.Select(static a => new CTownResourceData.STownResourceData
        {
            mTOWN_RESOURCE_ID = (int)a.Area, mCameraAnchorName = "Of" + a.Area,
        })]);
        foreach (var (area, place, pitch) in anchors)
        {
            var anchor = SceneObject.Create("Of" + area, ground);
            anchor.LocalPosition = place;
            anchor.LocalAngles = new(pitch, 180, 0);
        }
        camera.SetGroundTransform(ground);
        camera.SetPosition(new(0, 9, 20));
        camera.SetRotation(new(20, 180, 0));
        // GetLookAt is only read after SetGroundPos, here and at the end, so that it tells where
        // the current view meets the ground.
        camera.SetGroundPos();
        // Five units along x is halfway between the anchors at x 0 with pitch 20 and x 10 with
        // pitch 40, hence the pitch of 30 expected after the glide.
        var target = camera.GetLookAt() + new Vector3(5, 0, 0);
        camera.MyTownMove(target, 1, CURVE.EASE_INOUT);
        Frames(40);
        Assert.False(camera.IsMoving());
        Assert.Equal(30, camera.GetRotation().X, 0.01f);
        Assert.True(Vector3.Distance(target, camera.GetTargetGroundPosition(target)) < 0.01f);
        camera.SetGroundPos();
        Assert.True(Vector3.Distance(target, camera.GetLookAt()) < 0.01f, camera.GetLookAt().ToString());
    }
}

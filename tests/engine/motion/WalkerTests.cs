/*
 * Checks walkers on a square area split by a wall: going round its corner, passing one another,
 * avoiding a new obstacle and coping with a blocked way. The constructor lays the ground that each
 * test walks on, and Place puts walkers on it. The tests then set a Destination and run frames,
 * mostly in loops with an upper limit, so that a walker that gets stuck fails the HasArrived check
 * instead of hanging the run.
 */
namespace Quorel.Tests.Engine;

public sealed class WalkerTests : SceneTest
{
    /// <summary>An area 10 wide with a wall from below that leaves a passage of 2 at the far side.</summary>
    public WalkerTests()
    {
        // The outlines are set on a template that is not yet live, so the area has its full shape
        // when Instantiate brings it into the scene.
        var template = new SceneObject("ground");
        var area = template.Add<WalkArea>();
        Assert.True(WalkOutline.TryParse("-5 -5; 5 -5; 5 5; -5 5", out var outline));
        Assert.True(WalkOutline.TryParse("-0.5 -5; 0.5 -5; 0.5 3; -0.5 3", out var wall));
        area.Outlines = [outline];
        area.Holes = [wall];
        Scene.Instantiate(template);
    }

    [Fact]
    public void AWalkerGoesRoundACornerAndKeepsOffTheWall()
    {
        var walker = Place(-3, -3);
        walker.Destination = new(3, 0, -3);
        Assert.False(walker.IsPathInvalid);
        float least = float.MaxValue;
        for (int i = 0; i < 500 && !HasArrived(walker); i++)
        {
            Frames();
            var at = walker.Object.Position;
            // Room is measured in every frame because the tightest spot, at the corner of the
            // wall, lies somewhere on the way. If the walker left the area, At would find none and
            // the test would fail here.
            least = Math.Min(least, WalkArea.At(at)!.RoomAt(at));
        }
        Assert.True(HasArrived(walker));
        // The lower bound lies just under the radius of 0.3. The upper one shows that the walker
        // cuts close to the corner, as the middle of the passage has a room of 1.
        Assert.InRange(least, 0.25f, 0.6f);
        // Facing the way it came: toward the destination from the passage.
        Assert.InRange(walker.Object.WorldAngles.Y, 120, 240);
    }

    [Fact]
    public void WalkersPassEachOtherAndThoseWhoStand()
    {
        var right = Place(-4, 4);
        var left = Place(4, 4);
        var stands = Place(0, 4);
        stands.Priority = 40;
        right.Destination = new(4, 0, 4);
        left.Destination = new(-4, 0, 4);
        float nearest = float.MaxValue;
        for (int i = 0; i < 600 && !(HasArrived(right) && HasArrived(left)); i++)
        {
            Frames();
            nearest = Math.Min(nearest, Vector3.Distance(right.Object.Position, left.Object.Position));
            nearest = Math.Min(nearest, Vector3.Distance(right.Object.Position, stands.Object.Position));
        }
        Assert.True(HasArrived(right) && HasArrived(left));
        // Two radii make 0.6, so walkers may squeeze into each other by less than 0.2 while
        // passing.
        Assert.True(nearest > 0.4f, $"They came as near as {nearest}.");
        Assert.Equal(new(0, 0, 4), stands.Object.Position);
    }

    [Fact]
    public void AnObstacleThatAppearsOnTheWayIsWalkedRound()
    {
        var walker = Place(-4, 4);
        walker.Destination = new(4, 0, 4);
        // Lets the walker get under way first, so that the obstacle has to change a path already
        // being walked.
        Frames(30);
        var site = SceneObject.Create("site");
        site.Position = new(-1.5f, 0, 4.4f);
        site.Add<WalkObstacle>().Radius = 0.5f;
        float nearest = float.MaxValue;
        for (int i = 0; i < 300 && !HasArrived(walker); i++)
        {
            Frames();
            nearest = Math.Min(nearest, Vector3.Distance(walker.Object.Position, site.Position));
        }
        Assert.True(HasArrived(walker));
        // The straight way at z = 4 would pass 0.4 from the centre. The two radii add up to 0.5 +
        // 0.3 = 0.8, and the range allows a little less or a modest detour.
        Assert.InRange(nearest, 0.7f, 1.2f);
    }

    [Fact]
    public void APlaceOutOfReachGivesWayToTheNearestThatCanBeReached()
    {
        var well = SceneObject.Create("well");
        well.Position = new(0, 0, 4);
        // Reaches from z = 3 to z = 5 and so fills the passage exactly.
        well.Add<WalkObstacle>().Radius = 1;
        var walker = Place(-3, -3);
        walker.Destination = new(3, 0, -3);
        Assert.True(walker.IsPathInvalid);
        // Destination now reads as the replacement, on the near side of the wall, whose face is at
        // x = -0.5. HasArrived measures against that place too.
        Assert.InRange(walker.Destination.X, -1.5f, -0.5f);
        Frames(300);
        Assert.True(HasArrived(walker));

        well.IsActive = false;
        // The destination is set anew because the earlier one was replaced by the nearest place
        // within reach.
        walker.Destination = new(3, 0, -3);
        Assert.False(walker.IsPathInvalid);
        walker.Stop();
        var before = walker.Object.Position;
        Frames(10);
        Assert.Equal(before, walker.Object.Position);
        walker.Resume();
        // Put down beyond the wall by the game, it goes on from there.
        walker.Object.Position = new(3, 0, 0);
        Frames(100);
        Assert.True(HasArrived(walker));
        Assert.True(walker.IsOnArea);
    }

    private static Walker Place(float x, float z)
    {
        var villager = SceneObject.Create("villager");
        villager.Position = new(x, 0, z);
        var walker = villager.Add<Walker>();
        walker.Radius = 0.3f;
        walker.Speed = 1.2f;
        return walker;
    }

    /// <summary>
    /// Near enough means within two radii, 0.6 for a radius of 0.3. Both sides are squared, hence
    /// the factor 4.
    /// </summary>
    private static bool HasArrived(Walker walker) =>
        Vector3.DistanceSquared(walker.Object.Position, walker.Destination) < 4 * walker.Radius * walker.Radius;
}

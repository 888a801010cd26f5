/*
 * Puts a villager at a place again and again, lets him decide, and judges the choices by their
 * number. Meet first finds him out of doors, changing scenes if need be. Decide then forces one
 * decision and returns the state that follows. As the choices vary, the tests ask for sets of
 * goals and ranges of percent rather than for single results.
 */
using static Quorel.DefineScene;
using static Quorel.TownCharacterController;

namespace Quorel.Tests.Game;

/// <summary>Where the people of the sample world choose to go, and where to linger.</summary>
public sealed class TownWalkTests(SettledGame<ShowpieceStage> game) : IClassFixture<SettledGame<ShowpieceStage>>
{
    private const int Marigold = 103, Quill = 105, Crumb = 109, Ogre = 301;
    private const int Square = 0, ShopFront = 6, Lane = 7;

    /// <summary>
    /// Looked up at each use, because Meet leaves the town and comes back, and a manager kept from
    /// before would belong to the old scene.
    /// </summary>
    private static TownCharacterManager People => Scene.Find("MyTownManager")!.Get<MyTownManager>()!.GetTownCharacterManager();

    [Theory]
    [InlineData(Marigold, true)]
    [InlineData(Ogre, false)]
    public void OnlyTheSlimWalkToTheSquareAndTheShopFront(int id, bool isSlim)
    {
        var walker = Meet(id);
        // The same array gives the place to start from and the goals to compare. The query below
        // is lazy, so each Destination is read before the next decision replaces it.
        var groups = Groups();

        // The first walks may stay where he was put.
        var goals = Enumerable.Range(0, 300).Where(_ => Decide(walker, groups[Lane]) == ACTION_STATE.WALK)
            .Select(_ => groups.MinBy(group => group.Points.Min(point => Vector3.Distance(point.Position, walker.Destination))))
            .Skip(30).ToHashSet();

        // Keeps the ogre's case from passing merely because he hardly went anywhere.
        Assert.True(goals.Count >= 4);
        Assert.Equal((isSlim, isSlim), (goals.Contains(groups[Square]), goals.Contains(groups[ShopFront])));
    }

    [Theory]
    [InlineData(Marigold, ShopFront, 7, 13)]
    [InlineData(Quill, ShopFront, 3, 7)]
    [InlineData(Crumb, ShopFront, 0, 0)]
    [InlineData(Crumb, Lane, 7, 13)]
    public void SomeLingerLessBeforeTheShop(int id, int group, int leastPercent, int mostPercent)
    {
        var walker = Meet(id);
        var place = Groups()[group];

        int stops = Enumerable.Range(0, 1500).Count(_ => Decide(walker, place) == ACTION_STATE.WAIT_LONG);

        // Of 1500 decisions 15 are one percent, so 150 long stops give 10, the middle of the range
        // from 7 to 13.
        Assert.InRange(stops / 15f, leastPercent, mostPercent);
    }

    private static AnchorGroup[] Groups() => AnchorGroup.Of(Scene.Find(AnchorGroup.NameOf(Square))!.Parent!, true, true);

    /// <summary>Comes back to the town until somebody is out of doors.</summary>
    private TownCharacterController Meet(int id)
    {
        // Nobody is returned for a villager who is indoors. Each round leaves for the world and
        // returns, at most 20 times.
        for (int visits = 0; visits < 20 && People.GetAnchorSceneObject(id) is null; visits++)
        {
            foreach (var scene in (SCENE[])[SCENE.WORLD, SCENE.MYTOWN])
            {
                SceneStateManager.ChangeScene(scene);
                game.Play($"wait scene {scene}  wait 1");
            }
        }
        return People.GetAnchorSceneObject(id)!.Get<TownCharacterController>()!;
    }

    /// <summary>What somebody does next at a place. After calling out, one decides at once.</summary>
    private ACTION_STATE Decide(TownCharacterController walker, AnchorGroup place)
    {
        walker.SetPosition(place.Middle.X, 0, place.Middle.Z);
        walker.SetStateWait();
        // Calling out to himself puts him into RECOMMEND, and the state that replaces it is his
        // decision. If none comes within a second, RECOMMEND is returned and counts neither as a
        // walk nor as a stop.
        walker.SetStateRecommend(walker);
        game.Host.RunUntil(() => walker.GetActionState() != ACTION_STATE.RECOMMEND, limit: 1);
        return walker.GetActionState();
    }
}

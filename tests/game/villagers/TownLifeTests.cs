using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.TownCharacterController;

namespace Quorel.Tests;

/// <summary>What people do all day.</summary>
public sealed class TownLifeTests : TownTest
{
    private const int PEOPLE = 16, MERCHANT = 17;

    private readonly TownCharacterManager town;

    public TownLifeTests()
    {
        Dice.Seed(7);
        for (int id = 1; id <= PEOPLE; id++)
        {
            var moves = id % 3 == 0 ? CHARACTER_MOVE_TYPE.PATROL : CHARACTER_MOVE_TYPE.WANDER;
            string anchor = AnchorGroup.NameOf(id % 2 == 0 ? 0 : id % 9);
            Invite(id, CHARACTER_SPECIES.GNOME, LOCATE_PLACEMENT_TYPE.WANDER, moves, anchor);
        }
        Invite(MERCHANT, CHARACTER_SPECIES.GNOME, moves: CHARACTER_MOVE_TYPE.MERCHANT, anchor: AnchorGroup.NameOf(6));
        town = Visit();
    }

    private IEnumerable<TownCharacterController> People =>
        Enumerable.Range(1, MERCHANT).Select(id => Find(town, id)).OfType<TownCharacterController>();

    [Fact]
    public void TheyWalkAndChatWithoutRunningIntoEachOther()
    {
        var seen = new HashSet<ACTION_STATE>();
        var counter = Find(town, MERCHANT)!.Object.Position;
        var before = People.Select(p => p.GetActionState()).ToArray();
        for (int frame = 0; frame < 5 * 60 * 30; frame++)
        {
            town.Update();
            Frames();
            var people = People.ToArray();
            var now = people.Select(p => p.GetActionState()).ToArray();
            seen.UnionWith(now);
            Assert.InRange(now.Where((state, i) => state != before[i] && IsStart(state)).Count(), 0, 1);
            before = now;
            for (int i = 0; i < people.Length; i++)
            {
                for (int j = 0; j < i; j++)
                {
                    float apart = Vector3.Distance(people[i].Object.Position, people[j].Object.Position);
                    Assert.True(apart > 0.33f, $"{people[i].mCharacterId} stands in {people[j].mCharacterId}.");
                }
            }
        }
        ACTION_STATE[] all = [ACTION_STATE.WALK, ACTION_STATE.WAIT_LONG, ACTION_STATE.TALK, ACTION_STATE.RECOMMEND];
        Assert.Superset(all.ToHashSet(), seen);
        Assert.Equal(counter, Find(town, MERCHANT)!.Object.Position);

        static bool IsStart(ACTION_STATE state) => state is ACTION_STATE.WALK or ACTION_STATE.WAIT_LONG;
    }

    [Fact]
    public void WhoIsTakenByAnEventStaysUntilItIsOver()
    {
        foreach (var person in People) person.SetStateEventWait();
        var places = People.Select(p => p.Object.Position).ToArray();
        Frames(30 * 30);
        Assert.All(People, p => Assert.True(p.GetEventWait()));
        Assert.Equal(places, People.Select(p => p.Object.Position));

        town.ResetEventWaitCharacter();
        Frames(15 * 30);
        Assert.Contains(People, p => p.IsWalking);
    }
}

/*
 * Fills a town with sixteen villagers and a merchant and watches them walk, chat, call out, turn
 * and wait. The constructor seeds the dice, invites everybody and only then visits the town, so
 * each test starts from the same crowd. Time passes by hand: Frames moves the scene on, while
 * town.Update, MerchantCharacterUpdate and ShakeUpdate are called where a test needs them. Lengths
 * are written as seconds times 30 frames.
 */
using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterSpeciesEnum;
using static Quorel.TownCharacterController;

namespace Quorel.Tests;

/// <summary>What people do all day.</summary>
public sealed class TownLifeTests : TownTest
{
    /// <summary>
    /// The merchant's number follows directly on the last villager's; People counts from 1 up to
    /// MERCHANT and relies on that.
    /// </summary>
    private const int PEOPLE = 16, MERCHANT = 17;

    private readonly TownCharacterManager town;

    public TownLifeTests()
    {
        // Comes before the invitations and the visit, so that their chances fall alike in each
        // run.
        Dice.Seed(7);
        for (int id = 1; id <= PEOPLE; id++)
        {
            var moves = id % 3 == 0 ? CHARACTER_MOVE_TYPE.PATROL : CHARACTER_MOVE_TYPE.WANDER;
            // Even ids go to group 0 and odd ones to id % 9, so 9 joins them there while 11 goes
            // to group 2. Nine of sixteen thus share one group and are bound to meet.
            string anchor = AnchorGroup.NameOf(id % 2 == 0 ? 0 : id % 9);
            Invite(id, CHARACTER_SPECIES.GNOME, LOCATE_PLACEMENT_TYPE.WANDER, moves, anchor);
        }
        Invite(MERCHANT, CHARACTER_SPECIES.GNOME, moves: CHARACTER_MOVE_TYPE.MERCHANT, anchor: AnchorGroup.NameOf(6));
        town = Visit();
    }

    /// <summary>
    /// Looks everybody up anew on each use, in the order of ids, and leaves out whoever isn't in
    /// the town.
    /// </summary>
    private IEnumerable<TownCharacterController> People =>
        Enumerable.Range(1, MERCHANT).Select(id => Find(town, id)).OfType<TownCharacterController>();

    [Fact]
    public void TheyWalkAndChatWithoutRunningIntoEachOther()
    {
        var seen = new HashSet<ACTION_STATE>();
        var counter = Find(town, MERCHANT)!.Object.Position;
        for (int frame = 0; frame < 5 * 60 * 30; frame++)
        {
            town.Update();
            Frames();
            var people = People.ToArray();
            // Gathered in each frame, since a state may be over long before the five minutes are.
            seen.UnionWith(people.Select(p => p.GetActionState()));
            for (int i = 0; i < people.Length; i++)
            {
                // Takes each pair once: 17 people make 136 pairs a frame.
                for (int j = 0; j < i; j++)
                {
                    float apart = Vector3.Distance(people[i].Object.Position, people[j].Object.Position);
                    Assert.True(apart > 0.33f, $"{people[i].mCharacterId} stands in {people[j].mCharacterId}.");
                }
            }
        }
        ACTION_STATE[] all = [ACTION_STATE.WALK, ACTION_STATE.WAIT_LONG, ACTION_STATE.TALK, ACTION_STATE.RECOMMEND];
        // Other states may occur as well; only these four must.
        Assert.Superset(all.ToHashSet(), seen);
        Assert.Equal(counter, Find(town, MERCHANT)!.Object.Position);
    }

    [Fact]
    public void EverybodyWalksAtHisOwnPace() =>
        Assert.All(People.Where(p => p.mCharacterId != MERCHANT), p => Assert.Equal(SpeedOf(p.mCharacterId), p.Get<Walker>()!.Speed));

    [Fact]
    public void TwoWhoChatGoToMeetEachOther()
    {
        TownCharacterController[] Chatting() => [.. People.Where(p => p.GetActionState() == ACTION_STATE.TALK)];
        for (int frame = 0; frame < 10 * 60 * 30; frame++)
        {
            Frames();
            // Goes on only when exactly two are chatting and stand at least 3 apart; a second pair
            // at the same time means waiting for another chance.
            if (Chatting() is not [var one, var other] || Vector3.Distance(one.Object.Position, other.Object.Position) < 3) continue;
            var (from, to) = (one.Object.Position, other.Object.Position);
            // Ten seconds at most, so that somebody who never arrives fails the check of the
            // distance instead of holding up the test.
            for (int i = 0; i < 10 * 30 && one.IsWalking; i++) Frames();
            Assert.InRange(Vector3.Distance(one.Object.Position, other.Object.Position), 1.1f, 1.3f);
            Assert.True(Vector3.Distance(from, one.Object.Position) > 0.1f && Vector3.Distance(to, other.Object.Position) > 0.1f);
            return;
        }
        Assert.Fail("Nobody calls out to another from afar.");
    }

    /// <summary>
    /// The two distances lie just on either side of 3, where the merchant stops calling out.
    /// </summary>
    [Theory]
    [InlineData(2.9f, ACTION_STATE.RECOMMEND)]
    [InlineData(3.1f, ACTION_STATE.WAIT)]
    public void AMerchantCallsOutToWhoIsNear(float away, ACTION_STATE state)
    {
        var merchant = Find(town, MERCHANT)!;
        // Everybody else is sent to a far corner first, or a passer-by could be the one he calls
        // to. No frames run afterwards, so the distance stays as set.
        foreach (var person in People.Where(p => p.mCharacterId != MERCHANT)) person.Object.Position = new(7, 0, -7);
        Find(town, 2)!.Object.Position = merchant.Object.Position + new Vector3(away, 0, 0);
        town.MerchantCharacterUpdate();
        Assert.Equal(state, merchant.GetActionState());
    }

    [Fact]
    public void OfTwoWhoStandNeitherHidesTheOtherForLong()
    {
        var (one, other) = (Find(town, 1)!, Find(town, 2)!);
        (one.Object.Position, other.Object.Position) = (new(6, 0, 6), new(6, 0, 7));
        for (int frame = 0; frame < 30; frame++)
        {
            town.Update();
            Frames();
        }
        // Both began at the same X, one behind the other along Z; within 30 frames they must have
        // stepped apart sideways.
        Assert.True(Math.Abs(one.Object.Position.X - other.Object.Position.X) > 0.8f);
    }

    [Fact]
    public void CellsAreGivenAwayOnceEachByTheirNearestGroup()
    {
        var floor = SceneObject.Create("Floor");
        foreach (var (name, x) in ((string, float)[])[("09_01", -5), ("11_00", -5), ("11_01", -4), ("11_02", 4)])
            SceneObject.Create(name, floor).LocalPosition = new(x, 0, -5);
        town.mNpcPlacementManager.SetLayoutObjectFloor(floor);
        town.SetNodeMostCloseAnchor();
        // Group 0 has just one cell to give, the one at -4. The second call gives null although
        // the two at -5 were never handed out.
        Assert.Equal(new Vector3(-4, 0, -5), town.GetDictionaryCanMovementFloor(AnchorGroup.NameOf(0)));
        Assert.Null(town.GetDictionaryCanMovementFloor(AnchorGroup.NameOf(0)));
        Assert.Equal(new Vector3(4, 0, -5), town.GetDictionaryCanMovementFloor(AnchorGroup.NameOf(2)));
    }

    [Fact]
    public void AllFaceThePlayerWhoShakesTheTownButNotTwiceInARow()
    {
        // Lives outside Shake so that the direction goes on alternating from one call to the next:
        // the eleventh push is opposite to the tenth, and it is the one that counts.
        int way = 1;
        Shake(10);
        Assert.DoesNotContain(People, IsTurning);
        Shake(1);
        Assert.All(People, static p => Assert.True(IsTurning(p)));
        // Puts them back to waiting; otherwise the turn from before would still be seen after the
        // next pushes.
        foreach (var person in People) person.SetStateWait();
        Shake(20);
        Assert.DoesNotContain(People, IsTurning);

        static bool IsTurning(TownCharacterController person) => person.GetActionState() == ACTION_STATE.TURN_TO_CAMERA;

        void Shake(int pushes)
        {
            for (int i = 0; i < pushes; i++)
            {
                Devices.Push(new(way = -way, 0));
                town.ShakeUpdate();
            }
        }
    }

    [Fact]
    public void WhoIsTakenByAnEventStaysUntilItIsOver()
    {
        foreach (var person in People) person.SetStateEventWait();
        foreach (var person in People) person.Object.LocalAngles = new(0, 120, 0);
        // ToArray takes the places down now; a lazy query would later compare the people with
        // themselves.
        var places = People.Select(p => (p.Object.Position, p.Object.LocalAngles)).ToArray();
        Frames(30 * 30);
        Assert.All(People, p => Assert.True(p.GetEventWait()));
        Assert.Equal(places, People.Select(p => (p.Object.Position, p.Object.LocalAngles)));

        town.ResetEventWaitCharacter();
        Frames(15 * 30);
        Assert.Contains(People, p => p.IsWalking);
    }
}

/*
 * Gives the hero a number of steps on a small board of numbered hexes and checks what he can reach
 * and by which way. Roll sets the points and has SetHexStateMoveRange fill mDictionaryHexCanMove
 * and mListAttackTargetHex. The UpdateRoute methods then lay mListMoveTrackHex, and what is left
 * of the steps stands in mActionPoint.
 */
using static Quorel.CAddStatusData;

namespace Quorel.Tests.Game;

/// <summary>How far the player comes on the board, and what it costs.</summary>
public sealed class WaysTests : PlayerTest
{
    private readonly FieldHexManager board = SmallBoard.Make();
    private readonly FieldPlayerManager hero = SceneObject.Create("PlayerManager").Add<FieldPlayerManager>();

    public WaysTests()
    {
        hero.mFieldPlayerParameter.Initialize();
        hero.mHexManager = board;
        hero.mPlayerAvatarRootController = SceneObject.Create("Hero").Add<FieldCharacterController>();
        // The second field keeps where the phase began. Steps are counted from there, also when
        // the hero has moved on.
        hero.mHexIdAvatar = hero.mPhaseInitialHexId = SmallBoard.Middle;
    }

    /// <summary>
    /// NO_ACTION leaves just the chest on 18 and KUACKA just the enemy on 31. NO_MOVE shrinks the
    /// range to the hero's own hex, but what stands beside him stays a target.
    /// </summary>
    [Theory]
    [InlineData(ADD_STATUS.NORMAL, "31 25 18", 12)]
    [InlineData(ADD_STATUS.NO_ACTION, "18", 12)]
    [InlineData(ADD_STATUS.KUACKA, "31", 12)]
    [InlineData(ADD_STATUS.NO_MOVE, "31 25 18", 1)]
    public void StatusesDecideWhatIsInReach(ADD_STATUS status, string targets, int hexes)
    {
        board.SetFlagEnemy(31, true);
        board.GetHexController(25).SetFlagTree(true);
        board.GetHexController(18).SetFlagTreasureBox(true);
        hero.mFieldPlayerParameter.mListAddStatus.Add(new() { mAddStatus = status, mCount = 1 });

        Roll(2);

        Assert.Equal(targets, string.Join(' ', hero.mListAttackTargetHex));
        Assert.Equal(hexes, hero.mDictionaryHexCanMove.Count);
    }

    [Fact]
    public void WhoWalksBackGetsHisStepsBack()
    {
        Roll(3);

        hero.UpdateRouteToTargetHex(27);
        Assert.Equal([24, 25, 26, 27], hero.mListMoveTrackHex);
        Assert.Equal(0, hero.mActionPoint);

        hero.MoveHexId(27);
        hero.SetHexStateMoveRange();
        // Hex 25 is one step from 24, where the phase began, so 3 - 1 = 2 points are left. Counted
        // from 27 it would be only one.
        hero.UpdateRouteToTargetHex(25);
        Assert.Equal([27, 26, 25], hero.mListMoveTrackHex);
        Assert.Equal(2, hero.mActionPoint);
    }

    /// <summary>Round a wall the way is longer than it looks, and what lies behind it may be out of reach.</summary>
    [Fact]
    public void WaysLeadRoundWhatStandsInThem()
    {
        // Without the wall, 26 is two steps away by way of 25; round it, three don't suffice.
        foreach (int hex in (int[])[31, 32, 25, 18, 17]) board.SetEnable(hex, false);

        Roll(3);

        Assert.Equal(3, hero.mDictionaryHexCanMove[37]);
        Assert.False(hero.mDictionaryHexCanMove.ContainsKey(26));
    }

    /// <summary>Of two hexes as near to the player, the one that costs less; then the first one round the thing.</summary>
    [Theory]
    [InlineData(24, 26, 25)]
    [InlineData(32, 26, 25)]
    [InlineData(25, 27, 26)]
    public void TheWayToAThingEndsBesideIt(int player, int thing, int last)
    {
        // Set before Roll, because the range is worked out there and depends on what stands on the
        // hexes.
        board.GetHexController(thing).SetFlagTree(true);
        hero.MoveHexId(player);
        Roll(4);

        hero.UpdateRouteToObject(thing);

        Assert.Equal(last, hero.mListMoveTrackHex[^1]);
    }

    private void Roll(int steps)
    {
        // mActionPoint falls and rises with the route, while the initial value stays as the
        // measure for it. Both must be set before the range is computed.
        hero.mActionPoint = hero.mPhaseInitialActionPoint = steps;
        hero.SetHexStateMoveRange();
    }
}

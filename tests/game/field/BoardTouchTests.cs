/*
 * Plays touches on a drawn board and checks which hex, sign or die they reach. Begin lays out a
 * map of signs, At turns a sign into a hex id, and the host taps and lets time pass. Pauses
 * between taps are part of each case, as they decide whether two taps make a double click or two
 * single ones. WalkOneStep brings the hero to the end of his steps for the tests about signs.
 */
namespace Quorel.Tests.Game;

/// <summary>Which hex a touch meets.</summary>
public sealed class BoardTouchTests : DrawnBoardTest
{
    [Fact]
    public void ACrownBelongsToItsTreeAndHidesNothingOnceThatIsGone()
    {
        Begin("""
            . . . . *
             . . ? . .
            . . @ . .
            """);
        var tree = Board.GetHexController(At('?'));
        var eye = Camera.Main!.Object.Position;
        var crown = tree.Object.Position + new Vector3(0.2f, 1, 0);
        // The point aimed at is 1 above the hex and 0.2 beside its middle, so it is the crown that
        // the ray meets. Once the flag is gone the same ray goes on to another hex or to nothing.
        Assert.Same(tree, Touched());
        tree.SetFlagTree(false);
        Assert.NotSame(tree, Touched());

        FieldHexController? Touched() =>
            Rays.Cast(eye, crown - eye, out var hit) && hit.Object.Tag == "Hex" ? hit.Object.GetAbove<FieldHexController>() : null;
    }

    /// <summary>The camera follows the hero, so that another hex comes under the finger.</summary>
    [Fact]
    public void ADoubleClickOnATreeLeadsToItNotRoundItAndSingleOnesStepByStep()
    {
        Begin("""
            . . . . . . *
             . . . . . .
            . . ? a @ . b
             . . . . . .
            """);
        // A six is enough for the whole way: one step to 'a' and three from there to 'b'.
        Hero.mDiceController.SetNextDice6();
        Throw();
        Host.Run(1);
        Click('?', 2, pause: 0.3f);
        Host.Run(2);
        Assert.Equal(At('a'), Hero.mHexIdAvatar);

        // Three slow clicks at one place make three steps: to '@', to the hex after it and to 'b'.
        Click('@', 3, pause: 0.45f);
        Assert.Equal(At('b'), Hero.mHexIdAvatar);

        void Click(char sign, int times, float pause)
        {
            // Worked out once, before the first tap: the finger stays where it is while the board
            // moves under it. Screen heights count from below and taps from above, hence the
            // subtraction.
            var seen = Camera.Main!.WorldToScreen(Board.GetHexPosition(At(sign)));
            var place = new Vector2(seen.X, Screen.Height - seen.Y) * Screen.UnitsPerPixel;
            for (int i = 0; i < times; i++)
            {
                Host.Tap(place.X, place.Y);
                Host.Run(pause);
            }
        }
    }

    [Theory]
    [InlineData(0.15f)]
    [InlineData(0.3f)]
    public void ADoubleClickThatClosesTheBagThrowsNoDie(float pause)
    {
        Begin("@ . . *");
        Host.Tap("UI_Field_Item/Controller/Button_GetItem");
        Host.Run(1.2f);
        for (int i = 0; i < 2; i++)
        {
            // The first tap closes the bag; the second meets the bare board and must not throw, so
            // the state stays DICE_IDLE.
            Host.Tap(480, 520);
            Host.Run(pause);
        }
        Assert.Equal((true, FieldPlayerManager.PLAYER_STATE.DICE_IDLE), (UIManager.IsClosedAll(), State));
    }

    /// <summary>Behind each of these corners lies another hex.</summary>
    [Theory]
    [InlineData("UI_Tap", 40, 16, 'a', true)]
    [InlineData("UI_Field_Clear", 40, -12, '*', false)]
    public void ATouchOnASignIsOneOnItsHex(string sign, float right, float down, char hex, bool endsTurn)
    {
        WalkOneStep();
        // WalkOneStep returns while the hero is still on his way, and the sign shows up later.
        RunUntil(static () => Hero.mUITapController.Object.IsActive);
        Host.Run(1);
        var corner = Playing.PlaceOf($"{sign}/Controller/Sign") + new Vector2(right, down);
        Host.Tap(corner.X, corner.Y);
        Host.Run(1);
        Assert.Equal((At(hex), endsTurn), (Hero.mHexIdAvatar, State != FieldPlayerManager.PLAYER_STATE.MOVE_IDLE));
    }

    [Fact]
    public void ASignThatComesUnderTheFingerEndsNoTurnAndKeepsNoClickFromTheDie()
    {
        WalkOneStep();
        // The finger goes down before the hero arrives, so the sign appears beneath it. That hold
        // must not count as a touch on the sign, which would end the turn.
        Host.Hold(new Vector2(480, 305), 0.4f);
        Host.Run(1);
        Assert.Equal((At('a'), FieldPlayerManager.PLAYER_STATE.MOVE_IDLE), (Hero.mHexIdAvatar, State));

        // Ends the turn without a touch, so that the taps below are the first ones at this place
        // since the hold.
        Hero.ProcessFinish();
        RunUntil(FieldPlayerManager.PLAYER_STATE.PHASE_START);
        for (int i = 0; i < 2; i++)
        {
            Host.Tap(480, 305);
            Host.Run(0.15f);
        }
        Assert.Equal(FieldPlayerManager.PLAYER_STATE.DICE_ROLL, State);
    }

    /// <summary>Throws a one and sets out, to where there is nothing left to do but to end the turn.</summary>
    private void WalkOneStep()
    {
        // The hex '*' borders on both '@' and 'a', so a throw of one reaches either of them.
        Begin("""
             . . * . .
            . . a @ . .
             . . . . .
            """);
        Hero.mDiceController.SetNextDice1();
        Throw();
        Host.Tap($"Hex{At('a')}");
    }
}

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
        Assert.Same(tree, Touched());
        tree.SetFlagTree(false);
        Assert.NotSame(tree, Touched());

        FieldHexController? Touched() =>
            Rays.Cast(eye, crown - eye, out var hit) && hit.Object.Tag == "Hex" ? hit.Object.GetAbove<FieldHexController>() : null;
    }
}

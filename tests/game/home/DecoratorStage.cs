namespace Quorel.Tests.Game;

/// <summary>
/// A player whose home has all its floors, and who owns enough furniture to fill them. "!check-full" looks whether what is lifted
/// can't be put down.
/// </summary>
public sealed class DecoratorStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        player.mMyHomeId = 7;
        foreach (int piece in (int[])[103, 2800, 2802, 2810, 2813]) Player.AddLayoutObject(piece, 0, 2);
        foreach (int row in (int[])[2814, 2815, 2816, 2831]) Player.AddLayoutObject(row, 0, 4);
        Player.AddLayoutObject(2802, 1, 1);
    }

    protected override void Do(string word)
    {
        Assert.Equal("check-full", word);
        Assert.False(Playing.FindShown("Button/Right/Button_Put")!.Get<UIButtonController>()!.IsInteractable());
    }
}

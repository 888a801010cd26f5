namespace Quorel.Tests.Game;

/// <summary>The town with a player who has a full bag.</summary>
public sealed class ShopsGame : SettledGame<ShopsStage>
{
    public ShopsGame() => Say("goods");
}

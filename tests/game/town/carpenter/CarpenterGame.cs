namespace Quorel.Tests.Game;

/// <summary>The running game of a rich player in the town.</summary>
public sealed class CarpenterGame : SettledGame<CarpenterStage>
{
    public CarpenterGame() => Say("materials");
}

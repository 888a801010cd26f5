namespace Quorel.Tests.Game;

/// <summary>A player with two eggs to place.</summary>
public sealed class WorldStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        Player.AddLandEgg(1);
        Player.AddLandEgg(2);
    }
}

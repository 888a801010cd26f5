namespace Quorel.Tests.Game;

/// <summary>
/// A player with two eggs to place, and one of a later chapter. "!land 21 4950" puts a land on a point, for the next visit.
/// </summary>
public sealed class WorldStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        Player.AddLandEgg(4);
        Player.AddLandEgg(1);
        Player.AddLandEgg(2);
    }

    protected override void Do(string word)
    {
        if (word.Split(' ') is ["land", var land, var point]) Player.SetAppearLand(int.Parse(land), true, int.Parse(point));
        else base.Do(word);
    }
}

namespace Quorel.Tests.Game;

/// <summary>Somebody who knows the town well, but has never decorated a room.</summary>
public sealed class TownStage : SettledStage
{
    protected override void Prepare(PlayerData player) =>
        Player.SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE.TUTORIAL_MYHOME_CUSTOM_01, false);
}

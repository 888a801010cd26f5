namespace Quorel.Tests.Game;

/// <summary>Plays the road of a fight.</summary>
public sealed class FightRoadTests() : StagedRoadTests<FightStage>("fight.road");

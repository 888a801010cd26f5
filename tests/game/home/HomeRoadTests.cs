namespace Quorel.Tests.Game;

/// <summary>Decorates the player's home for the first time.</summary>
public sealed class HomeRoadTests() : StagedRoadTests<TownStage>("home.road");

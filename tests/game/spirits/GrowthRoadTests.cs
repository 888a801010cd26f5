namespace Quorel.Tests.Game;

/// <summary>Feeds a spirit and lets another one evolve, from the town by touches alone.</summary>
public sealed class GrowthRoadTests() : StagedRoadTests<GrowthStage>("growth.road");

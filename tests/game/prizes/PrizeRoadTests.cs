namespace Quorel.Tests.Game;

/// <summary>Takes everything that the town gives away.</summary>
public sealed class PrizeRoadTests() : StagedRoadTests<PrizeStage>("prizes.road");

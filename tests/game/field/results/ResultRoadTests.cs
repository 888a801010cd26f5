namespace Quorel.Tests.Game;

/// <summary>Sees what follows a stage, from the gold to the ranking.</summary>
public sealed class ResultRoadTests() : StagedRoadTests<ResultStage>("results.road");

namespace Quorel.Tests.Game;

/// <summary>Orders a house, sees it built, and lets it move.</summary>
public sealed class CarpenterRoadTests() : StagedRoadTests<CarpenterStage>("carpenter.road");

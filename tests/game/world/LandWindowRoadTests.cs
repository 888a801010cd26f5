namespace Quorel.Tests.Game;

/// <summary>Goes from a land to a stage through all windows on the way.</summary>
public sealed class LandWindowRoadTests() : StagedRoadTests<LandWindowStage>("land-windows.road");

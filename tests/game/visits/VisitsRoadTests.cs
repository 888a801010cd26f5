namespace Quorel.Tests.Game;

/// <summary>Calls on neighbours and friends, and takes pictures.</summary>
public sealed class VisitsRoadTests() : StagedRoadTests<VisitsStage>("visits.road");

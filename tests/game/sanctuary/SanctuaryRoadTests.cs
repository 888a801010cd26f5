namespace Quorel.Tests.Game;

/// <summary>Wakes the first spirits in the shrine, and brings in a first harvest from the farm and the mine.</summary>
public sealed class SanctuaryRoadTests() : StagedRoadTests<SanctuaryStage>("sanctuary.road");

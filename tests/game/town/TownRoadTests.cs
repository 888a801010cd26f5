namespace Quorel.Tests.Game;

/// <summary>Walks through the whole town and leaves it by the gate.</summary>
public sealed class TownRoadTests() : StagedRoadTests<TownStage>("town.road");

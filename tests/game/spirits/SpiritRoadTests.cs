namespace Quorel.Tests.Game;

/// <summary>Goes through the spirit menu from the town, makes a deck by hand, and lets a spirit grow.</summary>
public sealed class SpiritRoadTests() : StagedRoadTests<SpiritStage>("spirits.road");

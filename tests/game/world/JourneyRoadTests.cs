namespace Quorel.Tests.Game;

/// <summary>Takes a new player from the town over the world map to the first stage, by touches alone.</summary>
public sealed class JourneyRoadTests() : StagedRoadTests<JourneyStage>("journey.road");

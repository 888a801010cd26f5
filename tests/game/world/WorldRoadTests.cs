namespace Quorel.Tests.Game;

/// <summary>Goes from the town to the world, lets a land hatch, and comes back.</summary>
public sealed class WorldRoadTests() : StagedRoadTests<WorldStage>("world.road");

namespace Quorel.Tests.Game;

/// <summary>Looks at the villagers in their list, on their pages and from near by.</summary>
public sealed class VillagerMenuRoadTests() : StagedRoadTests<VillagerMenuStage>("villagers.road");

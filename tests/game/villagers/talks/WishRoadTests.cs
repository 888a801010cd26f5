namespace Quorel.Tests.Game;

/// <summary>What villagers say of their wishes, and their houses when all are fulfilled.</summary>
public sealed class WishRoadTests() : StagedRoadTests<WishStage>("wishes.road");

namespace Quorel.Tests.Game;

/// <summary>Buys and sells an item, makes a piece of furniture and paints it.</summary>
public sealed class ShopsRoadTests() : StagedRoadTests<ShopsStage>("shops.road");

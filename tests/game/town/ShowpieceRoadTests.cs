namespace Quorel.Tests.Game;

/// <summary>Looks at what a town has only late in the game.</summary>
public sealed class ShowpieceRoadTests() : StagedRoadTests<ShowpieceStage>("showpieces.road");

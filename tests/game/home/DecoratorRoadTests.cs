namespace Quorel.Tests.Game;

/// <summary>Lays rows, lifts several pieces at once, hangs, turns, clears and climbs in a home with all its floors.</summary>
public sealed class DecoratorRoadTests() : StagedRoadTests<DecoratorStage>("decorating.road");

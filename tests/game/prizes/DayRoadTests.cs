namespace Quorel.Tests.Game;

/// <summary>One daily bonus follows another, and presents run out.</summary>
public sealed class DayRoadTests() : StagedRoadTests<DayStage>("days.road");

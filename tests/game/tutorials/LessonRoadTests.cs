namespace Quorel.Tests.Game;

/// <summary>Turns every page of the lessons that have pictures.</summary>
public sealed class LessonRoadTests() : StagedRoadTests<LessonStage>("lessons.road");

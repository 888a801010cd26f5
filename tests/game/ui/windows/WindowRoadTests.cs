namespace Quorel.Tests.Game;

/// <summary>Opens all system windows of the running game.</summary>
public sealed class WindowRoadTests() : StagedRoadTests<WindowStage>("windows-system.road");

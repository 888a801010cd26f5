namespace Quorel.Tests.Game;

/// <summary>Looks at everything that the screen tells during a stage.</summary>
public sealed class FieldWindowRoadTests() : StagedRoadTests<FieldWindowStage>("windows-field.road");

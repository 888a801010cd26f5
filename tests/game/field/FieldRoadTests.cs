namespace Quorel.Tests.Game;

/// <summary>Plays the road of the field.</summary>
public sealed class FieldRoadTests() : StagedRoadTests<FieldStage>("field.road");

namespace Quorel.Tests.Game;

/// <summary>Talks with a villager from the first words to a present, and opens the windows of quests.</summary>
public sealed class TalkRoadTests() : StagedRoadTests<TalkStage>("talks.road");

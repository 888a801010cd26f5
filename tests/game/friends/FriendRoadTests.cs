namespace Quorel.Tests.Game;

/// <summary>Meets other players in the friend menu, and changes the player's own card.</summary>
public sealed class FriendRoadTests() : StagedRoadTests<FriendStage>("friends.road");

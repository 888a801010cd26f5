namespace Quorel.Tests.Game;

/// <summary>Leafs through the picture book.</summary>
public sealed class BookRoadTests() : StagedRoadTests<BookStage>("book.road");

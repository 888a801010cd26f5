namespace Quorel.Borrowed;

/// <summary>The layout of a board.</summary>
[SavedRecord]
public struct StageMapData;

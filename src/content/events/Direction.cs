namespace Quorel.Content;

/// <summary>A stage direction that a play explains, to be used like the game's own: a function of the compiled script.</summary>
internal sealed record Direction(string File, PlayLine Line);

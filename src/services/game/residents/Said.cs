namespace Quorel.Services;

/// <summary>Something that is said in the player's language.</summary>
internal readonly record struct Said(string Jp, string En);

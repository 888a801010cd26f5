namespace Quorel;

/// <summary>The column holds keys of things that the player gets: it is how they come into the picture book.</summary>
public abstract class GivesAttribute(Type table) : RefersToAttribute(table);

/// <inheritdoc/>
public sealed class GivesAttribute<TTable>() : GivesAttribute(typeof(TTable));

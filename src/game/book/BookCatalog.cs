using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>An order that a catalogue can be put into.</summary>
/// <param name="Value">What entries are ordered by; none for an order that means nothing in the book.</param>
public sealed record BookOrder(string? Name, Func<int, object?>? Value);

/// <summary>A kind of entries to which a catalogue can be narrowed down.</summary>
/// <param name="Kinds">What an entry must be, in each of the book's ways to tell entries apart; -1 where that doesn't matter.</param>
public sealed record BookFilter(string? Name, string? Icon, params int[] Kinds);

/// <summary>What a catalogue of the picture book reads of its own table: entries, names, orders and filters.</summary>
public sealed partial class BookCatalog(PICTURE_BOOK book)
{
    public required Func<int, string?> NameOf { get; init; }

    /// <summary>The orders that the player can choose; empty for a book that stays in the order of its numbers.</summary>
    public Func<IEnumerable<BookOrder>> Orders { get; init; } = static () => [];

    public Func<IEnumerable<BookFilter>> Filters { get; init; } = static () => [];

    /// <summary>What an entry is, in each way that the filters know.</summary>
    public Func<int, int[]> KindsOf { get; init; } = static _ => [];

    /// <summary>The entries in the order of the table.</summary>
    public IEnumerable<int> Entries => BookPages.Of(book);

    public static BookCatalog? Of(PICTURE_BOOK book) => book is >= 0 and < PICTURE_BOOK.MAX ? all[(int)book] : null;

    /// <summary>Whether a thing has a page in the game's language.</summary>
    public bool Has(int id) => BookPages.Has(book, id);

    public int NumberOf(int id) => BookPages.NumberOf(book, id);

    /// <summary>Whether an entry is among the chosen kinds; without a choice in one way, everything is.</summary>
    public bool Fits(int id, IReadOnlyCollection<BookFilter> chosen)
    {
        int[] kinds = KindsOf(id);
        for (int way = 0; way < kinds.Length; way++)
        {
            var wanted = chosen.Select(filter => filter.Kinds[way]).Where(static kind => kind >= 0);
            if (wanted.Any() && !wanted.Contains(kinds[way])) return false;
        }
        return true;
    }
}

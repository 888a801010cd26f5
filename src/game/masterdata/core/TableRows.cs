/*
 * Gives typed access by key to a dictionary of boxed rows that it shares with its owner, so rows
 * added or cleared later show through the same object.
 */
using System.Diagnostics.CodeAnalysis;

namespace Quorel;

/// <summary>The rows of a table, or the groups of one of two levels, by key.</summary>
public sealed class TableRows<TRow>
{
    private readonly OrderedDictionary<int, object> rows;

    public TableRows(OrderedDictionary<int, object> rows)
    {
        this.rows = rows;
        Values = new RowList<TRow>(rows);
    }

    public int Count => rows.Count;

    public OrderedDictionary<int, object>.KeyCollection Keys => rows.Keys;

    public RowList<TRow> Values { get; }

    /// <summary>
    /// Looks up by key, not by position as in Values; a missing key throws.
    /// </summary>
    public TRow this[int key] => (TRow)rows[key];

    public bool ContainsKey(int key) => rows.ContainsKey(key);

    public bool TryGetValue(int key, [MaybeNullWhen(false)] out TRow row)
    {
        bool found = rows.TryGetValue(key, out object? value);
        row = found ? (TRow)value! : default;
        return found;
    }
}

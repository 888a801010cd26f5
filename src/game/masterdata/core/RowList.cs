/*
 * Wraps a dictionary that it shares and does not copy, so rows added or cleared there show here at
 * once, and casts each boxed row to its type as it is handed out.
 */
using System.Collections;

namespace Quorel;

/// <summary>A table's rows in the order of their file. Walking them allocates nothing.</summary>
public sealed class RowList<TRow> : IReadOnlyList<TRow>
{
    private readonly OrderedDictionary<int, object> rows;

    internal RowList(OrderedDictionary<int, object> rows) => this.rows = rows;

    public int Count => rows.Count;

    public TRow this[int position] => (TRow)rows.GetAt(position).Value;

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<TRow> IEnumerable<TRow>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(RowList<TRow> list) : IEnumerator<TRow>
    {
        private int position = -1;

        public readonly TRow Current => list[position];

        readonly object? IEnumerator.Current => Current;

        /// <summary>
        /// Steps first and compares after: -1 becomes 0 on the first call, and an empty list ends
        /// there.
        /// </summary>
        public bool MoveNext() => ++position < list.Count;

        public void Reset() => position = -1;

        public readonly void Dispose()
        {
        }
    }
}

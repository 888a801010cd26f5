using System.Collections;

namespace Quorel.Engine;

/// <summary>
/// A look at a list that others can't change. Walking it allocates nothing and bears that the item at hand leaves the list, as
/// children do that are destroyed on the way.
/// </summary>
public readonly struct ItemList<T> : IReadOnlyList<T> where T : class
{
    private readonly List<T> items;

    internal ItemList(List<T> items) => this.items = items;

    public int Count => items.Count;

    public T this[int index] => items[index];

    public Enumerator GetEnumerator() => new(items);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Walks at most as many items as there were at first: what is added on the way may wait for the next walk.</summary>
    public struct Enumerator : IEnumerator<T>
    {
        private readonly List<T> items;
        private int left, index;

        internal Enumerator(List<T> items)
        {
            this.items = items;
            left = items.Count;
            Current = null!;
        }

        public T Current { get; private set; }

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            // Where the last item has gone, the next one has taken its place.
            if (index < items.Count && ReferenceEquals(items[index], Current)) index++;
            if (left-- <= 0 || index >= items.Count) return false;
            Current = items[index];
            return true;
        }

        public void Reset() => throw new NotSupportedException();

        public readonly void Dispose() { }
    }
}

using System.Collections;

namespace Quorel.Engine;

/// <summary>A look at a list that others can't change; walking it allocates nothing.</summary>
public readonly struct ItemList<T> : IReadOnlyList<T>
{
    private readonly List<T> items;

    internal ItemList(List<T> items) => this.items = items;

    public int Count => items.Count;

    public T this[int index] => items[index];

    public List<T>.Enumerator GetEnumerator() => items.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => items.GetEnumerator();
}

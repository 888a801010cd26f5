namespace Quorel;

/// <summary>Rows of which each names the next one: the boards of a stage, the levels of a building.</summary>
public static class RowChain
{
    /// <summary>
    /// The rows from a first one on; a negative number is the end. So is, with a word in the log, a row that is missing or
    /// that came before: it would lead round for ever.
    /// </summary>
    public static IEnumerable<TRow> Follow<TRow>(TableRows<TRow> rows, int first, Func<TRow, int> next)
    {
        var seen = new HashSet<int>();
        for (int key = first; key >= 0;)
        {
            if (!seen.Add(key) || !rows.TryGetValue(key, out var row))
            {
                Log.ErrorOnce($"{typeof(TRow).Name}: {key} can't come next in the row that begins with {first}");
                yield break;
            }
            yield return row;
            key = next(row);
        }
    }
}

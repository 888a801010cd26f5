namespace Quorel;

/// <summary>
/// A table of master data: rows by key, read once from a file and never changed. Its record is the only place where the
/// columns stand; the file, the columns of the authored rows and the content check follow from it.
/// <para>To add a table, write a class "C" + name with a record "S" + name in it, and name its file in
/// <see cref="TableFile"/>. The record's fields are int, float, bool or string, in the order of the file, the key
/// first. An enumeration named like the key without its "m" gives rows the names by which code asks for them. Attributes
/// tell what a column must hold (folder "rules"); what they can't say stands in <see cref="ICheckedRow"/>.</para>
/// <code>
/// /// &lt;summary&gt;The tips of the loading screen.&lt;/summary&gt;
/// public abstract class CTipsData : Table&lt;CTipsData.STipsData&gt;
/// {
///     public static TableRows&lt;STipsData&gt; mTipsDataStructDic => Rows;
///
///     public struct STipsData
///     {
///         [Dense] public int mTIPS_ID;
///         [RefersTo&lt;CTipsPageText&gt;] public int mTipsTitleTextId;
///         [RefersTo&lt;CTipsPageText&gt;, OrNone] public int mTipsPageTextId;
///     }
/// }
/// </code>
/// </summary>
public abstract class Table<TRecord> where TRecord : struct
{
    private static readonly TableStore store = TableStore.Of(typeof(TRecord));

    public static int Length => store.Length;

    /// <summary>The rows in the order of the file.</summary>
    protected static TableRows<TRecord> Rows { get; } = new(store.Rows);

    /// <inheritdoc cref="TableStore.Setup"/>
    public static bool Setup(TextAsset? asset) => store.Setup(asset);

    /// <summary>A copy of the row; of zeros and nulls, with an error in the log, where there is none.</summary>
    public static TRecord GetData(int id) => store.Find(id) is { } row ? (TRecord)row : default;

    public static bool IsSetupEnd() => store.IsSetupEnd;

    public static void Clear() => store.Clear();
}

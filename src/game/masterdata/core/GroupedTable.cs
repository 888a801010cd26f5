namespace Quorel;

/// <summary>
/// A table of two levels: groups of rows by key. It is written like a <see cref="Table{TRecord}"/>, with a class for the
/// groups; the record's first two fields are the keys of group and row.
/// <code>
/// public abstract class CTutorialData : GroupedTable&lt;CTutorialData.CTUTORIAL_TYPE, CTutorialData.STutorialData&gt;
/// {
///     public static TableRows&lt;CTUTORIAL_TYPE&gt; mTutorialDataStructDic => Rows;
///
///     public sealed class CTUTORIAL_TYPE : TableGroup&lt;STutorialData&gt;
///     {
///         public int mTUTORIAL_TYPE => Key;
///     }
/// </code>
/// </summary>
public abstract class GroupedTable<TGroup, TRecord> where TGroup : TableGroup<TRecord>, new() where TRecord : struct
{
    private static readonly TableStore store = TableStore.Of(typeof(TRecord));

    /// <summary>How many groups there are.</summary>
    public static int Length => store.Length;

    /// <summary>The groups in the order of the file.</summary>
    protected static TableRows<TGroup> Rows { get; } = new(store.Rows);

    /// <inheritdoc cref="TableStore.Setup"/>
    public static bool Setup(TextAsset? asset) => store.Setup(asset);

    /// <summary>The group itself; none, with an error in the log, where there is none.</summary>
    public static TGroup? GetData(int id) => (TGroup?)store.Find(id);

    public static bool IsSetupEnd() => store.IsSetupEnd;

    public static void Clear() => store.Clear();
}

namespace Quorel;

/// <summary>All tables as they are being checked, which are not those that the game has loaded.</summary>
public interface ITableLookup
{
    /// <summary>A table's rows by the type of its record, or its groups by theirs.</summary>
    TableRows<TRow> Rows<TRow>();
}

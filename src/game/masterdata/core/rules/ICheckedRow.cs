namespace Quorel;

/// <summary>A record with rules that its attributes can't say. The content check asks every row for its faults.</summary>
public interface ICheckedRow
{
    /// <summary>The names of the columns at fault, each with what is wrong with it.</summary>
    IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables);
}

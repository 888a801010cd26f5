using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace Quorel.Content;

/// <summary>A row with its place in the file, read for each language of its table (a single time where they don't differ).</summary>
internal sealed record AuthoredRow(int Line, object[] Records);

/// <summary>A table as authored: its sheet's cells turned into records, by the record's own fields.</summary>
internal sealed class AuthoredTable
{
    /// <summary>Longer lists of names help nobody.</summary>
    private const int MostNames = 40;

    private static readonly string[] languages = [".jp", ".en"];

    private readonly TableSheet? sheet;
    private readonly ContentOutput output;

    /// <param name="sheet">None for a table that nobody has written yet: it has no rows.</param>
    public AuthoredTable(TableStore store, TableSheet? sheet, ContentOutput output)
    {
        this.sheet = sheet;
        this.output = output;
        Store = store;
        Languages = store.Table.Name.EndsWith("Text", StringComparison.Ordinal) ? languages.Length : 1;
        if (sheet is null) return;
        CheckColumns(sheet);
        foreach (int line in sheet.TornLines) output.Fault(sheet.File, line, "a quote has no end");
        foreach (var (line, cells) in sheet.Rows)
        {
            // Else the text would end at its comma, and nobody would notice.
            if (cells.Length > sheet.Columns.Count())
                output.Fault(sheet.File, line, "there are more cells than columns; a text with a comma stands in quotes");
            Rows.Add(new AuthoredRow(line, [.. Enumerable.Range(0, Languages).Select(i => Read(line, cells, i))]));
        }
    }

    public TableStore Store { get; }

    /// <summary>How many files the table makes: texts have one for each language.</summary>
    public int Languages { get; }

    public List<AuthoredRow> Rows { get; } = [];

    public void Fault(int line, string column, string what) => output.Fault(sheet!.File, line, $"{column}: {what}");

    /// <inheritdoc cref="ContentOutput.Lack"/>
    public void Lack(int line, string column, string what) => output.Lack(sheet!.File, line, $"{column}: {what}");

    public void Need(int line, AssetKind kind, string path) => output.Need(kind, path, sheet!.File, line);

    /// <summary>Whether the column is written twice, once in each language.</summary>
    public bool IsTranslated(TableField field) =>
        Languages > 1 && field.Type == typeof(string) && !field.Rules<AssetAttribute>().Any() && !field.Rules<SpriteOfAttribute>().Any();

    /// <summary>The enumeration whose names may stand in a column in place of numbers.</summary>
    public static Type? NamesOf(TableStore store, TableField field)
    {
        if (field.Rules<OneOfAttribute>().FirstOrDefault() is { } values) return values.Values;
        var (table, key) = (store.Table, field.Name);
        if (field.Rules<RefersToAttribute>().FirstOrDefault() is { } target)
        {
            table = target.Table;
            key = TableStore.OfTable(table).Fields[0].Name;
        }
        return table.GetNestedType(key[1..]) is { IsEnum: true } names ? names : null;
    }

    private void CheckColumns(TableSheet file)
    {
        var known = Store.Fields.SelectMany(f => IsTranslated(f) ? languages.Select(l => f.Name + l) : [f.Name]).ToHashSet();
        foreach (string column in file.Columns.Where(c => !known.Contains(c))) Fault(1, column, "the table has no such column");
    }

    private object Read(int line, string[] cells, int language)
    {
        object record = RuntimeHelpers.GetUninitializedObject(Store.Record);
        foreach (var field in Store.Fields)
        {
            string column = IsTranslated(field) ? field.Name + languages[language] : field.Name;
            string cell = sheet!.Cell(cells, column);
            object? value = Value(field, cell);
            if (value is null && field.Type != typeof(string) && language == 0) Fault(line, column, $"\"{cell}\" is {WhatItIsNot(field)}");
            // What makes no sense counts as empty.
            field.Set(record, value ?? Value(field, ""));
            if (Encoding.UTF8.GetByteCount(cell) > short.MaxValue) Fault(line, column, "the text is too long for the file");
        }
        return record;
    }

    /// <summary>A cell's value; null for no text, and for a number that is none.</summary>
    private object? Value(TableField field, string cell)
    {
        if (field.Type == typeof(string)) return cell switch { "" => null, "''" => "", _ => cell.Replace("\\n", "\n") };
        if (field.Type == typeof(bool)) return cell switch { "" or "no" => false, "yes" => true, _ => null };
        if (field.Type == typeof(float))
            return cell == "" ? 0f : float.TryParse(cell, CultureInfo.InvariantCulture, out float number) ? number : null;
        if (cell == "") return field.Rules<OrNoneAttribute>().Any() ? -1 : field.Rules<NotEmptyAttribute>().Any() ? null : 0;
        if (int.TryParse(cell, out int whole)) return whole;
        return NamesOf(Store, field) is { } names && Enum.TryParse(names, cell, out object? member) ? (int)member : null;
    }

    private string WhatItIsNot(TableField field)
    {
        if (field.Type == typeof(bool)) return "neither yes nor no";
        if (field.Type == typeof(float)) return "no number";
        if (NamesOf(Store, field) is not { } names) return "no whole number";
        string[] known = [.. Enum.GetNames(names).Where(static n => n != "MAX")];
        return $"no {names.Name}{(known.Length <= MostNames ? "; there are " + string.Join(", ", known) : "")}";
    }
}

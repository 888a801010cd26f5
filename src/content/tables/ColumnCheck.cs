/*
 * Judges the values of one column by the rules that its field's attributes set. The constructor
 * looks these rules up once, and Run then takes the table's rows one by one: texts go to
 * CheckText, whole numbers to CheckNumber, and the bounds come last. What breaks a rule is
 * reported through the table with the row's line, and the checks go on. Assets that a text names
 * aren't looked for here, but handed on as needs.
 */
namespace Quorel.Content;

/// <summary>Checks a column's values by the attributes of its field.</summary>
internal sealed class ColumnCheck
{
    private readonly AuthoredTable table;
    private readonly TableField field;
    private readonly TagCheck? tags;
    private readonly bool orNone;
    private readonly WithinAttribute? bounds;
    private readonly OneOfAttribute? values;
    private readonly Type? target;
    private readonly HashSet<int>? targetKeys;
    private readonly AssetAttribute? asset;
    private readonly SpriteOfAttribute? sprite;

    public ColumnCheck(AuthoredTable table, TableField field, Dictionary<Type, HashSet<int>> keys, TagCheck tags)
    {
        this.table = table;
        this.field = field;
        orNone = field.Rules<OrNoneAttribute>().Any();
        bounds = field.Rules<WithinAttribute>().FirstOrDefault();
        values = field.Rules<OneOfAttribute>().FirstOrDefault();
        target = field.Rules<RefersToAttribute>().FirstOrDefault()?.Table;
        // A target without known keys gets an empty set, not null: null would turn the lookup off
        // in CheckNumber, while an empty set lets each number be reported.
        if (target is not null) targetKeys = keys.GetValueOrDefault(target, []);
        asset = field.Rules<AssetAttribute>().FirstOrDefault();
        sprite = field.Rules<SpriteOfAttribute>().FirstOrDefault();
        // Stays null for other columns, and CheckText then skips the tags.
        if (table.IsTranslated(field) && !field.Rules<OwnBracketsAttribute>().Any()) this.tags = tags;
    }

    public void Run(AuthoredRow row)
    {
        // Except for translated texts, each language reads the same cell, so the first record
        // speaks for all.
        object? value = field.Get(row.Records[0]);
        if (field.Type == typeof(string)) CheckText(row, (string?)value);
        else if (value is int number) CheckNumber(row.Line, number);
        if (bounds is not null && Convert.ToDouble(value) is var size && (size < bounds.Least || size > bounds.Most))
        {
            string range = double.IsFinite(bounds.Most) ? $"within {bounds.Least} and {bounds.Most}" : $"{bounds.Least} or more";
            table.Fault(row.Line, field.Name, $"{value} is not {range}");
        }
    }

    private void CheckNumber(int line, int number)
    {
        // Here any negative number means none, not just the -1 that an empty cell becomes.
        if (number < 0 && orNone) return;
        if (targetKeys is not null && !targetKeys.Contains(number)) table.Lack(line, field.Name, $"{target!.Name} has no row {number}");
        if (values is not null && Enum.GetName(values.Values, number) is null or "MAX")
        {
            table.Fault(line, field.Name, $"{values.Values.Name} has no {number}");
        }
    }

    private void CheckText(AuthoredRow row, string? text)
    {
        // An empty cell is null, while a cell of '' is read as an empty text and passes.
        if (text is null && !orNone) table.Fault(row.Line, field.Name, "it is empty");
        if (table.IsTranslated(field))
        {
            // A field is translated only in a table with two languages, so there is a second
            // record.
            string? second = (string?)field.Get(row.Records[1]);
            if ((text is null) != (second is null)) table.Fault(row.Line, field.Name, "one language has a text, the other none");
            tags?.Run(row.Line, table, field, text);
            tags?.Run(row.Line, table, field, second);
        }
        if (string.IsNullOrEmpty(text)) return;
        // Atlases A and B with the text x make one need, "A/x|B/x", not two.
        if (sprite is not null)
            table.Need(row.Line, AssetKind.Sprite, string.Join('|', sprite.Atlases.Select(a => $"{a}/{text}")));
        if (asset is null) return;
        string[] endings = asset.IsTranslated
            ? [.. Enum.GetValues<BinaryDataSetter.LANGUAGE_TYPE>().Select(static l => BinaryDataSetter.GetModifier(l))]
            : [""];
        // Throws where AssetFormats gives no kind for the attribute's.
        var kind = AssetFormats.KindOf(asset.Kind)!.Value;
        foreach (string ending in endings) table.Need(row.Line, kind, asset.Folder + text + ending);
    }
}

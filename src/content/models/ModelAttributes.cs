/*
 * Reads one element's attributes as typed values and reports what is missing, malformed or unknown
 * as a ModelFault. Each reader looks its attribute up through Find, which also notes the name in a
 * shared set; Read and ReadList add the parsing on top and tie a parser's complaint to its
 * attribute. CheckAllAsked holds the element against that set, so it belongs after the last read:
 * a name not yet asked for by then counts as unknown.
 */
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>
/// The attributes of one element in a model's source, read as what they are meant to be. Those that nobody asked for are
/// faults, so a slip of the pen can't pass.
/// </summary>
public sealed partial class ModelAttributes(XElement element)
{
    /// <summary>
    /// Holds names asked for, whether the element has them or not. It is both the list of what is
    /// allowed and the list shown in the message of CheckAllAsked.
    /// </summary>
    private readonly HashSet<string> asked = [];

    /// <summary>
    /// Testing counts as asking: afterwards CheckAllAsked accepts the attribute even if its value
    /// is never read.
    /// </summary>
    public bool Has(string name) => Find(name) is not null;

    public string Text(string name, string absent = "") => Find(name)?.Value ?? absent;

    /// <summary>
    /// Only a missing attribute is a fault here, told at the element since there is no attribute to
    /// point to; an empty value passes.
    /// </summary>
    public string RequiredText(string name) => Find(name)?.Value
        ?? throw new ModelFault(element, $"<{element.Name}> needs the attribute \"{name}\"");

    public bool Flag(string name, bool absent = false) => Read(name, absent, ParseFlag);

    public float Number(string name, float absent) => Read(name, absent, ParseNumber);

    /// <summary>
    /// Digits with an optional sign are taken, so "12" gives 12, while "2.5" is a fault.
    /// </summary>
    public int Count(string name, int absent) => Read(name, absent, static text =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value
            : throw new FormatException($"\"{text}\" is no whole number"));

    /// <summary>"x y z", or one number for all three.</summary>
    public Vector3 Vector(string name, Vector3 absent = default) => Read(name, absent, ParseVector);

    public Colour Colour(string name, Colour absent) => Read(name, absent, Paints.Parse);

    public T Choice<T>(string name, T absent) where T : struct, Enum =>
        Read(name, absent, static text => (T)ParseChoice(text, typeof(T)));

    /// <summary>"x y z, x y z, …".</summary>
    public Vector3[] Places(string name, int least) => ReadList(name, least, ParseVector);

    /// <summary>"x y z radius, …".</summary>
    public Vector4[] Balls(string name) =>
        ReadList(name, 1, static text => ParseNumbers(text) is [var x, var y, var z, var radius]
        ? new Vector4(x, y, z, radius) : throw new FormatException($"\"{text}\" is no ball; one is its middle and its radius"));

    /// <summary>"x y, x y, …", with the radius of a round corner as a third number.</summary>
    public PathPoint[] Path(string name, int least) => ReadList(name, least, static text => ParseNumbers(text) switch
    {
        [var x, var y] => new PathPoint(x, y),
        [var x, var y, var round] => new PathPoint(x, y, round),
        _ => throw new FormatException($"\"{text}\" is no point; one is two numbers, and a third for a round corner"),
    });

    /// <summary>
    /// Sets the properties of a recipe: "hat-colour" goes to HatColour. Lists of flags are words between blanks.
    /// </summary>
    public T Fill<T>(T recipe) where T : notnull
    {
        // The runtime type is asked, not T, so properties that a derived recipe adds are filled
        // too.
        foreach (var property in recipe.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public))
        {
            // A property without a setter is skipped before its name is asked for, so an attribute
            // of that name still ends as unknown.
            if (!property.CanWrite) continue;
            string name = KebabCase(property.Name);
            // An absent attribute leaves the recipe's own value alone; without this test, Read
            // would hand back null and overwrite it. The name is noted all the same.
            if (!Has(name)) continue;
            // A property type that Convert doesn't know raises InvalidOperationException, which
            // Read lets through: that is a matter of the recipe's code, not of the source.
            property.SetValue(recipe, Read(name, null, text => Convert(text, property.PropertyType)));
        }
        return recipe;
    }

    /// <exception cref="ModelFault">There is an attribute that means nothing here.</exception>
    public void CheckAllAsked()
    {
        foreach (var attribute in element.Attributes())
        {
            if (asked.Contains(attribute.Name.LocalName)) continue;
            throw new ModelFault(attribute, $"<{element.Name}> has no \"{attribute.Name}\"; it takes {string.Join(", ", asked)}");
        }
    }

    /// <summary>
    /// Notes the name before looking, so optional attributes that are absent also appear among
    /// those the element takes.
    /// </summary>
    private XAttribute? Find(string name)
    {
        asked.Add(name);
        return element.Attribute(name);
    }

    /// <summary>
    /// The fallback is returned as it is, without parsing. Parsers need only throw FormatException;
    /// the attribute's name and place are added here.
    /// </summary>
    private T Read<T>(string name, T absent, Func<string, T> parse)
    {
        var attribute = Find(name);
        if (attribute is null) return absent;
        try
        {
            return parse(attribute.Value);
        }
        catch (FormatException fault)
        {
            throw new ModelFault(attribute, $"{name}: {fault.Message}");
        }
    }

    /// <summary>
    /// Commas part the entries and empty ones are dropped, so "0 0 0, 1 0 0," gives two. An absent
    /// attribute gives an empty list, which makes it required as soon as least is above 0.
    /// </summary>
    private T[] ReadList<T>(string name, int least, Converter<string, T> parse)
    {
        var list = Read(name, [], text => Array.ConvertAll(
            text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries), parse));
        return list.Length >= least ? list : throw new ModelFault(element,
            $"<{element.Name}> needs \"{name}\" with {least} or more");
    }

    private static object Convert(string text, Type type)
    {
        // A nullable property is read as the type beneath it; SetValue accepts the boxed plain
        // value.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type == typeof(float)) return ParseNumber(text);
        if (type == typeof(int)) return (int)ParseNumber(text);
        if (type == typeof(bool)) return ParseFlag(text);
        if (type == typeof(Colour)) return Paints.Parse(text);
        if (type.IsEnum) return ParseChoice(text, type);
        throw new InvalidOperationException($"no attribute can be a {type.Name}");
    }

    private static bool ParseFlag(string text) => text switch
    {
        "true" => true,
        "false" => false,
        _ => throw new FormatException($"\"{text}\" is neither true nor false"),
    };

    /// <summary>
    /// Joins the words' values by OR: two words worth 1 and 4 give 5, and an empty text gives 0.
    /// Words must match the kebab form of a member exactly, in lower case.
    /// </summary>
    private static object ParseChoice(string text, Type type)
    {
        long sum = 0;
        var names = Enum.GetNames(type);
        foreach (string word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string name = Array.Find(names, n => KebabCase(n) == word)
                ?? throw new FormatException($"there is no \"{word}\"; there are {string.Join(", ", names.Select(KebabCase))}");
            sum |= System.Convert.ToInt64(Enum.Parse(type, name), CultureInfo.InvariantCulture);
        }
        // Brings the sum back to the enum's own type, boxed, so that both the cast in Choice and
        // SetValue in Fill accept it.
        return Enum.ToObject(type, sum);
    }

    private static Vector3 ParseVector(string text)
    {
        var numbers = ParseNumbers(text);
        return numbers.Length switch
        {
            1 => new Vector3(numbers[0]),
            3 => new Vector3(numbers[0], numbers[1], numbers[2]),
            _ => throw new FormatException($"\"{text}\" isn't one number or three"),
        };
    }

    /// <summary>
    /// Runs of blanks count as one, and an empty text gives an empty array; the callers judge the
    /// length.
    /// </summary>
    private static float[] ParseNumbers(string text) =>
        Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), ParseNumber);

    /// <summary>
    /// The invariant culture makes "1.5" mean the same on each machine. The test for finite values
    /// turns away "NaN" and numbers too big for a float, such as "1e99".
    /// </summary>
    private static float ParseNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value) ? value
            : throw new FormatException($"\"{text}\" is no number");

    private static string KebabCase(string name) => WordStart().Replace(name, "-").ToLowerInvariant();

    /// <summary>
    /// Matches the empty spot before each capital except at the start: HatColour becomes
    /// hat-colour, and UVScale would become u-v-scale.
    /// </summary>
    [GeneratedRegex("(?<!^)(?=[A-Z])")]
    private static partial Regex WordStart();
}

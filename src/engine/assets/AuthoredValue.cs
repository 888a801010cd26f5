using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Quorel.Engine;

/// <summary>
/// Turns what an author writes into a value of a type: numbers, vectors ("1 2 3"), colours ("honey", "#FAC14C"), switches,
/// enumerations ("top-left"), texts ("\n" breaks a line), lists ("a|b|c") and every type that has a static
/// <c>TryParse(string, out T)</c>.
/// </summary>
public static class AuthoredValue
{
    private static readonly ConcurrentDictionary<Type, MethodInfo?> parsers = [];

    /// <exception cref="FormatException">The text is no such value; the message says what was expected.</exception>
    public static object Parse(Type type, string text)
    {
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (type == typeof(float)) return Number(text);
        if (type == typeof(int)) return WholeNumber(text);
        if (type == typeof(bool)) return bool.TryParse(text, out bool isOn) ? isOn : throw Expected("true or false", text);
        if (type == typeof(Colour)) return Palette.TryParse(text, out var colour) ? colour : throw Expected("a colour", text);
        if (type.IsEnum) return ParseEnum(type, text);
        if (type == typeof(Vector2)) return new Vector2(Numbers(text, 2));
        if (type == typeof(Vector3)) return new Vector3(Numbers(text, 3));
        if (type == typeof(Vector4)) return new Vector4(Numbers(text, 4));
        if (type.IsPrimitive) return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (Nullable.GetUnderlyingType(type) is { } inner) return Parse(inner, text);
        return ParseByOwnRule(type, text);
    }

    /// <summary>The type of the items if the type is an array or a list.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    /// <summary>Reads a list whose items stand between "|"; an empty text is an empty list.</summary>
    public static object ParseItems(Type type, string text, Func<string, object?> parseItem)
    {
        string[] items = text.Length == 0 ? [] : text.Split('|');
        var item = ItemOf(type)!;
        var array = Array.CreateInstance(item, items.Length);
        for (int i = 0; i < items.Length; i++) array.SetValue(parseItem(items[i]), i);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    /// <summary>One to <paramref name="count"/> numbers between blanks. A single one counts for all.</summary>
    /// <param name="absent">What the last ones are where only some are given.</param>
    public static float[] Numbers(string text, int count, float absent = 0)
    {
        float[] values = new float[count];
        int found = 0;
        foreach (var part in text.AsSpan().Split(' '))
        {
            var word = text.AsSpan(part);
            if (word.IsEmpty) continue;
            if (found == count || !float.TryParse(word, CultureInfo.InvariantCulture, out values[found++]))
                throw Expected($"up to {count} numbers", text);
        }
        if (found == 0) throw Expected($"up to {count} numbers", text);
        values.AsSpan(found).Fill(found == 1 ? values[0] : absent);
        return values;
    }

    internal static FormatException Expected(string what, string text) => new($"expected {what}, not \"{text}\"");

    private static float Number(string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float value) ? value : throw Expected("a number", text);

    private static int WholeNumber(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int value) ? value : throw Expected("a whole number", text);

    private static object ParseEnum(Type type, string text)
    {
        // Several flags stand between blanks.
        string names = text.Replace("-", "").Trim().Replace(' ', ',');
        bool isWord = names.Length > 0 && char.IsLetter(names[0]);
        return isWord && Enum.TryParse(type, names, ignoreCase: true, out object? value)
            ? value : throw Expected($"one of {string.Join(", ", Enum.GetNames(type))}", text);
    }

    private static object ParseByOwnRule(Type type, string text)
    {
        var parser = parsers.GetOrAdd(type, static t => t.GetMethod("TryParse", [typeof(string), t.MakeByRefType()]))
            ?? throw new FormatException($"a {type.Name} can't be written in a template");
        object?[] arguments = [text, null];
        return (bool)parser.Invoke(null, arguments)! ? arguments[1]! : throw Expected($"a {type.Name}", text);
    }
}

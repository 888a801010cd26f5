/*
 * Builds a record with values that are easy to tell apart, and turns a record into lines of text,
 * so that two can be compared. Make walks the fields by reflection: Fill handles the fields of one
 * object, Value makes a value for a type, and they call each other for nested records. Tell goes
 * the same way and writes lines such as \".list[0].field = 5\"; null and empty lists give no line.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorel.Tests;

/// <summary>A player's record in which nothing is left at its first value, and a text that tells all of one.</summary>
internal static class FullRecord
{
    /// <param name="length">Of every list and map.</param>
    public static PlayerData Make(int length)
    {
        int number = 0;
        var data = (PlayerData)Fill(new PlayerData())!;
        return data;

        object? Fill(object record)
        {
            foreach (var field in Fields(record.GetType())) field.SetValue(record, Value(field.FieldType, field.GetValue(record)));
            return record;
        }

        object? Value(Type type, object? present)
        {
            // Counted for containers too, so numbers are never repeated, which also keeps number
            // and text keys of a map distinct.
            number++;
            if (type == typeof(int)) return number;
            // Lies beyond 32 bits, so a value cut down to an int would show.
            if (type == typeof(long)) return uint.MaxValue + (long)number;
            // The quotes and the character outside ASCII show whether a text is escaped and
            // encoded properly.
            if (type == typeof(string)) return $"\"文{number}\"";
            if (type == typeof(bool)) return true;
            if (type.IsEnum) return Enum.ToObject(type, number);
            if (type.IsAssignableTo(typeof(SceneObject))) return null;
            // Must come before the test for IList, which arrays fulfil too. An array that is
            // already there keeps its shape; a missing one gets two places.
            if (type.IsArray)
            {
                var array = (Array)(present ?? Array.CreateInstance(type.GetElementType()!, 2));
                int[] place = new int[array.Rank];
                for (int i = 0; i < array.Length; i++)
                {
                    // Turns the running index into a place, last dimension first. In a 2 by 3
                    // array index 4 gives 4 % 3 = 1, then 4 / 3 = 1 and 1 % 2 = 1, so [1, 1].
                    for (int d = array.Rank - 1, rest = i; d >= 0; rest /= array.GetLength(d--)) place[d] = rest % array.GetLength(d);
                    array.SetValue(Value(type.GetElementType()!, null), place);
                }
                return array;
            }
            if (type.IsAssignableTo(typeof(IList)))
            {
                var list = (IList)Activator.CreateInstance(type)!;
                for (int i = 0; i < length; i++) list.Add(Value(type.GenericTypeArguments[0], null));
                return list;
            }
            if (type.IsAssignableTo(typeof(IDictionary)))
            {
                var map = (IDictionary)Activator.CreateInstance(type)!;
                var (key, value) = (type.GenericTypeArguments[0], type.GenericTypeArguments[1]);
                for (int i = 0; i < length; i++) map.Add(Value(key, null)!, Value(value, null));
                return map;
            }
            // No constructor runs, so arrays inside such a record start as null and get two
            // places. A struct is boxed here, and Fill changes that same box.
            return Fill(RuntimeHelpers.GetUninitializedObject(type));
        }
    }

    /// <summary>Every value with the way to it, a line each.</summary>
    public static IEnumerable<string> Tell(object? value, string path = "") => value switch
    {
        null => [],
        string or ValueType when value is string || value.GetType().IsPrimitive || value is Enum => [$"{path} = {value}"],
        IDictionary map => map.Keys.Cast<object>().SelectMany(k => Tell(map[k], $"{path}[{k}]")),
        IEnumerable list => list.Cast<object?>().SelectMany((v, i) => Tell(v, $"{path}[{i}]")),
        _ => Fields(value.GetType()).SelectMany(f => Tell(f.GetValue(value), $"{path}.{f.Name}")),
    };

    /// <summary>
    /// Properties and private fields are left out. Reflection promises no order, so don't rely on
    /// which field gets which number.
    /// </summary>
    private static FieldInfo[] Fields(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance);
}

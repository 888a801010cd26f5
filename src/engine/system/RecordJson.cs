/*
 * Turns records into UTF-8 JSON and back by reflection, with RecordPlan choosing the fields for
 * both directions. Writing goes from WriteBytes to WriteRecord and WriteValue, which call each
 * other for nested records; reading goes from Read to ReadValue, which hands over to ReadRecord,
 * ReadItems or ReadNumber. The reading methods work on one Utf8JsonReader: each begins on the
 * first token of its value and leaves the reader on the last one, so that the caller's next Read
 * finds what follows.
 */
using System.Collections;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quorel.Engine;

/// <summary>
/// The one JSON facility, for saves, stores and the wire: fields of marked records by their exact names, the base record
/// first, in the order of their declaration. Nothing is written as null. Reading fills a fresh record: members that the
/// text lacks keep their first values, unknown ones are passed over.
/// </summary>
public static class RecordJson
{
    private static readonly JsonWriterOptions compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    /// <summary>
    /// Breaks lines without indenting them; the fixed line end gives the same bytes on every
    /// platform.
    /// </summary>
    private static readonly JsonWriterOptions pretty = compact with { Indented = true, IndentSize = 0, NewLine = "\n" };

    /// <summary>Kept from one text to the next: a save of some megabytes comes often.</summary>
    [ThreadStatic] private static MemoryStream? spareBuffer;

    public static string Write(object record, bool isPretty = false) => Encoding.UTF8.GetString(WriteBytes(record, isPretty));

    public static byte[] WriteBytes(object record, bool isPretty = false)
    {
        // Taken away while in use: a record may write another one before it is written itself.
        var buffer = spareBuffer ?? new MemoryStream();
        spareBuffer = null;
        // Empties the stream but keeps its capacity, which is the gain of using it again.
        buffer.SetLength(0);
        using (var writer = new Utf8JsonWriter(buffer, isPretty ? pretty : compact))
        {
            WriteRecord(writer, record, RecordPlan.Of(record.GetType())
                ?? throw new ArgumentException($"{record.GetType().Name} isn't marked as a saved record."));
        }
        // Reached only when writing succeeds; after an exception the next call starts with a new
        // buffer.
        spareBuffer = buffer;
        // Has to be a copy, since the next text on this thread overwrites the buffer.
        return buffer.ToArray();
    }

    /// <summary>Reads a record; a text that isn't JSON or doesn't fit the fields' types raises a <see cref="JsonException"/>.</summary>
    public static T Read<T>(string text) where T : new() => Read<T>(Encoding.UTF8.GetBytes(text));

    /// <inheritdoc cref="Read{T}(string)"/>
    public static T Read<T>(ReadOnlySpan<byte> text) where T : new()
    {
        // Deciphered texts carry the cipher's padding.
        var reader = new Utf8JsonReader(text.TrimEnd((byte)0));
        try
        {
            if (!reader.Read()) throw new JsonException("The text is empty.");
            // The new T() comes back only where the whole text is null; for an object ReadRecord
            // creates its own.
            var record = (T)ReadValue(ref reader, typeof(T), new T())!;
            // Anything behind the record makes this fail too.
            reader.Read();
            return record;
        }
        catch (Exception fault) when (fault is FormatException or InvalidOperationException)
        {
            // A number that its field can't hold; letters that are none.
            throw new JsonException($"{fault.Message} At byte {reader.TokenStartIndex}.", fault);
        }
    }

    /// <summary>
    /// BeforeWriting runs before any field is read, so what it changes gets into the text. A nested
    /// struct arrives as a boxed copy, and such changes don't reach the record that holds it.
    /// </summary>
    private static void WriteRecord(Utf8JsonWriter writer, object record, RecordPlan plan)
    {
        (record as ISavedCalls)?.BeforeWriting();
        writer.WriteStartObject();
        foreach (var member in plan.Members)
        {
            writer.WritePropertyName(member.EncodedName);
            WriteValue(writer, member.Field.GetValue(record), member.Field.FieldType);
        }
        writer.WriteEndObject();
    }

    /// <summary>
    /// The type is the declared one, which tells what a null stands for. It also picks the plan of
    /// a nested record, so an object of a derived type is written with the declared type's fields
    /// only.
    /// </summary>
    private static void WriteValue(Utf8JsonWriter writer, object? value, Type type)
    {
        switch (value)
        {
            case int number: writer.WriteNumberValue(number); break;
            case string text: writer.WriteStringValue(text); break;
            case bool flag: writer.WriteBooleanValue(flag); break;
            case float number: writer.WriteNumberValue(number); break;
            case long number: writer.WriteNumberValue(number); break;
            case uint number: writer.WriteNumberValue(number); break;
            case ulong number: writer.WriteNumberValue(number); break;
            case double number: writer.WriteNumberValue(number); break;
            case byte number: writer.WriteNumberValue(number); break;
            case short number: writer.WriteNumberValue(number); break;
            case ushort number: writer.WriteNumberValue(number); break;
            // Stored by number: a member can be renamed freely, but renumbering changes what older
            // texts mean.
            case Enum member: writer.WriteNumberValue(Convert.ToInt64(member)); break;
            // Byte arrays come this way too: the bytes 1 and 2 become [1,2], not Base64.
            case IList items:
                var itemType = RecordPlan.ItemType(type)!;
                writer.WriteStartArray();
                foreach (object? item in items) WriteValue(writer, item, itemType);
                writer.WriteEndArray();
                break;
            // Null and empty become one here: a null string is read back as "", a null list as an
            // empty one.
            case null when type == typeof(string): writer.WriteStringValue(""); break;
            case null when RecordPlan.ItemType(type) is not null:
                writer.WriteStartArray();
                writer.WriteEndArray();
                break;
            default: WriteRecord(writer, value ?? Activator.CreateInstance(type)!, RecordPlan.Of(type)!); break;
        }
    }

    private static object? ReadValue(ref Utf8JsonReader reader, Type type, object? current)
    {
        // Keeps what the member holds: after "a":1,"a":null in one object, a is still 1, while
        // "a":1,"a":2 leaves 2.
        if (reader.TokenType == JsonTokenType.Null) return current;
        if (type == typeof(string)) return Expect(reader, JsonTokenType.String).GetString();
        if (type == typeof(bool)) return reader.TokenType == JsonTokenType.True || (Expect(reader, JsonTokenType.False).GetBoolean());
        if (RecordPlan.ItemType(type) is { } itemType) return ReadItems(ref reader, type, itemType);
        if (RecordPlan.Of(type) is { } plan) return ReadRecord(ref reader, plan);
        return ReadNumber(Expect(reader, JsonTokenType.Number), type);
    }

    /// <summary>
    /// Starts from the values of the type's own constructor, not from those the containing record
    /// had set in this field. The record stays boxed until it is returned, so that SetValue and
    /// AfterReading also work on a struct. Nested records get their AfterReading before the one
    /// that holds them.
    /// </summary>
    private static object ReadRecord(ref Utf8JsonReader reader, RecordPlan plan)
    {
        Expect(reader, JsonTokenType.StartObject);
        object record = Activator.CreateInstance(plan.Type)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var member = plan.Find(ref reader);
            reader.Read();
            // Passes over a whole object or array; on a plain value it stays put, and the loop's
            // next Read moves on.
            if (member is null) reader.Skip();
            else member.Field.SetValue(record, ReadValue(ref reader, member.Field.FieldType, member.Field.GetValue(record)));
        }
        (record as ISavedCalls)?.AfterReading();
        return record;
    }

    private static IList ReadItems(ref Utf8JsonReader reader, Type type, Type itemType)
    {
        Expect(reader, JsonTokenType.StartArray);
        var items = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(itemType))!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            // A null item becomes the type's default, so [1,null,3] read into an int array gives
            // 1, 0, 3.
            items.Add(ReadValue(ref reader, itemType, itemType == typeof(string) ? "" : Activator.CreateInstance(itemType)));
        }
        if (!type.IsArray) return items;
        // An array needs its length beforehand, which is known only now that the list is full.
        var array = Array.CreateInstance(itemType, items.Count);
        items.CopyTo(array, 0);
        return array;
    }

    private static object ReadNumber(in Utf8JsonReader reader, Type type)
    {
        if (type.IsEnum) return Enum.ToObject(type, reader.GetInt64());
        // The cast to object in the first arm keeps each number's own type. Without it the arms
        // would agree on double, and SetValue would refuse that for an int field. A number out of
        // range, like 300 for a byte, raises a FormatException that Read turns into a
        // JsonException.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => (object)reader.GetInt32(),
            TypeCode.Single => reader.GetSingle(),
            TypeCode.Int64 => reader.GetInt64(),
            TypeCode.UInt32 => reader.GetUInt32(),
            TypeCode.UInt64 => reader.GetUInt64(),
            TypeCode.Double => reader.GetDouble(),
            TypeCode.Byte => reader.GetByte(),
            TypeCode.Int16 => reader.GetInt16(),
            TypeCode.UInt16 => reader.GetUInt16(),
            _ => throw new JsonException($"No JSON text can fill a {type.Name}."),
        };
    }

    /// <summary>
    /// Returns the reader it was given, for reading the current token's value only; a Read called
    /// on the result would advance a copy.
    /// </summary>
    private static ref readonly Utf8JsonReader Expect(in Utf8JsonReader reader, JsonTokenType token)
    {
        if (reader.TokenType != token)
            throw new JsonException($"Expected {token}, found {reader.TokenType} at byte {reader.TokenStartIndex}.");
        return ref reader;
    }
}

/*
 * Lets a time in an action's JSON be a bare number or an array: 0.5 becomes one second in a list,
 * [0.1, 0.3] stays two. The attribute brings in the nested converter, which only reads and refuses
 * to write.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorel.Content;

/// <summary>When something happens in an action: one second, or a list of them.</summary>
[JsonConverter(typeof(Reader))]
internal sealed record Moments(float[] Seconds)
{
    public static readonly Moments Start = new([0]);

    private sealed class Reader : JsonConverter<Moments>
    {
        public override Moments Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new(reader.TokenType == JsonTokenType.StartArray
                ? JsonSerializer.Deserialize<float[]>(ref reader, options)! : [reader.GetSingle()]);

        public override void Write(Utf8JsonWriter writer, Moments value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}

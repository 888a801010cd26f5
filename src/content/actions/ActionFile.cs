namespace Quorel.Content;

/// <summary>Writes the files that <see cref="ActionDataSaveManager"/> reads.</summary>
internal static class ActionFile
{
    private static readonly Lock gate = new();

    public static byte[] Write(ActionTimeData action)
    {
        byte[] text;
        // A record's fields are looked up with its first use, which two actions must not make at once.
        lock (gate) text = RecordJson.WriteBytes(action);
        using var data = new MemoryStream();
        using var writer = new BinaryWriter(data);
        writer.Write7BitEncodedInt(text.Length);
        writer.Write(text);
        return data.ToArray();
    }
}

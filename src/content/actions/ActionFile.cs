namespace Quorel.Content;

/// <summary>Writes the files that <see cref="ActionDataSaveManager"/> reads.</summary>
internal static class ActionFile
{
    public static byte[] Write(ActionTimeData action)
    {
        byte[] text = RecordJson.WriteBytes(action);
        using var data = new MemoryStream();
        using var writer = new BinaryWriter(data);
        writer.Write7BitEncodedInt(text.Length);
        writer.Write(text);
        return data.ToArray();
    }
}

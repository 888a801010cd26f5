using System.Text.Json;

namespace Quorel;

/// <summary>
/// Reads action files: the length of a text in bytes, seven bits to a byte and the lowest first, then the text, which is the
/// JSON of an <see cref="ActionTimeData"/>. What stands behind it counts for nothing.
/// </summary>
public sealed partial class ActionDataSaveManager
{
    /// <returns>The action; none when the file is damaged.</returns>
    public ActionTimeData? ActionEditorLoadFuncBinary(TextAsset asset) => Read(asset.Name, asset.Bytes, ReadText);

    /// <inheritdoc cref="ActionEditorLoadFuncBinary(TextAsset)"/>
    public ActionTimeData? ActionEditorLoadFuncBinary(string filePath) => Read(filePath, File.ReadAllBytes(filePath), ReadText);

    private static ActionTimeData ReadText(ref ActionBytes bytes) => RecordJson.Read<ActionTimeData>(bytes.Text());

    private static ActionTimeData? Read(string name, byte[] data, ActionReader read)
    {
        try
        {
            var bytes = new ActionBytes(data);
            return read(ref bytes);
        }
        catch (Exception fault) when (fault is JsonException or InvalidDataException or FormatException)
        {
            Log.Error($"The action {name} is damaged: {fault.Message}");
            return null;
        }
    }

    private delegate ActionTimeData ActionReader(ref ActionBytes bytes);
}

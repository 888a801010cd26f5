namespace Quorel;

/// <summary>Why the server refused a command.</summary>
[SavedRecord]
public sealed class TessilProtocolV1ResponseError
{
    public bool is_error;
    public ProtocolErrors.ErrorCode code;
    public string name = "";
    public string info = "";
}

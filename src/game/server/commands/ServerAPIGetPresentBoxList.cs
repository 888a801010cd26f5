namespace Quorel;

/// <summary>Asks what waits in the present box.</summary>
public sealed class ServerAPIGetPresentBoxList() : ServerAPI<TessilProtocolV1GetPresentBoxListResult>("get_present_box_list");

[SavedRecord]
public sealed class TessilProtocolV1GetPresentBoxListResult
{
    public UserPresentInfo[] present_box_list = [];
}

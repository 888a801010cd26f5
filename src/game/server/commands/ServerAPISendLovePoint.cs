/*
 * Names one receiver and an amount of points, and gets back a single number for the points sent
 * today.
 */
namespace Quorel;

/// <summary>Gives a user love points.</summary>
public sealed class ServerAPISendLovePoint() : ServerAPI<TessilProtocolV1SendLovePointResult>("send_love_point")
{
    public string receive_user_id = "";
    public int send_love_point;
}

[SavedRecord]
public sealed class TessilProtocolV1SendLovePointResult
{
    public int sent_love_point_today;
}

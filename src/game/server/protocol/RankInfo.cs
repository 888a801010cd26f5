namespace Quorel;

/// <summary>A row of the ranking by love points.</summary>
[SavedRecord]
public sealed class RankInfo
{
    public uint rank;
    public string user_id = "";
    public uint love_point;
}

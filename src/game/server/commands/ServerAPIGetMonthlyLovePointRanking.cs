namespace Quorel;

/// <summary>Asks for a part of the month's ranking by love points.</summary>
public sealed class ServerAPIGetMonthlyLovePointRanking()
    : ServerAPI<TessilProtocolV1GetMonthlyLovePointRankingResult>("get_monthly_love_point_ranking")
{
    public uint start_rank;
    public uint end_rank;
    public bool with_user_infos;
}

[SavedRecord]
public sealed class TessilProtocolV1GetMonthlyLovePointRankingResult
{
    public RankInfo[] monthly_love_point_ranking = [];
    public UserInformation[] ranking_user_infos = [];
}

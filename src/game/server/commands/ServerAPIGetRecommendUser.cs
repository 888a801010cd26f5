namespace Quorel;

/// <summary>Asks for users who would be good to follow.</summary>
public sealed class ServerAPIGetRecommendUser() : ServerAPI<TessilProtocolV1GetRecommendUserResult>("get_recommend_user")
{
    public bool with_user_infos;
}

[SavedRecord]
public sealed class TessilProtocolV1GetRecommendUserResult
{
    public string[] recommend_users = [];
    public UserInformation[] recommend_user_infos = [];
}

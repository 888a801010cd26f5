namespace Quorel;

/// <summary>Keeps the one <see cref="UserInfo"/>.</summary>
public static class UserInfoManager
{
    public static UserInfo Instance { get; } = new();

    /// <summary>The game's version, as the server is told it.</summary>
    public static string app_version { get => Instance.app_version; set => Instance.app_version = value; }
}

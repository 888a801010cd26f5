namespace Quorel;

/// <summary>Finds the one keeper of the player's record from anywhere.</summary>
public static class PlayerManager
{
    private static PlayerDataManager? mPlayerDataManager;

    /// <summary>None until the set-up scene has made it.</summary>
    public static PlayerDataManager? GetPlayerDataManager()
    {
        if (!mPlayerDataManager.Exists()) mPlayerDataManager = Scene.Find("PlayerData")?.Get<PlayerDataManager>();
        return mPlayerDataManager;
    }
}

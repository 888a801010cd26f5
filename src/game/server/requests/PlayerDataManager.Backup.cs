using System.Reflection;

namespace Quorel;

/// <content>The copy of the record that the server keeps for moving to another device.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>Stores the record as it is now on the server.</summary>
    public void NetworkRequestSaveGameData(Action? completion) => Request(() =>
    {
        var form = new PlayerDataSave();
        form.Serialize(WithoutSecrets(mPlayerData));
        return new ServerAPISaveGameData { game_data = form };
    }, _ => completion?.Invoke());

    /// <summary>Fetches the stored record; what becomes of it is up to the caller.</summary>
    public void NetworkRequestLoadGameData(Action<TessilProtocolV1LoadGameDataResult>? completion) =>
        Request(() => new ServerAPILoadGameData(), result => completion?.Invoke(result));

    public void NetworkRequestGetGameDataLastModifyUtimeOnly(Action? completion) =>
        Request(() => new ServerAPIGetGameDataLastModifyUtimeOnly(), _ => completion?.Invoke());

    /// <summary>None if the form isn't whole.</summary>
    private static PlayerData? ReadStoredRecord(PlayerDataSave form)
    {
        try
        {
            var data = form.DeSerialize();
            if (data.mIsInitialized) return data;
            SystemLog.OutputLogError("The stored record was never completed.");
        }
        catch (ArgumentException fault)
        {
            SystemLog.OutputLogError($"The stored record isn't whole: {fault.Message}");
        }
        return null;
    }

    /// <summary>A copy for the server, which has no use for this device's credentials.</summary>
    private static PlayerData WithoutSecrets(PlayerData data)
    {
        var copy = new PlayerData();
        foreach (var field in typeof(PlayerData).GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            field.SetValue(copy, field.GetValue(data));
        }
        copy.mAuthToken = copy.mUserToken = copy.mClientToken = copy.mMovingPasskey = copy.mMovingPassword = null;
        return copy;
    }
}

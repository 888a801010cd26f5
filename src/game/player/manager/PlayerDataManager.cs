using static Quorel.DefineText;

namespace Quorel;

/// <summary>
/// The keeper of the player's record: the only way in which the game reads and changes it. It lives on the object "PlayerData"
/// from the set-up scene on; <see cref="PlayerManager"/> finds it. Records come out as copies, and a changed copy counts once
/// it is put back; getters named GetList… and GetDictionary… hand out the live lists. Nothing but
/// <see cref="SavePlayerData"/> writes to the disk, and the text says where an operation calls it.
/// </summary>
public sealed partial class PlayerDataManager : Component
{
    // None from the start of the game until SetupPlayerData has read or made one; nothing else is asked for before.
    internal PlayerData mPlayerData = null!;

    private int mServerTicketNum;

    public PlayerData GetPlayerData() => mPlayerData;

    public bool CheckPlayerData() => mPlayerData is not null;

    public bool IsInitialized() => mPlayerData.mIsInitialized;

    public bool IsStarted() => mPlayerData.mIsStarted;

    public void SetStartedFlag(bool b) => mPlayerData.mIsStarted = b;

    public bool IsForcedToDownloadBundle() => mPlayerData.mIsForcedToDownloadBundle;

    public void SetForcedToDownloadBundle(bool b) => mPlayerData.mIsForcedToDownloadBundle = b;

    public long GetUserId() => mPlayerData.mUserId;

    /// <summary>Whether a code to move to another device was issued here.</summary>
    public bool IsMovingData() => mPlayerData.mIsMovingData;

    public void SetMovingKey(string passkey, string password)
    {
        mPlayerData.mIsMovingData = true;
        mPlayerData.mMovingPasskey = passkey;
        mPlayerData.mMovingPassword = password;
    }

    public void GetMovingKey(out string passkey, out string password)
    {
        passkey = mPlayerData.mMovingPasskey ?? "";
        password = mPlayerData.mMovingPassword ?? "";
    }

    public void InactiveMovingFlag() => mPlayerData.mIsMovingData = false;

    public bool IsSendMovingWelcome() => mPlayerData.mIsSendMovingWelcome;

    public BinaryDataSetter.LANGUAGE_TYPE GetLanguageType() => mPlayerData?.mLanguageType ?? BinaryDataSetter.LANGUAGE_TYPE.JP;

    public void SetLanguageType(BinaryDataSetter.LANGUAGE_TYPE language_type) => mPlayerData.mLanguageType = language_type;

    public bool IsTutorialComplete(CTutorialData.TUTORIAL_TYPE type) =>
        mPlayerData.mDictionaryTutorialComplete.GetValueOrDefault(type);

    public void SetTutorialCompleteFlag(CTutorialData.TUTORIAL_TYPE type, bool b) =>
        mPlayerData.mDictionaryTutorialComplete[type] = b;

    public string GetPlayerCharacterName() => mPlayerData.mPlayerCharacterName ?? "";

    public void SetPlayerCharacterName(string name) =>
        mPlayerData.mPlayerCharacterName = CheckedName(name, TEXT_CALL_DEFINITION.TEXT_DEFAULT_PLAYER_NAME);

    public string GetPlayerTownName() => mPlayerData.mPlayerTownName ?? "";

    public void SetPlayerTownName(string name) =>
        mPlayerData.mPlayerTownName = CheckedName(name, TEXT_CALL_DEFINITION.TEXT_DEFAULT_TOWN_NAME);

    public PlayerConfigurationParameter GetConfigurationParam() => mPlayerData.mConfigurationParam;

    /// <summary>Stores the settings; the volumes are heard at once.</summary>
    public void SetConfigurationParam(PlayerConfigurationParameter configuration_param)
    {
        mPlayerData.mConfigurationParam = configuration_param;
        SoundManager.mBGMVolumeMaster = configuration_param.mVolumeBGM / 100f;
        SoundManager.ChangeBGMVolume(1, 0.1f);
        SoundManager.mSEVolumeMaster = configuration_param.mVolumeSE / 100f;
        SoundManager.ChangeAllSEVolume(1);
    }

    /// <summary>There is no other date than the true one.</summary>
    public bool IsDebugDate() => false;

    /// <inheritdoc cref="IsDebugDate"/>
    public void SetDebugDateFlag(bool b) { }

    /// <summary>Emoji and outer blanks go; a name of nothing else becomes the usual one.</summary>
    private string CheckedName(string name, TEXT_CALL_DEFINITION usual)
    {
        string text = SystemFunctions.ReplaceText(name.Trim());
        if (text.Length == 0) text = UIManager.GetCodeText(usual, mPlayerData.mLanguageType);
        return text.Trim();
    }

    private static void AddOnce<T>(List<T> list, T id)
    {
        if (!list.Contains(id)) list.Add(id);
    }

    private static long ServerTime => ServerInfoManager.Instance.last_server_utime;
}

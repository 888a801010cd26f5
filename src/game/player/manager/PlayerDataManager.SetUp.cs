using System.Collections;
using static Quorel.BinaryDataSetter;

namespace Quorel;

/// <content>The start of the game: a saved record, or a new account on the server.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>Reads the record or starts a new account; <paramref name="completion"/> runs when the server has answered.</summary>
    public void SetupPlayerData(Action? completion)
    {
        bool isSaved = File.Exists(MainPath) || File.Exists(BackupPath);
        if (LoadPlayerData())
        {
            SetLanguage(GetLanguageType());
            NetworkRequestSettleItems(completion);
            return;
        }
        mPlayerData = null!;
        SetLanguage(Text.Language == TextLanguage.Japanese ? LANGUAGE_TYPE.JP : LANGUAGE_TYPE.EN);
        if (isSaved) StartRoutine(TellAndBeginAnew(TroubleNotice.Unreadable, completion));
        else NetworkRequestWelcome(completion);
    }

    /// <summary>The server's count of lottery tickets when items were last compared.</summary>
    public int GetServerTicketNum() => mServerTicketNum;

    /// <summary>Whether the server knows how many lottery tickets there are.</summary>
    public bool GetSendTicketNumFlag() => mPlayerData.mSendTicketNumFlag;

    /// <summary>Saves as well.</summary>
    public void SetSendTicketNumFlag(bool b)
    {
        mPlayerData.mSendTicketNumFlag = b;
        SavePlayerData();
    }

    private static void SetLanguage(LANGUAGE_TYPE language)
    {
        GameMain.LANGUAGE = language;
        ResourceLoader.SetBundleLanguageType(language);
    }

    /// <summary>Nobody should find a new game in the place of an old one without a word.</summary>
    private IEnumerator TellAndBeginAnew(string message, Action? completion)
    {
        // The loading window, which the scene opens next, would stand before the message.
        yield return null;
        foreach (object? pause in Tell(message, DefineUI.UI_DIALOG_ERROR_MOVE_TYPE.CLOSE)) yield return pause;
        NetworkRequestWelcome(completion);
    }
}

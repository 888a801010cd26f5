using System.Collections;
using System.Text;
using static Quorel.DefineScene;

namespace Quorel;

/// <content>The save on the disk: the latest one and the one before it.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>The latest save, as long as the disk refuses it.</summary>
    private byte[]? unwritten;

    private static string MainPath => Path.Combine(Platform.DataFolder, "Thank_You_for_Playing.json");

    private static string BackupPath => Path.Combine(Platform.DataFolder, "Thank_You_for_Playing_2.json");

    /// <summary>
    /// Writes the whole record. The save before it becomes the backup; since files that can't be read never keep their names,
    /// that is a whole one, and whatever interrupts the writing, one of both stays. While a deal is open nothing is written;
    /// its end saves.
    /// </summary>
    public void SavePlayerData()
    {
        if (IsDealOpen) return;
        var form = new PlayerDataSave();
        form.Serialize(mPlayerData);
        byte[] json = RecordJson.WriteBytes(form, isPretty: true);
        var fault = TryWrite(() =>
        {
            SafeFile.Write(MainPath, file => WriteText((FileStream)file, Crypt.Encrypt(json)), BackupPath);
            claims.StrikeOut();
            SystemLog.OutputLogMessage("セーブ完了.");
        });
        // Once is enough, until a save has succeeded again.
        bool isNews = unwritten is null;
        unwritten = fault is null ? null : json;
        if (fault is not null && isNews) StartRoutine(TellUnwritten(fault));
    }

    /// <summary>
    /// Reads the save, or the backup where that fails; also to drop what wasn't saved. A file that can't be read is set aside
    /// under another name, so that no later save takes its place.
    /// </summary>
    /// <returns>Whether a record was read; if not, the present one stays.</returns>
    public bool LoadPlayerData()
    {
        var data = unwritten is null ? ReadSave(MainPath) ?? RestoreBackup() : RecordJson.Read<PlayerDataSave>(unwritten).DeSerialize();
        if (data is null) return false;
        mPlayerData = data;
        RenumberHome();
        isSavingHeld = false;
        claims.Read();
        var user = UserInfoManager.Instance;
        user.user_id = (uint)data.mUserId;
        user.auth_token = null;
        user.expire_auth_token = data.mExpireAuthToken;
        user.user_item_last_modify_id = null;
        user.user_item_last_modify_utime = 0;
        user.user_play_field_stage_id = data.mUserPlayFieldStageId;
        user.user_token = data.mUserToken;
        user.client_token = data.mClientToken;
        SystemLog.OutputLogMessage("ロード完了.");
        return true;
    }

    /// <summary>Gives an old save's home its present number. At the start that has to wait for the tables.</summary>
    public void RenumberHome() => mPlayerData?.mMyHomeId = CHomeData.PresentId(mPlayerData.mMyHomeId);

    /// <summary>A stage or a play that is broken off hasn't happened; everywhere else the record is at rest between deals.</summary>
    protected override void OnQuit()
    {
        if (SceneStateManager.GetSceneLevel() is SCENE.WORLD or SCENE.MYHOME or SCENE.VILLAGER or SCENE.MYTOWN or SCENE.SANCTUARY
            or SCENE.VISIT) SavePlayerData();
    }

    private IEnumerator TellUnwritten(Exception fault)
    {
        // Up to the title there is nothing to lose.
        do yield return null;
        while (SceneStateManager.GetSceneLevel() <= SCENE.TITLE);
        if (unwritten is null) yield break;
        foreach (object? pause in Tell(TroubleNotice.Unwritten(fault), DefineUI.UI_DIALOG_ERROR_MOVE_TYPE.CLOSE)) yield return pause;
    }

    private static PlayerData? RestoreBackup()
    {
        if (!File.Exists(BackupPath))
        {
            SystemLog.OutputLogMessage("Fileが存在しません.");
            return null;
        }
        var data = ReadSave(BackupPath);
        if (data is null) SystemLog.OutputLogError("ロード失敗.");
        else TryWrite(() => File.Copy(BackupPath, MainPath));
        return data;
    }

    private static PlayerData? ReadSave(string path)
    {
        if (!File.Exists(path)) return null;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(path), Encoding.UTF8);
            string? text = Crypt.Decrypt(reader.ReadString());
            if (!string.IsNullOrEmpty(text)) return RecordJson.Read<PlayerDataSave>(text).DeSerialize();
            SystemLog.OutputLogWarning("Decrypt エラー.");
        }
        catch (Exception fault) when (fault is not KeyNotFoundException)
        {
            // Whatever is wrong with this file, the other one may be whole. Only a game without its keys can't judge that.
            SystemLog.OutputLogWarning(fault.Message);
        }
        string aside = SafeFile.SetAside(path, "unreadable");
        Log.Error($"The save {Path.GetFileName(path)} can't be read; it was renamed to *{Path.GetExtension(aside)}.");
        return null;
    }

    /// <summary>The game goes on with a full disk; its next save may find room.</summary>
    /// <returns>What went wrong, if anything.</returns>
    private static Exception? TryWrite(Action write)
    {
        try
        {
            write();
            return null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            SystemLog.OutputLogError($"The player's record can't be saved: {fault.Message}");
            return fault;
        }
    }

    /// <summary>Writes a text behind its length, as <see cref="BinaryReader.ReadString"/> expects it.</summary>
    private static void WriteText(FileStream file, byte[] text)
    {
        // The record holds the account's credentials.
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(file.SafeFileHandle, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
        writer.Write7BitEncodedInt(text.Length);
        writer.Write(text);
    }
}

using System.Text;

namespace Quorel;

/// <content>The save on the disk: the latest one and the one before it.</content>
public sealed partial class PlayerDataManager
{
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
        byte[] text = Crypt.Encrypt(RecordJson.WriteBytes(form, isPretty: true));
        TryWrite(() =>
        {
            SafeFile.Write(MainPath, file => WriteText((FileStream)file, text), BackupPath);
            claims.StrikeOut();
            SystemLog.OutputLogMessage("セーブ完了.");
        });
    }

    /// <summary>
    /// Reads the save, or the backup where that fails; also to drop what wasn't saved. A file that can't be read is set aside
    /// under another name, so that no later save takes its place.
    /// </summary>
    /// <returns>Whether a record was read; if not, the present one stays.</returns>
    public bool LoadPlayerData()
    {
        var data = ReadSave(MainPath) ?? RestoreBackup();
        if (data is null) return false;
        mPlayerData = data;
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
        SetAside(path);
        return null;
    }

    private static void SetAside(string path)
    {
        int number = 1;
        while (File.Exists($"{path}.unreadable{number}")) number++;
        File.Move(path, $"{path}.unreadable{number}");
        Log.Error($"The save {Path.GetFileName(path)} can't be read; it was renamed to *.unreadable{number}.");
    }

    /// <summary>The game goes on with a full disk; its next save may find room.</summary>
    private static void TryWrite(Action write)
    {
        try
        {
            write();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            SystemLog.OutputLogError($"The player's record can't be saved: {fault.Message}");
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

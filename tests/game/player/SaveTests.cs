/*
 * Checks that the player's record survives the trip to the disk, and that damage costs as little
 * of it as it can. SavePlayerData writes the main file and lets the one before it become the
 * backup; LoadPlayerData tries the main file first and falls back on the backup. The tests drive
 * both through Player, spoil the files between the calls with Damage, and then look at the record,
 * the files left and the errors reported. The last two tests go a level down, to the cipher and
 * the store of single values.
 */
using System.Text;

namespace Quorel.Tests;

/// <summary>The player's record on the disk, whole and damaged.</summary>
public sealed class SaveTests : PlayerTest
{
    private static string Main => Path.Combine(Platform.DataFolder, "Thank_You_for_Playing.json");

    private static string Backup => Path.Combine(Platform.DataFolder, "Thank_You_for_Playing_2.json");

    [Fact]
    public void AllComesBackButWhatOneSceneLeavesForTheNext()
    {
        Player.mPlayerData = FullRecord.Make(3);
        // The lines are taken before the record is replaced by a new one, so what is compared
        // later can only have come from the disk.
        string[] before = [.. FullRecord.Tell(Player.mPlayerData)];
        Player.SavePlayerData();
        Player.mPlayerData = new();
        Assert.True(Player.LoadPlayerData());

        // These are matched as prefixes, so whatever lies beneath them is left out on both sides
        // too.
        string[] lost = [".mEventParam", ".mReplayEventParam", ".mReplayFriendInfo", ".mLastFieldPlayerParam.mDictionaryDefeatEnemy"];
        Assert.Equal(before.Where(l => !lost.Any(l.StartsWith)),
            FullRecord.Tell(Player.mPlayerData).Where(l => !lost.Any(l.StartsWith)));
        Assert.Equal((uint)Player.GetUserId(), UserInfoManager.Instance.user_id);
        Assert.Null(UserInfoManager.Instance.auth_token);
        Assert.Empty(Errors);
    }

    /// <summary>Two saves with 1 and 2 gold, then damage; a file that is set aside keeps its bytes.</summary>
    [Theory]
    [InlineData("whole", "whole", 2, "")]
    [InlineData("missing", "whole", 1, "")]
    [InlineData("cut", "whole", 1, "main")]
    [InlineData("noise", "whole", 1, "main")]
    [InlineData("empty text", "whole", 1, "main")]
    [InlineData("key twice", "whole", 1, "main")]
    [InlineData("whole", "cut", 2, "")]
    [InlineData("cut", "missing", 0, "main")]
    [InlineData("missing", "noise", 0, "backup")]
    [InlineData("cut", "empty", 0, "main backup")]
    [InlineData("missing", "missing", 0, "")]
    [Provokes("can't be read", "解読エラー", "ロード失敗")]
    public void WhatCanBeReadIsReadAndTheRestIsKept(string main, string backup, int gold, string aside)
    {
        // The second save pushes the first into the backup: the main file holds 2 gold and the
        // backup 1, so the gold after loading tells which file was read.
        foreach (int saved in (int[])[1, 2])
        {
            Player.mPlayerData.mGold = saved;
            Player.SavePlayerData();
        }
        Damage(Main, main);
        Damage(Backup, backup);
        // Taken after the damage, since a file that is set aside must keep its damaged bytes.
        var bytes = Directory.GetFiles(Platform.DataFolder).ToDictionary(f => f, File.ReadAllBytes);

        Assert.Equal(gold > 0, Player.LoadPlayerData());
        if (gold > 0) Assert.Equal(gold, Player.GetGold());
        // Loading from the backup also puts a main file back, even where it was missing or set
        // aside.
        Assert.Equal(gold > 0, File.Exists(Main));
        // The second save replaces the backup as well, so copies set aside have to outlive both. A
        // cut backup behind a whole main file gets no copy.
        Player.SavePlayerData();
        Player.SavePlayerData();
        Assert.Equal(aside.Contains("main"), File.Exists(Main + ".unreadable1"));
        Assert.Equal(aside.Contains("backup"), File.Exists(Backup + ".unreadable1"));
        foreach (var (file, was) in bytes)
        {
            if (File.Exists(file + ".unreadable1")) Assert.Equal(was, File.ReadAllBytes(file + ".unreadable1"));
        }
    }

    [Fact]
    [Provokes("GameSettings")]
    public void AGameWithoutItsKeysLeavesTheSaveAlone()
    {
        Player.SavePlayerData();
        // This takes away GameSettings with the keys. The load must throw and not judge the file
        // damaged, or a sound save would be moved aside.
        Assets.Reset();
        Assert.Throws<KeyNotFoundException>(() => Player.LoadPlayerData());
        Assert.True(File.Exists(Main));
    }

    [Fact]
    [Provokes("can't be saved")]
    public void ASaveThatFailsLeavesBothFiles()
    {
        Player.SavePlayerData();
        Player.SavePlayerData();
        // A directory where the new file should go makes both later saves fail, each with one
        // error.
        Directory.CreateDirectory(Main + ".new");
        Player.mPlayerData.mGold = 5;
        Player.SavePlayerData();
        Player.SavePlayerData();
        Assert.All(Errors, e => Assert.Contains("can't be saved", e));
        Assert.Equal(2, Errors.Count);
        Assert.True(Player.LoadPlayerData());
        Assert.True(File.Exists(Backup));
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("sixteen letters!", 16)]
    [InlineData("ひらがな", 16)]
    public void ATextIsEncipheredInWholeBlocks(string text, int length)
    {
        // Sixteen letters fill one block and get no second one. The four kana are 12 bytes in
        // UTF-8 and are filled up with zeros to 16, hence the trimming below.
        Assert.Equal(length, Convert.FromBase64String(Crypt.Encrypt(text)).Length);
        Assert.Equal(text, Crypt.Decrypt(Crypt.Encrypt(text))!.TrimEnd('\0'));
    }

    [Fact]
    public void AStoreKeepsTextsNumbersAndRecords()
    {
        (SaveData.Path, SaveData.FileName) = (Platform.DataFolder + "/", "Room.json");
        SaveData.Clear();
        SaveData.SetInt("twelve", 12);
        SaveData.SetFloat("half", 0.5f);
        SaveData.SetString("tea", "お茶");
        SaveData.SetData("card", new PlayerMyCardParameter { mMyCardComment = "\"hi\"" });
        // A text that is no number reads as 0, a missing key as null.
        Assert.Equal((12, 0, null), (SaveData.GetInt("twelve"), SaveData.GetInt("tea"), SaveData.GetInt("none")));
        SaveData.Save();

        string file = File.ReadAllText(SaveData.Path + SaveData.FileName);
        // The saved text is served again as an asset, named without its extension and led by a
        // byte order mark that loading has to cope with.
        Assets.Mount(new Texts { ["Rooms/Room"] = "\uFEFF" + file });
        SaveData.Path = SaveData.BundleFolder + "Rooms/";
        SaveData.Clear();
        ResourceLoader.Initialize();
        SaveData.Load();
        ResourceLoader.Update();
        Assert.Equal((0.5f, "お茶"), (SaveData.GetFloat("half"), SaveData.GetString("tea")));
        Assert.Equal("\"hi\"", SaveData.GetData<PlayerMyCardParameter>("card").mMyCardComment);
        Assert.Null(SaveData.GetData<PlayerData>("none"));
    }

    /// <summary>
    /// Spoils one file; "whole" matches no case and leaves it alone. The bytes are read first, so
    /// the file must exist even for "missing".
    /// </summary>
    private static void Damage(string path, string how)
    {
        byte[] bytes = File.ReadAllBytes(path);
        switch (how)
        {
            case "missing": File.Delete(path); break;
            case "empty": File.WriteAllBytes(path, []); break;
            case "cut": File.WriteAllBytes(path, bytes[..(bytes.Length / 2)]); break;
            // As a length prefix the first 'A' says 65, and 65 letters aren't valid Base64, whose
            // length is a multiple of 4.
            case "noise": File.WriteAllBytes(path, [.. Enumerable.Repeat((byte)'A', 100)]); break;
            case "empty text": WriteSave(""); break;
            // This deciphers and parses well; only the doubled key 1 spoils it, when the two lists
            // become a dictionary again.
            case "key twice":
                var form = new PlayerDataSave();
                form.Serialize(new() { mDictionaryQuestValue = { [1] = 1 } });
                form.mListQuestValueKey.Add(1);
                form.mListQuestValueValue.Add(2);
                WriteSave(RecordJson.Write(form));
                break;
        }

        void WriteSave(string text)
        {
            using var writer = new BinaryWriter(File.Create(path), Encoding.UTF8);
            writer.Write(Crypt.Encrypt(text));
        }
    }
}

/*
 * Exchanges homes with the server and keeps the visited one in the static mVisitData. Sending
 * packs the player's floors through VisitDataSerializable into JSON and zips the text; fetching
 * undoes this in Read and replaces mVisitData. VisitManager takes the home's id and floors from
 * that shared field, so the fetch has to be finished before the visit loads.
 */
using System.Text.Json;

namespace Quorel;

/// <summary>Shows the player's home to others, and fetches theirs.</summary>
public static class VisitUtility
{
    /// <summary>The home that was last fetched.</summary>
    public static VisitData mVisitData = new();

    public static int GetHomeId() => mVisitData.mMyHomeId;

    /// <summary>Sends the player's home to the server, as it is now.</summary>
    public static void NetworkRequestSendLayout(Action? func)
    {
        var manager = PlayerManager.GetPlayerDataManager()!;
        var player = manager.GetPlayerData();
        var home = new VisitDataSerializable();
        home.Serialize(new()
        {
            mMyHomeId = MyhomeGenerate.ShownHomeId,
            mFurnitureLayoutRoom1F = player.mFurnitureLayoutRoom1F,
            mFurnitureLayoutRoom2F = player.mFurnitureLayoutRoom2F,
            mFurnitureLayoutRoomB1 = player.mFurnitureLayoutRoomB1,
        });
        manager.NetworkRequestUpdateUserMyHome(func, Zipper.ZipString(RecordJson.Write(home, isPretty: true)));
    }

    /// <param name="func">Learns whether the user has shown a home; without one, a bare room is visited.</param>
    public static void NetworkRequestGetLayout(string user_id, Action<bool>? func) =>
        PlayerManager.GetPlayerDataManager()!.NetworkRequestGetUserMyHome(result =>
        {
            var home = Read(result.myhome_data);
            // Set before func runs, so that the callback can already start the visit. A failed
            // read replaces the field as well, so the home fetched earlier doesn't linger.
            mVisitData = home ?? MakeBareHome();
            func?.Invoke(home is not null);
        }, user_id);

    /// <summary>
    /// Handed over by VisitManager as a method; it looks at mVisitData when it is called, not when
    /// it is handed over.
    /// </summary>
    public static void GetVisitData1F(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip) =>
        GetFloor(mVisitData.mFurnitureLayoutRoom1F, out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color,
            out dic_layout, out dic_layout_chip);

    public static void GetVisitData2F(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip) =>
        GetFloor(mVisitData.mFurnitureLayoutRoom2F, out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color,
            out dic_layout, out dic_layout_chip);

    public static void GetVisitDataB1(
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip) =>
        GetFloor(mVisitData.mFurnitureLayoutRoomB1, out wall_paper_id, out wall_paper_color, out floor_paper_id, out floor_paper_color,
            out dic_layout, out dic_layout_chip);

    private static VisitData MakeBareHome()
    {
        // Just the ground floor is initialized; the other two keep their default values.
        var home = new VisitData { mMyHomeId = 1 };
        home.mFurnitureLayoutRoom1F.Initialize();
        return home;
    }

    /// <summary>None for a text that holds no home: others' programs wrote it.</summary>
    internal static VisitData? Read(string? text)
    {
        // A missing text returns quietly, while one that can't be read is logged below.
        if (string.IsNullOrEmpty(text)) return null;
        try
        {
            var home = RecordJson.Read<VisitDataSerializable>(Zipper.UnzipString(text)).DeSerialize();
            // The home keeps the id that PresentId returns, and the check below is made on that
            // one.
            home.mMyHomeId = CHomeData.PresentId(home.mMyHomeId);
            // An unknown id is thrown so that it takes the same way as a broken text: the catch
            // logs it and returns null, and the visit falls back to the bare home with id 1.
            // Exceptions that the filter doesn't name go on to the caller.
            return CHomeData.mHomeDataStructDic.ContainsKey(home.mMyHomeId)
                ? home : throw new FormatException($"there is no home {home.mMyHomeId}");
        }
        catch (Exception fault) when (fault is JsonException or FormatException or InvalidDataException or IOException or ArgumentException)
        {
            SystemLog.OutputLogError("家具配置情報取得エラー：" + fault.Message);
            return null;
        }
    }

    /// <summary>
    /// Takes the papers over as they are, but has furniture and chips converted separately into
    /// placement data. The layouts are passed by ref, so the converter is able to replace them.
    /// </summary>
    private static void GetFloor(
        PlayerFurnitureLayoutParameter room,
        out int wall_paper_id, out int wall_paper_color, out int floor_paper_id, out int floor_paper_color,
        out Dictionary<int, LayoutData> dic_layout, out Dictionary<int, LayoutData> dic_layout_chip)
    {
        (wall_paper_id, wall_paper_color) = (room.mWallPaperFurnitureId, room.mWallPaperFurnitureColor);
        (floor_paper_id, floor_paper_color) = (room.mFloorPaperFurnitureId, room.mFloorPaperFurnitureColor);
        var player = PlayerManager.GetPlayerDataManager()!;
        player.PlayerFurnitureLayoutDataToPlacementLayoutData(ref room.mLayout, out dic_layout);
        player.PlayerFurnitureLayoutDataToPlacementLayoutData(ref room.mLayoutChip, out dic_layout_chip);
    }
}

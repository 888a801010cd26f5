using static Quorel.LayoutDataSerializeUtility;

namespace Quorel.Services;

/// <summary>A resident's home, furnished after plans of content/rooms. The number of its floors says which home it is.</summary>
/// <param name="Plans">Of the ground floor, the upper floor and the cellar, each as large as that floor is in such a home.</param>
internal sealed record Interior(params string[] Plans)
{
    private static readonly int[] homes = [1, 4, 7];

    /// <summary>The home as games exchange it.</summary>
    public string Pack()
    {
        var home = new VisitDataSerializable();
        home.Serialize(new()
        {
            mMyHomeId = homes[Plans.Length - 1],
            mFurnitureLayoutRoom1F = Floor(0),
            mFurnitureLayoutRoom2F = Floor(1),
            mFurnitureLayoutRoomB1 = Floor(2),
        });
        return Zipper.ZipString(RecordJson.Write(home));
    }

    private PlayerFurnitureLayoutParameter Floor(int index)
    {
        var room = index < Plans.Length && ContentTexts.Find("rooms/" + Plans[index]) is { } file ? Read(file) : new();
        return new()
        {
            mWallPaperFurnitureId = room.mWallPaperLayoutObjectId,
            mWallPaperFurnitureColor = room.mWallPaperLayoutObjectColor,
            mFloorPaperFurnitureId = room.mFloorPaperLayoutObjectId,
            mFloorPaperFurnitureColor = room.mFloorPaperLayoutObjectColor,
            mLayout = Cells(room.mListLayoutKeys, room.mListLayoutValues),
            mLayoutChip = Cells(room.mListLayoutChipKeys, room.mListLayoutChipValues),
        };
    }

    private static SerializeLayoutParameter Read(string file)
    {
        using var cipher = Crypt.CipherOf(ContentTexts.Find(GameSettings.FILE));
        var texts = RecordJson.Read<SerializableDictionary<string, string>>(cipher.Decipher(Convert.FromBase64String(file))).ToObject();
        return RecordJson.Read<SerializeLayoutParameter>(texts[LayoutDataSerializeUtility.Key]);
    }

    private static Dictionary<int, PlayerFurnitureLayoutData> Cells(List<int>? cells, List<SerializeLayoutData>? things) =>
        (cells ?? []).Zip(things ?? [], static (cell, on) => (cell, new PlayerFurnitureLayoutData(
            on.LayoutObjectId, on.LayoutObjectColor, on.LayoutObjectRot, on.LayoutObjectPattern))).ToDictionary();
}

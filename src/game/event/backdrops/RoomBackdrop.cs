/*
 * Shows a room of the player's home behind an event, loading it by number and then initialising
 * it.
 */
using static Quorel.CMapData;

namespace Quorel;

/// <summary>A room of the player's home.</summary>
internal sealed class RoomBackdrop(int map_id) : EventBackdrop
{
    private readonly MyhomeGenerate home = new();

    public override string Name => "MyhomeGenerate";

    public override void Load(SceneObject root)
    {
        // HOME_ROOM_01 gives 0 and the next two ids give 1 and 2; other ids load nothing.
        int room = map_id - (int)MAP_ID.HOME_ROOM_01;
        if (room is >= 0 and <= 2) home.LoadResource(root, room);
    }

    public override bool Build()
    {
        home.Initialize();
        return true;
    }
}

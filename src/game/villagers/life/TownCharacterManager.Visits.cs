namespace Quorel;

/// <content>The villager who receives the player in a friend's home: the one whose face the friend shows to others.</content>
public sealed partial class TownCharacterManager
{
    private readonly List<int> mListCharacterVisit = [];
    private bool mIsSetupVisit;

    /// <summary>Asks for the host.</summary>
    public void LoadResourceVisit()
    {
        mListCharacterVisit.Clear();
        if (mPlayerData.GetVisitUserInfo() is { } friend)
        {
            int host = (int)friend.icon_id;
            mListCharacterVisit.Add(host);
            LoadCharacterAction(host);
        }
        LoadCommonResource();
    }

    /// <summary>Lets the host stand near the entrance of the ground floor. The next time he is still there.</summary>
    /// <param name="floor">The room's cells.</param>
    /// <param name="get_layout_func">Tells what stands on them.</param>
    public void InitializeVillagerVisitFriendHome(
        SceneObject floor, LayoutObjectPlacement.GetLayoutDelegate get_layout_func, int floor_1F_resource_id)
    {
        if (mIsSetupVisit)
        {
            SetActiveCharacterVisitFriendHome(true);
            return;
        }
        mIsSetupVisit = true;
        get_layout_func(out _, out _, out _, out _, out var dic_layout, out _);
        var room = new StandingRoom(floor, dic_layout);
        var entrance = GetEntrancePosition(CHomeRoomResourceData.GetData(floor_1F_resource_id).mRoomCameraRangeId);
        foreach (int id in mListCharacterVisit)
        {
            float diameter = CCharacterData.GetData(id).mCharacterDiameter;
            // In a room that is full of furniture he stands among it: somebody has to receive the player.
            if (!room.GetNearestPosition(entrance, diameter, out var pos, out int cell))
                new StandingRoom(floor, []).GetNearestPosition(entrance, diameter, out pos, out cell);
            if (Create(id, default, Scene.Find("VisitManager")) is { } character) Settle(character, pos, cell);
        }
    }

    /// <summary>Shows or hides the host, who stays on the ground floor.</summary>
    public void SetActiveCharacterVisitFriendHome(bool active)
    {
        foreach (var character in mCharacters) character.Object.IsActive = active;
    }

    /// <summary>Where one comes in: as far before the middle as the room is large.</summary>
    private static Vector3 GetEntrancePosition(int camera_range_id)
    {
        float away = CHomeRoomCameraRangeData.GetData(camera_range_id).mStartOrthoSize;
        return new(away, 0, away);
    }
}

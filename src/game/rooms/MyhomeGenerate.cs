using static Quorel.DefineResource;

namespace Quorel;

/// <summary>Builds the player's home, a floor at a time. Events that play there build their backdrop with it, too.</summary>
public sealed class MyhomeGenerate
{
    private const string Background = PATH_PREFAB_MYHOME + "MyHomeBg";

    private LayoutObjectPlacement mLayoutObjectPlacement = null!;
    private int mMyHomeId;
    private ROOM mRoom;
    private SceneObject? mGround;
    private SceneObject mParentTransform = null!;

    public enum ROOM { F1, F2, B1 }

    /// <summary>While the home is being extended, it is shown as it was before.</summary>
    public static int ShownHomeId
    {
        get
        {
            var player = PlayerManager.GetPlayerDataManager()!;
            int id = player.GetMyHomeId();
            if (!player.IsBuildMyHome()) return id;
            foreach (var home in CHomeData.mHomeDataStructDic.Values)
            {
                if (home.mNextHomeId == id) return home.mHOME_ID;
            }
            return id;
        }
    }

    public LayoutObjectPlacement GetLayoutObjectPlacement() => mLayoutObjectPlacement;

    public ROOM GetRoom() => mRoom;

    /// <summary>Asks for what every room needs, be it changed by the player or not.</summary>
    public static void LoadEngineResource()
    {
        ResourceLoader.Load(Background);
        LayoutObjectPlacement.LoadResource();
    }

    /// <summary>Puts up what is seen beyond the room.</summary>
    public static void MakeBackground(SceneObject parent) => ResourceLoader.Instantiate(Background, "MyHomeBg", parent);

    public void LoadResource(SceneObject parent, int room) => LoadResource(parent, (ROOM)room);

    /// <summary>Asks for everything in the home: all floors at once, so that the stairs need no loading.</summary>
    public void LoadResource(SceneObject parent, ROOM room)
    {
        mParentTransform = parent;
        mRoom = room;
        LoadEngineResource();
        mLayoutObjectPlacement = SceneObject.Create("LayoutObjectPlacement", parent).Add<LayoutObjectPlacement>();
        LoadLayout(room);
        mMyHomeId = ShownHomeId;
        LoadRooms(CHomeData.GetData(mMyHomeId));
    }

    /// <summary>Lets the layout engine take over what the player has put on a floor.</summary>
    public void LoadLayout(ROOM room)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        switch (room)
        {
            case ROOM.F1:
                mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(player.GetFurnitureLayoutRoom1F, player.SetFurnitureLayoutRoom1F);
                break;
            case ROOM.F2:
                mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(player.GetFurnitureLayoutRoom2F, player.SetFurnitureLayoutRoom2F);
                break;
            case ROOM.B1:
                mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(player.GetFurnitureLayoutRoomB1, player.SetFurnitureLayoutRoomB1);
                break;
        }
    }

    /// <returns>How far the camera goes: a row of <see cref="CHomeRoomCameraRangeData"/>.</returns>
    public int Initialize()
    {
        MakeBackground(mParentTransform);
        mLayoutObjectPlacement.Initialize();
        int range = SetupRoom(mRoom);
        mLayoutObjectPlacement.InstantiateLayoutAll(true, null);
        return range;
    }

    /// <summary>Builds another floor. Its furniture follows once its layout is loaded.</summary>
    /// <returns>As <see cref="Initialize"/>; -1 where the home has no such floor, and the one before stays.</returns>
    public int SetupRoom(ROOM room)
    {
        mRoom = room;
        if (ResourceOf(room) is not (>= 0 and var id)) return -1;
        mGround?.Destroy();
        var data = CHomeRoomResourceData.GetData(id);
        mGround = RoomBuilder.Build(mParentTransform, mLayoutObjectPlacement, data.mResourcePath, data.mCustomFloorResourcePath,
            data.mFloorMaterialName, data.mWallMaterialName, out _);
        return data.mRoomCameraRangeId;
    }

    /// <summary>A floor's row of <see cref="CHomeRoomResourceData"/>; -1 where the home has none.</summary>
    public static int ResourceOf(in CHomeData.SHomeData home, ROOM room) => room switch
    {
        ROOM.F1 => home.mResourceId1F,
        ROOM.F2 => home.mResourceId2F,
        ROOM.B1 => home.mResourceIdB1,
        _ => -1,
    };

    public int ResourceOf(ROOM room) => ResourceOf(CHomeData.GetData(mMyHomeId), room);

    /// <summary>Asks for the rooms of all floors that a home has.</summary>
    public static void LoadRooms(in CHomeData.SHomeData home)
    {
        foreach (var floor in Enum.GetValues<ROOM>())
        {
            if (ResourceOf(home, floor) is not (>= 0 and var id)) continue;
            var data = CHomeRoomResourceData.GetData(id);
            ResourceLoader.Load(data.mResourcePath);
            ResourceLoader.Load(data.mCustomFloorResourcePath);
        }
    }
}

using static Quorel.LayoutObjectPlacement;
using static Quorel.MyhomeGenerate;

namespace Quorel;

/// <content>The rooms of a villager's house and what stands in them.</content>
public sealed partial class VillagerManager
{
    private CTownBuildingResourceData.STownBuildingResourceData mBuildingResourceData;

    /// <summary>Whether the file of a floor's furniture has been asked for and not been looked into.</summary>
    private bool isLayoutNew;

    private PlayerTownBuildingParameter House =>
        mPlayerDataManager.GetBuildingParam(mPlayerDataManager.GetDestBuildingAnchorId());

    /// <summary>Whether everything is there. What furniture a room needs is only known once its file is.</summary>
    public override bool IsLoadEnd()
    {
        if (!ResourceLoader.IsEndAll()) return false;
        if (!isLayoutNew) return true;
        isLayoutNew = false;
        mLayoutObjectPlacement.SetFuncAndLoadLayoutResource(LayoutDataSerializeUtility.GetData, null);
        return ResourceLoader.IsEndAll();
    }

    protected override bool HasFloor(ROOM room) =>
        room == ROOM.F1 || (room == ROOM.F2 && !string.IsNullOrEmpty(mBuildingResourceData.mRoom2FResourcePath));

    protected override void LoadRoomAll()
    {
        mBuildingResourceData = CTownBuildingResourceData.GetData(CTownBuildingData.GetData(House.StandingId).mResourceId);
        Load(mBuildingResourceData.mRoomResourcePath, mBuildingResourceData.mFloorResourcePath);
        Load(mBuildingResourceData.mRoom2FResourcePath, mBuildingResourceData.mFloor2FResourcePath);
        mTownCharacterManager.LoadResourceVillagerHome();

        static void Load(string? room, string? cells)
        {
            if (string.IsNullOrEmpty(room) || string.IsNullOrEmpty(cells)) return;
            ResourceLoader.Load(room);
            ResourceLoader.Load(cells);
        }
    }

    /// <summary>Takes the furniture of those who live here; a house without anybody is bare.</summary>
    protected override void LoadLayout()
    {
        SaveData.Clear();
        isLayoutNew = true;
        var house = House;
        if (house.mCharacterSpeciesId < 0) return;
        int layout = house.StandingLevel + CCharacterSpeciesEnum.GetData(house.mCharacterSpeciesId).mRoomLayoutId - 1;
        var paths = CCharacterSpeciesRoomLayoutData.GetData(layout);
        if ((Room == ROOM.F2 ? paths.mLayoutDataPath2F : paths.mLayoutDataPath) is not { Length: > 0 } path) return;
        LayoutDataSerializeUtility.Load(path);
    }

    protected override void SetupRoom()
    {
        mGround?.Destroy();
        mGround = null;
        var data = mBuildingResourceData;
        var (model, cells, range) = Room == ROOM.F2
            ? (data.mRoom2FResourcePath, data.mFloor2FResourcePath, data.mRoom2FCameraRangeId)
            : (data.mRoomResourcePath, data.mFloorResourcePath, data.mRoomCameraRangeId);
        if (string.IsNullOrEmpty(model) || string.IsNullOrEmpty(cells)) return;
        mGround = RoomBuilder.Build(
            Object, mLayoutObjectPlacement, model, cells, data.mFloorMaterialName, data.mWallMaterialName, out var floor_root);
        if (floor_root is null) return;
        mCameraController.Initialize(range);
        mTownCharacterManager.InitializeVillagerHome(floor_root, LayoutDataSerializeUtility.GetData, (int)Room);
    }

    /// <summary>Puts up what the player has given to those who live here.</summary>
    protected override void Furnish()
    {
        ListupGaveLayoutObject(out var given);
        mLayoutObjectPlacement.InstantiateLayoutAll(true, given);
    }

    /// <summary>An entry for each piece that a villager of this house has asked for and got.</summary>
    private void ListupGaveLayoutObject(out List<ColorObjData> list_color_obj_data)
    {
        list_color_obj_data = [];
        int species = House.mCharacterSpeciesId;
        foreach (var request in CRequestData.mRequestDataStructDic.Values)
        {
            if (request.mCharacterId < 0 || request.mNeedLayoutOBJId < 0) continue;
            if (CCharacterData.GetData(request.mCharacterId).mCharacterSpecies != species) continue;
            if (mPlayerDataManager.GetRequestParam(request.mREQUEST_ID).mStatus != CQuestEnum.QUEST_STATUS.QUEST_COMPLETE)
                continue;
            int colour = request.mLayoutOBJColorCategory;
            if (colour < 0)
                colour =
                    CLayoutObjectResourceData.GetData(CLayoutObjectData.GetData(request.mNeedLayoutOBJId).mResourceId).mObjectColorNomal;
            for (int i = 0; i < request.mNeedNum; i++) list_color_obj_data.Add(new(request.mNeedLayoutOBJId, colour));
        }
    }
}

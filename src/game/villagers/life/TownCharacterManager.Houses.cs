using static Quorel.CCharacterLocatePlacementTypeEnum;

namespace Quorel;

/// <content>The people who are at home when the player enters a villager's house.</content>
public sealed partial class TownCharacterManager
{
    /// <summary>So many find room on the ground floor and upstairs.</summary>
    private const int DOWNSTAIRS_MAX = 2, UPSTAIRS_MAX = 1;

    /// <summary>The floor on which somebody was met first.</summary>
    private static readonly Dictionary<int, int> mDictionaryCharacterInFloor = [];

    private readonly List<int> mListCharacterInHouse = [];

    /// <summary>Asks for everybody who lives in the house that the player enters.</summary>
    public void LoadResourceVillagerHome()
    {
        mListCharacterInHouse.Clear();
        mPlayerData.CheckRemoveCharacter();
        LoadCharacterVillager(mPlayerData.GetDestBuildingAnchorId());
        LoadCommonResource();
    }

    /// <summary>Lets those who live on a floor stand in its room, in place of whom the room before showed.</summary>
    /// <param name="floor">The room's cells.</param>
    /// <param name="get_layout_func">Tells what stands on them.</param>
    public void InitializeVillagerHome(
        SceneObject floor, LayoutObjectPlacement.GetLayoutDelegate get_layout_func, int room_floor_number)
    {
        foreach (var character in mCharacters) character.Object.Destroy();
        mCharacters.Clear();
        mDictionaryCharacter.Clear();
        get_layout_func(out _, out _, out _, out _, out var dic_layout, out _);
        int site = mPlayerData.GetDestBuildingAnchorId();
        SetupVillagerHome(site, new(floor, dic_layout), room_floor_number);
        AddVillagerList();
        if (!mListHomeRecheck.Contains(site)) mListHomeRecheck.Add(site);
    }

    /// <summary>Lists who lives in the house of a site: all of its species who don't wander about.</summary>
    private void LoadCharacterVillager(int building_anchor_id)
    {
        var house = mPlayerData.GetBuildingParam(building_anchor_id);
        if (!house.mIsReclaim || house.mCharacterSpeciesId == -1) return;
        foreach (var place in mPlayerData.GetListLocateParam())
        {
            var character = CCharacterData.GetData(place.mCharacterId);
            if (character.mCharacterSpecies != house.mCharacterSpeciesId) continue;
            if (!Chapter.IsOpen(character.mChapterId, character.mChapterIdEn)) continue;
            if (LocateOf(place.mCharacterId, place.mLocateNo).mPlacementType == (int)LOCATE_PLACEMENT_TYPE.WANDER) continue;
            mListCharacterInHouse.Add(place.mCharacterId);
            LoadCharacterAction(place.mCharacterId);
        }
    }

    private void SetupVillagerHome(int building_anchor_id, StandingRoom room, int floor)
    {
        bool hasNewWishes = mIsChangeVillager && !mListHomeRecheck.Contains(building_anchor_id);
        foreach (int id in mListCharacterInHouse)
        {
            if (!mCharacterHouseSet.TryGetValue(id, out var info) && !mCharacterSetAnchor.TryGetValue(id, out info))
                info = SetCharacterInHome(id, building_anchor_id);
            info.mLocateFloor = DecideLocateFloor(id, building_anchor_id);
            if (hasNewWishes) info.mIsRequestComplete = false;
            info.mIsRequest = !info.mIsRequestComplete && CheckRequest(id);
            if (info.mLocateFloor == floor && !StandInRoom(id, info, room)) continue;
            mCharacterHouseSet[id] = info;
        }
    }

    /// <returns>Whether there was room.</returns>
    private bool StandInRoom(int character_id, in SetCharacterInfo info, StandingRoom room)
    {
        float diameter = CCharacterData.GetData(character_id).mCharacterDiameter;
        if (!room.GetVillagerPosition(diameter, out var pos, out int cell)) return false;
        if (Create(character_id, info, Scene.Find("VillagerManager")) is not { } character) return false;
        character.mManager = this;
        character.CheckLovelityLevelUp();
        character.Object.LocalAngles = new(0, Dice.Range(0, 60) - 30, 0);
        Settle(character, pos, cell);
        return true;
    }

    /// <summary>Lets somebody stand on a cell of a room.</summary>
    private static void Settle(TownCharacterController character, Vector3 pos, int floor_id)
    {
        character.Object.Name = $"CharacterAvatar{character.mCharacterId}";
        character.SetPosition(pos.X, pos.Y, pos.Z);
        character.SetMoveType(CCharacterLocateMoveTypeEnum.CHARACTER_MOVE_TYPE.STAY);
        int size = StandingRoom.GetCharacterLayoutSize(CCharacterData.GetData(character.mCharacterId).mCharacterDiameter);
        SetEffectRenderingOrder(character.Object, LayoutObjectUtility.GetRenderingOrderInFloorId(floor_id, size, size));
    }

    /// <summary>Draws the effects that belong to a figure where the figure stands, before or behind the furniture.</summary>
    private static void SetEffectRenderingOrder(SceneObject figure, int order)
    {
        foreach (var node in figure.Find("Reference")?.Children ?? [])
        {
            foreach (var effect in node.Children)
            {
                if (effect.Name.Contains("eff_", StringComparison.Ordinal)) LayoutObjectUtility.SetEffectOrder(effect, order);
            }
        }
    }

    /// <summary>The floor on which somebody lives. It stays the same until the town has other people, or the house no such floor.</summary>
    private int DecideLocateFloor(int character_id, int building_anchor_id)
    {
        var house = CTownBuildingData.GetData(mPlayerData.GetBuildingParam(building_anchor_id).StandingId);
        bool hasUpstairs = !string.IsNullOrEmpty(CTownBuildingResourceData.GetData(house.mResourceId).mRoom2FResourcePath);
        if (mDictionaryCharacterInFloor.TryGetValue(character_id, out int known)) return hasUpstairs ? known : 0;

        bool canBeUp = hasUpstairs && CountOn(1) < UPSTAIRS_MAX, canBeDown = CountOn(0) < DOWNSTAIRS_MAX;
        int floor = canBeUp && (!canBeDown || Dice.Range(0, 2) == 0) ? 1 : 0;
        mDictionaryCharacterInFloor.Add(character_id, floor);
        return floor;

        int CountOn(int level) =>
            mListCharacterInHouse.Count(id => mDictionaryCharacterInFloor.TryGetValue(id, out int other) && other == level);
    }

    /// <summary>Somebody who hasn't been met anywhere.</summary>
    private SetCharacterInfo SetCharacterInHome(int character_id, int building_anchor_id)
    {
        BeginFriendship(character_id);
        var row = LocateOf(character_id, mPlayerData.GetLocateParam(character_id).mLocateNo);
        return new()
        {
            mBuildingAnchorId = building_anchor_id,
            mInitRotate = row.mInitRotate == -1 ? Dice.Range(0, 360) : row.mInitRotate,
            mMoveSpeed = row.mMoveSpeed,
            mMoveAdjancentProbability = row.mMoveAdjacentProbability,
            mLookShopProbability = row.mLookShopProbability,
            mTalkProbability = row.mTalkProbability,
            mIsTrouble = CheckQuestEnable(character_id),
            mIsAchieve = CheckQuestAchieved(character_id),
        };
    }
}

using static Quorel.CCharacterLocateMoveTypeEnum;
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCharacterTypeEnum;

namespace Quorel;

/// <summary>Putting characters on the ground.</summary>
public sealed partial class TownCharacterManager
{
    /// <summary>Where a character stands and what it had on its mind; it outlives the scene.</summary>
    public struct SetCharacterInfo
    {
        public string? mAnchorName;

        /// <summary>The site of the house where it was met; -1 for the town.</summary>
        public int mBuildingAnchorId;

        public int mMoveType;
        public float mInitRotate;
        public float mMoveSpeed;
        public int mMoveAdjancentProbability;
        public int mLookShopProbability;
        public int mTalkProbability;
        public bool mIsSettle;
        public bool mIsTrouble;
        public bool mIsAchieve;
        public bool mIsRequest;

        /// <summary>A wish was fulfilled, and no other comes up until the town has other people.</summary>
        public bool mIsRequestComplete;

        public int mLocateFloor;
    }

    /// <summary>Places a character in the town, unless it is there already or its group has no room.</summary>
    /// <param name="character_anhor">Name of the group of places.</param>
    /// <param name="is_settle">Whether it would like to live here.</param>
    public void AddCharacter(
        int character_id, CCharacterLocate.SCharacterLocate locate_data, string? character_anhor, int move_type, bool is_settle)
    {
        // Who was met at home keeps in mind what was said there.
        if (!mCharacterHouseSet.TryGetValue(character_id, out var info))
        {
            info.mIsSettle = is_settle;
            info.mIsTrouble = CheckQuestEnable(character_id);
            info.mIsAchieve = CheckQuestAchieved(character_id);
            info.mIsRequest = CheckRequest(character_id);
        }
        info.mAnchorName = character_anhor;
        info.mBuildingAnchorId = info.mLocateFloor = -1;
        info.mMoveType = move_type;
        info.mInitRotate = locate_data.mInitRotate == -1 ? 0 : locate_data.mInitRotate;
        info.mMoveSpeed = locate_data.mMoveSpeed;
        info.mMoveAdjancentProbability = locate_data.mMoveAdjacentProbability;
        info.mLookShopProbability = locate_data.mLookShopProbability;
        info.mTalkProbability = locate_data.mTalkProbability;
        if (!Place(character_id, info)) return;
        mCharacterSetAnchor[character_id] = info;
        mCharacterHouseSet.Remove(character_id);
    }

    /// <summary>Places all who were chosen, and the carpenters who are here.</summary>
    private void SetupCharacter()
    {
        // Merchants first: the first place of their group is the one at their shop.
        foreach (var added in mListAddCharacterLocateParam
            .OrderBy(static p => p.mLocateData.mMoveType != (int)CHARACTER_MOVE_TYPE.MERCHANT))
        {
            AddCharacter(added.mCharacterId, added.mLocateData, added.mSetAnchor, added.mLocateData.mMoveType, added.mIsSettle);
        }
        SetupWorkingDwarf();
    }

    /// <summary>Places those who were here before, where they stood then.</summary>
    private void SetPastCharacter()
    {
        foreach (var (id, past) in mCharacterSetAnchor)
        {
            Place(id, past with
            {
                mIsTrouble = CheckQuestEnable(id),
                mIsAchieve = CheckQuestAchieved(id),
                mIsRequest = !past.mIsRequestComplete && CheckRequest(id),
            });
        }
    }

    /// <returns>Whether the character now stands there.</returns>
    private bool Place(int character_id, in SetCharacterInfo info)
    {
        if (mDictionaryCharacter.ContainsKey(character_id)) return false;
        if (GroupOf(info.mAnchorName) is not { } group)
        {
            Log.ErrorOnce($"Character {character_id} belongs to {info.mAnchorName}, which the town's ground doesn't have.");
            return false;
        }
        // Of the group's places the first on which it neither hides anybody nor is hidden; else one where the other can make way.
        var point = group.FreePoints.FirstOrDefault(p => !IsTaken(p.Position, null))
            ?? group.FreePoints.FirstOrDefault(p => !mCharacters.Exists(c => c.KeepsItsPlace && Covers(c, c.Destination - p.Position)))
            ?? group.FreePoints.FirstOrDefault();
        if (point is null || Create(character_id, info, mTransformGround) is not { } character) return false;
        character.mManager = this;
        character.CheckLovelityLevelUp();
        character.Object.Name = "CharacterAvatar" + group.Taken;
        character.Object.LocalAngles = new(0, info.mInitRotate, 0);
        character.SetTransform(group, point);
        character.SetMoveType((CHARACTER_MOVE_TYPE)info.mMoveType);
        character.SetMoveSpeed(info.mMoveSpeed);
        group.Take(point);
        return true;
    }

    /// <summary>Makes the figure of a character, which can be touched and led by events; none without a model.</summary>
    private TownCharacterController? Create(int character_id, in SetCharacterInfo info, SceneObject? parent)
    {
        var loader = ResourceLoader.ResourceLoaderCharacter;
        if (loader.GetCharacterModel(character_id) is null) return null;
        var item = loader.InstantiateCharacterModel(character_id)!;
        item.SetParent(parent);
        item.Tag = TownObjectData.TOWN_OBJECT_TAG;
        item.GetOrAdd<TownObjectData>().mObjectSpecies = TownObjectData.OBJECT_SPECIES.NPC;
        AddShadow(item, character_id);

        var guest = item.GetOrAdd<EventCharacterController>();
        guest.Initialize(character_id, other => GetAnchorSceneObject(other)?.Get<EventCharacterController>());
        guest.SetIsUpdate(false);

        var character = item.GetOrAdd<TownCharacterController>();
        character.Initialize(character_id);
        character.mMoveAdjancentProbability = info.mMoveAdjancentProbability;
        character.mLookShopProbability = info.mLookShopProbability;
        character.mTalkProbability = info.mTalkProbability;
        character.mIsSettle = info.mIsSettle;
        character.mIsTrouble = info.mIsTrouble;
        character.mIsAchieve = info.mIsAchieve;
        character.mIsRequest = info.mIsRequest;
        mDictionaryCharacter.Add(character_id, character);
        mCharacters.Add(character);
        return character;
    }

    private static void AddShadow(SceneObject item, int character_id)
    {
        if (ResourceLoader.GetDataAsSceneObject(SHADOW) is not { } template) return;
        var shadow = Scene.Instantiate(template, item.Find("Reference/Shadow_loc"));
        shadow.Name = "Shadow";
        shadow.LocalPosition = new(0, 0.01f, 0);
        shadow.LocalScale = new(CCharacterData.GetData(character_id).mCharacterDiameter);
    }

    private AnchorGroup? GroupOf(string? name) => Array.Find(mGroups, g => g.Name == name);

    /// <summary>Who is in the town stands in the villagers' menu and, if he may, can be won over.</summary>
    private void AddVillagerList()
    {
        var buildings = mPlayerData.GetListBuildingParam();
        foreach (int id in mDictionaryCharacter.Keys)
        {
            mPlayerData.AddListTownVillager(id);
            var character = CCharacterData.GetData(id);
            // Who only looks for a house is no neighbour yet.
            if (LocateOf(id, mPlayerData.GetLocateParam(id).mLocateNo).mPlacementType == (int)LOCATE_PLACEMENT_TYPE.SETTLE
                && !buildings.Exists(b => b.mCharacterSpeciesId == character.mCharacterSpecies)) continue;
            BeginFriendship(id);
        }
    }

    /// <summary>Gives somebody who can be won over a record of it; who comes along to the field may do so from now on.</summary>
    internal static void BeginFriendship(int character_id)
    {
        var type = (CHARACTER_TYPE)CCharacterData.GetData(character_id).mCharacterType;
        if (type is CHARACTER_TYPE.TAKE_FIELD_LOVE or CHARACTER_TYPE.NOT_TAKE_LOVE)
            PlayerManager.GetPlayerDataManager()!.AddLoveParam(character_id, type == CHARACTER_TYPE.TAKE_FIELD_LOVE);
    }

    /// <summary>The row of a character that the player's record names; an empty one where there is none.</summary>
    private static CCharacterLocate.SCharacterLocate LocateOf(int character_id, int locate_no)
    {
        CCharacterLocate.SCharacterLocate row = default;
        CCharacterLocate.GetData(CCharacterData.GetData(character_id).mLocateId)?.m_data.TryGetValue(locate_no, out row);
        return row;
    }
}

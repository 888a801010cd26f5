using static Quorel.CCharacterData;
using static Quorel.CCharacterLocate;
using static Quorel.CCharacterTypeEnum;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <content>Which villagers come to the town, move into its houses and leave again.</content>
public sealed partial class PlayerDataManager
{
    /// <summary>
    /// Gives villagers a place in the town, or takes it away, by what their rows of <see cref="CCharacterLocate"/> ask for:
    /// houses of their people, the town's growth, quests. Who has a place keeps it.
    /// </summary>
    /// <param name="is_open_list_villager_none_add_quest_id">Whether arrivals of the people given next are listed too.</param>
    public void CheckAddCharacter(bool is_open_list_villager_none_add_quest_id, int chara_species_id)
    {
        CheckTotalBuildingLv();
        foreach (var villager in mCharacterDataStructDic.Values)
        {
            if (!Chapter.IsOpen(villager.mChapterId, villager.mChapterIdEn)) continue;
            if (GetIsTrial() && !villager.mIsAppearTrial) continue;
            int id = villager.mCHARACTER_ID;
            if (villager.mAddCharacterProfileQuestId >= 0
                && GetQuestParamById(villager.mAddCharacterProfileQuestId).IsPast(villager.mAddCharacterProfileQuestProgress))
            {
                AddListTownVillager(id);
            }
            if (villager.mLocateId < 0) continue;
            // The first talk stays as it is for who leaves and comes back in one go.
            bool isFirstTalk = GetLocateParam(id).mIsFirstTalk;
            int row = ChooseLocate(villager);
            if (row < 0) continue;
            AddLocateParam(id, row, isFirstTalk);
            if (!villager.mIsMainCharacter) continue;
            AddLoveParam(villager);
            if (is_open_list_villager_none_add_quest_id && chara_species_id != -1 && villager.mCharacterSpecies == chara_species_id)
            {
                AddListTownVillager(id);
            }
        }
    }

    /// <summary>
    /// Lets villagers move into houses of their people, and out again once there is none left. It saves the record.
    /// </summary>
    public void CheckSettleHome()
    {
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
        {
            if (site.mCharacterSpeciesId != -1 && !IsFounded(site.mCharacterSpeciesId)) MoveIn(site);
        }
        foreach (var villager in mCharacterDataStructDic.Values)
        {
            if (mPlayerData.mDictionaryLoveParam.ContainsKey(villager.mCHARACTER_ID) && IsSettler(villager, out _)
                && !HasSite(villager.mCharacterSpecies))
            {
                MoveOut(villager.mCharacterSpecies);
            }
        }
        SavePlayerData();
    }

    /// <summary>Forgets villagers whom the game no longer knows.</summary>
    public void CheckRemoveCharacter()
    {
        foreach (int id in mPlayerData.mDictionaryLoveParam.Keys)
        {
            // Removing is the one change that a walk over a dictionary allows.
            if (!IsKnown(id)) RemoveLoveParam(id);
        }
        mPlayerData.mListLocateParam.RemoveAll(l => !IsKnown(l.mCharacterId));
        foreach (int id in mPlayerData.mListDiscoveredVillager.FindAll(v => !IsKnown(v))) RemoveListTownVillager(id);

        static bool IsKnown(int id) => mCharacterDataStructDic.ContainsKey(id);
    }

    /// <summary>The row that tells where a villager stands now; -1 for none. It also lets the villager leave.</summary>
    private int ChooseLocate(in SCharacterData villager)
    {
        if (CCharacterLocate.GetData(villager.mLocateId) is not { } group) return -1;
        bool isHouseHighEnough = true;
        foreach (var row in group.m_data.Values)
        {
            if (row.mDISAPPEAR_QUEST_ID >= 0 && HasLeft(GetQuestParamById(row.mDISAPPEAR_QUEST_ID), row.mDISAPPEAR_QUEST_PROGRESS))
            {
                RemoveLocateParam(villager.mCHARACTER_ID);
                continue;
            }
            if (row.mBuilding_Level >= 1)
            {
                int level = HouseLevel(villager.mCharacterSpecies);
                if (level < 0) continue;
                // One house that is too small rules out all later rows as well.
                isHouseHighEnough &= level >= row.mBuilding_Level;
            }
            if (row.mAppearTotalBuildingLevel >= 1 && mPlayerData.mTotalVillagerBuildingLv < row.mAppearTotalBuildingLevel) continue;
            if (row.mAPPEAR_QUEST_ID >= 0 && !HasAppeared(GetQuestParamById(row.mAPPEAR_QUEST_ID), row.mAPPEAR_QUEST_PROGRESS))
            {
                continue;
            }
            if (isHouseHighEnough) return row.mLocateNo;
        }
        return -1;
    }

    private static bool HasLeft(in PlayerQuestParameter quest, int progress) =>
        quest.mStatus >= QUEST_STATUS.QUEST_RUNNING && quest.IsPast(progress);

    /// <summary>At its last step a quest is past every other, also past one that it doesn't have.</summary>
    private static bool HasAppeared(in PlayerQuestParameter quest, int progress) =>
        quest.mStatus >= QUEST_STATUS.QUEST_RUNNING && (quest.mProgress < quest.mLastProgress
            ? quest.mProgress > progress
            : quest.mLastProgress != progress || quest.mStatus == QUEST_STATUS.QUEST_COMPLETE);

    /// <summary>The finished level of a people's first house; -1 without one.</summary>
    public int HouseLevel(int species)
    {
        foreach (var (anchor, site) in mPlayerData.mDictionaryBuildingParam)
        {
            if (site.mCharacterSpeciesId != species || !IsBuilding(anchor)) continue;
            return site.StandingLevel;
        }
        return -1;
    }

    /// <summary>Whether the villager who comes with a people's first house is there.</summary>
    private bool IsFounded(int species)
    {
        foreach (var villager in mCharacterDataStructDic.Values)
        {
            if (villager.mCharacterSpecies == species && IsSettler(villager, out var row) && row.mBuilding_Level == -1)
            {
                return mPlayerData.mDictionaryLoveParam.ContainsKey(villager.mCHARACTER_ID);
            }
        }
        return false;
    }

    private void MoveIn(in PlayerTownBuildingParameter site)
    {
        int level = site.StandingLevel;
        foreach (var villager in mCharacterDataStructDic.Values)
        {
            if (villager.mCharacterSpecies != site.mCharacterSpeciesId || !IsSettler(villager, out var row)) continue;
            if (row.mBuilding_Level > level || !Chapter.IsOpen(villager.mChapterId, villager.mChapterIdEn)) continue;
            AddListTownVillager(villager.mCHARACTER_ID);
            AddLocateParam(villager.mCHARACTER_ID, row.mLocateNo, true);
            AddLoveParam(villager);
        }
    }

    /// <summary>Takes away those who came with higher levels of the house; the player keeps their affection.</summary>
    private void MoveOut(int species)
    {
        foreach (var villager in mCharacterDataStructDic.Values)
        {
            if (villager.mCharacterSpecies != species || !IsSettler(villager, out var row) || row.mBuilding_Level < 2) continue;
            RemoveLocateParam(villager.mCHARACTER_ID);
            RemoveListTownVillager(villager.mCHARACTER_ID);
        }
    }

    private bool HasSite(int species)
    {
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
        {
            if (site.mCharacterSpeciesId == species) return true;
        }
        return false;
    }

    /// <summary>Whether the villager lives in a house of its people; the first row of its group says so.</summary>
    private static bool IsSettler(in SCharacterData villager, out SCharacterLocate row)
    {
        row = default;
        if (villager.mLocateId < 0 || CCharacterLocate.GetData(villager.mLocateId) is not { Length: > 0 } group) return false;
        row = group.m_data.Values[0];
        return row.mPlacementType == (int)CCharacterLocatePlacementTypeEnum.LOCATE_PLACEMENT_TYPE.SETTLE;
    }

    private void AddLoveParam(in SCharacterData villager)
    {
        var type = (CHARACTER_TYPE)villager.mCharacterType;
        if (type != CHARACTER_TYPE.NOT_LOVE) AddLoveParam(villager.mCHARACTER_ID, type == CHARACTER_TYPE.TAKE_FIELD_LOVE);
    }
}

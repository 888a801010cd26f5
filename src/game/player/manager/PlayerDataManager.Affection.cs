using static Quorel.CQuestEnum;

namespace Quorel;

/// <content>What the villagers feel for the player.</content>
public sealed partial class PlayerDataManager
{
    private const string NO_LOVE_PARAM = "指定キャラクターのラブリティパラメータを持っていません.";

    public Dictionary<int, PlayerLoveParameter> GetDictionaryLoveParam() => mPlayerData.mDictionaryLoveParam;

    /// <summary>A villager without a record answers with level -1.</summary>
    public PlayerLoveParameter GetLoveParam(int character_id)
    {
        if (mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love)) return love;
        SystemLog.OutputLogWarning(NO_LOVE_PARAM);
        love.Initialize();
        love.mLevel = -1;
        return love;
    }

    /// <summary>Begins a record, unless there is one.</summary>
    /// <param name="is_take_field">Whether the villager comes along to stages.</param>
    public void AddLoveParam(int character_id, bool is_take_field)
    {
        var love = new PlayerLoveParameter();
        love.Initialize();
        if (mPlayerData.mDictionaryLoveParam.TryAdd(character_id, love) && is_take_field) AddTakeFieldVillagerParameter(character_id);
    }

    /// <summary>Gives a villager what a companion needs: a skill and full vitality.</summary>
    public void AddTakeFieldVillagerParameter(int character_id)
    {
        if (!mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love)) return;
        var row = CCharacterData.GetData(character_id);
        love.mVillagerSkillId = row.mVillagersSkillId1;
        love.mVitality = row.mVitality;
        love.mVitalityRecoverTimeBase = love.mVitalityRecoverTimeEnd = -1;
        mPlayerData.mDictionaryLoveParam[character_id] = love;
    }

    public void RemoveLoveParam(int character_id) => mPlayerData.mDictionaryLoveParam.Remove(character_id);

    public void SetLoveParam(int character_id, PlayerLoveParameter param)
    {
        if (mPlayerData.mDictionaryLoveParam.ContainsKey(character_id)) mPlayerData.mDictionaryLoveParam[character_id] = param;
        else SystemLog.OutputLogError(NO_LOVE_PARAM);
    }

    /// <summary>Adds affection; true when it led to another level, which may let quests be offered.</summary>
    public bool IncreaseLoveExp(int character_id, int num)
    {
        if (!mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love))
        {
            SystemLog.OutputLogWarning(NO_LOVE_PARAM);
            return false;
        }
        bool isLevelUp = love.IncreaseExp(num);
        mPlayerData.mDictionaryLoveParam[character_id] = love;
        if (!isLevelUp) return false;
        if (mPlayerData.mListQuest.Exists(q => q.mStatus == QUEST_STATUS.QUEST_COMPLETE && IsFollowedAtOnce(q.mQuestId)))
        {
            OfferNextQuests();
        }
        return true;
    }

    /// <summary>The highest level that can be reached in the chapters that are out.</summary>
    public int GetLovelityMaxLevel() => PlayerLoveParameter.MaxLevel;

    /// <summary>How affection grows by the house of the villager's people, and more so by one that the villager likes.</summary>
    public float GetLovelityUpRate(int character_id)
    {
        var character = CCharacterData.GetData(character_id);
        foreach (var site in mPlayerData.mDictionaryBuildingParam.Values)
        {
            if (site.mCharacterSpeciesId != character.mCharacterSpecies) continue;
            var level = CTownBuildingLevelData.GetData(site.StandingLevel);
            bool isLiked = CTownBuildingData.GetData(site.mBuildingId).mBuildingSpeciesId == character.mCharacterLikeHouseId;
            return isLiked ? level.mFavoriteRate : level.mNormalRate;
        }
        return CTownBuildingLevelData.GetData(0).mNormalRate;
    }
}

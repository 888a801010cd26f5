using System.Runtime.InteropServices;

namespace Quorel;

/// <content>Where villagers stand, whom the villager menu lists, and who comes along to a stage.</content>
public sealed partial class PlayerDataManager
{
    public List<PlayerCharacterLocateParameter> GetListLocateParam() => mPlayerData.mListLocateParam;

    /// <summary>Who has no place answers with place -1 and a first talk to come.</summary>
    public PlayerCharacterLocateParameter GetLocateParam(int character_id)
    {
        int index = IndexOfLocate(character_id);
        return index >= 0 ? mPlayerData.mListLocateParam[index] : new() { mCharacterId = -1, mIsFirstTalk = true, mLocateNo = -1 };
    }

    /// <summary>Gives a place to who has none.</summary>
    public void AddLocateParam(int character_id, int locate_no, bool is_first_talk)
    {
        if (IndexOfLocate(character_id) >= 0) return;
        mPlayerData.mListLocateParam.Add(new()
        {
            mCharacterId = character_id,
            mIsFirstTalk = is_first_talk,
            mLocateNo = locate_no,
        });
    }

    public void SetLocateParam(PlayerCharacterLocateParameter param)
    {
        int index = IndexOfLocate(param.mCharacterId);
        if (index >= 0) mPlayerData.mListLocateParam[index] = param;
        else mPlayerData.mListLocateParam.Add(param);
    }

    public void RemoveLocateParam(int character_id)
    {
        int index = IndexOfLocate(character_id);
        if (index >= 0) mPlayerData.mListLocateParam.RemoveAt(index);
    }

    /// <summary>Lists a villager in the villager menu, unless there is no page to show.</summary>
    public void AddListTownVillager(int character_id)
    {
        if (character_id == -1 || mPlayerData.mListDiscoveredVillager.Contains(character_id)) return;
        var row = CCharacterData.GetData(character_id);
        if (row.mCharacterPlofileId >= 0 && row.mCharacterExplainTextId >= 0) mPlayerData.mListDiscoveredVillager.Add(character_id);
    }

    public List<int> GetListDiscoveredVillager() => mPlayerData.mListDiscoveredVillager;

    public void AddListVillagerCheckedCharacter(int character_id) =>
        AddOnce(mPlayerData.mListVillagerCheckedCharacter, character_id);

    public bool IsCheckedVillagerByVillagerList(int character_id) =>
        mPlayerData.mListVillagerCheckedCharacter.Contains(character_id);

    /// <summary>The two places for companions; -1 for a free one.</summary>
    public int[] GetArrayFieldVillagerId() => mPlayerData.mArrayFieldVillagerId;

    public int GetFieldVillagerId(int index) => mPlayerData.mArrayFieldVillagerId[index];

    public void SetFieldVillagerId(int index, int character_id) => mPlayerData.mArrayFieldVillagerId[index] = character_id;

    /// <summary>Gives vitality back; the next point is counted from <paramref name="time"/>.</summary>
    public void IncreaseFieldVillagerVitality(int character_id, int num, long time)
    {
        if (!mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love)) return;
        int max = CCharacterData.GetData(character_id).mVitality;
        love.mVitality = Math.Min(love.mVitality + num, max);
        love.mVitalityRecoverTimeBase = love.mVitality < max ? time : -1;
        if (love.mVitality == max) love.mVitalityRecoverTimeEnd = -1;
        mPlayerData.mDictionaryLoveParam[character_id] = love;
    }

    /// <summary>Whether any villager comes along to stages.</summary>
    public bool HasFieldVillager()
    {
        foreach (int id in mPlayerData.mDictionaryLoveParam.Keys)
        {
            if (IsFieldVillager(id)) return true;
        }
        return false;
    }

    /// <summary>Gives all companions what came back since it was last counted: a point for every three whole minutes.</summary>
    public void RecoverFieldVillagers(long now)
    {
        foreach (var (id, love) in mPlayerData.mDictionaryLoveParam.ToArray())
        {
            if (!IsFieldVillager(id)) continue;
            int all = CCharacterData.GetData(id).mVitality;
            // Who waits for nothing has all of it, also where the master data says another number than when the save was written.
            long points = love.mVitalityRecoverTimeEnd < 0 ? all - love.mVitality
                : (now - love.mVitalityRecoverTimeBase) / DefineCommon.VITALITY_RECOVER_TIME;
            if (points >= 1) IncreaseFieldVillagerVitality(id, (int)Math.Min(points, all), now);
        }
    }

    /// <summary>Spends vitality. It comes back point by point, from the first spending on.</summary>
    public void DecreaseFieldVillagerVitality(int character_id, int num, long time)
    {
        if (!mPlayerData.mDictionaryLoveParam.TryGetValue(character_id, out var love)) return;
        if (love.mVitality >= CCharacterData.GetData(character_id).mVitality)
        {
            love.mVitalityRecoverTimeBase = love.mVitalityRecoverTimeEnd = time;
        }
        love.mVitalityRecoverTimeEnd += num * DefineCommon.VITALITY_RECOVER_TIME;
        love.mVitality = Math.Max(love.mVitality - num, 0);
        mPlayerData.mDictionaryLoveParam[character_id] = love;
    }

    public static bool IsFieldVillager(int character_id) =>
        CCharacterData.GetData(character_id).mCharacterType == (int)CCharacterTypeEnum.CHARACTER_TYPE.TAKE_FIELD_LOVE;

    private void RemoveListTownVillager(int character_id)
    {
        mPlayerData.mListDiscoveredVillager.Remove(character_id);
        mPlayerData.mListVillagerCheckedCharacter.Remove(character_id);
    }

    private int IndexOfLocate(int character_id)
    {
        var places = CollectionsMarshal.AsSpan(mPlayerData.mListLocateParam);
        for (int i = 0; i < places.Length; i++)
        {
            if (places[i].mCharacterId == character_id) return i;
        }
        return -1;
    }
}

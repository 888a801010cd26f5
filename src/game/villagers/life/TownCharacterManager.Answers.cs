using System.Runtime.InteropServices;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>What villagers have on their minds, by the player's record, and what becomes of it.</summary>
public sealed partial class TownCharacterManager
{
    /// <summary>Whether a villager has a wish other than a house, or waits for one to be fulfilled.</summary>
    public bool CheckRequest(int character_id) => !Villagers.IsVisitor(character_id) && Wishes.HasAny(character_id);

    /// <summary>Whether a villager has a quest to offer.</summary>
    public bool CheckQuestEnable(int character_id)
    {
        foreach (var quest in mPlayerData.GetListQuest())
        {
            if (quest.mStatus != QUEST_STATUS.QUEST_ENABLE) continue;
            var row = CQuestData.GetData(quest.mQuestId);
            if (row.mOffererID == character_id && Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) return true;
        }
        return false;
    }

    /// <summary>Whether a villager waits for the news of a quest's step.</summary>
    public bool CheckQuestAchieved(int character_id) => EventOccurrenceManager.IsNewsAwaited(character_id);

    /// <summary>Whether a villager likes the player better than before and hasn't said so yet.</summary>
    public bool CheckIsLovelityLevelUp(int character_id)
    {
        if (!mPlayerData.GetDictionaryLoveParam().TryGetValue(character_id, out var love) || love.mLevel < 0) return false;
        int highest = mPlayerData.GetLovelityMaxLevel();
        return love.mListLevelUp.Exists(level => level <= highest);
    }

    /// <summary>Notes that a wish was fulfilled.</summary>
    public void CompleteRequest(int key)
    {
        Note(mCharacterSetAnchor);
        Note(mCharacterHouseSet);

        void Note(Dictionary<int, SetCharacterInfo> places)
        {
            ref var info = ref CollectionsMarshal.GetValueRefOrNullRef(places, key);
            if (System.Runtime.CompilerServices.Unsafe.IsNullRef(ref info)) return;
            info.mIsRequest = false;
            info.mIsRequestComplete = true;
        }
    }

    /// <summary>Notes that a villager has found a house.</summary>
    public void DecideLiveHome(int character_id)
    {
        if (mCharacterSetAnchor.TryGetValue(character_id, out var info))
            mCharacterSetAnchor[character_id] = info with { mIsSettle = false };
    }

    /// <summary>On a new day all want to talk to the player again, and take presents.</summary>
    private void ResetLovelityPresent() => mPlayerData.NetworkRequestHello(() =>
    {
        string today = ServerInfoManager.Instance.last_server_game_date ?? "";
        foreach (int id in mDictionaryCharacter.Keys)
        {
            if (!mPlayerData.GetDictionaryLoveParam().TryGetValue(id, out var love) || love.mLevel == -1) continue;
            love.BeginDay(today);
            mPlayerData.SetLoveParam(id, love);
        }
    });
}

using System.Runtime.InteropServices;

namespace Quorel;

/// <content>The spirits that the player owns, how they grow, and their talks.</content>
public sealed partial class PlayerDataManager
{
    private const string NO_SPIRIT = "指定の精霊が存在しません.";

    public List<PlayerSpiritParameter> GetListSpiritStock() => mPlayerData.mListSpiritStock;

    public bool CheckSpiritHave(int spirit_id) => IndexOfSpirit(spirit_id) >= 0;

    /// <summary>How many spirits there are, without those whose chapter isn't out.</summary>
    public int GetSpiritStockNum()
    {
        int num = 0;
        foreach (var spirit in mPlayerData.mListSpiritStock)
        {
            if (IsOpenSpirit(spirit.mSpiritId)) num++;
        }
        return num;
    }

    /// <summary>An empty record, and an error in the log, where the player hasn't the spirit.</summary>
    public PlayerSpiritParameter GetSpiritParameter(int spirit_id)
    {
        int index = IndexOfSpirit(spirit_id);
        if (index >= 0) return mPlayerData.mListSpiritStock[index];
        SystemLog.OutputLogError(NO_SPIRIT);
        return NoSpirit();
    }

    /// <summary>Puts a record in the place of a spirit; it may be one of another spirit.</summary>
    public void SetSpiritParameter(PlayerSpiritParameter spirit_param, int spirit_id)
    {
        int index = IndexOfSpirit(spirit_id);
        if (index >= 0) mPlayerData.mListSpiritStock[index] = spirit_param;
        else SystemLog.OutputLogError(NO_SPIRIT);
    }

    /// <summary>Takes a spirit in, unless the player has it in one of its forms.</summary>
    /// <returns>The item that is due instead of a second one; -1 for a new spirit.</returns>
    public int AddSpiritStock(int spirit_id)
    {
        foreach (var spirit in mPlayerData.mListSpiritStock)
        {
            if (SpiritFunctions.GetFirstForm(spirit.mSpiritId) == spirit_id) return CSpiritData.GetData(spirit_id).mRuneExpItemId;
        }
        mPlayerData.mListSpiritStock.Add(new()
        {
            mSpiritId = spirit_id,
            mLevel = 1,
            mSkillLevel = 1,
            mTimeGet = TimeSupervision.GetUnixTime(),
        });
        AddOnce(mPlayerData.mListDiscoveredSpirit, spirit_id);
        return -1;
    }

    /// <summary>The spirit of the player that is the given one or has come from it; -1 for none.</summary>
    public int CheckEvolutionAfterSpiritHave(int spirit_id)
    {
        foreach (var spirit in mPlayerData.mListSpiritStock)
        {
            for (int form = spirit.mSpiritId; form >= 1; form = CSpiritData.GetData(form).mEvoBeforeSpiritId)
            {
                if (form == spirit_id) return spirit.mSpiritId;
            }
        }
        return -1;
    }

    public void SetSpiritLevel(int spirit_id, int level)
    {
        var spirit = GetSpiritParameter(spirit_id);
        spirit.mLevel = Math.Min(Math.Max(level, 1), SpiritFunctions.GetSpiritLevelMax(spirit_id));
        spirit.mExp = 0;
        SetSpiritParameter(spirit, spirit_id);
    }

    public void SetSpiritSkillLevel(int spirit_id, int skill_level)
    {
        var spirit = GetSpiritParameter(spirit_id);
        spirit.mSkillLevel = Math.Clamp(skill_level, 1, DefineSpirit.SPIRIT_SKILL_LEVEL_MAX);
        spirit.mSkillExp = 0;
        SetSpiritParameter(spirit, spirit_id);
    }

    /// <summary>Adds experience, and the levels that it makes. At the last level it is lost.</summary>
    public void IncreaseSpiritExp(int spirit_id, int exp)
    {
        var spirit = GetSpiritParameter(spirit_id);
        int max = SpiritFunctions.GetSpiritLevelMax(spirit_id);
        spirit.mExp += exp;
        while (spirit.mLevel < max && spirit.mExp >= SpiritFunctions.GetSpiritNextExp(spirit_id, spirit.mLevel))
        {
            spirit.mExp -= SpiritFunctions.GetSpiritNextExp(spirit_id, spirit.mLevel++);
        }
        if (spirit.mLevel >= max) (spirit.mLevel, spirit.mExp) = (max, 0);
        SetSpiritParameter(spirit, spirit_id);
    }

    public void IncreaseSpiritSkillExp(int spirit_id, int skill_exp)
    {
        var spirit = GetSpiritParameter(spirit_id);
        int exp = spirit.mSkillExp + skill_exp;
        spirit.mSkillLevel += exp / DefineSpirit.SPIRIT_SKILL_GAUGE_MAX;
        spirit.mSkillExp = exp % DefineSpirit.SPIRIT_SKILL_GAUGE_MAX;
        if (spirit.mSkillLevel >= DefineSpirit.SPIRIT_SKILL_LEVEL_MAX)
        {
            (spirit.mSkillLevel, spirit.mSkillExp) = (DefineSpirit.SPIRIT_SKILL_LEVEL_MAX, 0);
        }
        SetSpiritParameter(spirit, spirit_id);
    }

    /// <summary>Turns a spirit into its next form, one level above what it could reach before, in all decks too.</summary>
    public void EvolutionSpirit(int spirit_id)
    {
        int next = CSpiritData.GetData(spirit_id).mEvoAfterSpiritId;
        if (next < 1)
        {
            SystemLog.OutputLogError("進化先の存在しない精霊を進化させようとしました.");
            return;
        }
        if (!CheckSpiritHave(spirit_id))
        {
            SystemLog.OutputLogError(NO_SPIRIT);
            return;
        }
        var spirit = GetSpiritParameter(spirit_id);
        spirit.mSpiritId = next;
        spirit.mLevel = SpiritFunctions.GetSpiritLevelMax(spirit_id) + 1;
        SetSpiritParameter(spirit, spirit_id);
        foreach (ref int slot in AllSlots)
        {
            if (slot == spirit_id) slot = next;
        }
        AddOnce(mPlayerData.mListDiscoveredSpirit, next);
    }

    /// <summary>The talk that the next scene of talks plays.</summary>
    public int GetSpiritTalkId() => mPlayerData.mSpiritTalkId;

    public void SetSpiritTalkId(int spirit_talk_id) => mPlayerData.mSpiritTalkId = spirit_talk_id;

    public bool IsSpiritTalkChecked(int spirit_talk_id) => mPlayerData.mListSpiritTalkChecked.Contains(spirit_talk_id);

    public void AddSpiritTalkChecked(int spirit_talk_id) => AddOnce(mPlayerData.mListSpiritTalkChecked, spirit_talk_id);

    public bool IsReplaySpiritTalk() => mPlayerData.mIsReplaySpiritTalk;

    public void SetReplaySpiritTalkFlag(bool b) => mPlayerData.mIsReplaySpiritTalk = b;

    public int GetReplaySpiritId() => mPlayerData.mReplaySpiritId;

    public void SetReplaySpiritId(int spirit_id) => mPlayerData.mReplaySpiritId = spirit_id;

    private static PlayerSpiritParameter NoSpirit()
    {
        var none = new PlayerSpiritParameter();
        none.Initialize();
        return none;
    }

    private static bool IsOpenSpirit(int spirit_id)
    {
        var row = CSpiritData.GetData(spirit_id);
        return Chapter.IsOpen(row.mChapterId, row.mChapterIdEn);
    }

    private int IndexOfSpirit(int spirit_id)
    {
        var spirits = CollectionsMarshal.AsSpan(mPlayerData.mListSpiritStock);
        for (int i = 0; i < spirits.Length; i++)
        {
            if (spirits[i].mSpiritId == spirit_id) return i;
        }
        return -1;
    }
}

using System.Runtime.InteropServices;
using static Quorel.CElementData;

namespace Quorel;

/// <content>The decks of three spirits, and what the selected one is worth.</content>
public sealed partial class PlayerDataManager
{
    private const string WRONG_DECK_SIZE = "精霊指定の配列の長さが不正です.";
    private const string WRONG_DECK = "装備精霊セットの参照範囲外です.";

    /// <summary>The slots of all decks, one deck after the other.</summary>
    private Span<int> AllSlots =>
        MemoryMarshal.CreateSpan(ref mPlayerData.mArraySpiritDeck[0, 0], mPlayerData.mArraySpiritDeck.Length);

    /// <summary>What the spirits of a deck may cost at the player's level.</summary>
    public int GetSpiritPower() => CPlayerLevelData.GetData(mPlayerData.mLevel).mCost;

    public int GetSelectedSpiritDeckIndex() => mPlayerData.mSelectedSpiritDeckIndex;

    public void SetSelectedSpiritDeckIndex(int index) => mPlayerData.mSelectedSpiritDeckIndex = index;

    public int[] GetArraySpiritDeck() => GetArraySpiritDeck(mPlayerData.mSelectedSpiritDeckIndex);

    public int[] GetArraySpiritDeck(int num) => Slots(num).ToArray();

    public void SetArraySpiritDeck(int num, int[] array_spirit) => array_spirit.CopyTo(Slots(num));

    public PlayerSpiritParameter[] GetArraySpiritDeckParameter() =>
        GetArraySpiritDeckParameter(mPlayerData.mSelectedSpiritDeckIndex);

    /// <summary>
    /// The spirits of a deck. One whose chapter isn't out leaves it for good, which is saved. A deck that isn't there answers
    /// with empty slots.
    /// </summary>
    public PlayerSpiritParameter[] GetArraySpiritDeckParameter(int num)
    {
        if (!IsDeck(num)) SystemLog.OutputLogError(WRONG_DECK);
        bool hasChanged = false;
        foreach (ref int slot in Slots(num))
        {
            if (slot < 0 || IsOpenSpirit(slot)) continue;
            slot = -1;
            hasChanged = true;
        }
        if (hasChanged) SavePlayerData();
        return IsDeck(num) ? GetArraySpiritDeckParameter(GetArraySpiritDeck(num)) : [NoSpirit(), NoSpirit(), NoSpirit()];
    }

    /// <summary>The records of three spirits that may become a deck.</summary>
    public PlayerSpiritParameter[] GetArraySpiritDeckParameter(int[] array_index)
    {
        if (array_index.Length != DefineSpirit.SPIRIT_EQUIP_NUM) SystemLog.OutputLogError(WRONG_DECK_SIZE);
        var spirits = new PlayerSpiritParameter[DefineSpirit.SPIRIT_EQUIP_NUM];
        for (int i = 0; i < spirits.Length; i++)
        {
            if (i >= array_index.Length || array_index[i] < 0) spirits[i].Initialize();
            else if (IndexOfSpirit(array_index[i]) is >= 0 and var index) spirits[i] = mPlayerData.mListSpiritStock[index];
        }
        return spirits;
    }

    public bool IsArraySpiritEquipContains(int equip_num, int spirit_id)
    {
        if (IsDeck(equip_num)) return Slots(equip_num).Contains(spirit_id);
        SystemLog.OutputLogError(WRONG_DECK);
        return false;
    }

    public int GetSpiritDeckCost() => GetSpiritDeckCost(mPlayerData.mSelectedSpiritDeckIndex);

    /// <summary>The cost of a deck; -1 for one that isn't there.</summary>
    public int GetSpiritDeckCost(int num)
    {
        if (IsDeck(num)) return GetSpiritDeckCost(GetArraySpiritDeckParameter(num));
        SystemLog.OutputLogError("精霊デッキ番号が参照範囲外です.");
        return -1;
    }

    /// <summary>The cost of three spirits that may become a deck; -1 if there aren't three.</summary>
    public int GetSpiritDeckCost(int[] array_index)
    {
        if (array_index.Length == DefineSpirit.SPIRIT_EQUIP_NUM) return GetSpiritDeckCost(GetArraySpiritDeckParameter(array_index));
        SystemLog.OutputLogError(WRONG_DECK_SIZE);
        return -1;
    }

    /// <inheritdoc cref="GetSpiritDeckCost(int[])"/>
    public int GetSpiritDeckCost(PlayerSpiritParameter[] array_spirit_param)
    {
        if (array_spirit_param.Length != DefineSpirit.SPIRIT_EQUIP_NUM)
        {
            SystemLog.OutputLogError(WRONG_DECK_SIZE);
            return -1;
        }
        return SpiritFunctions.GetSpiritDeckCost(array_spirit_param);
    }

    public int GetTotalMaxHp() => SpiritFunctions.GetTotalHp(mPlayerData.mLevel, GetArraySpiritDeckParameter());

    public int GetTotalAttackPower() => SpiritFunctions.GetTotalAttackPower(mPlayerData.mLevel, GetArraySpiritDeckParameter());

    public int GetTotalDefencePower() => SpiritFunctions.GetTotalDefencePower(mPlayerData.mLevel, GetArraySpiritDeckParameter());

    public int GetTotalElementPower(ELEMENT element) =>
        SpiritFunctions.GetTotalElementPower(GetArraySpiritDeckParameter(), element);

    /// <summary>All that the selected deck is worth, in one number.</summary>
    public int GetTotalBattlePoint() => SpiritFunctions.GetTotalBattlePoint(mPlayerData.mLevel, GetArraySpiritDeckParameter());

    private static bool IsDeck(int num) => num is >= 0 and < DefineSpirit.SPIRIT_ARRAY_NUM;

    private Span<int> Slots(int num) =>
        IsDeck(num) ? AllSlots.Slice(num * DefineSpirit.SPIRIT_EQUIP_NUM, DefineSpirit.SPIRIT_EQUIP_NUM) : [];
}

/*
 * Works out which link a three-spirit deck forms and turns the spirits' values, together with the
 * player's level, into totals for hit points, attack, defence and elements. Each total is built in
 * two stages: a WithoutLink method sums the base and the slots, then Linked finds the deck's link
 * and applies the percentage from that link's passive skill. Links are matched on first forms, so
 * an evolved spirit still counts for its line. Methods that take a deck check its length first and
 * answer a wrong one with -1 or null, and the later stages rely on that. Nothing is kept between
 * calls; everything is read from the master data and the array passed in.
 */
using static Quorel.CElementData;
using static Quorel.CPassiveSkillData;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <content>
/// What three spirits are together: the link that they form, the deck's sums and its cost. A deck holds a record for each slot;
/// one whose spirit is below 0 is empty.
/// </content>
public static partial class SpiritFunctions
{
    private const string WRONG_DECK_LENGTH = "精霊パラメータ配列の長さが不正です.";

    /// <summary>The link that a deck forms, in whatever order; -1 for none.</summary>
    public static int GetSpiritLinkId(PlayerSpiritParameter[] array_spirit_param)
    {
        // With links (10, 20, 0) and forms 20, 35, 10, the first two ids are found and the third
        // is unused, so the link holds. If several links fit, the first in the table's order wins.
        if (!IsDeck(array_spirit_param)) return -1;
        Span<int> forms = stackalloc int[SPIRIT_EQUIP_NUM];
        TakeFirstForms(array_spirit_param, forms);
        foreach (var link in CSpiritLinkData.mSpiritLinkDataStructDic.Values)
        {
            if (link.mLinkSpiritId1 < 1 || !forms.Contains(link.mLinkSpiritId1)) continue;
            if (link.mLinkSpiritId2 < 1 || !forms.Contains(link.mLinkSpiritId2)) continue;
            // A third id below 1 means a link of two spirits, whereas the first two ids are
            // mandatory.
            if (link.mLinkSpiritId3 >= 1 && !forms.Contains(link.mLinkSpiritId3)) continue;
            return link.mSPIRIT_LINK_ID;
        }
        return -1;
    }

    /// <summary>The first link to which a spirit belongs; -1 for none.</summary>
    public static int GetSpiritLinkId(int spirit_id)
    {
        int form = GetFirstForm(spirit_id);
        foreach (var link in CSpiritLinkData.mSpiritLinkDataStructDic.Values)
        {
            // The link's ids are compared as they stand, so the table has to name first forms; the
            // talks below convert both sides instead.
            if (link.mLinkSpiritId1 == form || link.mLinkSpiritId2 == form || link.mLinkSpiritId3 == form)
                return link.mSPIRIT_LINK_ID;
        }
        return -1;
    }

    /// <summary>Which slots take part in a link: of two with the same line of spirits, the first.</summary>
    public static bool[]? GetLinkFlags(int link_id, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return null;
        Span<int> forms = stackalloc int[SPIRIT_EQUIP_NUM];
        TakeFirstForms(array_spirit_param, forms);
        var link = CSpiritLinkData.GetData(link_id);
        var flags = new bool[SPIRIT_EQUIP_NUM];
        for (int i = 0; i < flags.Length; i++)
        {
            // Looking only at earlier slots keeps the first of a repeated line: forms 10, 10, 20
            // against a link of 10 and 20 give true, false, true. The deck isn't tested for
            // completing the link, so single matching slots are flagged too.
            flags[i] = forms[i] >= 0 && !forms[..i].Contains(forms[i])
                && (forms[i] == link.mLinkSpiritId1 || forms[i] == link.mLinkSpiritId2 || forms[i] == link.mLinkSpiritId3);
        }
        return flags;
    }

    /// <summary>The talks in which a spirit takes part.</summary>
    public static List<int> GetListSpiritTalkId(int spirit_id)
    {
        int form = GetFirstForm(spirit_id);
        var talks = new List<int>();
        foreach (var talk in CSpiritTalkData.mSpiritTalkDataStructDic.Values)
        {
            if (GetFirstForm(talk.mSpiritId1) == form || GetFirstForm(talk.mSpiritId2) == form
                || GetFirstForm(talk.mSpiritId3) == form)
                talks.Add(talk.mSPIRIT_TALK_ID);
        }
        return talks;
    }

    /// <summary>
    /// Starts from the level's own hit points, so a deck of empty slots still yields that base.
    /// </summary>
    public static int GetTotalHpWithoutLink(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = CPlayerLevelData.GetData(player_level).mHp;
        foreach (var spirit in array_spirit_param)
        {
            if (spirit.mSpiritId >= 0) total += GetSpiritHp(spirit.mSpiritId, spirit.mLevel);
        }
        return total;
    }

    /// <summary>The support doesn't attack.</summary>
    public static int GetTotalAttackPowerWithoutLink(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = CPlayerLevelData.GetData(player_level).mAtk;
        // The support's enum value doubles as its slot index, so this span covers just the slots
        // before it. Reordering the slots or the enum would change who attacks.
        foreach (var spirit in array_spirit_param.AsSpan(0, (int)SPIRIT_SET_TYPE.SUPPORT))
        {
            if (spirit.mSpiritId >= 0) total += GetSpiritAttackPower(spirit.mSpiritId, spirit.mLevel);
        }
        return total;
    }

    /// <summary>Only the support defends.</summary>
    public static int GetTotalDefencePowerWithoutLink(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = CPlayerLevelData.GetData(player_level).mDef;
        var support = array_spirit_param[(int)SPIRIT_SET_TYPE.SUPPORT];
        return support.mSpiritId < 0 ? total : total + GetSpiritDefencePower(support.mSpiritId, support.mLevel);
    }

    /// <summary>
    /// The player's level adds nothing here, so a deck without the element gives 0.
    /// </summary>
    public static int GetTotalElementPowerWithoutLink(PlayerSpiritParameter[] array_spirit_param, ELEMENT element)
    {
        if (!IsDeck(array_spirit_param)) return -1;
        int total = 0;
        foreach (var spirit in array_spirit_param)
        {
            if (spirit.mSpiritId < 0) continue;
            var row = CSpiritData.GetData(spirit.mSpiritId);
            // The main element is tested first, so a spirit with the same element in both places
            // is counted once, with its main power.
            if (row.mElementMain == (int)element) total += GetSpiritElementPowerMain(spirit.mSpiritId, spirit.mLevel);
            else if (row.mElementSub == (int)element) total += GetSpiritElementPowerSub(spirit.mSpiritId, spirit.mLevel);
        }
        return total;
    }

    public static int GetTotalHp(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        Linked(GetTotalHpWithoutLink(player_level, array_spirit_param), array_spirit_param, static s => s.mHitPointCoefficient);

    public static int GetTotalAttackPower(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        Linked(GetTotalAttackPowerWithoutLink(player_level, array_spirit_param), array_spirit_param,
            static s => s.mAttackPowerCoefficient);

    public static int GetTotalDefencePower(int player_level, PlayerSpiritParameter[] array_spirit_param) =>
        Linked(GetTotalDefencePowerWithoutLink(player_level, array_spirit_param), array_spirit_param,
            static s => s.mDefencePowerCoefficient);

    /// <summary>
    /// An element without a case of its own keeps its plain sum, whatever link the deck forms.
    /// </summary>
    public static int GetTotalElementPower(PlayerSpiritParameter[] array_spirit_param, ELEMENT element)
    {
        int total = GetTotalElementPowerWithoutLink(array_spirit_param, element);
        return element switch
        {
            ELEMENT.FIRE => Linked(total, array_spirit_param, static s => s.mFirePowerCoefficient),
            ELEMENT.WATER => Linked(total, array_spirit_param, static s => s.mWaterPowerCoefficient),
            ELEMENT.WIND => Linked(total, array_spirit_param, static s => s.mWindPowerCoefficient),
            ELEMENT.LIGHT => Linked(total, array_spirit_param, static s => s.mLightPowerCoefficient),
            ELEMENT.DARK => Linked(total, array_spirit_param, static s => s.mDarkPowerCoefficient),
            _ => total,
        };
    }

    /// <summary>All that a deck is worth, in one number.</summary>
    public static int GetTotalBattlePoint(int player_level, PlayerSpiritParameter[] array_spirit_param)
    {
        // Checked here as well, because otherwise the -1 of each total would be added up into a
        // meaningless negative number.
        if (array_spirit_param.Length != SPIRIT_EQUIP_NUM)
        {
            SystemLog.OutputLogError("精霊指定の配列の長さが不正です.");
            return -1;
        }
        int total = GetTotalHp(player_level, array_spirit_param) + GetTotalAttackPower(player_level, array_spirit_param)
            + GetTotalDefencePower(player_level, array_spirit_param);
        // Relies on the elements from FIRE to DARK being consecutive enum values. Each total has
        // already been cut to a whole number by its own link percentage.
        for (var element = ELEMENT.FIRE; element <= ELEMENT.DARK; element++)
            total += GetTotalElementPower(array_spirit_param, element);
        return total;
    }

    /// <summary>What a deck takes of the strength that the player's level gives.</summary>
    public static int GetSpiritDeckCost(PlayerSpiritParameter[] array_spirit_param)
    {
        // An empty deck costs 0, but a wrong length gives -1, which a caller comparing against a
        // limit must not take for a cheap deck.
        if (!IsDeck(array_spirit_param)) return -1;
        int cost = 0;
        foreach (var spirit in array_spirit_param)
        {
            if (spirit.mSpiritId >= 0) cost += CSpiritData.GetData(spirit.mSpiritId).mCost;
        }
        return cost;
    }

    /// <summary>
    /// Tests the length alone; empty slots pass, so callers skip them themselves.
    /// </summary>
    private static bool IsDeck(PlayerSpiritParameter[] deck)
    {
        if (deck.Length == SPIRIT_EQUIP_NUM) return true;
        SystemLog.OutputLogError(WRONG_DECK_LENGTH);
        return false;
    }

    /// <summary>
    /// The span's length drives the loop, so the deck must have passed IsDeck before. Slot order is
    /// kept, which GetLinkFlags needs.
    /// </summary>
    private static void TakeFirstForms(PlayerSpiritParameter[] deck, Span<int> forms)
    {
        for (int i = 0; i < forms.Length; i++) forms[i] = GetFirstForm(deck[i].mSpiritId);
    }

    /// <summary>What the deck's link makes of a sum.</summary>
    /// <param name="coefficient">In percent.</param>
    private static int Linked(int total, PlayerSpiritParameter[] deck, Func<SPassiveSkillData, int> coefficient)
    {
        // Hands the -1 for a wrong deck through unscaled, and spares a second length check and log
        // entry.
        if (total < 0) return total;
        int link = GetSpiritLinkId(deck);
        if (link < 0) return total;
        // A coefficient of 100 changes nothing; 255 at 110 gives 280.5, cut to 280. Converting to
        // float before multiplying keeps the product from overflowing an int.
        return (int)((float)total * coefficient(CPassiveSkillData.GetData(CSpiritLinkData.GetData(link).mPassiveSkill)) / 100f);
    }
}

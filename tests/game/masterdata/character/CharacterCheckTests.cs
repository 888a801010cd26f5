/*
 * Builds tables in memory in which companion 7 lacks nothing, then opens one gap at a time and
 * reads what Faults tells. The class is itself the ITableLookup passed to Faults, which gets at
 * these dictionaries through Rows. Each gap is closed before the next is opened, or Assert.Single
 * would meet two faults.
 */
using static Quorel.CCharacterData;
using static Quorel.CCharacterLovelityData;
using static Quorel.CCharacterLovelityMessageText;
using static Quorel.CCharacterLovelityRewardData;
using static Quorel.CCharacterMessageText;

namespace Quorel.Tests;

/// <summary>The check tells what a companion lacks in other tables.</summary>
public sealed class CharacterCheckTests : ITableLookup
{
    private const int Companion = 7;

    private readonly Dictionary<Type, OrderedDictionary<int, object>> tables = [];

    private readonly SCharacterData companion = new()
    {
        mCHARACTER_ID = Companion, mCharacterSpecies = 1, mLocateId = 1, mCharacterTalkId = 1, mLovelityRewardId = 2,
        mVitality = 20, mVillagersSkillId1 = 1, mCharacterFieldMessageId = 1, mCharacterReturnGiftId = 1,
    };

    public CharacterCheckTests()
    {
        // With levels 0 to 2, the companion needs a reward and a line for each of levels 1 and 2.
        Add(0, new SCharacterLovelityData());
        Add(1, new SCharacterLovelityData());
        Add(2, new SCharacterLovelityData());
        Add(0, new SCharacterMessageText { mCharacterId = Companion, mTextPriority = 1, mStoryMin = -1, mStoryMax = -1 });
        Add(1, new CCharacterSpeciesEnum.SCharacterSpeciesEnum { mChargeVitItem = 5 });
        // The first two rewards are somebody else's.
        for (int i = 0; i < 4; i++) Add(i, new SCharacterLovelityRewardData { mLovelityTypeId = i % 2 + 1 });
        // Lines for levels take the keys 1 and 2, those for presents 20 to 22 and so on up to 92,
        // so no key comes twice. A -1 marks what a line isn't about.
        for (int level = 1; level <= 2; level++) AddLine(level, -1, -1, level);
        foreach (int present in (int[])[2, 3, 4, 8, 9])
        {
            for (int step = 0; step < 3; step++) AddLine(10 * present + step, present, step, -1);
        }
    }

    /// <summary>
    /// A table that was never filled reads as empty instead of throwing.
    /// </summary>
    public TableRows<TRow> Rows<TRow>() => new(tables.TryGetValue(typeof(TRow), out var rows) ? rows : []);

    [Fact]
    public void NothingIsMissing() => Assert.Empty(companion.Faults(this));

    [Fact]
    public void EachGapIsToldOnce()
    {
        // Without its second reward, the companion would give the first of whoever comes next.
        tables[typeof(SCharacterLovelityRewardData)][3] = new SCharacterLovelityRewardData { mLovelityTypeId = 1 };
        // The reward types were 1, 2, 1, 2 for keys 0 to 3, so reward id 2 had rows 1 and 3. With
        // row 3 given away, one reward is left for two levels.
        Assert.Equal(("mLovelityRewardId", "there is no reward for affection level 2"), Assert.Single(companion.Faults(this)));
        tables[typeof(SCharacterLovelityRewardData)][3] = new SCharacterLovelityRewardData { mLovelityTypeId = 2 };

        tables[typeof(SCharacterLovelityMessageText)].Remove(2);
        Assert.Equal("CharacterLovelityMessageText has no line for affection level 2", Assert.Single(companion.Faults(this)).Fault);
        AddLine(2, -1, -1, 2);

        // A line for a part of the story leaves the rest of it silent.
        tables[typeof(SCharacterMessageText)][0] = new SCharacterMessageText
        {
            mCharacterId = Companion, mTextPriority = 1, mStoryMin = 3, mEventMin = 10, mStoryMax = -1,
        };
        // The line now begins at story 3 and event 10, so what comes before has none; the -1
        // leaves its end open.
        Assert.Equal("mCHARACTER_ID", Assert.Single(companion.Faults(this)).Column);
    }

    private void AddLine(int key, int present, int step, int level) => Add(key, new SCharacterLovelityMessageText
    {
        mCharacterId = Companion, mLovelityBehaviorId = present, mLovelityMessageStatus = step, mLovelityTypeID = level,
    });

    private void Add<TRow>(int key, TRow row) where TRow : struct
    {
        // A table is made along with its first row, and a key given twice throws.
        if (!tables.TryGetValue(typeof(TRow), out var rows)) tables.Add(typeof(TRow), rows = []);
        rows.Add(key, row);
    }
}

/*
 * Yields a column and a message for each rule that a spirit's row breaks, and nothing if it keeps
 * them. Run joins three passes: the links between the two forms, the chances against the skills
 * they draw, and the items. They are iterators that only read the tables, so no lookup happens
 * before the caller enumerates the result.
 */
using static Quorel.CItemCategoryData;
using static Quorel.CItemData;
using static Quorel.CSpiritData;
using static Quorel.CSpiritSkillData;

namespace Quorel;

/// <summary>What a spirit's form needs of its line and of other tables.</summary>
internal static class SpiritCheck
{
    public static IEnumerable<(string Column, string Fault)> Run(SSpiritData spirit, ITableLookup tables) =>
        CheckLine(spirit, tables).Concat(CheckSkills(spirit, tables)).Concat(CheckItems(spirit, tables));

    private static IEnumerable<(string Column, string Fault)> CheckLine(SSpiritData spirit, ITableLookup tables)
    {
        var spirits = tables.Rows<SSpiritData>();
        bool isFirst = spirit.mEvoBeforeSpiritId < 0;
        if (spirit.mEvoLevel != (isFirst ? 1 : 2))
            yield return (nameof(spirit.mEvoLevel), "1 is for first forms, 2 for the others");
        if (isFirst && spirit.mSpiritAppearTextId < 0)
            yield return (nameof(spirit.mSpiritAppearTextId), "it has nothing to say at the shrine");
        if (!isFirst && spirit.mSpiritEvolutionTextId < 0)
            yield return (nameof(spirit.mSpiritEvolutionTextId), "nobody says how it came about");
        if (!isFirst && spirit.mEvoAfterSpiritId >= 0)
            yield return (nameof(spirit.mEvoAfterSpiritId), "a spirit evolves only once");
        // Each row tests just the links that it names itself: if 11 names 10 as its earlier form
        // but 10 doesn't name 11 as its later one, the fault is reported at 11. A key without a
        // row passes here.
        if (spirits.TryGetValue(spirit.mEvoBeforeSpiritId, out var before) && before.mEvoAfterSpiritId != spirit.mSPIRIT_ID)
            yield return (nameof(spirit.mEvoBeforeSpiritId), "that form doesn't evolve into this one");
        if (spirits.TryGetValue(spirit.mEvoAfterSpiritId, out var after) && after.mEvoBeforeSpiritId != spirit.mSPIRIT_ID)
            yield return (nameof(spirit.mEvoAfterSpiritId), "that form doesn't come from this one");
    }

    private static IEnumerable<(string Column, string Fault)> CheckSkills(SSpiritData spirit, ITableLookup tables)
    {
        // Without a skill row there is nothing to hold the chances against, so this pass ends with
        // no fault.
        if (!tables.Rows<SSpiritSkillData>().TryGetValue(spirit.mSpiritSkillId, out var skills)) yield break;
        const string fault = "some uses would find no skill";
        // Chances of 70 and 20 need a second skill, and a third for the 10 left over; 100 and 0
        // need neither. A sum above 100 fails whatever the skills are.
        if (!Draws(spirit.mAssaultSkillProb, spirit.mAssaultSkillProb2, skills.mAssaultLv1_02, skills.mAssaultLv1_03))
            yield return (nameof(spirit.mAssaultSkillProb), fault);
        if (!Draws(spirit.mSupportSkillProb, spirit.mSupportSkillProb2, skills.mSupportLv1_02, skills.mSupportLv1_03))
            yield return (nameof(spirit.mSupportSkillProb), fault);
    }

    /// <summary>Whether every draw leads to a skill: the second one if it has a chance, the third if anything is left.</summary>
    private static bool Draws(int chance, int chance2, int skill2, int skill3) =>
        (chance2 == 0 || skill2 > 0) && (chance + chance2 == 100 || (chance + chance2 < 100 && skill3 > 0));

    private static IEnumerable<(string Column, string Fault)> CheckItems(SSpiritData spirit, ITableLookup tables)
    {
        // Without isKnown, a key that has no row would be judged by whatever TryGetValue left in
        // rune.
        bool isKnown = tables.Rows<SItemData>().TryGetValue(spirit.mRuneExpItemId, out var rune);
        if (isKnown && rune.mItemCategory != (int)ITEM_CATEGORY.POTATO)
            yield return (nameof(spirit.mRuneExpItemId), "spirits eat nothing but what grows from buds");
        if (!ItemSlots.AreWhole(spirit.EvolutionMaterials)) yield return (nameof(spirit.mEvoMaterialItemId1), ItemSlots.Fault);
    }
}

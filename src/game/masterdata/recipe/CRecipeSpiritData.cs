/*
 * Holds the time and cost of growing a recipe and ten slots of a spirit with its chance in
 * percent; CRecipeData points here through mRecipeSpiritId. The attributes check columns singly,
 * while Faults gathers the ten slots into pairs and checks them twice: the chances together, then
 * the spirits one by one against CSpiritData.
 */
using static Quorel.CSpiritData;

namespace Quorel;

/// <summary>What growing a recipe costs, and which spirits may come of it.</summary>
public abstract class CRecipeSpiritData : Table<CRecipeSpiritData.SRecipeSpiritData>
{
    public static TableRows<SRecipeSpiritData> mRecipeSpiritDataStructDic => Rows;

    public struct SRecipeSpiritData : ICheckedRow
    {
        public int mRECIPE_SPIRIT_ID;

        /// <summary>In minutes. The demonstration has none that take half an hour or longer.</summary>
        [Within(0)] public int mGrowthTime;

        [Within(0)] public int mGrowthCost;

        /// <summary>Also gets whatever the chances leave of 100.</summary>
        [Gives<CSpiritData>] public int mDestSpiritId1;

        [Within(0, 100)] public int mDestSpiritRate1;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId2;
        [Within(0, 100)] public int mDestSpiritRate2;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId3;
        [Within(0, 100)] public int mDestSpiritRate3;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId4;
        [Within(0, 100)] public int mDestSpiritRate4;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId5;
        [Within(0, 100)] public int mDestSpiritRate5;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId6;
        [Within(0, 100)] public int mDestSpiritRate6;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId7;
        [Within(0, 100)] public int mDestSpiritRate7;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId8;
        [Within(0, 100)] public int mDestSpiritRate8;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId9;
        [Within(0, 100)] public int mDestSpiritRate9;
        [Gives<CSpiritData>, OrNone] public int mDestSpiritId10;
        [Within(0, 100)] public int mDestSpiritRate10;

        /// <summary>
        /// Yields as many faults as it finds: at most one for the chances, and one for each slot
        /// whose spirit is unfit. A spirit that stands in two slots is therefore reported twice.
        /// </summary>
        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            (int Spirit, int Chance)[] draws =
            [
                (mDestSpiritId1, mDestSpiritRate1), (mDestSpiritId2, mDestSpiritRate2), (mDestSpiritId3, mDestSpiritRate3),
                (mDestSpiritId4, mDestSpiritRate4), (mDestSpiritId5, mDestSpiritRate5), (mDestSpiritId6, mDestSpiritRate6),
                (mDestSpiritId7, mDestSpiritRate7), (mDestSpiritId8, mDestSpiritRate8), (mDestSpiritId9, mDestSpiritRate9),
                (mDestSpiritId10, mDestSpiritRate10),
            ];
            // The chances are judged as a set, since ten values that each lie within 0 and 100 can
            // still come to far more than 100. The fault goes under the first chance, whichever
            // slot causes it.
            if (!Chances.Fit(draws)) yield return (nameof(mDestSpiritRate1), Chances.Fault);
            foreach (var (id, _) in draws)
            {
                // A spirit with 0 or more in mEvoBeforeSpiritId evolves from another and may not
                // be grown: if spirit 12 has 11 there, the row gets "spirit 12 is no first form".
                // An id without a row, as in an unused slot, is passed over here. The message
                // names the spirit because the column is mDestSpiritId1 for all slots.
                if (tables.Rows<SSpiritData>().TryGetValue(id, out var spirit) && spirit.mEvoBeforeSpiritId >= 0)
                    yield return (nameof(mDestSpiritId1), $"spirit {id} is no first form");
            }
        }
    }
}

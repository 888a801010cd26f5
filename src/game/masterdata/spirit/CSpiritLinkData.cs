using static Quorel.CSpiritData;

namespace Quorel;

/// <summary>
/// Spirits that are more together than each by itself. Of the links that a deck forms, the first in the file counts.
/// </summary>
public abstract class CSpiritLinkData : Table<CSpiritLinkData.SSpiritLinkData>
{
    public static TableRows<SSpiritLinkData> mSpiritLinkDataStructDic => Rows;

    public struct SSpiritLinkData : ICheckedRow
    {
        public int mSPIRIT_LINK_ID;

        // First forms; those that they evolve into belong to the link as well.
        [RefersTo<CSpiritData>] public int mLinkSpiritId1;
        [RefersTo<CSpiritData>] public int mLinkSpiritId2;
        [RefersTo<CSpiritData>, OrNone] public int mLinkSpiritId3;

        [RefersTo<CPassiveSkillData>] public int mPassiveSkill;

        private readonly int[] Members => mLinkSpiritId3 < 0
            ? [mLinkSpiritId1, mLinkSpiritId2]
            : [mLinkSpiritId1, mLinkSpiritId2, mLinkSpiritId3];

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mPassiveSkill != mSPIRIT_LINK_ID)
                yield return (nameof(mPassiveSkill), "stages look for the skill by the link's own key");
            var spirits = tables.Rows<SSpiritData>();
            int[] members = Members;
            if (members.Any(m => spirits.TryGetValue(m, out var spirit) && spirit.mEvoBeforeSpiritId >= 0))
                yield return (nameof(mLinkSpiritId1), "links are made of first forms");
            foreach (var earlier in tables.Rows<SSpiritLinkData>().Values)
            {
                if (earlier.mSPIRIT_LINK_ID == mSPIRIT_LINK_ID) break;
                if (earlier.Members.All(members.Contains))
                    yield return (nameof(mSPIRIT_LINK_ID), $"link {earlier.mSPIRIT_LINK_ID} always comes before it");
            }
        }
    }
}

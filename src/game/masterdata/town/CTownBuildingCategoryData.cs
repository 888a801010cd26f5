/*
 * Ties each kind of building to its site and its music, and checks both. Faults walks the rows of
 * CTownBuildingAnchorData once, counting the sites of its own kind and reporting those that aren't
 * the named one. The count then tells whether a named site can serve the kind at all. A negative
 * key in either column means none.
 */
using static Quorel.CTownBuildingAnchorData;

namespace Quorel;

/// <summary>The kinds of buildings: where those stand of which the town has only one, and the music inside.</summary>
public abstract class CTownBuildingCategoryData : Table<CTownBuildingCategoryData.STownBuildingCategoryData>
{
    public static TableRows<STownBuildingCategoryData> mTownBuildingCategoryDataStructDic => Rows;

    /// <summary>
    /// The numbers are this table's keys and also stand in mBuildingCategory of sites and
    /// buildings, so a member put in between renumbers those after it; VILLAGER is 10.
    /// </summary>
    public enum BUILDING_CATEGORY
    {
        MYHOME,
        CARPENTER,
        FURNITURE,
        SHOP,
        RACE,
        BOARD,
        HOKORA,
        MINE,
        FARM,
        GATE,
        VILLAGER,
        LOTTERY,
        PAINT,
        POST,
        MAX,
    }

    public struct STownBuildingCategoryData : ICheckedRow
    {
        [Named] public int mBUILDING_CATEGORY;

        /// <summary>The site of the only building of its kind; none for houses of villagers, which have many.</summary>
        [RefersTo<CTownBuildingAnchorData>, OrNone] public int mBuildingAnchorId;

        [RefersTo<CSoundBgmResourceData>, OrNone] public int mSoundBgmResourceId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var category = (BUILDING_CATEGORY)mBUILDING_CATEGORY;
            int sites = 0;
            foreach (var site in tables.Rows<STownBuildingAnchorData>().Values)
            {
                if (site.mBuildingCategory != mBUILDING_CATEGORY) continue;
                sites++;
                if (mBuildingAnchorId >= 0 && site.mBUILDING_ANCHOR_ID != mBuildingAnchorId)
                {
                    yield return (nameof(mBuildingAnchorId), $"site {site.mBUILDING_ANCHOR_ID} is for such a building too");
                }
            }
            // With a named site, this catches a kind that no site is meant for; a site of the kind
            // under another key was reported in the loop. Without one, only RACE and VILLAGER
            // pass: a SHOP with -1 is at fault even if there are sites for shops.
            if (mBuildingAnchorId < 0 ? category is not (BUILDING_CATEGORY.RACE or BUILDING_CATEGORY.VILLAGER) : sites == 0)
            {
                yield return (nameof(mBuildingAnchorId), "the building has no site");
            }
            // The column itself allows none; these kinds are the exception.
            bool hasMusic = category is BUILDING_CATEGORY.CARPENTER or BUILDING_CATEGORY.FURNITURE or BUILDING_CATEGORY.SHOP
                or BUILDING_CATEGORY.LOTTERY or BUILDING_CATEGORY.PAINT;
            if (hasMusic && mSoundBgmResourceId < 0)
            {
                yield return (nameof(mSoundBgmResourceId), "who enters should hear something");
            }
        }
    }
}

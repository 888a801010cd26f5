/*
 * Holds the pages of the tutorials in two levels, a group for each TUTORIAL_TYPE and in it the
 * pages by number. GroupedTable takes the first two fields of STutorialData as the keys of group
 * and page, and CTUTORIAL_TYPE is the class of such a group. Two kinds of rules guard the data:
 * Faults judges a single page, while OpenedAttribute determines which tutorials must exist at all.
 * A new member of the enum therefore needs pages, unless it is also listed as spare.
 */
using static Quorel.CTutorialData.TUTORIAL_TYPE;

namespace Quorel;

/// <summary>
/// The pages of the tutorials. Each tutorial is a group; the type of its first page decides in which window it opens.
/// </summary>
public abstract class CTutorialData : GroupedTable<CTutorialData.CTUTORIAL_TYPE, CTutorialData.STutorialData>
{
    public static TableRows<CTUTORIAL_TYPE> mTutorialDataStructDic => Rows;

    /// <summary>
    /// These values are the group keys, while CTUTORIAL_TYPE, with one more C, is the group itself.
    /// The order gives the numbers, so new members belong right before MAX, or the later tutorials
    /// change their keys.
    /// </summary>
    public enum TUTORIAL_TYPE
    {
        TUTORIAL_WORLD_01, TUTORIAL_ITEM_MENU_01, TUTORIAL_QUEST_MENU_01, TUTORIAL_STATUS_MENU_01,
        TUTORIAL_SPIRIT_MENU_01, TUTORIAL_SPIRIT_ORGANIZE_01, TUTORIAL_SPIRIT_ORGANIZE_02,
        TUTORIAL_SPIRIT_ORGANIZE_03, TUTORIAL_SPIRIT_LIST_01, TUTORIAL_SPIRIT_POWER_UP_01,
        TUTORIAL_SPIRIT_EVOLUTION_01, TUTORIAL_SPIRIT_TALK_01, TUTORIAL_VILLAGER_MENU_01,
        TUTORIAL_PICTURE_BOOK_MENU_01, TUTORIAL_FRIEND_MENU_01, TUTORIAL_FRIEND_MENU_02, TUTORIAL_SCREEN_SHOT_01,
        TUTORIAL_TOWN_MAP_01, TUTORIAL_MYHOME_CUSTOM_01, TUTORIAL_SYMBOL_01, TUTORIAL_HOKORA_01, TUTORIAL_HOKORA_02,
        TUTORIAL_HOKORA_03, TUTORIAL_HOKORA_04, TUTORIAL_HOKORA_05, TUTORIAL_HOKORA_06, TUTORIAL_HOKORA_07,
        TUTORIAL_HOKORA_08, TUTORIAL_FARM_01, TUTORIAL_FARM_02, TUTORIAL_FARM_03, TUTORIAL_FARM_04, TUTORIAL_FARM_05,
        TUTORIAL_FARM_06, TUTORIAL_FARM_07, TUTORIAL_FARM_08, TUTORIAL_FARM_09, TUTORIAL_FARM_10, TUTORIAL_MINE_01,
        TUTORIAL_MINE_02, TUTORIAL_MINE_03, TUTORIAL_MINE_04, TUTORIAL_MINE_05, TUTORIAL_MINE_06, TUTORIAL_MINE_07,
        TUTORIAL_MINE_08, TUTORIAL_MINE_09, TUTORIAL_MINE_10, TUTORIAL_MINE_11, TUTORIAL_CARPENTER_01,
        TUTORIAL_MYHOME_EXTEND_01, TUTORIAL_BUILDING_01, TUTORIAL_BUILDING_EXTEND_01, TUTORIAL_BUILDING_RELOCATE_01,
        TUTORIAL_BUILDING_REBUILD_01, TUTORIAL_SHOP_FURNITURE_01, TUTORIAL_SHOP_ITEM_01, TUTORIAL_LOTTERY_01,
        TUTORIAL_EGG_01, TUTORIAL_LAND_SET_01, TUTORIAL_LAND_MOVE_01, TUTORIAL_VILLAGER_01,
        TUTORIAL_VILLAGER_PRESENT_01, TUTORIAL_VILLAGER_LOVELITY_01, TUTORIAL_VILLAGER_SETTLE_01, TUTORIAL_FIELD_01,
        TUTORIAL_FIELD_02, TUTORIAL_FIELD_03, TUTORIAL_FIELD_04, TUTORIAL_FIELD_05, TUTORIAL_FIELD_06,
        TUTORIAL_FIELD_07, TUTORIAL_FIELD_08, TUTORIAL_FIELD_09, TUTORIAL_STAGE_01, TUTORIAL_STAGE_02,
        TUTORIAL_STAGE_SPECIAL_01, TUTORIAL_RETURN_TOWN_01, TUTORIAL_TAP_WELL_01, TUTORIAL_STORY_01, REVIEW_01,
        FIELD_ADD_STATUS, TUTORIAL_BUILDING_CHAPTER_02, TUTORIAL_MINIGAME01_RULE_01, TUTORIAL_MINIGAME01_RANKING_01,
        TUTORIAL_MINIGAME01_SYNTHESIS_HELP_01, MAX,
    }

    /// <summary>
    /// The first two fields must stay in front and in this order, because they serve as the keys of
    /// group and page.
    /// </summary>
    public struct STutorialData : ICheckedRow
    {
        [Opened] public int mTUTORIAL_TYPE;
        /// <summary>
        /// Numbers the pages within their own tutorial, so the same number comes back in other
        /// groups.
        /// </summary>
        [Dense] public int mNum;
        [OneOf<CTutorialEnum.TUTORIAL_PAGE_TYPE>] public int mTutorialPageType;
        [RefersTo<CTutorialText>, OrNone] public int mTutorialPageTitle;
        [RefersTo<CTutorialText>] public int mTutorialPageText;
        [Asset<Texture>, OrNone] public string? mImagePath;
        [Asset<Texture>, OrNone] public string? mImagePathEn;
        [RefersTo<CCharacterData>, OrNone] public int mTutorialPageCharacter;

        /// <summary>
        /// Looks only at columns of this page; one page can yield both faults.
        /// </summary>
        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Null and an empty path both count as no picture, so null in one language and an
            // empty path in the other is no fault.
            if (string.IsNullOrEmpty(mImagePath) != string.IsNullOrEmpty(mImagePathEn))
            {
                yield return (nameof(mImagePathEn), "one language has a picture, the other none");
            }
            // Relies on the order of the enum: TUTO_PAGE_IMG_A is 0 and TUTO_PAGE_TXT_A is 1, so
            // these two need a title, while dialogs and the message window may go without. A type
            // inserted before TUTO_PAGE_TXT_A would fall under the rule as well.
            if (mTutorialPageType <= (int)CTutorialEnum.TUTORIAL_PAGE_TYPE.TUTO_PAGE_TXT_A && mTutorialPageTitle < 0)
            {
                yield return (nameof(mTutorialPageTitle), "a page of this type shows a title");
            }
        }
    }

    public sealed class CTUTORIAL_TYPE : TableGroup<STutorialData>
    {
        /// <summary>
        /// Offers the group's key under the name that the column has in the record.
        /// </summary>
        public int mTUTORIAL_TYPE => Key;
    }

    /// <summary>Every tutorial must be there, except those that nothing opens and the pages that the sanctuary can do without.</summary>
    private sealed class OpenedAttribute() : NamedAttribute([.. Enum.GetValues<TUTORIAL_TYPE>().Except(spare).Select(static t => (int)t)])
    {
        /// <summary>
        /// Whatever is missing from this list is required: of the nine TUTORIAL_FIELD members, 01,
        /// 02, 03 and 06 must have pages. MAX has to be in it because Enum.GetValues returns it
        /// like any tutorial.
        /// </summary>
        private static readonly TUTORIAL_TYPE[] spare =
        [
            TUTORIAL_SPIRIT_MENU_01, TUTORIAL_SPIRIT_TALK_01, TUTORIAL_FRIEND_MENU_02, TUTORIAL_FIELD_04, TUTORIAL_FIELD_05,
            TUTORIAL_FIELD_07, TUTORIAL_FIELD_08, TUTORIAL_FIELD_09, TUTORIAL_STAGE_01, TUTORIAL_TAP_WELL_01, MAX,
            TUTORIAL_HOKORA_04, TUTORIAL_HOKORA_07, TUTORIAL_FARM_04, TUTORIAL_FARM_05, TUTORIAL_FARM_07, TUTORIAL_FARM_08,
            TUTORIAL_FARM_09, TUTORIAL_MINE_04, TUTORIAL_MINE_05, TUTORIAL_MINE_06, TUTORIAL_MINE_08, TUTORIAL_MINE_09, TUTORIAL_MINE_10,
        ];
    }
}

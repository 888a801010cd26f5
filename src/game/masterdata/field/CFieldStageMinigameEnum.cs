/*
 * Ties each minigame to a quest and a step in it. CFieldStageMinigameData refers to these rows by
 * the id of the minigame and adds the field, the time and the prizes.
 */
namespace Quorel;

/// <summary>The steps of quests after which minigames are open.</summary>
public abstract class CFieldStageMinigameEnum : Table<CFieldStageMinigameEnum.SFieldStageMinigameEnum>
{
    public static TableRows<SFieldStageMinigameEnum> mFieldStageMinigameEnumStructDic => Rows;

    public enum FIELD_MINIGAME_ID
    {
        /// <summary>
        /// The rest count on from here, so ID_FIELD_MINIGAME_ALOE_020 is 1020 and MAX is 1021. MAX
        /// is therefore no count of minigames, and the numbers can't serve as places in an array
        /// from 0.
        /// </summary>
        ID_FIELD_MINIGAME_ALOE_001 = 1001,
        ID_FIELD_MINIGAME_ALOE_002,
        ID_FIELD_MINIGAME_ALOE_003,
        ID_FIELD_MINIGAME_ALOE_004,
        ID_FIELD_MINIGAME_ALOE_005,
        ID_FIELD_MINIGAME_ALOE_006,
        ID_FIELD_MINIGAME_ALOE_007,
        ID_FIELD_MINIGAME_ALOE_008,
        ID_FIELD_MINIGAME_ALOE_009,
        ID_FIELD_MINIGAME_ALOE_010,
        ID_FIELD_MINIGAME_ALOE_011,
        ID_FIELD_MINIGAME_ALOE_012,
        ID_FIELD_MINIGAME_ALOE_013,
        ID_FIELD_MINIGAME_ALOE_014,
        ID_FIELD_MINIGAME_ALOE_015,
        ID_FIELD_MINIGAME_ALOE_016,
        ID_FIELD_MINIGAME_ALOE_017,
        ID_FIELD_MINIGAME_ALOE_018,
        ID_FIELD_MINIGAME_ALOE_019,
        ID_FIELD_MINIGAME_ALOE_020,
        MAX,
    }

    public struct SFieldStageMinigameEnum
    {
        public int mFIELD_MINIGAME_ID;
        /// <summary>
        /// Both the quest and its step may be none.
        /// </summary>
        [RefersTo<CQuestData>, OrNone] public int mOpenQuestId;
        [OrNone] public int mOpenQuestProgress;
    }
}

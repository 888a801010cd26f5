/*
 * Numbers the kinds of missions for mFieldMission in CFieldMissionData, whose Faults decides by
 * kind which columns must be filled. Add a kind there too if it has a subject or a number.
 */
namespace Quorel;

/// <summary>What stages may ask for beside being cleared.</summary>
public static class CFieldMissionEnum
{
    public enum FIELD_MISSION
    {
        NO_SPIRIT,
        NEED_ELEMENT,
        DISUSE_ELEMENT,
        NEED_SPIRIT,
        DISUSE_SPIRIT,
        LIMIT_COST,
        NO_ASSAULT,
        NEED_ASSAULT_1,
        NO_SUPPORT,
        LINK_SPIRIT_2,
        LINK_SPIRIT_3,
        NEED_CHARACTER,
        ALL_TREE,
        TOTAL_TREE,
        ALL_TREASURE,
        GET_ITEM,
        SUBJUGATION_BOSS,
        SUBJUGATION_MONSTER,
        ADD_STATUS_PLAYER,
        LIMIT_TURN,
        TOTAL_CLEAR,
        NO_DAMAGE,
        MAX,
    }
}

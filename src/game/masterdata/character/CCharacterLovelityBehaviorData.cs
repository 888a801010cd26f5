/*
 * Gives each kind of attention a value, and numbers the kinds by their order in an enum that other
 * tables, such as CCharacterLovelityMessageText, also refer to.
 */
namespace Quorel;

/// <summary>How much each kind of attention counts.</summary>
public abstract class CCharacterLovelityBehaviorData : Table<CCharacterLovelityBehaviorData.SCharacterLovelityBehaviorData>
{
    public static TableRows<SCharacterLovelityBehaviorData> mCharacterLovelityBehaviorDataStructDic => Rows;

    public enum LOVELITY_BEHAVIOR_ID
    {
        ID_LOVELITY_TALK,
        ID_LOVELITY_TALK_NPC_BIRTHDAY,
        ID_LOVELITY_GIFT_RANK_C,
        ID_LOVELITY_GIFT_RANK_B,
        ID_LOVELITY_GIFT_RANK_A,
        ID_LOVELITY_GIFT_RANK_S,
        ID_LOVELITY_GIFT_RANK_SS,
        ID_LOVELITY_GIFT_RANK_SSS,
        ID_LOVELITY_GIFT_FAVORITE,
        ID_LOVELITY_GIFT_BIRTHDAY,
        ID_LOVELITY_ADVENTURE,
        MAX,
    }

    public struct SCharacterLovelityBehaviorData
    {
        /// <summary>
        /// The numbers follow the enum's order: 0 is talk, 2 to 4 are gift ranks C to A, 8 is the
        /// favourite and 9 the birthday gift.
        /// </summary>
        [Named(0, 2, 3, 4, 8, 9)] public int mLOVELITY_BEHAVIOR_ID;
        [Within(0)] public int mLovelityValue;
    }
}

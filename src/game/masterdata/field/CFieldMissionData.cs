/*
 * Describes a mission by its kind, a number, the one thing it is about and its text; stages refer
 * to these rows by id. Faults first works out from the kind which subject column must be filled
 * and compares all six with that. Then come rules for single kinds: elements, first forms of
 * spirits, and numbers.
 */
using static Quorel.CFieldMissionEnum;

namespace Quorel;

/// <summary>The two tasks that every stage sets beside being cleared.</summary>
public abstract class CFieldMissionData : Table<CFieldMissionData.SFieldMissionData>
{
    public static TableRows<SFieldMissionData> mFieldMissionDataStructDic => Rows;

    public struct SFieldMissionData : ICheckedRow
    {
        public int mID_FIELD_MISSION;
        [OneOf<FIELD_MISSION>] public int mFieldMission;

        /// <summary>How many it takes, or how many are allowed.</summary>
        public int mNumber;

        // What it is about; the others name nothing.
        [RefersTo<CItemData>, OrNone] public int mItemId;
        [RefersTo<CCharacterData>, OrNone] public int mCharacterId;
        [RefersTo<CSpiritData>, OrNone] public int mSpiritId;
        [RefersTo<CMonsterData>, OrNone] public int mMonsterId;
        [OneOf<CElementData.ELEMENT>, OrNone] public int mElement;
        [RefersTo<CAddStatusData>, OrNone] public int mAddStatus;
        [RefersTo<CFieldMissionText>] public int mFieldMissionText;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            var mission = (FIELD_MISSION)mFieldMission;
            // Null means that the mission is about nothing in particular, as with NO_DAMAGE or
            // LIMIT_TURN; then all six columns must be negative.
            string? subject = mission switch
            {
                FIELD_MISSION.GET_ITEM => nameof(mItemId),
                FIELD_MISSION.NEED_CHARACTER => nameof(mCharacterId),
                FIELD_MISSION.NEED_SPIRIT or FIELD_MISSION.DISUSE_SPIRIT => nameof(mSpiritId),
                FIELD_MISSION.SUBJUGATION_BOSS or FIELD_MISSION.SUBJUGATION_MONSTER => nameof(mMonsterId),
                FIELD_MISSION.NEED_ELEMENT or FIELD_MISSION.DISUSE_ELEMENT => nameof(mElement),
                FIELD_MISSION.ADD_STATUS_PLAYER => nameof(mAddStatus),
                _ => null,
            };
            foreach (var (column, value) in ((string, int)[])
            [
                (nameof(mItemId), mItemId), (nameof(mCharacterId), mCharacterId), (nameof(mSpiritId), mSpiritId),
                (nameof(mMonsterId), mMonsterId), (nameof(mElement), mElement), (nameof(mAddStatus), mAddStatus),
            ])
            {
                // The two sides must agree: filled exactly where it is the subject. For GET_ITEM,
                // mItemId 12 passes, mItemId -1 gives "needs", and mCharacterId 3 gives "has no
                // use for". An id of 0 counts as filled.
                if (value >= 0 != (column == subject))
                {
                    yield return (column, $"{mission} {(column == subject ? "needs" : "has no use for")} it");
                }
            }
            if (mElement == (int)CElementData.ELEMENT.NORMAL) yield return (nameof(mElement), "no spirit is NORMAL");
            // A spirit with a number above 0 in mEvoBeforeSpiritId has an earlier form, so it
            // can't be the first. An id without a row is passed over here, as there is nothing to
            // look at.
            if (mission is FIELD_MISSION.NEED_SPIRIT or FIELD_MISSION.DISUSE_SPIRIT
                && tables.Rows<CSpiritData.SSpiritData>().TryGetValue(mSpiritId, out var spirit) && spirit.mEvoBeforeSpiritId > 0)
            {
                yield return (nameof(mSpiritId), "the mission counts spirits by their first form");
            }
            // Only these six kinds need mNumber to be at least 1. SUBJUGATION_BOSS, for one, names
            // a monster but passes with any number.
            bool counts = mission is FIELD_MISSION.LIMIT_COST or FIELD_MISSION.TOTAL_TREE or FIELD_MISSION.GET_ITEM
                or FIELD_MISSION.SUBJUGATION_MONSTER or FIELD_MISSION.LIMIT_TURN or FIELD_MISSION.TOTAL_CLEAR;
            if (counts && mNumber < 1) yield return (nameof(mNumber), $"{mission} needs a number");
        }
    }
}

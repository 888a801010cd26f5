/*
 * Measures the stage's missions and records progress and completion under each mission's index.
 * Every check walks mArrayMission, picks out the types it knows and hands a number and a goal to
 * Settle, which alone writes the two result arrays. Most checks recompute their number from the
 * running totals and may be repeated whenever those change. CheckMissionClear is different: it
 * counts a clear, so it belongs to the end of the stage, where SetStateStageClear calls it.
 */
using static Quorel.CFieldMissionEnum;

namespace Quorel;

/// <summary>
/// The stage's two tasks. Each check looks at those of its kind that aren't done yet; what is done stays done.
/// </summary>
public sealed partial class FieldPlayerManager
{
    /// <summary>Judges the deck that the player took along.</summary>
    public void CheckMissionSpirit()
    {
        var deck = mFieldPlayerParameter.mArraySpirit;
        int link = SpiritFunctions.GetSpiritLinkId(deck);
        // A negative link id means the deck forms no link; that, like missing flags, counts as 0
        // linked spirits.
        int linked = link >= 0 ? SpiritFunctions.GetLinkFlags(link, deck)?.Count(static flag => flag) ?? 0 : 0;
        // The first two places of the deck are the assaults and deck[2] is the support, so their
        // order matters. Empty places cost nothing.
        int assaults = deck.Take(2).Count(IsThere), cost = deck.Where(IsThere).Sum(static spirit => DataOf(spirit).mCost);
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            var mission = mArrayMission[i];
            // Null marks a type that another check looks after and leaves its progress alone,
            // whereas false would write a 0. Limits include their own value: a cost of 10 meets a
            // limit of 10, and an empty deck meets any limit from 0 up.
            bool? isDone = mission.mMissionType switch
            {
                FIELD_MISSION.NO_SPIRIT => !deck.Any(IsThere),
                FIELD_MISSION.NEED_ELEMENT => HasElement(mission),
                FIELD_MISSION.DISUSE_ELEMENT => !HasElement(mission),
                FIELD_MISSION.NEED_SPIRIT => HasSpirit(mission),
                FIELD_MISSION.DISUSE_SPIRIT => !HasSpirit(mission),
                FIELD_MISSION.LIMIT_COST => mission.mNum >= cost,
                FIELD_MISSION.NO_ASSAULT => assaults == 0,
                FIELD_MISSION.NEED_ASSAULT_1 => assaults == 1,
                FIELD_MISSION.NO_SUPPORT => !IsThere(deck[2]),
                FIELD_MISSION.LINK_SPIRIT_2 => linked == 2,
                FIELD_MISSION.LINK_SPIRIT_3 => linked == 3,
                _ => null,
            };
            if (isDone is { } b) Settle(i, b);
        }

        // Only the main element counts, and empty places are ruled out before their data is read.
        bool HasElement(FIELD_STAGE_MISSION mission) =>
            deck.Any(spirit => IsThere(spirit) && DataOf(spirit).mElementMain == (int)mission.mElement);
        // Spirits are compared by their first form, so a later form fulfils the mission too,
        // provided mId names the first one.
        bool HasSpirit(FIELD_STAGE_MISSION mission) =>
            deck.Any(spirit => IsThere(spirit) && SpiritFunctions.GetFirstForm(spirit.mSpiritId) == mission.mId);
    }

    public void CheckMissionVillager()
    {
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            if (mArrayMission[i].mMissionType == FIELD_MISSION.NEED_CHARACTER)
                Settle(i, mFieldPlayerParameter.mArrayFieldVillagerId.Contains(mArrayMission[i].mId));
        }
    }

    public void CheckMissionTree()
    {
        int trees = mFieldPlayerParameter.mTreeCount;
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            if (mArrayMission[i].mMissionType == FIELD_MISSION.TOTAL_TREE) Settle(i, trees, mArrayMission[i].mNum);
            if (mArrayMission[i].mMissionType == FIELD_MISSION.ALL_TREE) Settle(i, trees, mFieldPlayerParameter.mStageTotalTreeNum);
        }
    }

    public void CheckMissionItem()
    {
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            var mission = mArrayMission[i];
            if (mission.mMissionType == FIELD_MISSION.ALL_TREASURE)
                Settle(i, mFieldPlayerParameter.mTreasureBoxCount, mFieldPlayerParameter.mStageTotalTreasureBoxNum);
            // Counts the whole list anew each time, duplicates included, so repeated calls add
            // nothing twice: 3 from earlier visits and 2 in the list meet a goal of 5. This relies
            // on the earlier record not being raised during the visit.
            if (mission.mMissionType == FIELD_MISSION.GET_ITEM)
                Settle(i, Earlier(i) + mFieldPlayerParameter.mListItemId.Count(item => item == mission.mId), mission.mNum);
        }
    }

    public void CheckMissionEnemy()
    {
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            var mission = mArrayMission[i];
            // An enemy not yet defeated has no entry and counts as 0.
            int defeated = mFieldPlayerParameter.mDictionaryDefeatEnemy.GetValueOrDefault(mission.mId);
            if (mission.mMissionType == FIELD_MISSION.SUBJUGATION_MONSTER) Settle(i, Earlier(i) + defeated, mission.mNum);
            // A boss must fall on this visit; earlier ones are not added.
            if (mission.mMissionType == FIELD_MISSION.SUBJUGATION_BOSS) Settle(i, defeated >= 1);
        }
    }

    public void CheckMissionAddStatus()
    {
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            // Looks at the status of this moment, so it must run while the status is on; once
            // settled, the mission stays done after it wears off.
            if (mArrayMission[i].mMissionType == FIELD_MISSION.ADD_STATUS_PLAYER) Settle(i, IsAddStatus(mArrayMission[i].mAddStatus));
        }
    }

    public void CheckMissionClear()
    {
        for (int i = 0; i < mArrayMission.Length; i++)
        {
            var mission = mArrayMission[i];
            switch (mission.mMissionType)
            {
                case FIELD_MISSION.NO_DAMAGE:
                    Settle(i, mFieldPlayerParameter.mIsNoDamage);
                    break;
                case FIELD_MISSION.TOTAL_CLEAR:
                    // Builds on the number already held instead of Earlier, so every call counts
                    // one more clear until the goal is met: with 2 held and 3 wanted, this call
                    // completes it.
                    Settle(i, mFieldPlayerParameter.mArrayAttainMissionNum[i] + 1, mission.mNum);
                    break;
                case FIELD_MISSION.LIMIT_TURN:
                    // The last allowed turn still counts: 20 turns meet a limit of 20.
                    Settle(i, mission.mNum >= mFieldPlayerParameter.mTurnCount);
                    break;
            }
        }
    }

    /// <summary>
    /// A negative id marks an empty place; check this before DataOf, which looks the id up in the
    /// table.
    /// </summary>
    private static bool IsThere(PlayerSpiritParameter spirit) => spirit.mSpiritId >= 0;

    private static CSpiritData.SSpiritData DataOf(PlayerSpiritParameter spirit) => CSpiritData.GetData(spirit.mSpiritId);

    /// <summary>What was counted for a task on earlier visits; the record knows no number of a stage that is new.</summary>
    private int Earlier(int index) =>
        Math.Max(mPlayerDataManager.GetAttainStageMissionNum(mHexManager.mFieldStageId, index), 0);

    /// <summary>
    /// Turns a yes or no into 1 or 0 out of 1, so that both kinds of mission share the same record.
    /// </summary>
    private void Settle(int index, bool isDone) => Settle(index, isDone ? 1 : 0, 1);

    private void Settle(int index, int number, int wanted)
    {
        // Leaving before the writes keeps the number at which the mission was met. Until then each
        // call replaces the number instead of adding to it: 4 of 5 stays open, 6 of 5 is stored as
        // 6 and done.
        if (mFieldPlayerParameter.mArrayAttainMissionFlag[index]) return;
        mFieldPlayerParameter.mArrayAttainMissionNum[index] = number;
        mFieldPlayerParameter.mArrayAttainMissionFlag[index] = number >= wanted;
    }
}

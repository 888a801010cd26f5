/*
 * Keeps the player's collection cards as one list in the record, looked up by card id.
 * CheckNewCard lists the cards of open chapters and opens those whose conditions hold.
 * AddCardCollection then fills in parts until a card is complete, and a complete card can be the
 * condition for opening another. Changed cards are stored back at their index, so the list holds
 * the new state.
 */
using static Quorel.CQuestEnum;

namespace Quorel;

/// <content>The collection cards, whose parts come from the lottery.</content>
public sealed partial class PlayerDataManager
{
    public List<PlayerCardCollectionParameter> GetListCardCollectionParam() => mPlayerData.mListCardCollectionParam;

    public PlayerCardCollectionParameter GetCardCollectionParam(int index) => mPlayerData.mListCardCollectionParam[index];

    /// <summary>A card that isn't listed answers as a closed one without parts.</summary>
    public PlayerCardCollectionParameter GetCardCollectionParamById(int card_id)
    {
        int index = IndexOfCard(card_id);
        return index >= 0 ? mPlayerData.mListCardCollectionParam[index] : new(card_id);
    }

    public void SetCardCollectionParam(PlayerCardCollectionParameter param)
    {
        // Replacing an entry with the same id, rather than adding a second, keeps one entry for
        // each card.
        int index = IndexOfCard(param.mCardId);
        if (index >= 0) mPlayerData.mListCardCollectionParam[index] = param;
        else mPlayerData.mListCardCollectionParam.Add(param);
    }

    /// <summary>Gives a part of a card; true when it was the last one missing.</summary>
    public bool AddCardCollection(int card_id, int part_id)
    {
        int index = IndexOfCard(card_id);
        // Parts are taken only for a listed card; CheckNewCard has to list it first.
        if (index < 0) return false;
        var card = mPlayerData.mListCardCollectionParam[index];
        card.mIsHave[part_id] = true;
        card.CompleteCheck();
        mPlayerData.mListCardCollectionParam[index] = card;
        return card.mIsComplete;
    }

    /// <summary>
    /// Closed cards count as well, but cards not yet listed don't. An empty list answers true.
    /// </summary>
    public bool CheckCardListComplete() => mPlayerData.mListCardCollectionParam.TrueForAll(c => c.mIsComplete);

    /// <summary>Lists cards that are new in the master data, and opens those whose conditions are met by now.</summary>
    public void CheckNewCard()
    {
        foreach (var row in CCardCollectionData.mCardCollectionDataStructDic.Values)
        {
            if (!Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) continue;
            int index = IndexOfCard(row.mCARD_ID);
            if (index < 0)
            {
                mPlayerData.mListCardCollectionParam.Add(new(row.mCARD_ID) { mIsOpen = CanOpen(row) });
                continue;
            }
            var card = mPlayerData.mListCardCollectionParam[index];
            // An open card stays open, even if its conditions no longer hold.
            if (card.mIsOpen || !CanOpen(row)) continue;
            card.mIsNew = card.mIsOpen = true;
            mPlayerData.mListCardCollectionParam[index] = card;
        }
    }

    /// <summary>
    /// A negative id means that there is no such condition; those that are set must all hold.
    /// </summary>
    private bool CanOpen(in CCardCollectionData.SCardCollectionData row)
    {
        if (row.mAddCardQuestId >= 0)
        {
            var quest = GetQuestParamById(row.mAddCardQuestId);
            // The last step has no later one to show that it is done, so there the quest itself
            // must be complete. If the last step is 5, a card that needs 5 waits for completion,
            // while one that needs 3 opens at progress 3.
            bool isReached = quest.mLastProgress == row.mAddCardQuestProgress
                ? quest.mStatus == QUEST_STATUS.QUEST_COMPLETE
                : quest.mProgress >= row.mAddCardQuestProgress;
            if (!isReached) return false;
        }
        if (row.mAddCardCompleteCardId >= 0 && !GetCardCollectionParamById(row.mAddCardCompleteCardId).mIsComplete) return false;
        return row.mAddCardCharacterId < 0 || GetLocateParam(row.mAddCardCharacterId).mLocateNo != -1;
    }

    private int IndexOfCard(int card_id) => mPlayerData.mListCardCollectionParam.FindIndex(c => c.mCardId == card_id);
}

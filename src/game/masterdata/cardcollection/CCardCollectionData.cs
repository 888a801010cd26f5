namespace Quorel;

/// <summary>The cards to collect, and what has to happen before the lottery has pieces of them.</summary>
public abstract class CCardCollectionData : Table<CCardCollectionData.SCardCollectionData>
{
    public static TableRows<SCardCollectionData> mCardCollectionDataStructDic => Rows;

    public struct SCardCollectionData : ICheckedRow
    {
        /// <summary>The demonstration gives everything below 1 as a whole.</summary>
        [Within(1)] public int mCARD_ID;

        [RefersTo<CCardNameText>] public int mCardNameId;
        [RefersTo<CCardCollectionResourceData>] public int mResourceId;

        // The conditions. A card that has none can be had from the first day.
        [RefersTo<CQuestData>, OrNone] public int mAddCardQuestId;
        public int mAddCardQuestProgress;
        [RefersTo<CCardCollectionData>, OrNone] public int mAddCardCompleteCardId;
        [RefersTo<CCharacterData>, OrNone] public int mAddCardCharacterId;

        [Within(0)] public int mChapterId;
        [Within(0)] public int mChapterIdEn;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mAddCardQuestId >= 0 && !QuestSteps.Exists(tables, mAddCardQuestId, mAddCardQuestProgress))
                yield return (nameof(mAddCardQuestProgress), QuestSteps.Fault);
            var cards = tables.Rows<SCardCollectionData>();
            var seen = new HashSet<int> { mCARD_ID };
            for (int card = mAddCardCompleteCardId; cards.TryGetValue(card, out var row); card = row.mAddCardCompleteCardId)
            {
                if (seen.Add(card)) continue;
                yield return (nameof(mAddCardCompleteCardId), "the cards wait for each other");
                break;
            }
        }
    }
}

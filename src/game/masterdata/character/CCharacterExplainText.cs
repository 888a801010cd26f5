namespace Quorel;

/// <summary>
/// What the villager menu tells about a character. Of the texts that the story has released, the last one counts.
/// </summary>
public abstract class CCharacterExplainText
    : GroupedTable<CCharacterExplainText.CCHARACTER_EXPLAIN_ID, CCharacterExplainText.SCharacterExplainText>
{
    public static TableRows<CCHARACTER_EXPLAIN_ID> mCharacterExplainTextStructDic => Rows;

    public struct SCharacterExplainText
    {
        public int mCHARACTER_EXPLAIN_ID;
        public int mCharacterExplainKey;
        [RefersTo<CQuestData>] public int mSTART_QUEST_ID;
        public int mQUEST_PROGRESS;
        public string? mCharacterExplain;
    }

    public sealed class CCHARACTER_EXPLAIN_ID : TableGroup<SCharacterExplainText>
    {
        public int mCHARACTER_EXPLAIN_ID => Key;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CCharacterExplainText : GroupedTable<CCharacterExplainText.CCHARACTER_EXPLAIN_ID, CCharacterExplainText.SCharacterExplainText>
{
    public static TableRows<CCHARACTER_EXPLAIN_ID> mCharacterExplainTextStructDic => Rows;

    public struct SCharacterExplainText
    {
        public int mCHARACTER_EXPLAIN_ID;
        public int mCharacterExplainKey;
        public int mSTART_QUEST_ID;
        public int mQUEST_PROGRESS;
        public string? mCharacterExplain;
    }

    public sealed class CCHARACTER_EXPLAIN_ID : TableGroup<SCharacterExplainText>
    {
        public int mCHARACTER_EXPLAIN_ID => Key;
    }
}

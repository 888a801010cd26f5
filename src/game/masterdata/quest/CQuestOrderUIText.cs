namespace Quorel;

/// <summary>
/// What quests ask for. The first rows are templates, by trigger and target of the step, with [0], [1], [2] for places, names and
/// numbers. Those after them are sentences for single steps.
/// </summary>
public abstract class CQuestOrderUIText : Table<CQuestOrderUIText.SQuestOrderUIText>
{
    public const int LastTemplate = 8;

    public static TableRows<SQuestOrderUIText> mQuestOrderUITextStructDic => Rows;

    public struct SQuestOrderUIText : ICheckedRow
    {
        [Dense, Named(0, LastTemplate)] public int mQUEST_ORDER_ID;
        [OwnBrackets] public string? mQuestOrderUIText;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mQUEST_ORDER_ID <= LastTemplate && mQuestOrderUIText?.AsSpan().ContainsAny('{', '}') == true)
                yield return (nameof(mQuestOrderUIText), "braces would be taken for places to fill");
        }
    }
}

/*
 * Pairs an id with a line of speech; the three message columns of CSanctuaryMineMessageEnum choose
 * from these rows, and several states may share one.
 */
namespace Quorel;

/// <summary>What the keeper of the mine says.</summary>
public abstract class CSanctuaryMineMessageText : Table<CSanctuaryMineMessageText.SSanctuaryMineMessageText>
{
    public static TableRows<SSanctuaryMineMessageText> mSanctuaryMineMessageTextStructDic => Rows;

    public struct SSanctuaryMineMessageText
    {
        public int mSANCTUARY_MINE_MESSAGE_ID;
        public string? mSanctuaryMineText;
    }
}

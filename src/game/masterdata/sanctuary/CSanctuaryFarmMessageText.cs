/*
 * Pairs an id with a line of speech; the three message columns of CSanctuaryFarmMessageEnum choose
 * from these rows, and several states may share one.
 */
namespace Quorel;

/// <summary>What the keeper of the farm says.</summary>
public abstract class CSanctuaryFarmMessageText : Table<CSanctuaryFarmMessageText.SSanctuaryFarmMessageText>
{
    public static TableRows<SSanctuaryFarmMessageText> mSanctuaryFarmMessageTextStructDic => Rows;

    public struct SSanctuaryFarmMessageText
    {
        public int mSANCTUARY_FARM_MESSAGE_ID;
        public string? mSanctuaryFarmText;
    }
}

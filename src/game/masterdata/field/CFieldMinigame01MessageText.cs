/*
 * Gives each remark of the guide an id and its text. CFieldMinigame01RemarkConditionEnum refers to
 * these ids in up to four columns a row.
 */
namespace Quorel;

/// <summary>The remarks of the dice minigame's guide.</summary>
public abstract class CFieldMinigame01MessageText : Table<CFieldMinigame01MessageText.SFieldMinigame01MessageText>
{
    public static TableRows<SFieldMinigame01MessageText> mFieldMinigame01MessageTextStructDic => Rows;

    public struct SFieldMinigame01MessageText
    {
        public int mMINIGAME01_MESSAGE_ID;
        public string? mMinigame01Message;
    }
}

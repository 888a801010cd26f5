/*
 * Gives each title an id and its text. CFieldStageMinigameData picks one through
 * mMinigameTitleNameId, so several minigames can share a title.
 */
namespace Quorel;

/// <summary>The titles of minigames.</summary>
public abstract class CFieldMinigameTitleNameText : Table<CFieldMinigameTitleNameText.SFieldMinigameTitleNameText>
{
    public static TableRows<SFieldMinigameTitleNameText> mFieldMinigameTitleNameTextStructDic => Rows;

    public struct SFieldMinigameTitleNameText
    {
        public int mMINIGAME_TITLE_NAME_ID;
        public string? mMinigameTitleName;
    }
}

/*
 * Holds the texts for difficulties. The ids must keep the order of
 * CFieldStageDifficultyData.DIFFICULTY, whose rows are checked to have the same number for the
 * name as for the difficulty.
 */
namespace Quorel;

/// <summary>The names of difficulties.</summary>
public abstract class CFieldStageDifficultyNameText : Table<CFieldStageDifficultyNameText.SFieldStageDifficultyNameText>
{
    public static TableRows<SFieldStageDifficultyNameText> mFieldStageDifficultyNameTextStructDic => Rows;

    public enum DIFFICULTY_NAME_ID
    {
        DIFFICULTY_GATHER_01,
        DIFFICULTY_BATTLE_01,
        DIFFICULTY_BATTLE_02,
        DIFFICULTY_BATTLE_03,
        MAX,
    }

    public struct SFieldStageDifficultyNameText
    {
        [Named] public int mDIFFICULTY_NAME_ID;
        public string? mDifficultyName;
    }
}

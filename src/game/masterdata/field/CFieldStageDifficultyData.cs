/*
 * Gives each difficulty a name and a base colour of red, green and blue from 0 to 255. Stages
 * refer to these rows through mDifficulty, and the names are in CFieldStageDifficultyNameText.
 */
namespace Quorel;

/// <summary>How hard stages are.</summary>
public abstract class CFieldStageDifficultyData : Table<CFieldStageDifficultyData.SFieldStageDifficultyData>
{
    public static TableRows<SFieldStageDifficultyData> mFieldStageDifficultyDataStructDic => Rows;

    public enum DIFFICULTY
    {
        GATHER_01,
        BATTLE_01,
        BATTLE_02,
        MAX,
    }

    public struct SFieldStageDifficultyData : ICheckedRow
    {
        [Named] public int mDIFFICULTY;
        [RefersTo<CFieldStageDifficultyNameText>] public int mNameId;
        [Within(0, 255)] public int mBaseColorRed;
        [Within(0, 255)] public int mBaseColorGreen;
        [Within(0, 255)] public int mBaseColorBlue;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // This works because both enums run in the same order: BATTLE_01 is 1 here, and so is
            // DIFFICULTY_BATTLE_01 there.
            if (mNameId != mDIFFICULTY)
            {
                yield return (nameof(mNameId), "some windows take the difficulty itself for the name's number");
            }
        }
    }
}

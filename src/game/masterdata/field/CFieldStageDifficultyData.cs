namespace Quorel;

/// <summary></summary>
public abstract class CFieldStageDifficultyData : Table<CFieldStageDifficultyData.SFieldStageDifficultyData>
{
    public static TableRows<SFieldStageDifficultyData> mFieldStageDifficultyDataStructDic => Rows;

    public enum DIFFICULTY
    {
        GATHER_01,
        BATTLE_01,
    }

    public struct SFieldStageDifficultyData
    {
        public int mDIFFICULTY;
        [RefersTo<CFieldStageDifficultyNameText>] public int mNameId;
        public int mBaseColorRed;
        public int mBaseColorGreen;
        public int mBaseColorBlue;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CSkillExtentNameText : Table<CSkillExtentNameText.SSkillExtentNameText>
{
    public static TableRows<SSkillExtentNameText> mSkillExtentNameTextStructDic => Rows;

    public struct SSkillExtentNameText
    {
        public int mSKILL_EXTENT_NAME_ID;
        public string? mExtentName;
    }
}

namespace Quorel;

/// <summary>The names of the shapes that skills cover.</summary>
public abstract class CSkillExtentNameText : Table<CSkillExtentNameText.SSkillExtentNameText>
{
    public static TableRows<SSkillExtentNameText> mSkillExtentNameTextStructDic => Rows;

    public struct SSkillExtentNameText
    {
        public int mSKILL_EXTENT_NAME_ID;
        public string? mExtentName;
    }
}

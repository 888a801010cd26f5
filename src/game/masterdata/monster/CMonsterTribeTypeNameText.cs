namespace Quorel;

/// <summary></summary>
public abstract class CMonsterTribeTypeNameText : Table<CMonsterTribeTypeNameText.SMonsterTribeTypeNameText>
{
    public static TableRows<SMonsterTribeTypeNameText> mMonsterTribeTypeNameTextStructDic => Rows;

    public struct SMonsterTribeTypeNameText
    {
        public int mMONSTER_TRIBE_TYPE_NAME_ID;
        public string? mMonsterTrybeTypeName;
    }
}

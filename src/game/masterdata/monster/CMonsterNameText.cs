/*
 * Pairs each name id with a monster's name, which may be null, and exposes the rows.
 */
namespace Quorel;

/// <summary>The names of monsters.</summary>
public abstract class CMonsterNameText : Table<CMonsterNameText.SMonsterNameText>
{
    public static TableRows<SMonsterNameText> mMonsterNameTextStructDic => Rows;

    public struct SMonsterNameText
    {
        public int mMONSTER_NAME_ID;
        public string? mMonsterName;
    }
}

/*
 * Pairs each description id with a text that may be null, and hands the rows out under the table's
 * own name.
 */
namespace Quorel;

/// <summary>What the picture book says of monsters.</summary>
public abstract class CMonsterDescriptionText : Table<CMonsterDescriptionText.SMonsterDescriptionText>
{
    public static TableRows<SMonsterDescriptionText> mMonsterDescriptionTextStructDic => Rows;

    public struct SMonsterDescriptionText
    {
        public int mMONSTER_DESCRIPTION_ID;
        public string? mMonsterDescription;
    }
}

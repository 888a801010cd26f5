/*
 * Holds the characters' names in a table of their own, each under a numeric id beside its text.
 */
namespace Quorel;

/// <summary>What the characters are called.</summary>
public abstract class CCharacterNameText : Table<CCharacterNameText.SCharacterNameText>
{
    public static TableRows<SCharacterNameText> mCharacterNameTextStructDic => Rows;

    public struct SCharacterNameText
    {
        public int mCHARACTER_NAME_ID;
        public string? mCharacterName;
    }
}

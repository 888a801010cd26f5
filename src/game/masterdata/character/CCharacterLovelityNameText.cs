/*
 * Holds the names of the levels by id, which must equal the level because CCharacterLovelityData
 * reports rows where the two differ.
 */
namespace Quorel;

/// <summary>What the levels of affection are called.</summary>
public abstract class CCharacterLovelityNameText : Table<CCharacterLovelityNameText.SCharacterLovelityNameText>
{
    public static TableRows<SCharacterLovelityNameText> mCharacterLovelityNameTextStructDic => Rows;

    public struct SCharacterLovelityNameText
    {
        public int mCHARACTER_LOVELITY_NAME_ID;
        public string? mCharacterLovelityName;
    }
}

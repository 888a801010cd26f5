/*
 * Holds the names of the peoples by id, to which the rows of CCharacterSpeciesEnum point through
 * mCaracterSpeciesNameId.
 */
namespace Quorel;

/// <summary>What the peoples are called.</summary>
public abstract class CCharacterSpeciesNameText : Table<CCharacterSpeciesNameText.SCharacterSpeciesNameText>
{
    public static TableRows<SCharacterSpeciesNameText> mCharacterSpeciesNameTextStructDic => Rows;

    public struct SCharacterSpeciesNameText
    {
        public int mCHARACTER_SPECIES_NAME_ID;
        public string? mCharacterSpeciesName;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CCharacterSpeciesNameText : Table<CCharacterSpeciesNameText.SCharacterSpeciesNameText>
{
    public static TableRows<SCharacterSpeciesNameText> mCharacterSpeciesNameTextStructDic => Rows;

    public struct SCharacterSpeciesNameText
    {
        public int mCHARACTER_SPECIES_NAME_ID;
        public string? mCharacterSpeciesName;
    }
}

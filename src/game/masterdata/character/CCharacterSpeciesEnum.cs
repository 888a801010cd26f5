namespace Quorel;

/// <summary></summary>
public abstract class CCharacterSpeciesEnum : Table<CCharacterSpeciesEnum.SCharacterSpeciesEnum>
{
    public static TableRows<SCharacterSpeciesEnum> mCharacterSpeciesEnumStructDic => Rows;

    public enum CHARACTER_SPECIES
    {
        REDCAP,
        ELF,
        TOMMEL,
        DWARF,
        GNOME,
        FAIRY,
        GREMLIN,
        VORKS,
        SAHAGIN,
        PIXIE,
        GEKKO,
        ORK,
        ALOE,
        KUAZO,
        TONTTU,
    }

    public struct SCharacterSpeciesEnum
    {
        public int mCHARACTER_SPECIES;
        public bool mSettleFlag;
        public string? mSignboardResourcePath;
        public string? mSignboardIconName;
        public int mRoomLayoutId;
        [RefersTo<CItemData>] public int mChargeVitItem;
        [RefersTo<CCharacterSpeciesNameText>] public int mCaracterSpeciesNameId;
        public float mCharacterListDistance;
        public float mSelectionPartyDistance;
    }
}

namespace Quorel;

/// <summary></summary>
public abstract class CCharacterSpeciesRoomLayoutData : Table<CCharacterSpeciesRoomLayoutData.SCharacterSpeciesRoomLayoutData>
{
    public static TableRows<SCharacterSpeciesRoomLayoutData> mCharacterSpeciesRoomLayoutDataStructDic => Rows;

    public struct SCharacterSpeciesRoomLayoutData
    {
        public int mCHARACTER_SPECIES_ROOM_LAYOUT_ID;
        public string? mLayoutDataPath;
        public string? mLayoutDataPath2F;
    }
}

namespace Quorel;

/// <summary>How the houses of a people are furnished, a row for each level of the house.</summary>
public abstract class CCharacterSpeciesRoomLayoutData : Table<CCharacterSpeciesRoomLayoutData.SCharacterSpeciesRoomLayoutData>
{
    public static TableRows<SCharacterSpeciesRoomLayoutData> mCharacterSpeciesRoomLayoutDataStructDic => Rows;

    public struct SCharacterSpeciesRoomLayoutData
    {
        public int mCHARACTER_SPECIES_ROOM_LAYOUT_ID;
        [Asset<TextAsset>, OrNone] public string? mLayoutDataPath;
        [Asset<TextAsset>, OrNone] public string? mLayoutDataPath2F;
    }
}

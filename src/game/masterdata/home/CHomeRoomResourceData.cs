namespace Quorel;

/// <summary>The rooms of the player's homes.</summary>
public abstract class CHomeRoomResourceData : Table<CHomeRoomResourceData.SHomeRoomResourceData>
{
    public static TableRows<SHomeRoomResourceData> mHomeRoomResourceDataStructDic => Rows;

    public struct SHomeRoomResourceData : ICheckedRow
    {
        public int mHOME_ROOM_RESOURCE_ID;

        /// <summary>Also the size that the carpenter names: 0 small, 1 medium, 2 large.</summary>
        [RefersTo<CHomeRoomCameraRangeData>] public int mRoomCameraRangeId;

        [Asset<SceneObject>] public string? mResourcePath;

        /// <summary>The cells on which furniture stands.</summary>
        [Asset<SceneObject>] public string? mCustomFloorResourcePath;

        /// <summary>Papers go on the room's materials with these words in their names.</summary>
        public string? mFloorMaterialName;

        public string? mWallMaterialName;
        [Asset<Texture>] public string? mIconTexturePath;
        [Asset<Texture>] public string? mIconMaskTexturePath;
        [RefersTo<CSoundBgmResourceData>, OrNone] public int mSoundBgmResourceId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mRoomCameraRangeId is < 0 or > 2)
                yield return (nameof(mRoomCameraRangeId), "a home's room is small, medium or large");
        }
    }
}

namespace Quorel;

/// <summary>The pictures and models of buildings, and the rooms of those that can be visited.</summary>
public abstract class CTownBuildingResourceData : Table<CTownBuildingResourceData.STownBuildingResourceData>
{
    public static TableRows<STownBuildingResourceData> mTownBuildingResourceDataStructDic => Rows;

    public struct STownBuildingResourceData : ICheckedRow
    {
        public int mBUILDING_RESOURCE_ID;
        [Asset<Texture>, OrNone] public string? mIconResourcePath;
        [OrNone] public string? mIconMaskResourcePath;
        [Asset<SceneObject>] public string? mResourcePath;
        [Asset<SceneObject>, OrNone] public string? mRoomResourcePath;
        [Asset<SceneObject>, OrNone] public string? mRoom2FResourcePath;

        /// <summary>The ground on which furniture stands.</summary>
        [Asset<SceneObject>, OrNone] public string? mFloorResourcePath;

        [Asset<SceneObject>, OrNone] public string? mFloor2FResourcePath;

        /// <summary>What the names of those of the room's materials have in common that floor papers change.</summary>
        [OrNone] public string? mFloorMaterialName;

        /// <summary>The same for wallpapers.</summary>
        [OrNone] public string? mWallMaterialName;

        [RefersTo<CHomeRoomCameraRangeData>, OrNone] public int mRoomCameraRangeId;
        [RefersTo<CHomeRoomCameraRangeData>, OrNone] public int mRoom2FCameraRangeId;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            // Pictures carry their own edges; a mask is only asked for, by this name.
            if (mIconMaskResourcePath != (mIconResourcePath is null ? null : mIconResourcePath + "_m"))
            {
                yield return (nameof(mIconMaskResourcePath), "it is named like the picture, with _m");
            }
            if (mRoomResourcePath is null != mFloorResourcePath is null)
            {
                yield return (nameof(mFloorResourcePath), "a room needs a floor");
            }
            if (mRoom2FResourcePath is null != mFloor2FResourcePath is null)
            {
                yield return (nameof(mFloor2FResourcePath), "a room needs a floor");
            }
            if (mRoom2FResourcePath == "")
            {
                yield return (nameof(mRoom2FResourcePath), "the empty text is no way to say that there is no upper floor");
            }
            if (mRoomResourcePath is null) yield break;
            if (mRoomCameraRangeId < 0) yield return (nameof(mRoomCameraRangeId), "a room needs it");
            bool isVague = string.IsNullOrEmpty(mFloorMaterialName) || string.IsNullOrEmpty(mWallMaterialName);
            if (isVague || mFloorMaterialName == mWallMaterialName)
            {
                yield return (nameof(mWallMaterialName), "papers couldn't tell the walls from the floor");
            }
        }
    }
}

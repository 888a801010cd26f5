namespace Quorel;

/// <summary>
/// The grounds of boards, with the weather over them and the sound of steps on them. The key is model x 1000 + event.
/// </summary>
public abstract class CFieldBgResourceData : Table<CFieldBgResourceData.SFieldBgResourceData>
{
    public static TableRows<SFieldBgResourceData> mFieldBgResourceDataStructDic => Rows;

    public struct SFieldBgResourceData : ICheckedRow
    {
        public int mBG_RES_ID;

        /// <summary>A tile of 20 by 20 units.</summary>
        [Asset<SceneObject>] public string? mResourcePath;

        /// <summary>Whether obstacles stand on the tiles rather than on the slightly higher hexes.</summary>
        public bool mIsSetY;

        // Three kinds of weather, one of which a stage may draw: something before the camera, something on every tile.
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectCameraId01;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectGroundId01;
        [Within(0, 100)] public int mFieldEffectProb01;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectCameraId02;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectGroundId02;
        [Within(0, 100)] public int mFieldEffectProb02;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectCameraId03;
        [RefersTo<CEffectResourceData>, OrNone] public int mFieldEffectGroundId03;
        [Within(0, 100)] public int mFieldEffectProb03;

        // Steps, also those of the hero as a duck.
        [RefersTo<CEffectResourceData>, OrNone] public int mMoveNormalEffectId01;
        [RefersTo<CEffectResourceData>, OrNone] public int mMoveKuackaEffectId01;
        [RefersTo<CSoundSeResourceData>] public int mMoveNormalSeId01;
        [RefersTo<CSoundSeResourceData>] public int mMoveKuackaSeId01;

        // The same on a board's second kind of hexes, where it differs.
        [RefersTo<CEffectResourceData>, OrNone] public int mMoveNormalEffectId02;
        [RefersTo<CEffectResourceData>, OrNone] public int mMoveKuackaEffectId02;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mMoveNormalSeId02;
        [RefersTo<CSoundSeResourceData>, OrNone] public int mMoveKuackaSeId02;

        /// <summary>Lays more tiles in front and beside, for boards that are seen from afar.</summary>
        public bool mIsExpandedForward;

        public readonly IEnumerable<(string Column, string Fault)> Faults(ITableLookup tables)
        {
            if (mFieldEffectProb01 + mFieldEffectProb02 + mFieldEffectProb03 > 100)
            {
                yield return (nameof(mFieldEffectProb03), Chances.Fault);
            }
        }
    }
}

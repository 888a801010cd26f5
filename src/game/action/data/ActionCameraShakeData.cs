namespace Quorel;

/// <summary>What an action does with the camera, each at its own time: shake it, narrow its view, move it.</summary>
[SavedRecord]
public sealed class ActionCameraShakeData
{
    public float targetTime;

    /// <summary>End of the shake; 0 or less lets it die down by itself.</summary>
    public float endTime = -1;

    public int flag;

    /// <summary>How far the shake moves the camera at most.</summary>
    public float pos_x, pos_y, pos_z;

    /// <summary>How far it turns it at most, in degrees.</summary>
    public float rot_x, rot_y, rot_z;

    /// <summary>What the shake loses with every frame.</summary>
    public float AttenuationPos, AttenuationRot;

    public float fovTargetTime;

    /// <summary>The angle of view to reach; 0 or less for no change.</summary>
    public float fov;

    /// <summary>Seconds to reach it, to hold it and to go back.</summary>
    public float fovApproach, fovKeep, fovReturn;

    public float coordinateTargetTime;
    public float coordinatePos_x, coordinatePos_y, coordinatePos_z;

    /// <summary>Seconds to get there, to stay and to go back.</summary>
    public float coordinateApproach, coordinateKeep, coordinateReturn;

    /// <summary>The way leads to the acting character.</summary>
    public bool isOwnFocus;

    public bool use;
    public bool fovUse;
    public bool coordinateUse;

    /// <summary>Which of the three have had their turn in this round of the action.</summary>
    public bool played, playedFov, playedCoordinate;

    /// <summary>The camera goes back to its place after the shake.</summary>
    public bool isReturnOriginalPosition = true;

    public ActionCameraShakeData Clone() => (ActionCameraShakeData)MemberwiseClone();
}

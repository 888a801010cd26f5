using static Quorel.DefineScene;

namespace Quorel;

/// <content>
/// The camera of a town or house, which the player's finger moves otherwise. These take it over, and the finger gets it back from
/// whoever started the script.
/// </content>
public sealed partial class C_Command
{
    private static bool IsInTown => SceneStateManager.GetSceneLevel() == SCENE.MYTOWN;

    /// <summary>Back to where the camera was before the talk.</summary>
    internal void _resetcamera(long speed, long easeOut)
    {
        if (SceneStateManager.GetSceneLevel() is SCENE.MYTOWN or SCENE.VILLAGER or SCENE.MYHOME or SCENE.VISIT)
            mCameraController?.ResetMyTownCamera(Curve(easeOut));
    }

    internal void _camera_mytown_look(long characterID, long speed, long easeOut)
    {
        if (!IsInTown) _camera_look(characterID, speed, easeOut);
        else if (speed > 0) GoTo(PlaceOfPerson(characterID), way => TimeFor(way, speed), easeOut, bringsForward: true);
    }

    internal void _camera_mytown_look_attime(long characterID, long time, long easeOut)
    {
        if (!IsInTown) _camera_look_attime(characterID, time, easeOut);
        else if (time > 0) GoTo(PlaceOfPerson(characterID), _ => time * TIME_CORRECT, easeOut, bringsForward: true);
    }

    internal void _camera_mytown_move_zoom(long movexpos, long moveypos, long movezpos, long zoomval, long time, long easeOut)
    {
        if (time <= 0) return;
        GoTo(Place(movexpos, moveypos, movezpos), _ => time * TIME_CORRECT, easeOut, bringsForward: true);
        Zoom(zoomval, time * TIME_CORRECT, easeOut);
    }

    internal void _camera_mytown_target_zoom(long characterID, long zoomval, long time, long easeOut)
    {
        if (time <= 0) return;
        GoTo(PlaceOfPerson(characterID), _ => time * TIME_CORRECT, easeOut, bringsForward: true);
        Zoom(zoomval, time * TIME_CORRECT, easeOut);
    }

    internal void _camera_mytown_anchor_target(long building_anchor_id, long speed, long easeOut)
    {
        if (speed > 0) GoTo(SiteOf(building_anchor_id)?.Position, way => TimeFor(way, speed), easeOut, bringsForward: false);
    }

    internal void _camera_mytown_anchor_target_attime(long building_anchor_id, long time, long easeOut)
    {
        if (time > 0) GoTo(SiteOf(building_anchor_id)?.Position, _ => time * TIME_CORRECT, easeOut, bringsForward: false);
    }

    internal int _get_position_buildinganchor_x(long building_anchor_id) => Hundredths(PlaceOfSite(building_anchor_id).X);

    internal int _get_position_buildinganchor_y(long building_anchor_id) => Hundredths(PlaceOfSite(building_anchor_id).Y);

    internal int _get_position_buildinganchor_z(long building_anchor_id) => Hundredths(PlaceOfSite(building_anchor_id).Z);

    /// <summary>Brings a place into the middle of the screen.</summary>
    /// <param name="time">Seconds for the way that the middle goes over the ground.</param>
    /// <param name="bringsForward">
    /// Whether a place nearer than the middle comes only three quarters of the way, which leaves room for the talk's windows.
    /// </param>
    private void GoTo(Vector3? place, Func<float, float> time, long easeOut, bool bringsForward)
    {
        mAreaCameraController?.SetCameraMoveMode(false);
        if (place is not { } goal || mCameraController is null) return;
        // It may have been moved past this controller.
        mCameraController.SetPosition(mCameraController.GetPosition());
        mCameraController.SetGroundPos();
        var middle = mCameraController.GetLookAt();
        var target = mCameraController.GetTargetGroundPosition(goal);
        if (bringsForward && middle.Z < target.Z) target.Z -= 0.25f * (target.Z - middle.Z);
        float seconds = time(Vector3.Distance(target, middle));
        if (mCameraController.GetIsOrthographic())
            mCameraController.Move(mCameraController.GetPositionAfterMove(target), seconds, Curve(easeOut));
        else
            mCameraController.MyTownMove(target, seconds, Curve(easeOut));
    }

    private Vector3? PlaceOfPerson(long characterID) => Named(characterID)?.Object.Position;

    private Vector3 PlaceOfSite(long building_anchor_id)
    {
        if (SiteOf(building_anchor_id) is { } site) return site.Position;
        SystemLog.OutputLogError((string.IsNullOrEmpty(NameOfSite(building_anchor_id))
            ? "アンカー名がないアンカーを参照しています。 参照アンカー : " : "そのアンカーのTransformはありません。 参照アンカー : ") + building_anchor_id);
        return Vector3.Zero;
    }

    /// <summary>A building site on the town's ground.</summary>
    private SceneObject? SiteOf(long building_anchor_id) =>
        NameOfSite(building_anchor_id) is { Length: > 0 } name ? mCameraController?.GetGroundTransform()?.Find(name) : null;

    private static string? NameOfSite(long building_anchor_id) => CTownBuildingAnchorResourceData.GetData(
        CTownBuildingAnchorData.GetData((int)building_anchor_id).mBuildingAnchorResourceId).mBuildingAnchorName;
}

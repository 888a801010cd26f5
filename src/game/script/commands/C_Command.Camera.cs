/*
 * Turns the numbers of a script's camera commands into places, angles and seconds and hands them
 * to mCameraController. Commands with a speed work out their seconds with TimeFor, from the way
 * between the present state and the goal; those with a time multiply it by TIME_CORRECT. Most
 * movements then pass through Move, Rotate or Zoom, which drop a time that isn't above 0. Without
 * a controller, commands have no effect and questions get a fixed answer.
 */
using static Quorel.EventCameraController;

namespace Quorel;

/// <content>
/// The camera. What takes time starts and returns; given no time or speed at all, it does nothing. Speeds count in hundredths a
/// second of whatever changes.
/// </content>
public sealed partial class C_Command
{
    internal int _getcamerapositionx() => Hundredths(CameraPlace.X);

    internal int _getcamerapositiony() => Hundredths(CameraPlace.Y);

    internal int _getcamerapositionz() => Hundredths(CameraPlace.Z);

    /// <summary>
    /// Angles are whole numbers, not hundredths like the places. The cast cuts towards zero: 89.9
    /// gives 89, and -0.5 gives 0.
    /// </summary>
    internal int _getcamerarotationx() => (int)CameraAngles.X;

    internal int _getcamerarotationy() => (int)CameraAngles.Y;

    internal int _getcamerarotationz() => (int)CameraAngles.Z;

    /// <summary>
    /// Only asks where the camera would be for this target; no movement is started.
    /// </summary>
    internal int _get_camera_position_aftermove_x(long target_x, long target_y, long target_z) =>
        Hundredths(CameraFor(Place(target_x, target_y, target_z)).X);

    internal int _get_camera_position_aftermove_y(long target_x, long target_y, long target_z) =>
        Hundredths(CameraFor(Place(target_x, target_y, target_z)).Y);

    internal int _get_camera_position_aftermove_z(long target_x, long target_y, long target_z) =>
        Hundredths(CameraFor(Place(target_x, target_y, target_z)).Z);

    internal int _get_camera_is_orthographic() => mCameraController is not null && mCameraController.GetIsOrthographic() ? 1 : 0;

    /// <summary>
    /// -1 is also the answer when there is no controller.
    /// </summary>
    internal int _camera_get_link() => mCameraController?.GetLinkedCharacterIndex() ?? -1;

    /// <summary>
    /// Movements return at once, so this is how a script can learn whether one is still under way.
    /// </summary>
    internal int _camera_get_job() => mCameraController is not null && mCameraController.IsMoving() ? 1 : 0;

    internal void _camera_fix() => mCameraController?.Fix();

    /// <summary>
    /// If no character is found for the number, the link is still passed on, with null as its
    /// object.
    /// </summary>
    internal void _camera_link(long characterID) => mCameraController?.Link((int)characterID, Named(characterID)?.Object);

    internal void _setcameraposition(long posX, long posY, long posZ) => mCameraController?.SetPosition(Place(posX, posY, posZ));

    /// <summary>
    /// Angles go on unscaled, while positions are converted by Place first.
    /// </summary>
    internal void _setcamerarotation(long rotX, long rotY, long rotZ) => mCameraController?.SetRotation(new(rotX, rotY, rotZ));

    /// <summary>
    /// The way is measured from where the camera is at the time of the call, so the same speed
    /// gives different times from different places.
    /// </summary>
    internal void _movecamera_position(long posX, long posY, long posZ, long speed, long easeOut) =>
        Move(Place(posX, posY, posZ), TimeFor(Vector3.Distance(CameraPlace, Place(posX, posY, posZ)), speed), easeOut);

    internal void _movecamera_position_attime(long posX, long posY, long posZ, long time, long easeOut) =>
        Move(Place(posX, posY, posZ), time * TIME_CORRECT, easeOut);

    /// <summary>
    /// Here the numbers are an offset from the present place, so its length alone is the way.
    /// </summary>
    internal void _camera_move(long xpos, long ypos, long zpos, long speed, long easeOut) =>
        Move(CameraPlace + Place(xpos, ypos, zpos), TimeFor(Place(xpos, ypos, zpos).Length(), speed), easeOut);

    internal void _camera_move_attime(long xpos, long ypos, long zpos, long time, long easeOut) =>
        Move(CameraPlace + Place(xpos, ypos, zpos), time * TIME_CORRECT, easeOut);

    internal void _rotatecamera(long rotX, long rotY, long rotZ, long speed, long easeOut)
    {
        var angles = new Vector3(rotX, rotY, rotZ);
        // The way is the straight distance between the two sets of numbers, and angles don't wrap:
        // from 350 to 10 counts as 340, not 20.
        Rotate(angles, TimeFor(Vector3.Distance(angles, CameraAngles), speed), easeOut);
    }

    internal void _rotatecamera_attime(long rotX, long rotY, long rotZ, long time, long easeOut) =>
        Rotate(new(rotX, rotY, rotZ), time * TIME_CORRECT, easeOut);

    /// <summary>
    /// The way is the difference in the field of view: from 60 to 40 at speed 1000, which is 10 a
    /// second, takes 2 seconds.
    /// </summary>
    internal void _camera_zoom(long val, long speed, long easeOut) =>
        Zoom(val, TimeFor(MathF.Abs((mCameraController?.GetFieldOfView() ?? 0) - val), speed), easeOut);

    internal void _camera_zoom_attime(long val, long time, long easeOut) => Zoom(val, time * TIME_CORRECT, easeOut);

    internal void _camera_move_rotate_zoom(
        long movexpos, long moveypos, long movezpos, long rotatex, long rotatey, long rotatez, long zoomval, long time, long easeOut)
    {
        // The three parts get the same time and start in the same call. The place is absolute, not
        // an offset as in _camera_move.
        _movecamera_position_attime(movexpos, moveypos, movezpos, time, easeOut);
        _rotatecamera_attime(rotatex, rotatey, rotatez, time, easeOut);
        _camera_zoom_attime(zoomval, time, easeOut);
    }

    internal void _camera_look_position(long xpos, long ypos, long zpos, long speed, long easeOut)
    {
        // The speed is tested here because Target is called directly, without the test for time
        // that Move has.
        if (mCameraController is null || speed <= 0) return;
        var point = Place(xpos, ypos, zpos);
        mCameraController.Target(point, TimeFor(Vector3.Distance(mCameraController.GetLookAt(), point), speed), Curve(easeOut));
    }

    internal void _camera_look(long characterID, long speed, long easeOut)
    {
        // An unknown character ends the command before its position is needed for the distance.
        if (mCameraController is null || speed <= 0 || Named(characterID) is not { } who) return;
        float distance = Vector3.Distance(who.GetPosition(), mCameraController.GetLookAt());
        mCameraController.Look(who.Object, TimeFor(distance, speed), Curve(easeOut));
    }

    internal void _camera_look_attime(long characterID, long time, long easeOut)
    {
        // This calls Look directly as well, so it must turn away a time of 0 or less itself.
        if (time > 0 && Named(characterID) is { } who) mCameraController?.Look(who.Object, time * TIME_CORRECT, Curve(easeOut));
    }

    /// <param name="type">2 to and fro only, any other up and down, too.</param>
    internal void _camera_shake(long type, long val, long time)
    {
        float reach = val * UNIT_LENGTH;
        // The time goes on unchecked, so 0 reaches the controller too, unlike in the movements.
        mCameraController?.Shake(reach, type == 2 ? 0 : reach, time * TIME_CORRECT);
    }

    internal void _camera_stop_shake(long time) => mCameraController?.StopShake(time * TIME_CORRECT);

    /// <param name="type">1 up and down only, 2 to and fro only, any other both.</param>
    internal void _camera_fluffy(long type, long min_val, long max_val, long time)
    {
        // The axes work as a mask: type 1 is (0, 1), so both limits keep only their second part.
        var axes = type switch { 1 => Vector2.UnitY, 2 => Vector2.UnitX, _ => Vector2.One };
        mCameraController?.Fluffy(axes * min_val * UNIT_LENGTH, axes * max_val * UNIT_LENGTH, time * TIME_CORRECT);
    }

    internal void _camera_stop_fluffy(long time) => mCameraController?.StopFluffy(time * TIME_CORRECT);

    /// <summary>
    /// Without a controller the origin stands in, so times can still be worked out; the movement
    /// then goes nowhere.
    /// </summary>
    private Vector3 CameraPlace => mCameraController?.GetPosition() ?? Vector3.Zero;

    private Vector3 CameraAngles => mCameraController?.GetRotation() ?? Vector3.Zero;

    private Vector3 CameraFor(Vector3 target) => mCameraController?.GetPositionAfterMove(target) ?? Vector3.Zero;

    /// <summary>
    /// The script's number becomes the curve as it is, with no check that CURVE has such a value.
    /// </summary>
    private static CURVE Curve(long easeOut) => (CURVE)easeOut;

    /// <summary>Seconds for a way; 0 without a speed.</summary>
    private static float TimeFor(float way, long speed) => speed > 0 ? MathF.Max(way / (speed * UNIT_LENGTH), float.Epsilon) : 0;

    private void Move(Vector3 place, float time, long easeOut)
    {
        // Only a missing time or speed stops here. For a way of 0 with a speed, TimeFor gives
        // float.Epsilon instead of 0, so the controller still gets the command.
        if (time > 0) mCameraController?.Move(place, time, Curve(easeOut));
    }

    private void Rotate(Vector3 angles, float time, long easeOut)
    {
        if (time > 0) mCameraController?.Rotate(angles, time, Curve(easeOut));
    }

    private void Zoom(float zoom, float time, long easeOut)
    {
        // The zoom itself isn't checked; only the time decides whether it is passed on.
        if (time > 0) mCameraController?.Zoom(zoom, time, Curve(easeOut));
    }
}

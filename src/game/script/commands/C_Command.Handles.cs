/*
 * The character commands again, for actors picked by handle instead of character ID, which tells
 * apart several with the same ID. Actor turns the handle into a controller, and from there Put,
 * Play, Queue and ShowOn do the same work as for the commands by ID. The command's action is built
 * first by Walk, Towards, Turn or TurnTo and then queued on that controller. An unknown handle
 * gives null, which leaves the command without effect or yields its fallback answer.
 */
using static Quorel.EventActor.ActionData;

namespace Quorel;

/// <content>
/// What can be told to one of several who share a name: the commands for characters once more, by handle. Whom somebody walks or
/// turns to still goes by his name.
/// </content>
public sealed partial class C_Command
{
    /// <summary>
    /// The counterpart of Named. A handle and a character ID are both plain numbers to the script,
    /// so nothing here notices if one is passed for the other.
    /// </summary>
    private EventCharacterController? Actor(long handle) => mCharacterManager?.GetControllerForHandle((int)handle);

    internal void _character_put_forhandle(
        long character, long xpos, long ypos, long zpos, long direction, long actionID, long display) =>
        Put(Actor(character), Place(xpos, ypos, zpos), direction, actionID, display != 0);

    /// <summary>
    /// Only character_a is a handle; character_b goes to Towards as a character ID.
    /// </summary>
    internal void _character_move_forhandle(
        long character_a, long character_b, long distance, long orientation, long actionID, long speed, long delay) =>
        Queue(Actor(character_a), Towards(character_b, distance, actionID, speed, delay));

    internal void _character_move_location_forhandle(
        long character, long xpos, long ypos, long zpos, long orientation, long actionID, long speed, long delay) =>
        Queue(Actor(character), Walk(TYPE.MOVE_LOCATION, Place(xpos, ypos, zpos), actionID, speed, delay));

    /// <summary>
    /// Handles its numbers exactly as the command above does, and Place converts them alike; only
    /// the action type says that they count as relative.
    /// </summary>
    internal void _character_move_relative_forhandle(
        long character, long xpos, long ypos, long zpos, long orientation, long actionID, long speed, long delay) =>
        Queue(Actor(character), Walk(TYPE.MOVE_RELATIVE, Place(xpos, ypos, zpos), actionID, speed, delay));

    internal void _character_move_direction_forhandle(
        long character, long direction, long distance, long orientation, long actionID, long speed, long delay) =>
        Queue(Actor(character), Walk(TYPE.MOVE_DIRECTION, direction, distance, actionID, speed, delay));

    /// <summary>
    /// Differs from the command above only in the action type, so a change to how direction or
    /// distance is passed on belongs in both.
    /// </summary>
    internal void _character_move_orientation_forhandle(
        long character, long direction, long distance, long orientation, long actionID, long speed, long delay) =>
        Queue(Actor(character), Walk(TYPE.MOVE_ORIENTATION, direction, distance, actionID, speed, delay));

    internal void _character_action_forhandle(long character, long actionID, long delay) => Play(Actor(character), actionID, delay);

    /// <summary>
    /// Mixes the two kinds of number as well: the one who turns is given by handle, the one he
    /// turns to by character ID.
    /// </summary>
    internal void _character_turn_to_forhandle(long character_a, long character_b, long speed, long rotdir, long delay) =>
        Queue(Actor(character_a), TurnTo(character_b, speed, rotdir, delay));

    /// <summary>Turns to the angle, not by it.</summary>
    internal void _character_turn_angle_forhandle(long character, long angle, long speed, long delay) =>
        Queue(Actor(character), Turn(angle, speed, 0, delay));

    /// <summary>
    /// Builds the same Turn action as the command for an angle, but lets the script choose rotdir,
    /// where that one passes 0.
    /// </summary>
    internal void _character_turn_direction_forhandle(long character, long direction, long speed, long rotdir, long delay) =>
        Queue(Actor(character), Turn(direction, speed, rotdir, delay));

    internal void _character_pause_forhandle(long character) => Actor(character)?.PauseAction(true);

    internal void _character_continue_forhandle(long character) => Actor(character)?.PauseAction(false);

    internal void _character_stop_forhandle(long character) => Actor(character)?.SkipAction();

    internal void _character_clear_forhandle(long character) => Actor(character)?.ClearAction();

    /// <param name="option">0 only asks, 1 shows, any other number hides.</param>
    /// <returns>Asked, 1 if the character's object is active and 2 if not; else 0.</returns>
    internal int _character_display_forhandle(long character, long option)
    {
        // An unknown handle gives 0, which a question about an existing character never does, so a
        // script can tell missing from hidden.
        if (Actor(character) is not { } who) return 0;
        if (option == 0) return who.IsActive() ? 1 : 2;
        // Here 2 hides, as does -1. The 0 returned afterwards says nothing of the new state,
        // unlike the answer of _character_display; a script that wants it has to ask again with
        // option 0.
        who.SetActive(option == 1);
        return 0;
    }

    /// <summary>
    /// An unknown handle has 0 actions, so waiting for 0 ends at once.
    /// </summary>
    internal int _character_get_tasknumber_forhandle(long character) => Actor(character)?.GetActionCount() ?? 0;

    /// <summary>
    /// Goes straight to the manager, which holds the characters, and not through the controller.
    /// </summary>
    internal void _character_release_forhandle(long character) => mCharacterManager?.DeleteCharacterForHandle((int)character);

    /// <summary>Goes by the name, too.</summary>
    internal void _camera_link_forhandle(long character) => _camera_link(character);

    internal void _camera_look_forhandle(long character, long time, long easeOut)
    {
        // A time of 0 or less leaves the camera alone instead of turning it at once, and so does
        // an unknown handle.
        if (time > 0 && Actor(character) is { } who) mCameraController?.Look(who.Object, time * TIME_CORRECT, Curve(easeOut));
    }

    /// <summary>
    /// ShowOn gets null for an unknown handle and answers -1 without starting the effect.
    /// </summary>
    internal int _effect_show_on_forhandle(long effectID, long character) => ShowOn(effectID, Actor(character)?.Object);
}

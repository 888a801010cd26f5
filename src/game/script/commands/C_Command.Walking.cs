/*
 * Turns the script's walking and turning commands into ActionData records and queues them for the
 * character that Named finds. Walk and Turn build the basic records and convert the units; Towards
 * and TurnTo start from those and swap in a character as the goal, so a change to the first two
 * reaches nearly all commands. The circle and the XYZ rotations fill their records themselves,
 * with units of their own. Stopping a circle is the one command that bypasses the queue.
 */
using static Quorel.EventActor.ActionData;

namespace Quorel;

/// <content>
/// Walking and turning. Each command gives the character one more thing to do and returns; what counts from where he is counts
/// from where he will be then.
/// </content>
public sealed partial class C_Command
{
    internal void _character_move(
        long character_a, long character_b, long distance, long orientation, long actionID, long speed, long delay) =>
        Queue(Named(character_a), Towards(character_b, distance, actionID, speed, delay));

    internal void _character_move_location(
        long characterID, long xpos, long ypos, long zpos, long actionID, long speed, long delay) =>
        Queue(Named(characterID), Walk(TYPE.MOVE_LOCATION, Place(xpos, ypos, zpos), actionID, speed, delay));

    /// <summary>
    /// The three lengths are an offset here, not a spot in the scene; only the type tells the two
    /// apart.
    /// </summary>
    internal void _character_move_relative(
        long characterID, long xpos, long ypos, long zpos, long actionID, long speed, long delay) =>
        Queue(Named(characterID), Walk(TYPE.MOVE_RELATIVE, Place(xpos, ypos, zpos), actionID, speed, delay));

    /// <summary>
    /// The direction stays in degrees while the distance is converted: 90 and 250 become 90 degrees
    /// and 2.5 units.
    /// </summary>
    internal void _character_move_direction(
        long characterID, long direction, long distance, long actionID, long speed, long delay) =>
        Queue(Named(characterID), Walk(TYPE.MOVE_DIRECTION, direction, distance, actionID, speed, delay));

    internal void _character_move_orientation(
        long characterID, long direction, long distance, long orientation, long actionID, long speed, long delay) =>
        Queue(Named(characterID), Walk(TYPE.MOVE_ORIENTATION, direction, distance, actionID, speed, delay));

    internal void _movecharacter_distance(long characterID, long distance, long actionId, long moveSpeed, long delay) =>
        Queue(Named(characterID), Walk(TYPE.MOVE_CHARACTER_DISTANCE, 0, distance, actionId, moveSpeed, delay));

    /// <param name="speed">Degrees a second.</param>
    /// <param name="direction">How far round; 1 and -1 for without an end.</param>
    internal void _character_move_circle(
        long characterID, long centerX, long centerY, long centerZ, long speed, long direction, long actionID, long orientation) =>
        Queue(Named(characterID), new()
        {
            type = TYPE.MOVE_CIRCLE,
            targetposition = Place(centerX, centerY, centerZ),
            direction = direction,
            orientation = orientation,
            actionId = (int)actionID,
            speed = speed,
        });

    /// <summary>
    /// Acts on the character at once, because a circle without an end would hold up a command
    /// queued behind it.
    /// </summary>
    internal void _character_stop_move_circle(long characterID, long direction) => Named(characterID)?.EndMoveCircle(direction);

    internal void _character_turn_to(long character_a, long character_b, long speed, long rotdir, long delay) =>
        Queue(Named(character_a), TurnTo(character_b, speed, rotdir, delay));

    internal void _character_turn_direction(long characterID, long direction, long speed, long rotdir, long delay) =>
        Queue(Named(characterID), Turn(direction, speed, rotdir, delay));

    /// <summary>
    /// The angle travels in the direction field, and the fixed rotDir of 3 is all that sets the
    /// record apart from one for a heading.
    /// </summary>
    internal void _character_turn_angle(long characterID, long angle, long speed, long delay) =>
        Queue(Named(characterID), Turn(angle, speed, 3, delay));

    /// <summary>Looks for the heading now, not when the character's turn has come.</summary>
    internal void _turncharacter_position(long characterID, long posX, long posZ, long turnSpeed, long delay)
    {
        // Leaves early because the heading needs the character's present position.
        if (Named(characterID) is not { } who) return;
        var from = who.GetPosition();
        // The goal is given the character's own height, so the heading is taken on a level line.
        // From height 2, posX 300 and posZ 400 give the goal (3, 2, 4).
        float heading = EventActor.HeadingTo(from, Place(posX, 0, posZ) with { Y = from.Y });
        Queue(who, Turn(heading, turnSpeed, 0, delay));
    }

    /// <param name="delay">In whole seconds, unlike everywhere else.</param>
    internal void _rotate_character(long characterID, long rotateX, long rotateY, long rotateZ, long turnSpeed, long delay) =>
        Queue(Named(characterID), new()
        {
            type = TYPE.ROTATE_XYZ, targetrotate = new(rotateX, rotateY, rotateZ), speed = turnSpeed, delay = delay,
        });

    /// <inheritdoc cref="_rotate_character"/>
    internal void _rotate_character_attime(long characterID, long rotateX, long rotateY, long rotateZ, long time, long delay) =>
        Queue(Named(characterID), new()
        {
            type = TYPE.ROTATE_XYZ_ATTIME,
            targetrotate = new(rotateX, rotateY, rotateZ),
            direction = time * TIME_CORRECT,
            delay = delay,
        });

    /// <summary>
    /// Walking speed is a length per second and is converted like one: speed 150 becomes 1.5 units
    /// a second, and delay 50 becomes half a second.
    /// </summary>
    private static EventActor.ActionData Walk(TYPE type, Vector3 place, long motion, long speed, long delay) => new()
    {
        type = type,
        targetposition = place,
        actionId = (int)motion,
        speed = speed * UNIT_LENGTH,
        delay = delay * TIME_CORRECT,
    };

    /// <summary>
    /// Speed and delay are already converted by the other Walk, so only the distance is scaled
    /// here. The target position stays zero.
    /// </summary>
    private static EventActor.ActionData Walk(TYPE type, long heading, long distance, long motion, long speed, long delay) =>
        Walk(type, default, motion, speed, delay) with { direction = heading, distance = distance * UNIT_LENGTH };

    /// <summary>
    /// Carries only the id of the goal, so the place to walk to is not settled when the command is
    /// given.
    /// </summary>
    private static EventActor.ActionData Towards(long characterID, long distance, long motion, long speed, long delay) =>
        Walk(TYPE.MOVE_TO_CHARA, 0, distance, motion, speed, delay) with { targetCharaIndex = (int)characterID };

    /// <summary>
    /// Unlike in Walk, the speed is not scaled, as it is in degrees: 90 stays 90, while a delay of
    /// 50 becomes 0.5 seconds.
    /// </summary>
    private static EventActor.ActionData Turn(float heading, long speed, long sense, long delay) => new()
    {
        type = TYPE.TURN_DIRECTION, direction = heading, speed = speed, rotDir = (int)sense, delay = delay * TIME_CORRECT,
    };

    /// <summary>
    /// Must replace the type that Turn sets, or the actor would turn to heading 0 instead of to the
    /// character.
    /// </summary>
    private static EventActor.ActionData TurnTo(long characterID, long speed, long sense, long delay) =>
        Turn(0, speed, sense, delay) with { type = TYPE.TURN_TO_CHARA, targetCharaIndex = (int)characterID };
}

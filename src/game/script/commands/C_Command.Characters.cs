/*
 * Script commands that create, place, show, animate and question the characters of an event, whom
 * a script names by character ID. A lookup through Named yields the controller, and where there is
 * none a command does nothing or answers with a fallback such as 0 or -1. Visibility, position and
 * angle are set at once, whereas motions and fades become action records that Queue hands to the
 * controller. Put, Play and Queue take a controller instead of an ID, so the commands that go by
 * handle run through the same code.
 */
namespace Quorel;

/// <content>Who is on stage, where, and what he does there besides walking.</content>
public sealed partial class C_Command
{
    /// <returns>The handle; 0 where characters can't be seen.</returns>
    internal int _character_create(long characterID)
    {
        if (mCharacterManager is null || mBgManager is null) return 0;
        // The background of the moment decides both whether a character can be made and which
        // background ID he is made with, so a script has to change the map before it creates
        // anybody.
        if (mBgManager.GetCharacterActive()) return mCharacterManager.AddCharacter((int)characterID, mBgManager.GetBgId());
        SystemLog.OutputLogWarning("キャラクターを生成出来る背景ではありません");
        return 0;
    }

    internal void _character_release(long characterID) => mCharacterManager?.DeleteCharacter((int)characterID);

    /// <summary>
    /// Looks the number up as a character ID, not as a handle, and gives -1 where nobody answers to
    /// it.
    /// </summary>
    internal int _character_get_myid(long character) => Named(character)?.GetCharacterId() ?? -1;

    /// <summary>
    /// Without a manager the answer is -1, not the 0 by which _character_create reports that it
    /// made nobody.
    /// </summary>
    internal int _character_get_handle(long characterID) => mCharacterManager?.GetIndexByCharacterId((int)characterID) ?? -1;

    internal void _character_put(long characterID, long xpos, long ypos, long zpos, long direction, long actionID, long display) =>
        Put(Named(characterID), Place(xpos, ypos, zpos), direction, actionID, display != 0);

    /// <returns>Whether the character's object is active, be the figure seen or not.</returns>
    internal int _character_display(long characterID, long isVisible)
    {
        var who = Named(characterID);
        // Set before it is read, so the answer below tells the state after the change; a missing
        // character gives 0 as well.
        who?.SetActive(isVisible != 0);
        return who is not null && who.IsActive() ? 1 : 0;
    }

    /// <summary>
    /// The fade borrows fields of the common action record: direction carries the flag in
    /// hundredths (50 becomes 0.5) and speed carries the corrected fade time.
    /// </summary>
    internal void _fadecharacter(long characterID, long flag, long fadeTime) => Queue(Named(characterID), new()
    {
        type = EventActor.ActionData.TYPE.FADE_CHARACTER,
        direction = flag * 0.01f,
        speed = fadeTime * TIME_CORRECT,
    });

    /// <summary>
    /// A missing character counts as standing at the origin, so an answer of 0 doesn't prove that
    /// he exists.
    /// </summary>
    internal int _getcharacterpositionx(long characterID) => Hundredths(PlaceOf(characterID).X);

    internal int _getcharacterpositiony(long characterID) => Hundredths(PlaceOf(characterID).Y);

    internal int _getcharacterpositionz(long characterID) => Hundredths(PlaceOf(characterID).Z);

    internal int _getcharacternodepositionx(long characterID, long node) => Hundredths(PlaceOf(characterID, node).X);

    internal int _getcharacternodepositiony(long characterID, long node) => Hundredths(PlaceOf(characterID, node).Y);

    internal int _getcharacternodepositionz(long characterID, long node) => Hundredths(PlaceOf(characterID, node).Z);

    /// <summary>
    /// Angles are cut to whole numbers towards zero, 89.9 to 89, and unlike positions don't pass
    /// through Hundredths.
    /// </summary>
    internal int _getcharacterrotationx(long characterID) => (int)(Named(characterID)?.GetRotation().X ?? 0);

    internal int _getcharacterrotationy(long characterID) => (int)(Named(characterID)?.GetRotation().Y ?? 0);

    internal int _getcharacterrotationz(long characterID) => (int)(Named(characterID)?.GetRotation().Z ?? 0);

    internal int _get_orge_position_x() => Hundredths(mBgManager?.GetOrgePosition().X ?? 0);

    internal int _get_orge_position_y() => Hundredths(mBgManager?.GetOrgePosition().Y ?? 0);

    internal int _get_orge_position_z() => Hundredths(mBgManager?.GetOrgePosition().Z ?? 0);

    internal void _character_action(long characterID, long actionID, long delay) => Play(Named(characterID), actionID, delay);

    internal void _character_queued_action(long characterID, long actionID) => Named(characterID)?.QueueAction((int)actionID);

    internal int _getcurrent_character_action(long characterID) => Named(characterID)?.GetCurrentAction() ?? -1;

    internal void _character_pause(long characterID) => Named(characterID)?.PauseAction(true);

    internal void _character_continue(long characterID) => Named(characterID)?.PauseAction(false);

    internal void _character_stop(long characterID) => Named(characterID)?.SkipAction();

    internal void _character_clear(long characterID) => Named(characterID)?.ClearAction();

    /// <summary>
    /// A missing character has 0 actions, so a script that waits for the count to reach 0 isn't
    /// held up by him.
    /// </summary>
    internal int _character_get_tasknumber(long characterID) => Named(characterID)?.GetActionCount() ?? 0;

    internal void _character_set_shadow_active(long characterID, long active_flg)
    {
        // The shadow is found by its exact path within the figure; a figure without that path is
        // left as it is.
        if (Named(characterID)?.Object.Find("Reference/Shadow_loc/Shadow") is { } shadow) shadow.IsActive = active_flg != 0;
    }

    /// <param name="shakeType">2 to and fro only, any other in all directions.</param>
    internal void _character_shake(long characterID, long shakeType, long val, long time)
    {
        float reach = val * UNIT_LENGTH;
        // A second reach of 0 is what confines type 2 to one line; with val 0 both are 0.
        Named(characterID)?.SetShake(reach, shakeType == 2 ? 0 : reach, time * TIME_CORRECT);
    }

    internal void _character_stop_shake(long characterID, long time) => Named(characterID)?.StopShake(time * TIME_CORRECT);

    /// <summary>Takes a character of the town over for the script.</summary>
    internal void _character_stop_towncharacter_controller(long characterID)
    {
        // Does nothing in an event scene, or where the town has no anchored object for this ID.
        if (mIsEventScene || mTownCharacterManager?.GetAnchorSceneObject((int)characterID) is not { } character) return;
        // The town's controller is told to wait first, and this holds even if the character turns
        // out to have no event controller.
        character.Get<TownCharacterController>()?.SetStateEventWait();
        if (character.Get<EventCharacterController>() is not { } who) return;
        // The event controller gets the object's present position before it is enabled, so that it
        // starts from where the character stands; clearing the actions then leaves it nothing from
        // earlier use.
        who.SetPosition(character.Position.X, character.Position.Y, character.Position.Z);
        who.SetIsUpdate(true);
        who.Enabled = true;
        who.ClearAction();
    }

    internal void _ogre_apper_animation() => mBgManager?.OrgeApperAnimation();

    internal void _ogre_change_land_animation() => mBgManager?.OrgeChangeLandAnimation();

    internal void _sanctuary_character_talk_start() => mBgManager?.SanctuaryCharacterTalkStart();

    internal void _sanctuary_character_talk_end() => mBgManager?.SanctuaryCharacterTalkEnd();

    /// <summary>
    /// The one lookup by ID behind these commands. It may give null, which callers have to handle
    /// by a null-conditional call or by passing it to Put, Play or Queue.
    /// </summary>
    private EventCharacterController? Named(long characterID) => GetEventCharacterController((int)characterID);

    private Vector3 PlaceOf(long characterID) => Named(characterID)?.GetPosition() ?? Vector3.Zero;

    /// <summary>
    /// Falls back to the origin if the character, his node data or the node itself is missing.
    /// </summary>
    private Vector3 PlaceOf(long characterID, long node) =>
        Named(characterID)?.Object.Get<ActionNodesData>()?.GetNode((int)node)?.Position ?? Vector3.Zero;

    private static void Put(EventCharacterController? who, Vector3 place, long direction, long actionID, bool isShown)
    {
        if (who is null) return;
        // These three take effect directly, while the motion below only joins the character's
        // actions, without delay. The direction is passed on unscaled, unlike the position, which
        // Place has already converted.
        who.SetActive(isShown);
        who.SetPosition(place.X, place.Y, place.Z);
        who.SetAngle(direction);
        Play(who, actionID, 0);
    }

    private static void Play(EventCharacterController? who, long actionID, long delay) => Queue(who, new()
    {
        type = EventActor.ActionData.TYPE.PLAY_MOTION,
        actionId = (int)actionID,
        delay = delay * TIME_CORRECT,
    });

    /// <summary>
    /// Takes the base type EventActor, so that the controllers of effects can be given actions just
    /// as those of characters; null drops the action.
    /// </summary>
    private static void Queue(EventActor? who, EventActor.ActionData action) => who?.AddAction(action);
}

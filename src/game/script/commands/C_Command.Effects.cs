/*
 * Script commands that start effects on a character, at a place or before the camera, and then
 * size, move or stop them. PlayEffect finds the resource path, starts the effect and gives its
 * object and its number; the command then sets parent and position and returns the number to the
 * script. Later commands turn that number back into the object through EffectOf. Movement runs
 * through the EventEffectController that PlayEffect attaches, by the same queue of actions that
 * characters use.
 */
namespace Quorel;

/// <content>Effects. Each that plays has a number, by which it can be moved, sized and stopped; -1 stands for none.</content>
public sealed partial class C_Command
{
    internal int _effect_show_on(long effectID, long characterID) => ShowOn(effectID, Named(characterID)?.Object);

    internal int _effect_scaled_show_on(long effectID, long scale, long characterID, long charaNode)
    {
        // The character is tested first, and the test stops there if he is missing, so no effect
        // is started that would have nobody to belong to.
        if (Named(characterID) is not { } who || PlayEffect(effectID, out int number) is not { } effect) return -1;
        if (who.Object.Get<ActionNodesData>()?.GetNode((int)charaNode) is { } node) effect.SetParent(node, keepWorld: true);
        effect.LocalPosition = Vector3.Zero;
        return Scaled(number, scale);
    }

    internal int _effect_show_at(long effectID, long xpos, long ypos, long zpos)
    {
        if (PlayEffect(effectID, out int number) is not { } effect) return -1;
        effect.LocalPosition = Place(xpos, ypos, zpos);
        return number;
    }

    internal int _effect_scaled_show_at(long effectID, long scale, long xpos, long ypos, long zpos) =>
        Scaled(_effect_show_at(effectID, xpos, ypos, zpos), scale);

    internal int _effect_scaled_show_screen(long effectID, long scale) => Scaled(_effect_show_screen(effectID), scale);

    /// <summary>Hangs before the camera, the nearer the wider that sees, so that it always covers as much of the screen.</summary>
    internal int _effect_show_screen(long effectID)
    {
        // The camera is tested before anything is played, for the same reason as the character
        // above.
        if (Camera.Main is not { } camera || PlayEffect(effectID, out int number) is not { } effect) return -1;
        float zoom = mCameraController?.GetFieldOfView() ?? camera.FieldOfView;
        effect.SetParent(camera.Object);
        effect.LocalAngles = new(0, 180, 0);
        // A view of 7 gives a distance of 45, one of 17 gives 32 and one of 30 gives 15.1. The
        // result is positive only below about 41.6. It is worked out once, so a later zoom doesn't
        // move the effect.
        effect.LocalPosition = new(0, 0, (zoom - 7) * -1.3f + 45);
        return number;
    }

    internal void _effect_stop(long effect_number) => EffectManager.Stop((int)effect_number);

    internal void _effect_set_scale(long effect_number, long scale)
    {
        // Scale is in percent and replaces the earlier one instead of multiplying it: 150 gives
        // 1.5, and 100 after that gives 1 again.
        if (EffectOf(effect_number) is { } effect) effect.LocalScale = new(scale * 0.01f);
    }

    internal void _effect_move_to_position(long effect, long xpos, long ypos, long zpos, long speed, long delay) =>
        MoveEffect(EffectOf(effect), Place(xpos, ypos, zpos), speed, delay);

    /// <summary>Moves the eldest effect of its kind.</summary>
    internal void _effect_move_id_position(long effectID, long xpos, long ypos, long zpos, long speed, long delay) =>
        MoveEffect(
            EffectManager.GetEffectForFilePath(CEffectResourceData.GetData((int)effectID).mResourcePath),
            Place(xpos, ypos, zpos), speed, delay);

    // Effects end by themselves; these two change nothing.
    internal void _fadeouteffect(long effect) { }

    internal void _fadeouteffectid(long effectID) { }

    private static int ShowOn(long effectID, SceneObject? who)
    {
        if (who is null || PlayEffect(effectID, out int number) is not { } effect) return -1;
        // The parent has to come first: the zero below is measured from it, and keepWorld would
        // otherwise hold the effect at its old place in the world.
        effect.SetParent(who, keepWorld: true);
        effect.LocalPosition = Vector3.Zero;
        return number;
    }

    private static SceneObject? PlayEffect(long effectID, out int number)
    {
        var effect = EffectManager.Play(CEffectResourceData.GetData((int)effectID).mResourcePath, null, out number);
        // MoveEffect needs this controller and drops the move without it. GetOrAdd keeps an object
        // that already has one from getting a second.
        effect?.GetOrAdd<EventEffectController>();
        return effect;
    }

    private static SceneObject? EffectOf(long number) => EffectManager.GetListForIndex((int)number)?.mEffect;

    private int Scaled(int number, long scale)
    {
        // Lets -1 through untouched, so a scaled command can wrap one that failed and still report
        // the failure.
        if (number >= 0) _effect_set_scale(number, scale);
        return number;
    }

    /// <summary>
    /// Passes -1 where the commands for characters pass the ID of a motion. An effect that is gone
    /// or has no controller becomes null, and Queue ignores it.
    /// </summary>
    private static void MoveEffect(SceneObject? effect, Vector3 place, long speed, long delay) =>
        Queue(effect?.Get<EventEffectController>(), Walk(EventActor.ActionData.TYPE.MOVE_LOCATION, place, -1, speed, delay));
}

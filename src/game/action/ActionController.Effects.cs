using System.Runtime.InteropServices;

namespace Quorel;

/// <summary>The effects that an action shows on its character and on its targets.</summary>
public sealed partial class ActionController
{
    private readonly List<ActionControllerEffect> effectList = [];

    /// <summary>Stops the looping effects of the running action; the others run out by themselves.</summary>
    public void StopEffectAll()
    {
        foreach (var effect in effectList) effect.Stop();
        effectList.Clear();
    }

    /// <summary>Shows an effect on a target, turned like the target.</summary>
    public void ActionDrawEffect(in ActionEffectState data, SceneObject target)
    {
        // One that loops is stopped at once and only plays out.
        if (Spawn(EffectManager.PathOf(data.effectId), data.isUseLayer ? data.layer : -1, endTime: 0) is not { } effect) return;
        SetLook(effect, data.startSize, data.animationSpeed, data.colorUse, data.colorNum);
        effect.mEffect.LocalScale = new(data.startSize);
        Place(effect.mEffect, target, data.attach, data.pos, data.rot, turns: true);
    }

    /// <summary>Shows what comes with a status that targets get.</summary>
    public void ActionDrawEffect(ActionAddStatusData data, SceneObject target) => DrawMoment(data, [target]);

    /// <inheritdoc cref="ActionDrawEffect(ActionAddStatusData, SceneObject)"/>
    public void ActionDrawEffect(ActionAddStatusData data, SceneObject[] target) => DrawMoment(data, target);

    /// <inheritdoc cref="ActionDrawEffect(ActionAddStatusData, SceneObject)"/>
    public void ActionDrawEffect(ActionAddStatusData data, List<SceneObject> target) =>
        DrawMoment(data, CollectionsMarshal.AsSpan(target));

    /// <summary>Shows effects and sound of a moment on targets. An effect that can't be shown takes the rest with it.</summary>
    private void DrawMoment(ActionMoment moment, ReadOnlySpan<SceneObject> targets)
    {
        if (moment.isSpEffect && !DrawOnAll(moment.FirstEffect, targets)) return;
        if (moment.isSpEffect_2 && !DrawOnAll(moment.SecondEffect, targets)) return;
        if (moment.isSpSe) ActionPlaySe(moment.sePath);
    }

    private bool DrawOnAll(in ActionEffectState effect, ReadOnlySpan<SceneObject> targets)
    {
        if (effect.effectId < 1 || effectSuppressionLevel > 0) return false;
        if (!EffectResourceManager.isLoadEnd()) return true;
        foreach (var target in targets)
        {
            if (target.Exists()) ActionDrawEffect(effect, target);
        }
        return !targets.IsEmpty;
    }

    /// <returns>Whether the effect has had its turn; else it is tried again with the next step.</returns>
    private bool DrawEffect(ActionFileData effect)
    {
        if (!EffectResourceManager.isLoadEnd()) return false;
        if (effect.isMyself)
        {
            DrawEffect(effect, Object);
            return true;
        }
        foreach (var target in targetObjList)
        {
            if (target.Exists()) DrawEffect(effect, target);
        }
        return targetObjList.Count > 0;
    }

    private void DrawEffect(ActionFileData data, SceneObject owner)
    {
        int layer = data.isUseLayer ? data.layer : -1;
        if (Spawn(EffectManager.PathOf(data.id), layer, data.endTime, data) is not { } effect) return;
        // A large character has large effects.
        float size = Object.LocalScale.X;
        SetLook(effect, size * data.startSize, data.animationSpeed, data.colorUse, data.colorNum);
        var item = effect.mEffect;
        Vector3 shift = new(data.pos_x, data.pos_y, data.pos_z), angles = new(data.rot_x, data.rot_y, data.rot_z);
        if (data.isFollowParent)
        {
            var node = NodeOf(owner, data.flag) ?? owner;
            // The node has its character's size already.
            float left = node.WorldScale.X is var own && own != 0 ? size / own : 1;
            item.SetParent(node);
            item.LocalPosition = shift * left;
            item.LocalAngles = angles;
            item.LocalScale = new(data.startSize * left);
            return;
        }
        item.LocalScale = new(data.startSize * size);
        Place(item, owner, data.flag, shift * size, angles, turns: !data.ignoreNodeRotate);
    }

    private EffectManager.EffectData? Spawn(string? path, int layer, float endTime, ActionFileData? source = null)
    {
        if (string.IsNullOrEmpty(path) || EffectManager.PlayForAction(path, layer) is not { } effect) return null;
        effectList.Add(new(effect, endTime, source));
        return effect;
    }

    private static SceneObject? NodeOf(SceneObject target, int node) => target.Get<ActionNodesData>()?.GetNode(node);

    private static void SetLook(EffectManager.EffectData effect, float size, float speed, bool isTinted, int colour)
    {
        if (effect.Scaling is not { } scaling) return;
        scaling.setStartSize(size);
        scaling.setAnimationSpeed(speed);
        var tint = isTinted ? CEffectColorData.GetData(colour) : default;
        scaling.setStartColor(tint.mRed / 255f, tint.mGreen / 255f, tint.mBlue / 255f, isTinted);
    }

    /// <summary>Puts an effect at a node of an object, where it stays; without the node, at the object itself.</summary>
    /// <param name="turns">Shift and effect turn with the object.</param>
    private static void Place(SceneObject effect, SceneObject owner, int node, Vector3 shift, Vector3 angles, bool turns)
    {
        var place = NodeOf(owner, node);
        if (place is not null && turns)
        {
            shift = Vector3.Transform(shift, owner.Rotation);
            angles += owner.WorldAngles;
        }
        effect.LocalPosition = (place ?? owner).Position + shift;
        effect.LocalAngles = angles;
    }

    /// <summary>Takes away what is over and ends what has played long enough.</summary>
    private void StopEndedEffects()
    {
        int left = 0;
        foreach (ref var effect in CollectionsMarshal.AsSpan(effectList))
        {
            if (!effect.IsThere) continue;
            if (effect.EndTime >= 0 && elapsedTime >= effect.EndTime) effect.Stop();
            effectList[left++] = effect;
        }
        CollectionsMarshal.SetCount(effectList, left);
    }

    /// <summary>In another round, what has no end of its own plays on instead of beginning anew.</summary>
    private void KeepEndlessEffects()
    {
        foreach (ref var effect in CollectionsMarshal.AsSpan(effectList))
        {
            if (effect is { IsThere: true, IsEndless: true }) effect.Source!.played = true;
        }
    }

    /// <summary>An effect that this character's action has started.</summary>
    /// <param name="effect">May meanwhile play for somebody else.</param>
    /// <param name="endTime">When one that loops is stopped, on the action's clock; below 0 with the action.</param>
    /// <param name="source">What the action says of it; none for the effects of hits.</param>
    private struct ActionControllerEffect(EffectManager.EffectData effect, float endTime, ActionFileData? source)
    {
        private readonly int index = effect.mIndex;
        private bool isStop;

        public readonly float EndTime => endTime;

        public readonly ActionFileData? Source => source;

        public readonly bool IsEndless => endTime < 0 && source is not null && effect.mParticle.Loops;

        public readonly bool IsThere => effect.mIndex == index && effect.mEffect.Exists();

        public void Stop()
        {
            if (isStop || !IsThere || !effect.mParticle.Loops) return;
            isStop = true;
            EffectManager.Stop(index);
        }
    }
}

using System.Globalization;

namespace Quorel.Content;

/// <summary>Makes of an authored action the record that the game plays.</summary>
internal sealed class ActionWriter(ActionNames names, SourceTree sources)
{
    private static readonly string[] nodes = [.. Enum.GetNames<ActionNodesData.ACT_EFF_POS>().Select(static n => n["ACT_EFF_POS_".Length..])];

    /// <exception cref="FormatException">Something in it leads nowhere.</exception>
    public ActionTimeData Write(ActionSource source, string name)
    {
        var action = new ActionTimeData { name = name, isLoop = source.Loops, cancellationTime = source.Free };
        if (source.Clips.Length > 0) action.type = names.TypeOf(PathOfClip(source.Clips[0].Play));
        foreach (var clip in source.Clips) AddClip(action, clip);
        foreach (var effect in source.Effects) AddEffect(action, effect);
        foreach (var sound in source.Sounds) AddSound(action, sound);
        foreach (var hit in source.Hits) AddHit(action, hit);
        foreach (var lens in source.Camera) AddLens(action, lens);
        action.collisionData.Sort(static (a, b) => a.targetTime.CompareTo(b.targetTime));
        action.actionLength = source.Length ?? action.animationLength;
        if (action.actionLength <= 0) throw new FormatException("an action without clips needs a length");
        float last = action.collisionData.Select(static h => h.targetTime).DefaultIfEmpty().Max();
        return last <= action.actionLength ? action : throw new FormatException($"a hit at {last} comes after the end");
    }

    private static string PathOfClip(string name) => "models/" + name;

    private void AddClip(ActionTimeData action, ActionSource.Clip clip)
    {
        string path = PathOfClip(clip.Play);
        int id = names.Clip(path, action.type);
        float length = MotionClip.Read(path, sources.Text(path + ".clip.xml")).Length;
        foreach (float moment in clip.At.Seconds)
        {
            action.animationDataAdd();
            var data = action.animationData[^1];
            (data.targetTime, data.path, data.id, data.isLoop, data.endTime) = (moment, path, id, clip.Loops, clip.Until);
            action.animationLength = MathF.Max(action.animationLength, moment + length);
        }
    }

    private void AddEffect(ActionTimeData action, ActionSource.Effect effect)
    {
        string path = "Effect/" + effect.Show;
        int id = names.Effect(path);
        foreach (float moment in effect.At.Seconds)
        {
            action.effectDataAdd();
            var data = action.effectFileData[^1];
            (data.targetTime, data.path, data.id, data.endTime) = (moment, path, id, effect.Until);
            data.flag = NodeOf(effect.On);
            (data.pos_x, data.pos_y, data.pos_z) = Three(effect.Shift);
            (data.rot_x, data.rot_y, data.rot_z) = Three(effect.Turn);
            (data.startSize, data.animationSpeed) = (effect.Size, effect.Speed);
            (data.isFollowParent, data.ignoreNodeRotate, data.isMyself) = (effect.Follows, effect.Level, !effect.OnTargets);
            (data.colorUse, data.colorNum) = ColourOf(effect.Tint);
        }
    }

    private void AddSound(ActionTimeData action, ActionSource.Sound sound)
    {
        string path = "sounds/" + sound.Play;
        foreach (float moment in sound.At.Seconds)
        {
            action.seDataAdd();
            var data = action.seFileData[^1];
            (data.targetTime, data.path, data.id) = (moment, path, names.Sound(path));
        }
    }

    private void AddHit(ActionTimeData action, ActionSource.Hit hit)
    {
        foreach (float moment in hit.At.Seconds)
        {
            action.collisionDataAdd();
            var data = action.collisionData[^1];
            data.targetTime = moment;
            if (hit.Show is not null)
            {
                data.isSpEffect = true;
                data.effectPath = "Effect/" + hit.Show;
                data.effectId = names.Effect(data.effectPath);
                data.attach = NodeOf(hit.On);
                (data.pos_x, data.pos_y, data.pos_z) = Three(hit.Shift);
                (data.rot_x, data.rot_y, data.rot_z) = Three(hit.Turn);
                (data.startSize, data.animationSpeed) = (hit.Size, hit.Speed);
                (data.colorUse, data.colorNum) = ColourOf(hit.Tint);
            }
            if (hit.Play is null) continue;
            data.isSpSe = true;
            data.sePath = "sounds/" + hit.Play;
            data.seId = names.Sound(data.sePath);
        }
    }

    private static void AddLens(ActionTimeData action, ActionSource.Lens lens)
    {
        action.cameraDataAdd();
        var data = action.cameraData[^1];
        data.targetTime = data.fovTargetTime = lens.At;
        data.endTime = lens.Until;
        (data.pos_x, data.pos_y, data.pos_z) = Three(lens.Shake);
        (data.rot_x, data.rot_y, data.rot_z) = Three(lens.Turn);
        data.AttenuationPos = data.AttenuationRot = lens.Calms;
        data.fovUse = lens.View > 0;
        data.fov = lens.View;
        (data.fovApproach, data.fovKeep, data.fovReturn) = Three(lens.Seconds);
    }

    private (bool, int) ColourOf(string? name) => name is null ? (false, 0) : (true, names.Colour(name));

    private static int NodeOf(string name)
    {
        int node = Array.FindIndex(nodes, n => n.Equals(name, StringComparison.OrdinalIgnoreCase));
        return node >= 0 && node < (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_NUM
            ? node : throw new FormatException($"there is no node \"{name}\"");
    }

    private static (float, float, float) Three(float[] numbers) => numbers is [var x, var y, var z]
        ? (x, y, z) : throw new FormatException(string.Create(CultureInfo.InvariantCulture, $"expected three numbers, not {numbers.Length}"));
}

/*
 * Translates an authored action into the flat lists of timed entries that the game's record holds.
 * Write goes through the clips first, since they settle the action's type and length, then through
 * effects, sounds, moments on the targets and the camera. Each Add method makes one entry for
 * every second at which its thing happens, and hits, statuses and uniques share Describe for what
 * they have in common. Names are turned into table keys on the way, and one that leads nowhere
 * ends the whole action with a FormatException.
 */
using System.Globalization;

namespace Quorel.Content;

/// <summary>Makes of an authored action the record that the game plays.</summary>
internal sealed class ActionWriter(ActionNames names, SourceTree sources)
{
    /// <summary>
    /// NodeOf returns an index into this array as the node's number. GetNames sorts by value, so
    /// that holds only while the enum's values run from 0 without gaps or doubles.
    /// </summary>
    private static readonly string[] nodes =
        [.. Enum.GetNames<ActionNodesData.ACT_EFF_POS>().Select(static n => n["ACT_EFF_POS_".Length..])];

    /// <exception cref="FormatException">Something in it leads nowhere.</exception>
    public ActionTimeData Write(ActionSource source, string name)
    {
        var action = new ActionTimeData { name = name, isLoop = source.Loops, cancellationTime = source.Free };
        // This has to come before AddClip, which looks clips up in the table of this type alone.
        // The first clip decides, so a later one that is missing from that table is a fault.
        if (source.Clips.Length > 0) action.type = names.TypeOf(PathOfClip(source.Clips[0].Play));
        foreach (var clip in source.Clips) AddClip(action, clip);
        foreach (var effect in source.Effects) AddEffect(action, effect);
        foreach (var sound in source.Sounds) AddSound(action, sound);
        foreach (var hit in source.Hits) AddHit(action, hit);
        foreach (var status in source.Statuses) AddStatus(action, status);
        foreach (var unique in source.Uniques) AddUnique(action, unique);
        foreach (var lens in source.Camera) AddLens(action, lens);
        if (source.Flight is not null) AddFlight(action, PathOfClip(source.Flight), source.FlightFree);
        // Hits may be authored in any order, but are stored by time. The sort isn't stable, so
        // hits at the same second can change places. The other lists keep the order of the source.
        action.collisionData.Sort(static (a, b) => a.targetTime.CompareTo(b.targetTime));
        // An authored length wins even where it is shorter than the clips.
        action.actionLength = source.Length ?? action.animationLength;
        if (action.actionLength <= 0) throw new FormatException("an action without clips needs a length");
        // Without hits this is 0, which always passes. A hit exactly at the end is still allowed.
        float last = action.collisionData.Select(static h => h.targetTime).DefaultIfEmpty().Max();
        return last <= action.actionLength ? action : throw new FormatException($"a hit at {last} comes after the end");
    }

    private static string PathOfClip(string name) => "models/" + name;

    /// <summary>
    /// Reading the clip's file through the sources also makes it count for this item, so that a
    /// changed clip has its actions built again.
    /// </summary>
    private void AddClip(ActionTimeData action, ActionSource.Clip clip)
    {
        string path = PathOfClip(clip.Play);
        int id = names.Clip(path, action.type);
        float length = MotionClip.Read(path, sources.Text(path + ".clip.xml")).Length;
        foreach (float moment in clip.At.Seconds)
        {
            // The new entry is expected at the end of the list, where the next line picks it up to
            // fill it in. The other Add methods rely on the same.
            action.animationDataAdd();
            var data = action.animationData[^1];
            (data.targetTime, data.path, data.id, data.isLoop, data.endTime) = (moment, path, id, clip.Loops, clip.Until);
            // The latest end counts: a clip of 1.2 seconds that starts at 0 and at 1 gives 2.2. A
            // looping clip counts with a single pass, and its Until plays no part.
            action.animationLength = MathF.Max(action.animationLength, moment + length);
        }
    }

    /// <summary>
    /// The effect is looked up once, as all its entries differ only in their time. A group number
    /// of 0 is a real group, which is why isRandom, and not the number, tells whether there is one.
    /// </summary>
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
            (data.isUseLayer, data.layer) = LayerOf(effect.Layer);
            (data.isRandom, data.randomGroup) = (effect.OneOf is not null, effect.OneOf ?? 0);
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
            (data.isRandom, data.randomGroup) = (sound.OneOf is not null, sound.OneOf ?? 0);
        }
    }

    private void AddHit(ActionTimeData action, ActionSource.Hit hit)
    {
        foreach (float moment in hit.At.Seconds)
        {
            action.collisionDataAdd();
            var data = action.collisionData[^1];
            Describe(data, hit, moment);
            (data.isDamageMotion, data.isAddStatus) = (hit.Hurts, hit.ShowsStatuses);
        }
    }

    private void AddStatus(ActionTimeData action, ActionSource.Status status)
    {
        foreach (float moment in status.At.Seconds)
        {
            action.addStatusDataAdd();
            Describe(action.addStatusData[^1], status, moment);
            action.addStatusData[^1].statusID = status.Id;
        }
    }

    private void AddUnique(ActionTimeData action, ActionSource.Unique unique)
    {
        foreach (float moment in unique.At.Seconds)
        {
            action.uniqueEffectDataAdd();
            Describe(action.uniqueEffectData[^1], unique, moment);
            action.uniqueEffectData[^1].targetType = unique.Target;
        }
    }

    /// <summary>
    /// Fills in what hits, statuses and uniques share. Parts that the source leaves out keep the
    /// record's own defaults, with their flags untouched. The second effect doesn't depend on the
    /// first, so a moment may have Also without a Show.
    /// </summary>
    private void Describe(ActionMoment data, ActionSource.Moment source, float moment)
    {
        data.targetTime = moment;
        if (source.Show is not null)
            (data.isSpEffect, data.effectPath, data.FirstEffect) = (true, "Effect/" + source.Show, EffectOf(source));
        if (source.Also is { } also)
            (data.isSpEffect_2, data.effectPath_2, data.SecondEffect) = (true, "Effect/" + also.Show, EffectOf(also));
        if (source.Play is null) return;
        data.isSpSe = true;
        data.sePath = "sounds/" + source.Play;
        data.seId = names.Sound(data.sePath);
    }

    /// <summary>
    /// The same settings as in AddEffect, but gathered in one state object, because a moment
    /// carries up to two effects.
    /// </summary>
    private ActionEffectState EffectOf(ActionSource.Sight sight)
    {
        var (isTinted, colour) = ColourOf(sight.Tint);
        var (hasLayer, layer) = LayerOf(sight.Layer);
        return new()
        {
            effectId = names.Effect("Effect/" + sight.Show),
            attach = NodeOf(sight.On),
            pos = VectorOf(sight.Shift),
            rot = VectorOf(sight.Turn),
            startSize = sight.Size,
            animationSpeed = sight.Speed,
            isUseLayer = hasLayer,
            layer = layer,
            colorUse = isTinted,
            colorNum = colour,
        };
    }

    /// <summary>
    /// The clip only has to exist. Its length isn't read and adds nothing to the action's, so an
    /// action with a flight but no clips must state a length.
    /// </summary>
    private void AddFlight(ActionTimeData action, string path, float free)
    {
        if (!sources.Exists(path + ".clip.xml")) throw new FormatException($"there is no clip \"{path}\"");
        (action.camAnimUse, action.camAnimPath, action.camEndTime) = (true, path, free);
    }

    private static void AddLens(ActionTimeData action, ActionSource.Lens lens)
    {
        action.cameraDataAdd();
        var data = action.cameraData[^1];
        // Shake, view and slide all start at the lens's one time. To start them apart, the source
        // needs several lenses.
        data.targetTime = data.fovTargetTime = data.coordinateTargetTime = lens.At;
        data.endTime = lens.Until;
        (data.pos_x, data.pos_y, data.pos_z) = Three(lens.Shake);
        (data.rot_x, data.rot_y, data.rot_z) = Three(lens.Turn);
        data.AttenuationPos = data.AttenuationRot = lens.Calms;
        // A view of 0, the default, leaves the angle of view alone.
        data.fovUse = lens.View > 0;
        data.fov = lens.View;
        (data.fovApproach, data.fovKeep, data.fovReturn) = Three(lens.Seconds);
        // ToSelf without a Slide still counts as a slide, by 0, 0, 0 from the character's place.
        // View and slide take their seconds from the same three numbers.
        if (lens.Slide is null && !lens.ToSelf) return;
        (data.coordinateUse, data.isOwnFocus) = (true, lens.ToSelf);
        (data.coordinatePos_x, data.coordinatePos_y, data.coordinatePos_z) = Three(lens.Slide ?? [0, 0, 0]);
        (data.coordinateApproach, data.coordinateKeep, data.coordinateReturn) = Three(lens.Seconds);
    }

    /// <summary>
    /// Without a name the flag stays false and the effect keeps its own layer. A negative number
    /// means that the name is unknown.
    /// </summary>
    private static (bool, int) LayerOf(string? name) => name is null ? (false, 0)
        : Layers.Number(name) is >= 0 and int layer ? (true, layer) : throw new FormatException($"there is no layer \"{name}\"");

    private (bool, int) ColourOf(string? name) => name is null ? (false, 0) : (true, names.Colour(name));

    /// <summary>
    /// Case doesn't matter, so "middle" finds the same node as "Middle". ACT_EFF_POS_NUM marks the
    /// end of the usable nodes: its own name is in the array too, and the upper bound turns it
    /// away.
    /// </summary>
    private static int NodeOf(string name)
    {
        int node = Array.FindIndex(nodes, n => n.Equals(name, StringComparison.OrdinalIgnoreCase));
        return node >= 0 && node < (int)ActionNodesData.ACT_EFF_POS.ACT_EFF_POS_NUM
            ? node : throw new FormatException($"there is no node \"{name}\"");
    }

    private static Vector3 VectorOf(float[] numbers)
    {
        var (x, y, z) = Three(numbers);
        return new(x, y, z);
    }

    /// <summary>
    /// Shifts, turns, shakes, slides and a lens's seconds all pass through here, so each must have
    /// exactly three numbers, even where one of them is 0.
    /// </summary>
    private static (float, float, float) Three(float[] numbers) => numbers is [var x, var y, var z]
        ? (x, y, z)
        : throw new FormatException(string.Create(CultureInfo.InvariantCulture, $"expected three numbers, not {numbers.Length}"));
}

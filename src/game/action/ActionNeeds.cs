/*
 * Walks an action's data once, in the constructor, and turns the numbers found there into resource
 * paths. The direct lists, the moments of hits, statuses and unique effects, and the camera's clip
 * all end in Add, which alone decides what enters Paths. The list keeps the order in which paths
 * were first met.
 */
namespace Quorel;

/// <summary>Collects what must be loaded before an action can be played. A number that leads nowhere is told once and left out.</summary>
internal sealed class ActionNeeds
{
    private readonly string action;

    public ActionNeeds(ActionTimeData data, string action)
    {
        this.action = action;
        // A list whose number is 0 takes no part.
        if (data.animationDataCnt > 0)
        {
            foreach (var clip in data.animationData) Add(Kind.Clip, ActionManager.MotionPath(clip.id, data.type), clip.id);
        }
        if (data.effectFileDataCnt > 0)
        {
            foreach (var effect in data.effectFileData) AddEffect(effect.id);
        }
        if (data.seFileDataCnt > 0)
        {
            foreach (var sound in data.seFileData) AddSound(sound.id);
        }
        if (data.collisionDataCnt > 0) AddMoments(data.collisionData);
        if (data.addStatusDataCnt > 0) AddMoments(data.addStatusData);
        if (data.uniqueEffectDataCnt > 0) AddMoments(data.uniqueEffectData);
        // The camera's clip brings its own path; its number serves only the message when that path
        // is empty.
        if (data.camAnimUse) Add(Kind.Clip, data.camAnimPath, data.camAnimId);
    }

    public enum Kind { Clip, Effect, Sound }

    public List<(Kind Kind, string Path)> Paths { get; } = [];

    private void AddMoments(IEnumerable<ActionMoment> moments)
    {
        foreach (var moment in moments)
        {
            // A number behind an unset flag loads nothing and raises no message.
            if (moment.isSpEffect) AddEffect(moment.effectId);
            if (moment.isSpEffect_2) AddEffect(moment.effectId_2);
            if (moment.isSpSe) AddSound(moment.seId);
        }
    }

    private void AddEffect(int id) => Add(Kind.Effect, CEffectResourceData.GetData(id).mResourcePath, id);

    private void AddSound(int id) => Add(Kind.Sound, CSoundSeResourceData.GetData(id).mResourcePath, id);

    private void Add(Kind kind, string? path, int id)
    {
        // Kind and path are compared together: two effects with one path give one entry, a clip
        // and an effect with one path give two.
        if (string.IsNullOrEmpty(path)) Log.ErrorOnce($"The action {action} names {kind} {id}, which has no path.");
        else if (!Paths.Contains((kind, path))) Paths.Add((kind, path));
    }
}

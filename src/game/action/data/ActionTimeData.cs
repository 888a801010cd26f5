namespace Quorel;

/// <summary>
/// One performance of a character on a time line: clips, effects, sounds, hits, statuses, camera work. Times are seconds from
/// its beginning. Whoever plays it marks in it what has had its turn, so every character plays a copy of its own.
/// </summary>
[SavedRecord]
public sealed partial class ActionTimeData
{
    public const int nowVersion = 100;

    public int version = nowVersion;
    public int nationId;

    /// <summary>Whose clips it plays: 0 people's, 1 monsters', 2 trees'.</summary>
    public int type;

    public int modelId;

    /// <summary>Where it ends or begins again.</summary>
    public float actionLength;

    public float time;
    public bool isLoop;

    /// <summary>Lengths of the lists. What a list holds is only loaded when its number is above 0.</summary>
    public short animationDataCnt, effectFileDataCnt, seFileDataCnt, collisionDataCnt, addStatusDataCnt, cameraDataCnt,
        timeControllDataCnt, uniqueEffectDataCnt;

    public string name = "ActionData";
    public float animationLength;
    public bool isEndTimeIdentity = true;

    /// <summary>From here on the character may begin something else; 0 for never.</summary>
    public float cancellationTime;

    public bool isCancellationTimeIdentity = true;
    public bool isUseUniqueEffectData;

    public List<ActionFileDataLight> animationData = [];
    public List<ActionFileData> effectFileData = [];
    public List<ActionFileDataLight> seFileData = [];
    public List<ActionCollisionData> collisionData = [];
    public List<ActionAddStatusData> addStatusData = [];
    public List<ActionCameraShakeData> cameraData = [];
    public List<ActionTimeControllData> timeControllData = [];
    public List<ActionUniqueEffectData> uniqueEffectData = [];

    /// <summary>The clip by which the camera flies along.</summary>
    public string camAnimPath = "";

    public int camAnimId;
    public bool camAnimUse;
    public bool camAnimPlayed;

    /// <summary>From here on the camera may be taken away; 0 for never.</summary>
    public float camEndTime;

    /// <summary>A copy that shares nothing with this one.</summary>
    public ActionTimeData Clone()
    {
        var copy = (ActionTimeData)MemberwiseClone();
        copy.animationData = animationData.ConvertAll(static d => d.Clone());
        copy.effectFileData = effectFileData.ConvertAll(static d => d.Clone());
        copy.seFileData = seFileData.ConvertAll(static d => d.Clone());
        copy.collisionData = collisionData.ConvertAll(static d => d.Clone());
        copy.addStatusData = addStatusData.ConvertAll(static d => d.Clone());
        copy.cameraData = cameraData.ConvertAll(static d => d.Clone());
        copy.timeControllData = timeControllData.ConvertAll(static d => d.Clone());
        copy.uniqueEffectData = uniqueEffectData.ConvertAll(static d => d.Clone());
        return copy;
    }
}

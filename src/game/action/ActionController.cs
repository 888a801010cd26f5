using System.Runtime.InteropServices;

namespace Quorel;

/// <summary>
/// Plays actions on its character: clips, effects, sounds, hits and camera work on one time line. The character's logic
/// registers actions under names, starts one, gives it its targets, and asks in every frame whether it has ended and what has
/// hit.
/// </summary>
public sealed partial class ActionController : Component
{
    /// <summary>Seconds by which an action ends early, so that no frame is shown in which nothing moves.</summary>
    private const float ACT_SHORTCUT_TIME = 0.03f;

    private readonly List<ActionCollisionData> mListCollisionData = [];
    private readonly List<ActionAddStatusData> mListAddStatusData = [];
    private readonly List<ActionUniqueEffectData> uniqueEffectData = [];
    private readonly List<SceneObject> targetObjList = [];
    private readonly List<SceneObject> uniqueEffectTargetObjList = [];
    private readonly List<bool> mListMiss = [];
    private readonly List<int> seList = [];

    private Dictionary<string, ActionTimeData> mDictionaryActionData = [];
    private ClipPlayer? animation;
    private ActionNodesData nodes = null!;
    private CameraShake? camShake;
    private CameraAnimationTracking? mainCamAnim;
    private CameraAnimation? camAnim;

    private ACTION_PROC_STATE mProcessState;
    private string? mActionNameNow, mActionNameBefore;
    private string? playingAnimation = "";
    private float elapsedTime;
    private int uniqueEffectCount, randomEffectNum, effectSuppressionLevel;
    private bool mIsPause, mIsActionEnd, mIsActionCancellation, isCameraCancellation;
    private bool isSePlayTiming, isActionEvent, isShakeUser;

    public enum ACTION_PROC_STATE
    {
        ACTION_STATE_IDLE,
        ACTION_STATE_MAIN,
        ACTION_STATE_NUM,
    }

    /// <summary>Game time of the latest step, 0 after <see cref="Init"/>: tells whether there has been one since.</summary>
    public float nowTime { get; private set; }

    private ActionTimeData? Current =>
        mActionNameNow is not null && mDictionaryActionData.TryGetValue(mActionNameNow, out var data) ? data : null;

    /// <summary>Back to the beginning: halts the running action and forgets its targets. What it has started plays on.</summary>
    public void Init()
    {
        mIsPause = mIsActionEnd = mIsActionCancellation = isCameraCancellation = isShakeUser = isActionEvent = false;
        uniqueEffectCount = 0;
        nowTime = elapsedTime = 0;
        mProcessState = ACTION_PROC_STATE.ACTION_STATE_IDLE;
        camShake = Camera.Main?.Object.GetOrAdd<CameraShake>();
        ForgetTargets();
        mListCollisionData.Clear();
        mListAddStatusData.Clear();
        uniqueEffectData.Clear();
        effectList.Clear();
    }

    /// <summary>Registers an action; a name that is taken keeps its first one.</summary>
    public void AddActionData(ActionTimeData? data, string newName)
    {
        if (data is null)
        {
            SystemLog.OutputLogMessage("！！　アクションデータがない　！！" + newName);
            return;
        }
        if (!mDictionaryActionData.TryAdd(newName, data))
        {
            SystemLog.OutputLogMessage("もう同じ名前があるぞい : " + newName);
            return;
        }
        SystemLog.OutputLogMessage("Action Name = " + newName);
        // Chance decides on these, whatever they say themselves.
        foreach (var effect in data.effectFileData) effect.use &= !effect.isRandom;
        foreach (var sound in data.seFileData) sound.use &= !sound.isRandom;

        if (data.animationDataCnt > 0)
        {
            foreach (var clip in data.animationData) AddClip(MotionPathOf(clip, data.type));
        }
        if (data.camAnimUse && ResourceLoader.GetData(data.camAnimPath) is MotionClip flight)
        {
            camAnim = CameraAnimation.OfScene();
            camAnim.SetAnimationClip(flight, data.camAnimPath);
        }
    }

    /// <summary>Registers loaded actions under their paths; places of a row that a model has no action for are passed over.</summary>
    public void AddActions(IEnumerable<string?> paths)
    {
        foreach (string? path in paths)
        {
            if (!string.IsNullOrEmpty(path)) AddActionData(ActionManager.GetData(path), path);
        }
    }

    public void ClearActionData() => mDictionaryActionData.Clear();

    public ActionTimeData GetActionData(string key) => mDictionaryActionData[key];

    public Dictionary<string, ActionTimeData> GetActionListNoClone() => mDictionaryActionData;

    public Dictionary<string, ActionTimeData> GetActionList() =>
        mDictionaryActionData.ToDictionary(static a => a.Key, static a => a.Value.Clone());

    /// <summary>Takes over a set of actions; it is shared, not copied.</summary>
    public void SetActionList(Dictionary<string, ActionTimeData> list) => mDictionaryActionData = list;

    public void SetProcStateIdle() => mProcessState = ACTION_PROC_STATE.ACTION_STATE_IDLE;

    public void SetProcStateMain() => mProcessState = ACTION_PROC_STATE.ACTION_STATE_MAIN;

    /// <summary>Chooses which one of each random group of effects and sounds is played.</summary>
    public void SetRandomEffectNum(int num) => randomEffectNum = num;

    /// <summary>Above 0, actions show no effects.</summary>
    public void SetEffectSuppressionLevel(int level) => effectSuppressionLevel = level;

    /// <summary>Says at whom the action aims. An action forgets its targets when it starts, so this comes after.</summary>
    public void SetTargetData(SceneObject obj) => SetTargets(targetObjList, [obj]);

    /// <inheritdoc cref="SetTargetData(SceneObject)"/>
    public void SetTargetData(SceneObject[]? objects) => SetTargets(targetObjList, objects);

    /// <inheritdoc cref="SetTargetData(SceneObject)"/>
    public void SetTargetData(List<SceneObject>? objects) => SetTargets(targetObjList, CollectionsMarshal.AsSpan(objects));

    public void SetUniqueEffectTargetData(SceneObject obj) => SetTargets(uniqueEffectTargetObjList, [obj]);

    public void SetUniqueEffectTargetData(SceneObject[]? objects) => SetTargets(uniqueEffectTargetObjList, objects);

    public void SetUniqueEffectTargetData(List<SceneObject>? objects) =>
        SetTargets(uniqueEffectTargetObjList, CollectionsMarshal.AsSpan(objects));

    public bool IsPause() => mIsPause;

    /// <summary>Whether the action is over; a looping one says so for one step in each round.</summary>
    public bool IsActionEnd() => mIsActionEnd;

    /// <summary>Whether the character may begin something else.</summary>
    public bool IsActionCancellation() => mIsActionCancellation;

    public bool IsCameraCancellation() => isCameraCancellation;

    public bool IsSePlayTiming() => isSePlayTiming;

    /// <summary>Empty once an action that doesn't loop has ended.</summary>
    public string? GetActionNameNow() => mActionNameNow;

    public bool IsPlayingAction(string? name) => mActionNameNow == name;

    public bool IsActionLoop(string name) => mDictionaryActionData.TryGetValue(name, out var data) && data.isLoop;

    public bool IsPlayingActionLoop() => Current is { isLoop: true };

    public string? PlayingAnimation() => playingAnimation;

    /// <summary>The clip that was started last, with its length and its way to end.</summary>
    public ClipState? GetPlayingAnimationClip() => playingAnimation is null ? null : animation?[playingAnimation];

    /// <summary>What has hit in the latest step.</summary>
    public List<ActionCollisionData> GetListAttackCollisionData() => mListCollisionData;

    /// <summary>The hits that are still to come.</summary>
    public List<ActionCollisionData> GetUnfinishedAttackCollisionData() =>
        Current?.collisionData.FindAll(hit => hit.targetTime > elapsedTime) ?? [];

    /// <summary>Which statuses came due in the latest step.</summary>
    public List<ActionAddStatusData> GetAddStatusData() => mListAddStatusData;

    public List<ActionUniqueEffectData> GetUniqueEffectData() => uniqueEffectData;

    public List<ActionUniqueEffectData> GetAfterUniqueEffectData() => Current?.uniqueEffectData ?? [];

    public int GetNextUniqueEffectCount() => uniqueEffectCount;

    public bool IsUseUniqueEffectData()
    {
        if (Current is not { } data) return false;
        return data.isUseUniqueEffectData = data.uniqueEffectDataCnt > 0;
    }

    public bool IsPlayingCameraAnimation() => camAnim.Exists() && camAnim.IsPlayingAnimation();

    public bool IsCameraShake() => camShake.Exists() && camShake.IsCameraShake();

    public string? GetMotionResourcePath(int motion_id, int type) => ActionManager.MotionPath(motion_id, type);

    protected override void OnCreated()
    {
        nodes = Object.GetOrAdd<ActionNodesData>();
        animation = Get<ClipPlayer>();
    }

    protected override void OnStep()
    {
        if (mProcessState == ACTION_PROC_STATE.ACTION_STATE_MAIN) MainProc();
    }

    /// <summary>Actions of bosses may bring clips that stand in no table.</summary>
    private string? MotionPathOf(ActionFileDataLight clip, int type) =>
        clip.path?.Contains("special", StringComparison.Ordinal) ?? false ? clip.path : GetMotionResourcePath(clip.id, type);

    private void AddClip(string? path)
    {
        if (string.IsNullOrEmpty(path) || ResourceLoader.GetData(path) is not MotionClip clip) return;
        animation ??= Object.GetOrAdd<ClipPlayer>();
        // Several actions share a clip, which may be playing.
        if (animation[path] is null) animation.Add(clip, path).Wrap = ClipWrap.Loop;
    }

    private void ForgetTargets()
    {
        targetObjList.Clear();
        uniqueEffectTargetObjList.Clear();
        seList.Clear();
    }

    private static void SetTargets(List<SceneObject> list, ReadOnlySpan<SceneObject> objects)
    {
        list.Clear();
        list.AddRange(objects);
    }
}

using static Quorel.CCommonModelResourceData;

namespace Quorel;

/// <content>
/// Motions go by the numbers that the character's kind has for them. Each is loaded when it is first asked for; when one has
/// ended, the next in the queue follows, or else the character rests.
/// </content>
public sealed partial class EventCharacterController
{
    /// <summary>The paths of the motions, under which the action player knows them.</summary>
    private readonly Dictionary<int, string> mDictionaryAction = [];

    /// <summary>Those that the action player doesn't have yet.</summary>
    private readonly List<string> mListLoadActionPath = [];

    /// <summary>To be played after the next motion that starts, and after the present one.</summary>
    private readonly Queue<int> mQueueReservationActionId = [], mQueueActionId = [];

    private SCommonModelResourceData mModel;

    /// <summary>What the character does when there is nothing to do.</summary>
    private int Rest => mModel is { mCharacterActionIndex: < 0, mMonsterActionIndex: >= 0 }
        ? (int)CMonsterActionEnum.MONSTER_ACTION.BATTLE_IDLE_01
        : (int)CCharacterActionEnum.CHARACTER_ACTION.IDLE_01;

    /// <summary>Gives the character the motion with which it rests; that must have been loaded.</summary>
    public void SetActionCharacter()
    {
        if (PathOf(Rest) is not { } path) return;
        mActionController.AddActionData(ActionManager.GetData(path), path);
        mDictionaryAction[Rest] = path;
    }

    /// <summary>Plays a motion now, and those that were reserved for it behind it.</summary>
    public void PlayAction(int action_id)
    {
        mQueueActionId.Clear();
        if (mDictionaryAction.TryGetValue(action_id, out string? path)) mActionController.Play(path);
        while (mQueueReservationActionId.TryDequeue(out int reserved)) mQueueActionId.Enqueue(reserved);
    }

    /// <summary>Reserves a motion to follow the next one that starts.</summary>
    public void QueueAction(int action_enum)
    {
        mQueueReservationActionId.Enqueue(action_enum);
        AddDictionaryAction(action_enum);
    }

    /// <summary>The motion that plays; -1 if none does.</summary>
    public int GetCurrentAction()
    {
        string? now = mActionController.GetActionNameNow();
        foreach (var (id, path) in mDictionaryAction)
        {
            if (path == now) return id;
        }
        return -1;
    }

    /// <summary>Whether the motion has ended and none is reserved.</summary>
    public bool IsActionEnd() => mActionController.IsActionEnd() && mQueueReservationActionId.Count == 0;

    /// <summary>Halts the motion; walking goes on.</summary>
    public void PauseAction(bool flag) => mActionController.Pause(flag);

    public void StopAction() => mActionController.Init();

    private void AddDictionaryAction(int action_enum)
    {
        if (mDictionaryAction.ContainsKey(action_enum) || PathOf(action_enum) is not { } path) return;
        ActionManager.Load(path, DefineResource.RESOURCE_CATEGORY.TEMP_OLD);
        mDictionaryAction.Add(action_enum, path);
        mListLoadActionPath.Add(path);
    }

    private void RegisterMotions()
    {
        if (mListLoadActionPath.Count == 0 || !ActionManager.IsLoadEnd()) return;
        foreach (string path in mListLoadActionPath) mActionController.AddActionData(ActionManager.GetData(path), path);
        mListLoadActionPath.Clear();
    }

    private void PlayNextMotion()
    {
        // The name is empty when an action that doesn't repeat is over.
        if (!mActionController.IsActionEnd() || mActionController.GetActionNameNow() != "") return;
        int next = mQueueActionId.TryDequeue(out int queued) ? queued : Rest;
        if (mDictionaryAction.TryGetValue(next, out string? path)) mActionController.Play(path);
    }

    private string? PathOf(int action) => mModel switch
    {
        { mCharacterActionIndex: >= 0 } =>
            ResourceLoader.ResourceLoaderCharacter.GetCharacterActionPathByActionEnum(mCharacterId, action, 0),
        { mMonsterActionIndex: >= 0 } when action < CMonsterActionEnum.Length =>
            CMonsterActionTimeData.GetData(mModel.mMonsterActionIndex + action).mResourcePath,
        { mFieldTreeActionIndex: >= 0 } when action < CFieldTreeActionEnum.Length =>
            CFieldTreeActionTimeData.GetData(mModel.mFieldTreeActionIndex + action).mResourcePath,
        _ => null,
    };
}

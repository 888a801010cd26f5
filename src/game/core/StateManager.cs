namespace Quorel;

/// <summary>
/// The state machine of nearly every manager and window: values of an enumeration, each with a function that runs once a
/// frame while its state is current. A requested change takes place after the current function has run.
/// </summary>
public sealed class StateManager<StateEnum> where StateEnum : struct, Enum
{
    public const int STATE_COUNT_MAX = 10000;

    private readonly List<StateDesc> mStateManager = [];
    private int mPrevStateIndex;
    private int mStateIndex;
    private int mNextStateIndex;
    private int mStateCount;

    public readonly record struct StateDesc(StateEnum state_enum, Action state_func);

    public void Initialize()
    {
        mPrevStateIndex = mStateIndex = mNextStateIndex = -1;
        mStateCount = 0;
    }

    public void RegistState(StateEnum state_enum, Action state_func) => mStateManager.Add(new(state_enum, state_func));

    public int GetStateIndex(StateEnum state_enum)
    {
        for (int i = 0; i < mStateManager.Count; i++)
        {
            if (EqualityComparer<StateEnum>.Default.Equals(mStateManager[i].state_enum, state_enum)) return i;
        }
        SystemLog.OutputLogError("登録されていないステート名です:" + state_enum);
        return -1;
    }

    public int GetStateIndex() => mStateIndex;

    public void SetInitState(StateEnum state_enum) => SetInitState(GetStateIndex(state_enum));

    public void SetInitState(int state_index) => mStateIndex = state_index;

    public void SetPrevState(StateEnum state_enum) => SetPrevState(GetStateIndex(state_enum));

    public void SetPrevState(int state_index) => mPrevStateIndex = state_index;

    /// <summary>Asks for a change of state; the last request before the end of the step wins.</summary>
    public void SetNextState(StateEnum state_enum) => SetNextState(GetStateIndex(state_enum));

    public void SetNextState(int state_index) => mNextStateIndex = state_index;

    public bool IsRegistNextState() => mNextStateIndex >= 0;

    /// <summary>True while the current state's function runs for the first time.</summary>
    public bool IsCurrentStateBegin() => mStateCount == 0;

    public int GetCurrentStateFrame() => mStateCount;

    public StateEnum GetStateEnum() => mStateManager[mStateIndex].state_enum;

    public StateEnum GetPrevStateEnum() =>
        EnumAt(mPrevStateIndex, "前の State が登録されていない状態で, 参照しようとしました.");

    public StateEnum GetNextStateEnum() =>
        EnumAt(mNextStateIndex, "次の State が登録されていない状態で, 参照しようとしました.");

    public void ChangeState()
    {
        mPrevStateIndex = mStateIndex;
        mStateIndex = mNextStateIndex;
        mNextStateIndex = -1;
        mStateCount = 0;
    }

    /// <summary>One step: the current state's function, then the change that it or others asked for.</summary>
    public void Update()
    {
        if (mStateManager.Count == 0)
        {
            SystemLog.OutputLogError("[StateManager]Error!State が登録されていません");
            return;
        }
        if (mStateIndex < 0)
        {
            SystemLog.OutputLogError($"[StateManager]Error!登録されていない State [{mStateIndex}]");
            return;
        }
        mStateManager[mStateIndex].state_func();
        if (IsRegistNextState()) ChangeState();
        else if (mStateCount < STATE_COUNT_MAX) mStateCount++;
    }

    private StateEnum EnumAt(int index, string complaint)
    {
        if (index >= 0) return mStateManager[index].state_enum;
        SystemLog.OutputLogError(complaint);
        return default;
    }
}

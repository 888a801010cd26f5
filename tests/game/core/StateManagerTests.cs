/*
 * Runs a StateManager with functions for A and B only, and checks when a change takes effect and
 * how frames are counted. The functions go through Note, which writes down whether the state has
 * just begun and then runs an action that may wish for another state.
 */
namespace Quorel.Tests.Game;

public sealed class StateManagerTests
{
    private enum STATE { A, B, UNKNOWN }

    private readonly StateManager<STATE> machine = new();
    private readonly List<string> calls = [];
    private Action? inA;

    public StateManagerTests()
    {
        // The lambda reads inA when the state runs, so a test can set it after this registration.
        machine.RegistState(STATE.A, () => Note("A", inA));
        machine.RegistState(STATE.B, () => Note("B", null));
    }

    [Fact]
    [Provokes("UNKNOWN")]
    public void AChangeWaitsForTheCurrentFunction()
    {
        machine.Initialize();
        machine.SetInitState(STATE.A);
        inA = () => machine.SetNextState(STATE.B);
        machine.Update();
        // The change is made before Update returns, but B's function runs for the first time in
        // the next Update.
        Assert.Equal(STATE.B, machine.GetStateEnum());
        Assert.Equal(STATE.A, machine.GetPrevStateEnum());
        machine.Update();
        machine.Update();
        Assert.Equal(["A first", "B first", "B"], calls);

        machine.SetNextState(STATE.B);
        // UNKNOWN has no function. The wish for it also cancels the one for B just before, so B
        // goes on to its third frame instead of beginning anew, as it does below.
        machine.SetNextState(STATE.UNKNOWN);
        machine.Update();
        Assert.Equal(3, machine.GetCurrentStateFrame());

        machine.SetNextState(STATE.B);
        machine.Update();
        Assert.True(machine.IsCurrentStateBegin());
    }

    [Fact]
    public void WithoutInitializeTheFirstStateIsPending()
    {
        // Without Initialize the pending state is the enum's first value, A, so B runs once and A
        // follows unasked.
        machine.SetInitState(STATE.B);
        machine.Update();
        machine.Update();
        Assert.Equal(["B first", "A first"], calls);
    }

    [Fact]
    public void TheCountOfFramesStops()
    {
        machine.Initialize();
        machine.SetInitState(STATE.A);
        // Five updates beyond the limit, where the count must stay put.
        for (int i = 0; i < StateManager<STATE>.STATE_COUNT_MAX + 5; i++) machine.Update();
        Assert.Equal(StateManager<STATE>.STATE_COUNT_MAX, machine.GetCurrentStateFrame());
    }

    private void Note(string state, Action? then)
    {
        calls.Add(machine.IsCurrentStateBegin() ? state + " first" : state);
        then?.Invoke();
    }
}

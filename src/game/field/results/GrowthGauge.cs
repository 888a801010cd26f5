namespace Quorel;

/// <summary>
/// A bar that runs from what somebody had before a stage to what they have after it. It stops when it is full, and goes on with
/// the next level when it is told so.
/// </summary>
/// <param name="next">What a level takes to the next one.</param>
/// <param name="cap">The highest level.</param>
public sealed class GrowthGauge(UIGaugeController gauge, Func<int, int> next, Func<int> cap)
{
    private (int Level, int Exp) before, now, after;

    /// <summary>The level that the bar shows.</summary>
    public int Level => now.Level;

    public int LevelAfter => after.Level;

    public bool IsAtCap => now.Level >= cap();

    public bool IsMoving => gauge.IsMoving();

    /// <summary>Whether levels are still to come.</summary>
    public bool HasLevelsLeft => now.Level < after.Level;

    /// <summary>Whether it has passed a level.</summary>
    public bool HasGrown => before.Level < now.Level;

    public int LevelBefore => before.Level;

    /// <summary>What is missing to the next level.</summary>
    public int Missing => next(now.Level) - (int)gauge.GetValueNow();

    public void SetBefore(int level, int exp)
    {
        before = now = (level, exp);
        Show(now);
    }

    public void SetAfter(int level, int exp) => after = (level, exp);

    /// <summary>Runs to the next level or, if there is none to come, to the end.</summary>
    public void Run()
    {
        Show(now);
        gauge.SetValueGoal(HasLevelsLeft ? next(now.Level) : after.Exp);
        gauge.SetStateMoving();
    }

    /// <summary>Holds the bar where it is; from there it runs on.</summary>
    public void Pause()
    {
        if (IsMoving) now.Exp = (int)gauge.GetValueNow();
        gauge.SetStateWait();
    }

    /// <summary>Takes the step to the next level; the bar stays full until it runs again.</summary>
    public void LevelUp()
    {
        gauge.SetStateWait();
        now = (now.Level + 1, 0);
    }

    /// <summary>Goes to the end at once.</summary>
    public void Finish()
    {
        now = after;
        Show(now);
    }

    /// <summary>Only the bar goes to the end; the levels in between are still to be told.</summary>
    public void ShowEnd() => Show(after);

    private void Show((int Level, int Exp) state)
    {
        bool isFull = state.Level >= cap();
        gauge.SetValueMin(0);
        gauge.SetValueMax(isFull ? 1 : next(state.Level));
        gauge.SetValueGoal(isFull ? 1 : state.Exp);
        gauge.SetFinished();
    }
}

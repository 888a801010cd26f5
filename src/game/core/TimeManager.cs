namespace Quorel;

/// <summary>Steps all timers at the beginning of each frame, so that everybody reads the same count.</summary>
public static class TimeManager
{
    private static readonly List<TimeSupervision> mTimeList = [];

    public static void Initialize() => mTimeList.Clear();

    public static void Update()
    {
        foreach (var timer in mTimeList) timer.Update();
    }

    public static void Add(TimeSupervision _time) => mTimeList.Add(_time);

    public static void Remove(TimeSupervision _time) => mTimeList.Remove(_time);
}

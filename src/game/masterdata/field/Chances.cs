namespace Quorel;

/// <summary>Draws that a row spreads over its columns: what may come, each with its chance in percent.</summary>
internal static class Chances
{
    public const string Fault = "the chances are more than 100, or one is for nothing";

    /// <summary>Whether everything that has a chance exists and can come.</summary>
    public static bool Fit(params ReadOnlySpan<(int Id, int Chance)> draws)
    {
        int sum = 0;
        foreach (var (id, chance) in draws)
        {
            if (chance <= 0) continue;
            if (id < 0) return false;
            sum += chance;
        }
        return sum <= 100;
    }
}

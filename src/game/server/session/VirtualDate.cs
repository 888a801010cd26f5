namespace Quorel;

/// <summary>A date that the server is asked to take for today.</summary>
public sealed record VirtualDate(int year, int month, int day, int hour = 0, int minute = 0, int second = 0)
{
    public string get_csv() => $"{year},{month},{day},{hour},{minute},{second}";
}

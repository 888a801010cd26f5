namespace Quorel;

/// <content>
/// The points of the map. A point has two coordinates from 0 to 99 and is known by one number, x * 100 + z, and by a name
/// such as "50_49".
/// </content>
public sealed partial class WorldLandManager
{
    /// <summary>The way over the ground from a point to the next one in either direction.</summary>
    private static readonly Vector3 alongX = new(5.05f, 0, -4.55f), alongZ = new(5.05f, 0, 4.55f);

    /// <returns>-1 beyond the edge of the map.</returns>
    public static int ToPointId(int point_x, int point_z) => point_x < 0 || point_z < 0 ? -1 : point_x * 100 + point_z;

    /// <returns>0 for a text that isn't a point's name.</returns>
    public static int ToPointId(string point_name)
    {
        int split = point_name.IndexOf('_');
        return split >= 0
            && int.TryParse(point_name.AsSpan(0, split), out int x)
            && int.TryParse(point_name.AsSpan(split + 1), out int z) ? x * 100 + z : 0;
    }

    public static string ToPointName(int point_id) => ToPointName(point_id / 100, point_id % 100);

    public static string ToPointName(int point_x, int point_z) => $"{point_x:00}_{point_z:00}";

    /// <summary>The way over the ground from one point to another.</summary>
    internal static Vector3 WayBetween(int from, int to) => (to / 100 - from / 100) * alongX + (to % 100 - from % 100) * alongZ;

    /// <summary>The four points beside one.</summary>
    internal static IEnumerable<int> Beside(int point)
    {
        int x = point / 100, z = point % 100;
        yield return ToPointId(x + 1, z);
        yield return ToPointId(x - 1, z);
        yield return ToPointId(x, z + 1);
        yield return ToPointId(x, z - 1);
    }

    /// <summary>The eight points round one.</summary>
    internal static IEnumerable<int> Around(int point)
    {
        int x = point / 100, z = point % 100;
        for (int i = x - 1; i <= x + 1; i++)
        {
            for (int j = z - 1; j <= z + 1; j++)
            {
                if (i != x || j != z) yield return ToPointId(i, j);
            }
        }
    }
}

using static Quorel.CTownData;

namespace Quorel;

/// <summary>
/// Two lines between the camera's places over three areas of the town. Wherever the camera goes, the nearest point of them says
/// where it looks.
/// </summary>
public sealed class CameraRail
{
    private readonly List<(SceneObject Start, SceneObject End)> lines = [];

    public void Lay(SceneObject ground)
    {
        lines.Clear();
        Add(TOWN_AREA.HOME, TOWN_AREA.HOUSE_C);
        Add(TOWN_AREA.HOUSE_C, TOWN_AREA.PARK);

        void Add(TOWN_AREA from, TOWN_AREA to)
        {
            if (Find(from) is { } start && Find(to) is { } end) lines.Add((start, end));
        }

        SceneObject? Find(TOWN_AREA area) => TownAreas.FindCameraAnchor(ground, CTownData.GetData((int)area));
    }

    /// <summary>Where the camera looks from the point of the rail that is nearest to a place, as seen from above.</summary>
    public Vector3 AnglesAt(Vector3 place)
    {
        // Without a rail it looks as events begin.
        var angles = new Vector3(45, 180, 0);
        float least = float.MaxValue;
        foreach (var (start, end) in lines)
        {
            float part = PartOfWay(start.Position, end.Position, place);
            var point = Vector3.Lerp(start.Position, end.Position, part);
            float distance = Vector2.DistanceSquared(new(point.X, point.Z), new(place.X, place.Z));
            if (distance >= least) continue;
            least = distance;
            angles = Vector3.Lerp(start.WorldAngles, end.WorldAngles, part);
        }
        return angles;
    }

    private static float PartOfWay(Vector3 start, Vector3 end, Vector3 place)
    {
        float x = end.X - start.X, z = end.Z - start.Z, length = x * x + z * z;
        return length == 0 ? 0 : Math.Clamp(((place.X - start.X) * x + (place.Z - start.Z) * z) / length, 0, 1);
    }
}

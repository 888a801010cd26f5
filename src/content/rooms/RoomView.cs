namespace Quorel.Content;

/// <summary>
/// How the camera of all rooms sees: from in front and 30 degrees above, without perspective. Places on its picture count in
/// the world's units, x to the left as in the world, y up, z towards the camera.
/// </summary>
internal static class RoomView
{
    public const float Pitch = 30;

    /// <summary>Rooms stand on a corner.</summary>
    public const float Corner = 45;

    private static readonly Vector3 up = new(0, 0.8660254f, -0.5f), near = new(0, 0.5f, 0.8660254f);

    public static Vector3 See(Vector3 place) => new(place.X, Vector3.Dot(place, up), Vector3.Dot(place, near));
}

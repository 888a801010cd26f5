using Category = Quorel.CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY;

namespace Quorel.Content;

/// <summary>A way in which a piece of furniture can be seen; the game shows one at a time, by name.</summary>
/// <param name="Name">The name by which the game finds it.</param>
/// <param name="Yaw">How the model is turned in the room.</param>
/// <param name="Middle">Where its origin lies, counted from that of the picture.</param>
/// <param name="Back">What the picture is glued on.</param>
internal sealed record FurnitureVariant(string Name, float Yaw, Vector3 Middle, CutOutBack Back)
{
    public static IEnumerable<FurnitureVariant> Of(FurnitureRow row, FurnitureModel model)
    {
        if (row.Category == Category.WALL)
        {
            // The game counts turns from the first variant on.
            foreach (var turn in model.HasTurns ? Standing(row, model) : []) yield return turn.OffTheHook(model);
            yield return new("wall_left", -RoomView.Corner, default, CutOutBack.LeftWall);
            yield return new("wall_right", RoomView.Corner, default, CutOutBack.RightWall);
        }
        else if (row.Category == Category.FENCE)
        {
            foreach (string name in (string[])["connect_single", "connect_left", "connect_right", "connect_both"])
                yield return new(name, RoomView.Corner, MiddleOf(row.Width, row.Depth), CutOutBack.Screen);
        }
        else
        {
            foreach (var turn in Standing(row, model)) yield return turn;
        }
    }

    /// <summary>Where a corner is in the room, seen from the picture's origin.</summary>
    public Matrix4x4 ToRoom => Matrix4x4.CreateRotationY(float.DegreesToRadians(Yaw)) * Matrix4x4.CreateTranslation(Middle);

    private static IEnumerable<FurnitureVariant> Standing(FurnitureRow row, FurnitureModel model)
    {
        bool isOnFloor = row.Category == Category.FLOOR_CHIP;
        // A piece that is turned once stands with its back to the other wall; rails and trains turn the other way.
        float step = model.IsVehicle ? 360f / model.Turns : isOnFloor ? 90 : -90;
        for (int i = 0; i < model.Turns; i++)
        {
            var middle = i % 2 == 0 || model.IsVehicle ? MiddleOf(row.Width, row.Depth) : MiddleOf(row.Depth, row.Width);
            var back = isOnFloor ? CutOutBack.Floor : CutOutBack.Screen;
            yield return new($"rotate_{i + 1:00}", RoomView.Corner + step * i, middle, back);
        }
    }

    /// <summary>Puts what was built to hang down on the middle of its floor space.</summary>
    private FurnitureVariant OffTheHook(FurnitureModel model)
    {
        float bottom = 0, front = 0;
        foreach (ref var corner in model.Corners)
            (bottom, front) = (MathF.Min(bottom, corner.Position.Y), MathF.Max(front, corner.Position.Z));
        return this with { Middle = Vector3.Transform(new Vector3(0, -bottom, -front / 2), ToRoom) };
    }

    /// <summary>From the near corner of its cells to their middle: they run to the upper left and to the upper right.</summary>
    private static Vector3 MiddleOf(int width, int depth)
    {
        const float share = 0.70710678f * FurnitureRow.Cell / 2;
        return new Vector3(width - depth, 0, -width - depth) * share;
    }
}

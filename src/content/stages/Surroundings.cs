namespace Quorel.Content;

/// <summary>
/// Finds places for what grows round a board. It never hides a hex from the viewer, and leaves the row of the goal open, since
/// people come and go there when a story is told.
/// </summary>
/// <param name="seed">The same number gives the same places.</param>
/// <param name="board">The places of the board's hexes.</param>
/// <param name="goal">Where stories are told; none where they aren't.</param>
internal sealed class Surroundings(int seed, IReadOnlyList<(int X, int Z)> board, (int X, int Z)? goal)
{
    /// <summary>How far the player can see beyond the board, in hexes.</summary>
    private const int Behind = 5, Beside = 5, Before = 3;

    /// <summary>How much of a board's edge has something low on it, in percent.</summary>
    private const int EdgeShare = 45;

    private readonly Random random = new(seed);

    public void Plant(StageFile file, Action<string, (int X, int Z)> plant)
    {
        int width = board.Max(static p => p.X), depth = board.Max(static p => p.Z);
        var places = new List<(int X, int Z)>();
        for (int z = -Before; z <= depth + Behind; z++)
        {
            for (int x = -Beside; x <= width + Beside; x++) places.Add((x, z));
        }
        var free = places.ToArray();
        random.Shuffle(free);
        var taken = new List<(int X, int Z)>();
        foreach (var place in free)
        {
            int away = board.Min(p => HexStep.Distance(p, place));
            if (away == 0 || IsStage(place)) continue;
            if (away == 1 || (away == 2 && IsBefore(place)))
            {
                if (file.Edge.Length > 0 && random.Next(100) < EdgeShare) plant(Draw(file.Edge), place);
            }
            else if (file.Around.Length > 0 && !IsBefore(place) && taken.TrueForAll(t => HexStep.Distance(t, place) > 1))
            {
                taken.Add(place);
                plant(Draw(file.Around), place);
            }
        }
    }

    private string Draw(string[] names) => names[random.Next(names.Length)];

    private bool IsStage((int X, int Z) place) =>
        goal is { } middle && Math.Abs(place.Z - middle.Z) <= 1 && Math.Abs(place.X - middle.X) <= 5;

    /// <summary>Whether the place lies between the viewer and a hex, where only what is low may stand.</summary>
    private bool IsBefore((int X, int Z) place)
    {
        foreach (var (x, z) in board)
        {
            if (z - place.Z > 0 && Math.Abs(x - place.X) <= 1) return true;
        }
        return false;
    }
}

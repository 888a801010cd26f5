namespace Quorel.Content;

/// <summary>A line of a drawing, and where it stands.</summary>
internal readonly record struct DrawnRow(int Line, string Text);

/// <summary>A hex of a drawing: its column and row on the board, and what is drawn there.</summary>
internal readonly record struct DrawnHex(int Line, int X, int Z, char Sign);

/// <summary>A board as written: a drawing, which it may share with others, and what stands on the drawing's spots.</summary>
/// <param name="Id">The row of FieldStageLayoutData that names the board.</param>
/// <param name="Line">Where it stands.</param>
/// <param name="Rows">The drawing from the farthest row to the nearest.</param>
/// <param name="IsMirrored">Left and right are exchanged.</param>
/// <param name="Spots">What stands where the drawing has 1, 2, 3 and so on.</param>
internal sealed record AuthoredBoard(int Id, int Line, IReadOnlyList<DrawnRow> Rows, bool IsMirrored, string Spots)
{
    /// <summary>The hexes from near to far and from left to right. Columns begin at 0.</summary>
    /// <exception cref="StageFault">The rows aren't set off against each other, or a spot has nothing to stand on it.</exception>
    public IReadOnlyList<DrawnHex> Hexes()
    {
        int end = Rows.Max(static r => r.Text.Length) - 1;
        var hexes = new List<DrawnHex>();
        for (int z = 0; z < Rows.Count; z++)
        {
            var (line, text) = Rows[^(z + 1)];
            for (int i = 0; i < text.Length; i++)
            {
                int place = IsMirrored ? end - i : i;
                if (text[i] != ' ') hexes.Add(new DrawnHex(line, place - z % 2, z, Fill(text[i], line)));
            }
        }
        int first = hexes.Min(static h => h.X);
        foreach (var hex in hexes)
        {
            if ((hex.X - first) % 2 != 0)
                throw new StageFault(hex.Line, "hexes stand between those of the next rows, two columns apart");
        }
        return [.. hexes.Select(h => h with { X = (h.X - first) / 2 }).OrderBy(static h => h.Z).ThenBy(static h => h.X)];
    }

    private char Fill(char sign, int line)
    {
        if (!char.IsAsciiDigit(sign)) return sign;
        int spot = sign - '1';
        return spot >= 0 && spot < Spots.Length ? Spots[spot]
            : throw new StageFault(Line, $"nothing is told for spot {sign} of line {line}");
    }
}

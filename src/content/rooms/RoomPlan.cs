using static Quorel.LayoutDataSerializeUtility;
using Category = Quorel.CLayoutObjectCategoryData.LAYOUT_OBJ_CATEGORY;

namespace Quorel.Content;

/// <summary>
/// Reads how a room is furnished. The plan has a letter for each cell, the room's back corner in its upper left; its first row is
/// the right wall and its first column the left one. What fills several cells is drawn in all of them, and so turned as it fits.
/// <code>
/// grid floor-small
/// wallpaper oat-stripes green
/// floor honey-boards
/// b = bun-bed blue
/// c = toast-chair turned 3       0 has its back to the right wall, 1 to the left one
/// p = picture pattern 2          which of its pictures is shown
///
/// things                         then, if anything lies under them, the same under "rugs"
/// +..ppp....
/// .bbb..cc..
/// </code>
/// </summary>
internal sealed class RoomPlan
{
    /// <summary>Villagers want to stand somewhere.</summary>
    private const int LeastFreeCells = 12;

    /// <summary>Stands in the cells that a larger thing covers beside the one from which it grows.</summary>
    private static readonly SerializeLayoutData covered = new(LayoutData.FLOOR_FILLED, 0, 0, 0);

    private readonly List<FurnitureRow> rows;
    private readonly Dictionary<char, Piece> pieces = [];
    private readonly SerializeLayoutParameter layout = new()
    {
        mListLayoutKeys = [],
        mListLayoutValues = [],
        mListLayoutChipKeys = [],
        mListLayoutChipValues = [],
    };

    private RoomGrid? grid;

    private readonly SourceTree sources;

    private readonly record struct Piece(FurnitureRow Row, int Look, int? Turn, int Pattern);

    private RoomPlan(SourceTree sources)
    {
        this.sources = sources;
        rows = FurnitureRow.ReadAll(sources);
    }

    /// <exception cref="PlanFault">Something in it makes no sense.</exception>
    public static SerializeLayoutParameter Read(string text, SourceTree sources)
    {
        var plan = new RoomPlan(sources);
        string[] lines = text.Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].Trim();
            if (line == "" || line[0] == '#') continue;
            try
            {
                if (line is "things" or "rugs") i = plan.Draw(lines, i + 1, isFlat: line == "rugs");
                else plan.ReadLine(line.Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
            catch (FormatException fault)
            {
                throw new PlanFault(i + 1, fault.Message);
            }
        }
        plan.Finish(lines.Length);
        return plan.layout;
    }

    private void ReadLine(string[] words)
    {
        switch (words)
        {
            case ["grid", var name]:
                grid = RoomGrid.Read($"rooms/{name}.grid", sources);
                break;
            case ["wallpaper", ..]:
                (layout.mWallPaperLayoutObjectId, layout.mWallPaperLayoutObjectColor) = FindPaper(words, Category.WALL_PAPER);
                break;
            case ["floor", ..]:
                (layout.mFloorPaperLayoutObjectId, layout.mFloorPaperLayoutObjectColor) = FindPaper(words, Category.FLOOR_PAPER);
                break;
            case [{ Length: 1 } letter, "=", ..]:
                if (!pieces.TryAdd(letter[0], FindPiece(words.AsSpan(2))))
                    throw new FormatException($"\"{letter}\" stands for something else already");
                break;
            default:
                throw new FormatException($"expected grid, wallpaper, floor, things, rugs or \"x = name\", not \"{words[0]}\"");
        }
    }

    private (int Number, int Look) FindPaper(ReadOnlySpan<string> words, Category category)
    {
        var paper = FindPiece(words[1..]);
        if (paper.Row.Category != category) throw new FormatException($"{words[1]} is no {words[0]}");
        return (paper.Row.Number, paper.Look);
    }

    /// <summary>"name", then in any order a colour, "turned 2" and "pattern 1".</summary>
    private Piece FindPiece(ReadOnlySpan<string> words)
    {
        string name = words.IsEmpty ? "" : words[0];
        var row = rows.Find(r => r.Path == "furniture/" + name) ?? throw new FormatException($"there is no \"{name}\"");
        var piece = new Piece(row, 0, null, 0);
        for (int i = 1; i < words.Length; i++)
        {
            string word = words[i];
            if (word is "turned" or "pattern")
            {
                if (++i == words.Length || !int.TryParse(words[i], out int number))
                    throw new FormatException($"\"{word}\" wants a number");
                piece = word == "turned" ? piece with { Turn = number } : piece with { Pattern = number };
                if (piece.Turn >= FurnitureModel.TurnsOf(row, sources))
                    throw new FormatException($"{name} can't be turned so far");
                continue;
            }
            int look = row.Looks.ToList().FindIndex(l => l.Colour == word);
            string colours = string.Join(", ", row.Looks.Select(static l => l.Colour));
            if (look < 0) throw new FormatException($"{name} comes in {colours}, not \"{word}\"");
            piece = piece with { Look = look };
        }
        return piece;
    }

    /// <returns>The last line of the drawing.</returns>
    private int Draw(string[] lines, int first, bool isFlat)
    {
        if (grid is null) throw new FormatException("the plan comes after the grid");
        int side = grid.Cells + 1;
        char[][] plan = [.. lines.Skip(first).Take(side).Select(static l => l.Trim().ToCharArray())];
        if (plan.Length < side || Array.Exists(plan, row => row.Length != side))
            throw new FormatException($"the plan has {side} rows of {side} cells, walls included");
        for (int row = 0; row < side; row++)
        {
            for (int column = 0; column < side; column++)
            {
                if (plan[row][column] is '.' or '+') continue;
                try
                {
                    Place(plan, row, column, isFlat);
                }
                catch (FormatException fault)
                {
                    throw new PlanFault(first + row + 1, fault.Message);
                }
            }
        }
        return first + side - 1;
    }

    /// <summary>Puts down the piece whose upper left cell this is, and wipes it from the plan.</summary>
    private void Place(char[][] plan, int row, int column, bool isFlat)
    {
        char letter = plan[row][column];
        if (!pieces.TryGetValue(letter, out var piece)) throw new FormatException($"nothing says what \"{letter}\" is");
        var thing = piece.Row;
        bool isOnWall = row == 0 || column == 0;
        if (isOnWall != (thing.Category == Category.WALL)) throw new FormatException($"{thing.Path} doesn't belong there");
        if (isFlat != (thing.Category == Category.FLOOR_CHIP)) throw new FormatException($"{thing.Path} belongs on the other plan");

        int turn = piece.Turn ?? (!isOnWall && !Fits(thing.Width, thing.Depth) ? 1 : 0);
        bool isAcross = isOnWall ? column == 0 : turn % 2 == 1;
        var (width, depth) = isAcross ? (thing.Depth, thing.Width) : (thing.Width, thing.Depth);
        if (!Fits(width, depth)) throw new FormatException($"{thing.Path} fills {thing.Width} x {thing.Depth} cells");
        for (int i = 0; i < depth; i++)
        {
            for (int j = 0; j < width; j++)
            {
                plan[row + i][column + j] = '.';
                // It grows from its cell nearest to the camera.
                bool isNearest = i == depth - 1 && j == width - 1;
                Put(CellAt(row + i, column + j), isNearest ? new(thing.Number, piece.Look, turn, piece.Pattern) : covered, isFlat);
            }
        }

        bool Fits(int width, int depth)
        {
            if (row + depth > plan.Length || column + width > plan.Length) return false;
            for (int i = 0; i < depth; i++)
                if (plan[row + i].AsSpan(column, width).ContainsAnyExcept(letter)) return false;
            return true;
        }
    }

    private void Put(int cell, SerializeLayoutData content, bool isFlat)
    {
        if (grid!.IsDoorway(cell / 100, cell % 100)) throw new FormatException("the doorway stays free");
        (isFlat ? layout.mListLayoutChipKeys : layout.mListLayoutKeys)!.Add(cell);
        (isFlat ? layout.mListLayoutChipValues : layout.mListLayoutValues)!.Add(content);
    }

    private int CellAt(int row, int column) =>
        (column == 0 ? 0 : grid!.Last + 1 - column) * 100 + (row == 0 ? 0 : grid!.First - 1 + row);

    private void Finish(int lastLine)
    {
        if (grid is null) throw new PlanFault(lastLine, "the room has no grid");
        int free = grid.Cells * grid.Cells - layout.mListLayoutKeys!.Count(static c => c / 100 > 0 && c % 100 > 0);
        if (free < LeastFreeCells) throw new PlanFault(lastLine, "there is hardly room to stand in");
        // Nobody should stand where only pictures hang.
        for (int i = 1; i <= grid.Cells; i++)
        {
            foreach (int cell in (int[])[CellAt(0, i), CellAt(i, 0)])
                if (!layout.mListLayoutKeys!.Contains(cell)) Put(cell, covered, isFlat: false);
        }
    }
}

/// <summary>A mistake in a room's plan, and the line on which it stands.</summary>
internal sealed class PlanFault(int line, string message) : Exception(message)
{
    public int Line => line;
}

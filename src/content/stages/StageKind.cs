/*
 * Builds the boards of the stage files into one content item and writes each finished layout to
 * the path in its table row. The common legend is read first and handed to the other files; every
 * board that succeeds is also kept by its id. StageCheck runs at the end over these boards, since
 * a stage can span several of them. A fault costs one board, or one file if it can't be read, and
 * the rest goes on.
 */
namespace Quorel.Content;

/// <summary>
/// The boards of stages: <c>stages/**.stage</c>, written as <c>stages/README.md</c> tells. Each board becomes the layout that
/// its row of FieldStageLayoutData names. They are built together, since they are checked as whole stages.
/// </summary>
public sealed class StageKind : IContentKind
{
    private const string Common = "stages/legend.stage";

    public int Version => IContentKind.VersionOfRecords;

    public IEnumerable<ContentItem> List(SourceTree sources) => [new("stages", [.. sources.Files("stages", ".stage")])];

    public void Build(ContentItem item, SourceTree sources, ContentOutput output)
    {
        var tables = new StageTables(sources);
        var things = new StageThings(tables);
        var common = sources.Exists(Common) ? Read(Common, sources, null, output) : null;
        var built = new Dictionary<int, BuiltBoard>();
        foreach (string name in item.Files.Where(static f => f != Common))
        {
            if (Read(name, sources, common, output) is not { } file) continue;
            foreach (var board in file.Boards)
            {
                try
                {
                    var map = BoardLayout.Build(things, file, board);
                    // Must come before the board is recorded, because StageCheck indexes the rows
                    // by the ids of built boards.
                    if (!tables.Rows<CFieldStageLayoutData.SFieldStageLayoutData>().TryGetValue(board.Id, out var row))
                        throw new StageFault(board.Line, $"FieldStageLayoutData has no row {board.Id}");
                    // The first board of an id stays; a second one is reported and not written.
                    if (!built.TryAdd(board.Id, new BuiltBoard(name, board.Line, map)))
                        throw new StageFault(board.Line, $"there is another board {board.Id}");
                    output.Add(AssetKind.Text, row.mPath!, RecordJson.WriteBytes(map));
                }
                catch (StageFault fault)
                {
                    output.Fault(name, fault.Line, fault.Message);
                }
            }
        }
        new StageCheck(tables, things, built, output).Run();
    }

    private static StageFile? Read(string name, SourceTree sources, StageFile? common, ContentOutput output)
    {
        try
        {
            return StageFile.Read(name, sources.Text(name), common);
        }
        catch (StageFault fault)
        {
            output.Fault(name, fault.Line, fault.Message);
            return null;
        }
    }
}

using System.Diagnostics;
using Quorel.Content;

const string usage = """
    quorel-content SOURCE OUTPUT [--with SOURCE OUTPUT]… [--pack PREFIX FILE]…
      --with  content built before, which this one may use
      --pack  puts the assets whose paths begin so into an archive, named like the file
    """;

var options = args.Skip(2).Chunk(3).ToList();
if (args.Length < 2 || !options.TrueForAll(static o => o is ["--with" or "--pack", _, _]))
{
    Console.Error.WriteLine(usage);
    return 2;
}
var clock = Stopwatch.StartNew();
try
{
    var libraries = options.Where(static o => o[0] == "--with").Select(static o => new ContentLibrary(o[1], o[2]));
    var report = ContentBuilder.Build(args[0], args[1], [.. libraries]);
    foreach (string fault in report.Faults) Console.Error.WriteLine(fault);
    foreach (string[] pack in options.Where(static o => o[0] == "--pack"))
    {
        var content = new ContentFolder(args[1]);
        var assets = content.Assets.Where(a => a.Path.StartsWith(pack[1], StringComparison.Ordinal));
        File.WriteAllBytes(pack[2], ArchivePacker.Pack(Path.GetFileNameWithoutExtension(pack[2]), content, assets));
    }
    string end = report.Faults.Count == 0 ? "" : $", {report.Faults.Count} faults";
    Console.WriteLine($"content: {report.Built} of {report.Items} items built in {clock.Elapsed.TotalSeconds:0.0} s{end}");
    return report.Faults.Count == 0 ? 0 : 1;
}
catch (IOException fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

using System.Diagnostics;
using System.Reflection;
using Quorel.Content;

const string usage = """
    quorel-content SOURCE OUTPUT [--with SOURCE OUTPUT]… [--components FILE.dll]… [--pack PREFIX FILE]…
      --with        content built before, which this one may use
      --components  further components that templates may name
      --pack        puts the assets whose paths begin so into an archive, named like the file
    """;

var libraries = new List<ContentLibrary>();
var packs = new List<(string Prefix, string File)>();
var clock = Stopwatch.StartNew();
try
{
    var rest = args.Skip(2).ToArray().AsSpan();
    while (rest.Length > 0)
    {
        switch (rest)
        {
            case ["--with", var source, var output, ..]: libraries.Add(new(source, output)); break;
            case ["--pack", var prefix, var file, ..]: packs.Add((prefix, file)); break;
            case ["--components", var file, ..]: ComponentType.Register(Assembly.LoadFrom(Path.GetFullPath(file))); break;
            default: return Explain();
        }
        rest = rest[(rest[0] == "--components" ? 2 : 3)..];
    }
    if (args.Length < 2) return Explain();

    var report = ContentBuilder.Build(args[0], args[1], [.. libraries]);
    foreach (string fault in report.Faults) Console.Error.WriteLine(fault);
    foreach (var (prefix, file) in packs)
    {
        var content = new ContentFolder(args[1]);
        var assets = content.Assets.Where(a => a.Path.StartsWith(prefix, StringComparison.Ordinal));
        File.WriteAllBytes(file, ArchivePacker.Pack(Path.GetFileNameWithoutExtension(file), content, assets));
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

static int Explain()
{
    Console.Error.WriteLine(usage);
    return 2;
}

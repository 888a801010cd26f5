/*
 * Runs a content build from the command line, or prints one compiled script out of content built
 * before. The options are gathered first, then the build runs, its faults go to the error stream,
 * and packing follows, since it takes the folder that the build has just filled. The exit code is
 * 0 for a build without faults, 1 for faults or a failure in reading or format, and 2 for wrong
 * usage.
 */
using System.Diagnostics;
using System.Reflection;
using Quorel.Content;

const string usage = """
    quorel-content SOURCE OUTPUT [--with SOURCE OUTPUT]… [--components FILE.dll]… [--pack DIR]
    quorel-content --script OUTPUT NAME
      --with        content built before, which this one may use
      --components  further components that templates may name
      --pack        puts into DIR what ships when the content is given out in packages, as packages.json says
      --script      prints a compiled script, like EVENT/Talk101, instruction by instruction
    """;

var libraries = new List<ContentLibrary>();
string? packed = null;
var clock = Stopwatch.StartNew();
try
{
    if (args is ["--script", var built, var script])
    {
        Console.Write(Quorel.ScriptListing.Of(new ContentFolder(built).Read(AssetKind.Text, script)));
        return 0;
    }
    // With fewer than two arguments this is empty, so the loop is passed over and the length check
    // below explains the usage.
    var rest = args.Skip(2).ToArray().AsSpan();
    while (rest.Length > 0)
    {
        switch (rest)
        {
            case ["--with", var source, var output, ..]: libraries.Add(new(source, output)); break;
            case ["--pack", var folder, ..]: packed = folder; break;
            case ["--components", var file, ..]: ComponentType.Register(Assembly.LoadFrom(Path.GetFullPath(file))); break;
            default: return Explain();
        }
        // A case has matched by now, so the entries cut off here are sure to exist.
        rest = rest[(rest[0] == "--with" ? 3 : 2)..];
    }
    if (args.Length < 2) return Explain();

    var report = ContentBuilder.Build(args[0], args[1], libraries, new ProgressLine().Show);
    foreach (string fault in report.Faults) Console.Error.WriteLine(fault);
    if (packed is not null)
    {
        foreach (var package in PackageBuilder.Pack(args[0], args[1], packed))
            Console.WriteLine($"package {package.name}: {package.assetPaths.Count} assets");
    }
    string end = report.Faults.Count == 0 ? "" : $", {report.Faults.Count} faults";
    Console.WriteLine($"content: {report.Built} of {report.Items} items built in {clock.Elapsed.TotalSeconds:0.0} s{end}");
    return report.Faults.Count == 0 ? 0 : 1;
}
catch (Exception fault) when (fault is IOException or FormatException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}

static int Explain()
{
    Console.Error.WriteLine(usage);
    return 2;
}

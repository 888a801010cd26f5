using System.Diagnostics;
using Quorel.Content;
using static Quorel.VPCODE;

namespace Quorel.Bench;

/// <summary>What is done once and waited for: the start, a large table, a long script.</summary>
internal static class Chores
{
    /// <summary>Starts the real program for a new player, at its own pace and drawing, but unseen and unheard.</summary>
    public static void MeasureStart()
    {
        string road = Path.GetTempFileName();
        File.WriteAllText(road, "wait scene TITLE");
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "quorel.dll"), "--road", road, "--window"])
        {
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy" },
        };
        var clock = Stopwatch.StartNew();
        using var program = Process.Start(start)!;
        // A road ends with its line of figures.
        while (program.StandardOutput.ReadLine() is { } line && !line.StartsWith("frames=", StringComparison.Ordinal)) { }
        clock.Stop();
        program.WaitForExit();
        File.Delete(road);
        Report.Line("the start to the title", program.ExitCode == 0 ? $"{clock.Elapsed.TotalSeconds:0.0} s" : "FAILED", "under 3 s");
    }

    /// <summary>Reads a table as wide as that of the items, whose fields are all numbers.</summary>
    public static void MeasureRows()
    {
        const int rows = 20_000;
        int fields = typeof(CItemData.SItemData).GetFields().Length;
        var bytes = new List<byte>();
        for (int i = 0; i < rows * fields; i++) bytes.AddRange([sizeof(int), 0, .. BitConverter.GetBytes(i / fields + 1)]);
        var file = new TextAsset("rows", [.. bytes]);
        double time = Measurement.Once(() => CItemData.Setup(file));
        Report.Line($"{CItemData.Length:N0} rows of a table", $"{time:0} ms", "under 200 ms");
        CItemData.Clear();
    }

    /// <summary>Counts a variable up in rounds of five instructions, just short of where a script counts as stuck.</summary>
    public static void MeasureScript()
    {
        var code = new FunctionCode();
        code.Add(VPCPU_INC, 0, (byte)PT_L_I_VARI, 0, 0, 0);
        code.Add(VPCPU_MOV, 0, (byte)PT_L_I_VARI, (byte)PT_STORE, 0, 0);
        code.Add(VPCPU_CMPBE, 0, (byte)PT_LOAD, (byte)PT_INT, 0, 199_990);
        code.Add(VPCPU_IF, 0, (byte)PT_LOAD, 0, 0, 0);
        code.Add(VPCPU_JMP, 0, 0, 0, 16, 0);
        code.Add(VPCPU_JMP, 0, 0, 0, -56, 0);
        code.Add(VPCPU_RET, 0, 0, 0, 0, 0);
        var engine = new ScriptEngine();
        engine.managerInit(64);
        engine.loadScript(ScriptWriter.Write("count", [new CompiledFunction("count.event", FType.FUNCT_INIT, 0, code, 0, 1)], []));
        double time = Measurement.Once(() => engine.initScriptCall());
        Report.Line("a million instructions", engine.isScriptProcessEnd() ? $"{time:0} ms" : "FAILED", "under 100 ms");
        engine.managerFinish();
    }
}

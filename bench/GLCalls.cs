using System.Reflection;
using System.Runtime.InteropServices;

namespace Quorel.Bench;

/// <summary>
/// Stands between the renderer and OpenGL. It writes down the calls of one frame with all their data and repeats them: a loop
/// that draws the same picture with no engine behind it. Muted, it swallows them: an engine without OpenGL.
/// </summary>
internal static unsafe partial class GLCalls
{
    private static readonly Dictionary<string, nint> originals = [];
    private static readonly List<GLCall> calls = [];
    private static bool isRecording;

    public static bool AreMuted { get; set; }

    public static int Drawings { get; private set; }

    /// <summary>Where the renderer finds a function of OpenGL: here, if it is one that frames call.</summary>
    public static nint Find(string name, Func<string, nint> findOriginal)
    {
        nint original = findOriginal(name);
        if (typeof(GLCalls).GetMethod(name, BindingFlags.Static | BindingFlags.NonPublic) is not { } own) return original;
        originals[name] = original;
        return own.MethodHandle.GetFunctionPointer();
    }

    /// <summary>Writes down what one frame calls.</summary>
    public static void Record(Action frame)
    {
        calls.Clear();
        Drawings = 0;
        isRecording = true;
        frame();
        isRecording = false;
    }

    public static void Repeat()
    {
        foreach (ref readonly var call in CollectionsMarshal.AsSpan(calls)) call.Run();
    }

    private static void Pass(string name, nint a, nint b = 0, nint c = 0, nint d = 0, nint e = 0, nint f = 0)
    {
        if (isRecording && name.StartsWith("glDraw", StringComparison.Ordinal)) Drawings++;
        Pass(new GLCall(originals[name]) { A = a, B = b, C = c, D = d, E = e, F = f });
    }

    private static void Pass(in GLCall call)
    {
        if (isRecording) calls.Add(call);
        if (!AreMuted) call.Run();
    }

    /// <summary>What a pointer leads to lives no longer than the call, so a recording takes a copy.</summary>
    private static nint Keep(void* data, nint bytes)
    {
        if (!isRecording || data is null) return (nint)data;
        void* copy = NativeMemory.Alloc((nuint)bytes);
        NativeMemory.Copy(data, copy, (nuint)bytes);
        return (nint)copy;
    }
}

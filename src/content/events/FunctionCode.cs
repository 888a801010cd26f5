using static Quorel.VPCODE;

namespace Quorel.Content;

/// <summary>The instructions of a function that is being made, and how much of the stack they use.</summary>
internal sealed class FunctionCode
{
    private readonly List<(int Place, T_ScriptVCODE Code)> instructions = [];
    private int depth;

    public IEnumerable<T_ScriptVCODE> Instructions => instructions.Select(static i => i.Code);

    /// <summary>Where the next instruction goes.</summary>
    public int Size { get; private set; }

    public int MostDepth { get; private set; }

    /// <param name="push">How many more values are on the stack afterwards.</param>
    public void Add(VPCODE op, int push, byte v0 = 0, byte v1 = 0, int data0 = 0, int data1 = 0)
    {
        var code = new T_ScriptVCODE { op = op, v0 = v0, v1 = v1, data0 = data0, data1 = data1 };
        instructions.Add((Size, code));
        Size += code.Size;
        Reserve(push);
        depth += push;
    }

    /// <summary>Notes that the next instruction needs room for so many values more.</summary>
    public void Reserve(int values) => MostDepth = Math.Max(MostDepth, depth + values);

    /// <returns>A number to tell the jump's target by, if it isn't known yet.</returns>
    public int Jump(int target = 0)
    {
        Add(VPCPU_JMP, 0, data0: target - Size);
        return instructions.Count - 1;
    }

    public void LandHere(int jump)
    {
        var (place, code) = instructions[jump];
        code.data0 = Size - place;
        instructions[jump] = (place, code);
    }
}

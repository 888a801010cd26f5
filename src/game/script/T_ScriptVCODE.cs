using System.Runtime.InteropServices;
using static Quorel.VPCODE;

namespace Quorel;

/// <summary>An instruction as it stands in a compiled script; short ones end behind <see cref="data0"/>.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct T_ScriptVCODE
{
    public const int LongSize = 16, ShortSize = 8;

    public VPCODE op;
    public byte v0;
    public byte v1;
    public byte v2;
    public int data0;
    public int data1;
    public int data2;

    public readonly int Size => SizeOf(op);

    /// <summary>The opcode alone tells where the next instruction is.</summary>
    public static int SizeOf(VPCODE op) =>
        op is VPCPU_INC or VPCPU_DEC or (>= VPCPU_PUSH and <= VPCPU_TEMP_POPSP) or (>= VPCPU_IF and <= VPCPU_CALLUF1S)
            ? ShortSize : LongSize;
}

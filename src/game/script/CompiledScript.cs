/*
 * Turns the bytes of a compiled script into functions, texts and single instructions. The
 * constructor checks the head and builds both tables once; it reads the start of the code before
 * them, because each table is measured against it. Read decodes an instruction only when asked, so
 * the interpreter and the listing walk the same bytes.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace Quorel;

/// <summary>
/// A compiled script: a head of 64 bytes that tells where its functions, texts and instructions lie. Numbers are
/// little-endian, texts UTF-8 with a zero behind each. Every number is checked against the file before it is used.
/// </summary>
public sealed class CompiledScript
{
    public const string Signature = "kscp";
    /// <summary>
    /// FunctionSize is only the fixed part of a function's record; ArgumentSize more bytes follow
    /// for each argument.
    /// </summary>
    public const int HeadSize = 64, FunctionSize = 44, ArgumentSize = 8;

    private readonly byte[] file;
    private readonly int codeStart;

    /// <exception cref="ScriptException">The file is damaged, or something else.</exception>
    public CompiledScript(byte[] file)
    {
        this.file = file;
        if (!file.AsSpan().StartsWith("kscp"u8)) throw new ScriptException("it is no compiled script");
        // The numbers at fixed places in the head are read without checks of their own, so all 64
        // bytes must be there first.
        Take(0, HeadSize);
        Version = BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(4));
        Name = NameAt(6, 30);
        codeStart = IntAt(60);
        // A size of 0 checks the place alone. Read relies on it: a position that isn't below
        // codeStart can't be negative.
        Take(codeStart, 0);
        Functions = ReadFunctions(IntAt(40), IntAt(44));
        Texts = ReadTexts(IntAt(48), IntAt(52));
    }

    /// <summary>Three digits: 100 is 1.00.</summary>
    public int Version { get; }

    /// <summary>The source's name.</summary>
    public string Name { get; }

    public st_Function[] Functions { get; }

    /// <summary>The texts, with the numbers by which instructions ask for them.</summary>
    public (int Offset, string Text)[] Texts { get; }

    /// <summary>Where the file ends.</summary>
    public int End => file.Length;

    public T_ScriptVCODE Read(int position)
    {
        int left = file.Length - position;
        // This takes 16 bytes even for a short instruction, whose data1 and data2 then hold bytes
        // of whatever follows it.
        if (position >= codeStart && left >= T_ScriptVCODE.LongSize)
            return MemoryMarshal.Read<T_ScriptVCODE>(file.AsSpan(position));
        // With 8 bytes left, an INC can still be read, but an ADD throws. The first two tests must
        // come first, as they make file[position] a valid access.
        if (position < codeStart || left < T_ScriptVCODE.ShortSize || left < T_ScriptVCODE.SizeOf((VPCODE)file[position]))
            throw new ScriptException("there is no instruction");
        return new T_ScriptVCODE
        {
            op = (VPCODE)file[position],
            v0 = file[position + 1],
            v1 = file[position + 2],
            data0 = IntAt(position + 4),
        };
    }

    private st_Function[] ReadFunctions(int count, int offset)
    {
        if (count == 0) return [];
        // Taken as unsigned, a count of -1 becomes 4294967295 and fails here, before an array is
        // made for it.
        Take(offset, (long)(uint)count * FunctionSize);
        var functions = new st_Function[count];
        for (int i = 0; i < count; i++)
        {
            Take(offset, FunctionSize);
            int arguments = BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(offset + 40));
            // The record counts from the start of the code. The sum is a long so that it can't
            // wrap round before the check.
            long codetop = codeStart + (long)(uint)IntAt(offset + 36);
            if (codetop > file.Length - T_ScriptVCODE.ShortSize) throw Damaged();
            functions[i] = new st_Function
            {
                name = NameAt(offset + 4, 32),
                type = (FType)BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(offset + 2)),
                codetop = (int)codetop,
                local_arg_num = arguments,
            };
            // Records differ in length: with 2 arguments one takes 44 + 16 = 60 bytes, so the next
            // can only be found from this one.
            int size = FunctionSize + arguments * ArgumentSize;
            Take(offset, size);
            offset += size;
        }
        return functions;
    }

    private (int, string)[] ReadTexts(int count, int offset)
    {
        if (count == 0) return [];
        // Otherwise the size below would be negative, which Take's comparison lets through to the
        // slicing.
        if (offset > codeStart) throw Damaged();
        string[] pieces = Encoding.UTF8.GetString(Take(offset, codeStart - offset)).Split('\0');
        if ((uint)count > pieces.Length) throw Damaged();
        var texts = new (int, string)[count];
        int place = 0;
        for (int i = 0; i < count; i++)
        {
            texts[i] = (place, pieces[i]);
            // Instructions name texts by bytes, not characters: behind "é", two bytes and its
            // zero, the next text lies at 3.
            place += Encoding.UTF8.GetByteCount(pieces[i]) + 1;
        }
        return texts;
    }

    private int IntAt(int position) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(position));

    private string NameAt(int position, int size) => Encoding.ASCII.GetString(file, position, size).TrimEnd('\0');

    private ReadOnlySpan<byte> Take(int offset, long size) =>
        offset >= 0 && offset + size <= file.Length ? file.AsSpan(offset, (int)size) : throw Damaged();

    private static ScriptException Damaged() => new("the file is damaged");
}

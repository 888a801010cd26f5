/*
 * Lays a compiled script out as one run of bytes: the head, a record for each function with its
 * arguments, the zero-ended texts, then the instructions. The sizes are summed first, because the
 * head names places further back. SceneCompiler calls Write last, when its functions and texts are
 * complete.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Quorel.Content;

/// <summary>Writes a script as the game's machine reads it.</summary>
internal static class ScriptWriter
{
    private const ushort Version = 100;

    public static byte[] Write(string name, IReadOnlyList<CompiledFunction> functions, IReadOnlyList<string> texts)
    {
        // The order and the single zero byte must match SceneCompiler.PlaceOf, which counts each
        // earlier text's UTF-8 bytes plus one.
        byte[] area = [.. texts.SelectMany(static t => Encoding.UTF8.GetBytes(t + '\0'))];
        int tables = functions.Sum(static f => CompiledScript.FunctionSize + f.Arguments * CompiledScript.ArgumentSize);
        int textPlace = CompiledScript.HeadSize + tables, codePlace = textPlace + area.Length;
        int codeSize = functions.Sum(static f => f.Code.Size);

        using var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write(Encoding.ASCII.GetBytes(CompiledScript.Signature));
        file.Write(Version);
        WriteName(file, name, 30);
        file.Write(codePlace + codeSize);
        file.Write(functions.Count);
        file.Write(CompiledScript.HeadSize);
        file.Write(texts.Count);
        file.Write(textPlace);
        file.Write(codeSize);
        file.Write(codePlace);
        // Counted from the start of the code, not of the file: after functions of 12 and 20 bytes,
        // the third begins at 32.
        int place = 0;
        foreach (var function in functions)
        {
            file.Write((ushort)CompiledScript.FunctionSize);
            file.Write((ushort)function.Type);
            WriteName(file, function.Name, 32);
            file.Write(place);
            file.Write((ushort)function.Arguments);
            file.Write((ushort)0);
            for (int i = 0; i < function.Arguments; i++)
            {
                file.Write((int)EToken.TK_INT);
                file.Write(i);
            }
            place += function.Code.Size;
        }
        file.Write(area);
        foreach (var code in functions.SelectMany(static f => f.Code.Instructions))
        {
            // Only the first Size bytes of the struct are written; together they must fill the
            // codeSize told in the head.
            file.Write(MemoryMarshal.AsBytes(new ReadOnlySpan<T_ScriptVCODE>(in code))[..code.Size]);
        }
        file.Flush();
        return bytes.ToArray();
    }

    private static void WriteName(BinaryWriter file, string name, int size)
    {
        byte[] field = new byte[size];
        // A name that is too long keeps its end: of 35 characters, a field of 30 loses the first
        // 5. Shorter ones are filled up with zeros.
        Encoding.ASCII.GetBytes(name.Length > size ? name[^size..] : name, field);
        file.Write(field);
    }
}

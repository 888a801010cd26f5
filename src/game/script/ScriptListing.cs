/*
 * Prints the code of each function from its start to the next function's start, without running
 * it. Of builds a CompiledScript, then steps through the instructions one behind the other, not
 * following jumps. VCPU_NAME gives each line its name, and Operands words the rest by opcode,
 * falling back on Operand for those without a wording of their own.
 */
using System.Text;
using static Quorel.VPCODE;

namespace Quorel;

/// <summary>Prints a compiled script for people: an instruction a line, special functions as plays say them.</summary>
public static class ScriptListing
{
    /// <exception cref="ScriptException">The file is damaged.</exception>
    public static string Of(byte[] file)
    {
        var script = new CompiledScript(file);
        // Version 105 is printed as 1.05.
        var text = new StringBuilder($"script {script.Name}, version {script.Version / 100}.{script.Version % 100:00}\n");
        for (int i = 0; i < script.Functions.Length; i++)
        {
            var function = script.Functions[i];
            text.Append($"\nfunction {i} of {function.name}, {function.type}, takes {function.local_arg_num}\n");
            // Functions needn't stand in the order of their code, so the end is the nearest start
            // above this one. With starts at 100, 40 and 200, the one at 40 ends at 100. The
            // script's end is always above, so Min has something to choose from.
            int end = script.Functions.Select(static f => f.codetop).Append(script.End).Where(top => top > function.codetop).Min();
            for (int at = function.codetop; at < end;)
            {
                var code = script.Read(at);
                // An instruction without operands would leave the padding of its name at the end
                // of the line; TrimEnd removes it.
                text.Append($"  {at:x6}  {VCPU_NAME((int)code.op),-14}{Operands(code, at, script)}".TrimEnd()).Append('\n');
                at += code.Size;
            }
        }
        return text.ToString();
    }

    /// <summary>The short name of an instruction.</summary>
    public static string VCPU_NAME(int op) => (VPCODE)op switch
    {
        VPCPU_PUSHI => "PUSH_I",
        VPCPU_PUSHS => "PUSH_S",
        VPCPU_PUSHM => "PUSH_M",
        VPCPU_RET => "RETURN",
        VPCPU_CALLUF1 or VPCPU_CALLUF1S => "CALLSPFUNC",
        VPCPU_NOP or VPCPU_CPL or > VPCPU_CALLUF1S => "Unknown",
        var known => Enum.GetName(known)?["VPCPU_".Length..] ?? "Unknown",
    };

    /// <summary>
    /// The order of the cases matters: a special function beyond the table fails the first CALLUF1
    /// case and reaches the later one, which prints its number. Jumps are shown as the place they
    /// lead to, counted from the jump as in the interpreter.
    /// </summary>
    private static string Operands(in T_ScriptVCODE code, int at, CompiledScript script)
    {
        int data = code.data0;
        return code.op switch
        {
            VPCPU_LABEL => $"line {data}",
            VPCPU_JMP => $"{at + data:x6}",
            VPCPU_CALL => $"function {data}",
            VPCPU_CALLUF1 when code.v0 < C_SpFunc1.special_function.Count => C_SpFunc1.special_function[code.v0].Phrase,
            VPCPU_PUSHS => $"\"{script.Texts.FirstOrDefault(t => t.Offset == data).Text}\"",
            VPCPU_PUSHI or VPCPU_CALLUF1 => $"{(code.op == VPCPU_PUSHI ? data : code.v0)}",
            _ => string.Join(", ", new[] { Operand(code.v0, data), Operand(code.v1, code.data1) }.Where(static o => o != "")),
        };
    }

    /// <summary>
    /// Kinds that are no operand give an empty text, which Operands leaves out of the list.
    /// </summary>
    private static string Operand(byte kind, int data) => (VPCODE)kind switch
    {
        PT_INT => $"{data}",
        PT_LOAD => "from stack",
        PT_STORE => "to stack",
        PT_G_I_VARI => $"global {data}",
        PT_L_I_VARI => $"local {data}",
        PT_G_E_VARI or PT_L_E_VARI => $"number {data}",
        _ => "",
    };
}

using System.Reflection;

namespace Quorel;

/// <summary>A special function, a line of <see cref="C_SpFunc1"/>.</summary>
public sealed class T_SpFunc(eFUNC1 pcode, int argnum, string handler, string phrase)
{
    private MethodInvoker? invoker;
    private object?[] values = [];
    private bool takesText;

    public eFUNC1 pcode { get; } = pcode;

    /// <summary>Whether it leaves a number on the stack.</summary>
    public EToken type { get; } = phrase.Contains("->") ? EToken.TK_INT : EToken.TK_NONE;

    /// <summary>How many values it takes from the stack.</summary>
    public int argnum { get; } = argnum;

    /// <summary>How plays say it.</summary>
    public string Phrase { get; } = phrase;

    /// <summary>Calls the command's method, which may take fewer values than the function, and may give nothing.</summary>
    /// <exception cref="ScriptException">Nobody has written the command yet.</exception>
    internal int Call(C_Command command, ReadOnlySpan<long> cells, CompiledScript script)
    {
        if (invoker is null) Bind();
        for (int i = 0; i < values.Length; i++)
        {
            long value = (int)cells[i];
            values[i] = takesText ? script.Texts[value].Text : value;
        }
        return invoker!.Invoke(command, values) as int? ?? 0;
    }

    private void Bind()
    {
        var method = typeof(C_Command).GetMethod(handler, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            ?? throw new ScriptException($"{pcode} ({(int)pcode}) needs the command {handler}, which C_Command hasn't");
        var parameters = method.GetParameters();
        takesText = parameters is [{ ParameterType: var type }] && type == typeof(string);
        values = new object?[parameters.Length];
        invoker = MethodInvoker.Create(method);
    }
}

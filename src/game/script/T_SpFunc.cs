namespace Quorel;

/// <summary>A special function, a line of <see cref="C_SpFunc1"/>.</summary>
public sealed class T_SpFunc
{
    private readonly Func<C_Command, ScriptArguments, int> handler;

    internal T_SpFunc(int code, int argnum, string phrase, Func<C_Command, ScriptArguments, int> handler)
    {
        pcode = (eFUNC1)code;
        type = phrase.Contains("->") ? EToken.TK_INT : EToken.TK_NONE;
        this.argnum = argnum;
        Phrase = phrase;
        this.handler = handler;
    }

    /// <summary>For a command that gives nothing; where the function promises a number, that is 0.</summary>
    internal T_SpFunc(int code, int argnum, string phrase, Action<C_Command, ScriptArguments> handler)
        : this(code, argnum, phrase, (command, arguments) =>
        {
            handler(command, arguments);
            return 0;
        })
    {
    }

    public eFUNC1 pcode { get; }

    /// <summary>Whether it leaves a number on the stack.</summary>
    public EToken type { get; }

    /// <summary>How many values it takes from the stack.</summary>
    public int argnum { get; }

    /// <summary>How plays say it.</summary>
    public string Phrase { get; }

    internal int Call(C_Command command, ReadOnlySpan<long> cells, CompiledScript script) => handler(command, new(cells, script));
}

namespace Quorel;

/// <summary>The values that a script has put on the stack for a special function, the first one lowest.</summary>
internal readonly ref struct ScriptArguments(ReadOnlySpan<long> cells, CompiledScript script)
{
    private readonly ReadOnlySpan<long> cells = cells;

    /// <summary>Numbers lie on the stack without a sign, and get it back here.</summary>
    public int this[int index] => (int)cells[index];

    public string Text(int index) => script.Texts[this[index]].Text;
}

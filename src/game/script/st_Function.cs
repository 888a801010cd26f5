namespace Quorel;

/// <summary>A function of a compiled script.</summary>
public sealed class st_Function
{
    public required string name;
    public required FType type;

    /// <summary>Where its first instruction is.</summary>
    public required int codetop;

    public required int local_arg_num;

    /// <summary>They belong to the function, not to a call: one that calls itself finds them changed.</summary>
    public readonly int[] local_variable = new int[ScriptEngine.MAX_LOCAL_VARI];
}

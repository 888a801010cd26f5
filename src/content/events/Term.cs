namespace Quorel.Content;

/// <summary>A value in a line of a play, and its kind, by which names and units beside it are understood.</summary>
internal abstract record Term(string Kind)
{
    /// <summary>Several numbers, like a place, count as one value.</summary>
    public sealed record Numbers(string Kind, params int[] Values) : Term(Kind);

    public sealed record Text(string Value) : Term("text");

    /// <param name="First">The first of the function's variables that hold it.</param>
    public sealed record Variable(string Kind, int First) : Term(Kind);

    public sealed record Group(string Kind, params Term[] Terms) : Term(Kind);

    public sealed record Call(Phrase Phrase, Term[] Values) : Term(Phrase.Result ?? "");

    public sealed record Operation(string Kind, VPCODE Code, Term First, Term Second) : Term(Kind);

    /// <summary>The value as a condition, which the machine wants to be exactly 0 or 1.</summary>
    public Term AsCondition() =>
        this is Operation { Kind: "flag" } or Call { Kind: "flag" } ? this
        : new Operation("flag", VPCODE.VPCPU_CMPNE, this, new Numbers("", 0));
}

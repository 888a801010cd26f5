namespace Quorel;

/// <summary>The kinds of a script's functions. Those of the kind INIT run when it starts, the others are called.</summary>
public enum FType
{
    FUNCT_NULL = -1, FUNCT_VOID, FUNCT_LONG, FUNCT_STR, FUNCT_INIT, FUNCT_TERM, FUNCT_BASE,
}

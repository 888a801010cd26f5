namespace Quorel;

/// <summary>The instructions of compiled scripts, and the kinds of their operands.</summary>
public enum VPCODE : byte
{
    /// <summary>Where it stands, a function ends.</summary>
    VPCPU_NOP,
    VPCPU_ADD, VPCPU_SUB, VPCPU_MUL, VPCPU_DIV, VPCPU_MOD, VPCPU_AND, VPCPU_OR, VPCPU_XOR, VPCPU_SHL, VPCPU_SHR, VPCPU_CPL,
    VPCPU_NOT, VPCPU_INC, VPCPU_DEC, VPCPU_MOV, VPCPU_MOVM, VPCPU_LEAS,
    VPCPU_PUSH, VPCPU_PUSHI, VPCPU_PUSHS, VPCPU_PUSHM, VPCPU_TEMP_PUSHSP, VPCPU_TEMP_POPSP,

    VPCPU_CMPBE = 112, VPCPU_CMPLE, VPCPU_CMPAB, VPCPU_CMPME, VPCPU_CMPEQ, VPCPU_CMPNE,

    /// <summary>Skips the next instruction if the condition holds.</summary>
    VPCPU_IF = 128,
    VPCPU_CALL, VPCPU_RET, VPCPU_JMP,

    /// <summary>Does nothing. The compiler puts the line of the source into it, for whoever reads an error.</summary>
    VPCPU_LABEL,
    VPCPU_CALLUF1, VPCPU_CALLUF1S, VPCPU_CALLUF2, VPCPU_CALLUF2S, VPCPU_CALLUF3, VPCPU_CALLUF3S, VPCPU_CALLUF4, VPCPU_CALLUF4S,
    VPCPU_CALLUF5, VPCPU_CALLUF5S, VPCPU_CALLUF6, VPCPU_CALLUF6S, VPCPU_CALLUF7, VPCPU_CALLUF7S, VPCPU_CALLUF8, VPCPU_CALLUF8S,
    VPCPU_CALLUF9, VPCPU_CALLUF9S, VPCPU_CALLUF10, VPCPU_CALLUF10S,
    VPCPU_INIT = 160, VPCPU_CALLMETHOD, VPCPU_RANDOM,

    /// <summary>A number in the instruction.</summary>
    PT_INT = 240,
    PT_STRING,

    /// <summary>On to the stack.</summary>
    PT_STORE,

    /// <summary>From the stack.</summary>
    PT_LOAD,

    // Variables: global, of the function; then their numbers instead of their values.
    PT_G_I_VARI, PT_L_I_VARI, PT_G_E_VARI, PT_L_E_VARI,
}

namespace Quorel;

/// <summary>
/// The words of the script language, as compiled files number them. Today they only tell the types of arguments and results.
/// </summary>
public enum EToken
{
    TK_EOF, TK_NONE, TK_ERROR, TK_LABEL, TK_NUM,
    TK_DLM = 10, TK_COLON,
    TK_PLUS = 16, TK_MINUS, TK_MUL, TK_DIV, TK_OR, TK_AND, TK_XOR, TK_CPL, TK_NOT, TK_DOT, TK_COMMA,
    TK_LBR = 32, TK_RBR, TK_LPR, TK_RPR, TK_LSQ, TK_RSQ, TK_QUOTE, TK_WQUOTE,
    TK_VAR = 48, TK_IF, TK_ELSE, TK_LOOP, TK_BREAK, TK_SWITCH, TK_CASE, TK_RANGE, TK_DEFAULT, TK_GOTO, TK_RETURN, TK_FOR,
    TK_WHILE, TK_DO, TK_JUMP, TK_MOD, TK_MOD2,
    TK_BE = 80, TK_LE, TK_AB, TK_ME, TK_EQ, TK_NE,
    TK_SHR = 96, TK_SHL, TK_INC, TK_DEC,
    TK_BECOME = 112, TK_MEMBER,
    TK_LONG = 128, TK_INT, TK_STR, TK_FUNC, TK_INIT, TK_TERM, TK_VOID, TK_ENUM, TK_BASE, TK_DEFINE,
}

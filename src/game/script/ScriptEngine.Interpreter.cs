/*
 * Runs the instructions of a script on a stack of numbers. VCPU_PROCESS does one instruction for
 * each call: it reads at next, moves next on, and hands the work to a helper that takes operands
 * from the stack, the instruction or a variable. Enter and Leave keep the frames, and level says
 * which of them is current. Faults are thrown as exceptions, which _function_parse catches to end
 * the script.
 */
using static Quorel.VPCODE;

namespace Quorel;

public sealed partial class ScriptEngine
{
    public sealed partial class C_ScriptSystem
    {
        private readonly long[] stack_buffer = new long[_stacksize];
        /// <summary>
        /// One noted stack height for each call depth, so a called function doesn't overwrite its
        /// caller's.
        /// </summary>
        private readonly int[] stack_idx_temporary = new int[SC_STACK_FUNC_MAX];
        /// <summary>
        /// Clear leaves these as they are, so values outlast a script as long as the same
        /// C_ScriptSystem plays the next.
        /// </summary>
        private readonly int[] global_variable = new int[MAX_GLOBAL_VARI];
        private readonly (st_Function Function, int ReturnsTo)[] frames = new (st_Function, int)[SC_STACK_FUNC_MAX];
        /// <summary>
        /// The number of values on the stack, and so also the index of the next free cell.
        /// </summary>
        private int stack_idx;

        /// <summary>How deep the functions have called each other; -1 outside of all.</summary>
        private int level = -1;

        /// <summary>The instruction that runs, and the one that comes next.</summary>
        private int place, next;

        /// <summary>What lies on the stack, the top last.</summary>
        internal ReadOnlySpan<long> Stack => stack_buffer.AsSpan(0, stack_idx);

        private void SP_PUSH(long data)
        {
            if (stack_idx == stack_buffer.Length) throw new ScriptException($"the stack runs over at {stack_idx} values");
            stack_buffer[stack_idx++] = data;
        }

        private long SP_POP() => stack_idx > 0 ? stack_buffer[--stack_idx] : throw new ScriptException("the stack is empty");

        private void VCPU_PROCESS()
        {
            // A jump to nowhere is the jump's fault.
            var code = script!.Read(next);
            place = next;
            // This comes before the switch because calls save next as the place to return to,
            // SkipIf looks at what lies there, and jumps replace it.
            next += code.Size;
            switch (code.op)
            {
                case VPCPU_NOP or VPCPU_RET: Leave(); break;
                case >= VPCPU_ADD and <= VPCPU_AND: SP_PUSH(Calculate(code)); break;
                case >= VPCPU_OR and <= VPCPU_SHR: SP_PUSH(CombineBits(code)); break;
                // Gives 1 for a 0 from the stack, else 0. With another kind of operand nothing is
                // popped, and 0 is pushed.
                case VPCPU_NOT: SP_PUSH(code.v0 == (byte)PT_LOAD && (int)SP_POP() == 0 ? 1 : 0); break;
                case VPCPU_INC when IsVariable(code.v0): Variable(code.v0, code.data0)++; break;
                case VPCPU_DEC when IsVariable(code.v0): Variable(code.v0, code.data0)--; break;
                case VPCPU_MOV: Move(code); break;
                // The cast drops the sign: -1 lies on the stack as 4294967295. Whoever takes it as
                // a number casts to int and has -1 again.
                case VPCPU_PUSHI: SP_PUSH((uint)code.data0); break;
                case VPCPU_PUSHS: PushText(code.data0); break;
                case VPCPU_PUSHM: SP_PUSH(SP_POP()); break;
                case VPCPU_TEMP_PUSHSP: stack_idx_temporary[level] = stack_idx; break;
                // Drops whatever the function has piled up since it noted the height.
                case VPCPU_TEMP_POPSP: stack_idx = stack_idx_temporary[level]; break;
                case >= VPCPU_CMPBE and <= VPCPU_CMPNE: Compare(code); break;
                case VPCPU_IF: SkipIf(code); break;
                case VPCPU_CALL: Call(code.data0); break;
                // The distance counts from the jump itself, not from the instruction behind it: at
                // 100, a distance of -40 leads to 60.
                case VPCPU_JMP: next = place + code.data0; break;
                case VPCPU_CALLUF1: CallSpecial(code.v0); break;
                // Labels, and whatever else may stand in a file, are passed over.
                default: break;
            }
        }

        /// <summary>
        /// Makes a function the current one and moves its arguments from the stack into its first
        /// local variables. Both limits are checked before anything is popped.
        /// </summary>
        private void Enter(st_Function function, int arg_num)
        {
            if (level + 1 == SC_STACK_FUNC_MAX) throw new ScriptException("too many functions call each other");
            if (arg_num > MAX_LOCAL_VARI) throw new ScriptException($"a function takes {arg_num} arguments");
            Array.Clear(function.local_variable);
            // The last argument lies on top, so the variables are filled from the highest index
            // down; argument 0 was pushed first.
            for (int i = arg_num - 1; i >= 0; i--) function.local_variable[i] = (int)SP_POP();
            // next still points behind the call here, so it must be saved before the function's
            // start replaces it.
            frames[++level] = (function, next);
            next = function.codetop;
        }

        /// <summary>
        /// Leaving the outermost function brings level to -1, upon which _function_parse enters the
        /// next INIT function or ends the script.
        /// </summary>
        private void Leave() => next = frames[level--].ReturnsTo;

        private void Call(int index)
        {
            if ((uint)index >= (uint)script!.Functions.Length) throw new ScriptException($"there is no function {index}");
            var function = script.Functions[index];
            Enter(function, function.local_arg_num);
        }

        /// <summary>A condition from the stack must be exactly 1. What is skipped may be the function's end.</summary>
        private void SkipIf(in T_ScriptVCODE code)
        {
            // A number in the instruction skips if it isn't 0, but one from the stack only if it
            // is 1: a 2 there doesn't skip.
            if (code.v0 == (byte)PT_INT ? code.data0 == 0 : SP_POP() != 1) return;
            var skipped = script!.Read(next);
            // Stepping over a return would run into whatever code lies behind the function, so it
            // is left instead.
            if (skipped.op == VPCPU_RET) Leave();
            else next += skipped.Size;
        }

        private int Operand(byte kind, int data) => (VPCODE)kind switch
        {
            PT_INT => data,
            PT_LOAD => (int)SP_POP(),
            _ => throw new ScriptException($"an instruction doesn't take the operand {kind}"),
        };

        /// <summary>With both from the stack, the upper is the second operand; but it is the first in divisions.</summary>
        private (int First, int Second) Operands(in T_ScriptVCODE code)
        {
            // The first operand is popped first and so gets the upper value. After pushing 7 and
            // 2, a subtraction turns them back and gives 7 - 2 = 5; a division gets 2 as its first
            // and gives 2 / 7 = 0.
            int first = Operand(code.v0, code.data0), second = Operand(code.v1, code.data1);
            bool areTurned = code.v0 == (byte)PT_LOAD && code.v1 == (byte)PT_LOAD && code.op is not (VPCPU_DIV or VPCPU_MOD);
            return areTurned ? (second, first) : (first, second);
        }

        /// <summary>
        /// Dividing as long avoids the overflow exception that int throws for -2147483648 / -1. A
        /// divisor of 0 still throws, which ends the script with a line in the log.
        /// </summary>
        private int Calculate(in T_ScriptVCODE code)
        {
            var (a, b) = Operands(code);
            return code.op switch
            {
                VPCPU_ADD => a + b,
                VPCPU_SUB => a - b,
                VPCPU_MUL => a * b,
                VPCPU_DIV => (int)((long)a / b),
                VPCPU_MOD => (int)((long)a % b),
                _ => a & b,
            };
        }

        private void Compare(in T_ScriptVCODE code)
        {
            // Returns before anything is popped, so the stack stays as it was and no result is
            // pushed.
            if ((VPCODE)code.v0 is not (PT_INT or PT_LOAD)) return;
            var (a, b) = Operands(code);
            SP_PUSH(code.op switch
            {
                VPCPU_CMPBE => a < b,
                VPCPU_CMPLE => a <= b,
                VPCPU_CMPAB => a > b,
                VPCPU_CMPME => a >= b,
                VPCPU_CMPEQ => a == b,
                _ => a != b,
            } ? 1 : 0);
        }

        /// <summary>These know no numbers but those on the stack; others are -1. What is to be shifted lies on top.</summary>
        private int CombineBits(in T_ScriptVCODE code)
        {
            // With 3 pushed and then 1, a shift to the left pops a = 1 and b = 3 and gives 8. C#
            // uses only the low five bits of b, so 33 shifts by 1.
            int a = code.v0 == (byte)PT_LOAD ? (int)SP_POP() : -1;
            int b = code.v1 == (byte)PT_LOAD ? (int)SP_POP() : -1;
            return code.op switch
            {
                VPCPU_OR => a | b,
                VPCPU_XOR => a ^ b,
                VPCPU_SHL => a << b,
                _ => a >> b,
            };
        }

        /// <summary>
        /// Sets a variable from a number, the stack or another variable, or pushes a variable's
        /// value or its number. Other pairs of operands do nothing. For example, PT_INT with data0
        /// = 5 and PT_L_I_VARI with data1 = 2 sets local 2 to 5.
        /// </summary>
        private void Move(in T_ScriptVCODE code)
        {
            var (source, target) = ((VPCODE)code.v0, (VPCODE)code.v1);
            if (IsVariable(code.v1) && (source is PT_INT or PT_LOAD || IsVariable(code.v0)))
            {
                int value = IsVariable(code.v0) ? Variable(code.v0, code.data0) : Operand(code.v0, code.data0);
                Variable(code.v1, code.data1) = value;
            }
            else if (target == PT_STORE && IsVariable(code.v0)) SP_PUSH(Variable(code.v0, code.data0));
            else if (target == PT_STORE && source is PT_G_E_VARI or PT_L_E_VARI) SP_PUSH(code.data0);
        }

        private static bool IsVariable(byte kind) => (VPCODE)kind is PT_G_I_VARI or PT_L_I_VARI;

        /// <summary>
        /// Returns a reference, so that INC, DEC and Move change the array itself. Any kind but
        /// PT_G_I_VARI means the current function's locals, so callers ask IsVariable first.
        /// </summary>
        private ref int Variable(byte kind, int index)
        {
            int[] variables = kind == (byte)PT_G_I_VARI ? global_variable : frames[level].Function.local_variable;
            if ((uint)index >= (uint)variables.Length) throw new ScriptException($"there is no variable {index}");
            return ref variables[index];
        }

        /// <summary>Texts go on to the stack by their number.</summary>
        private void PushText(int offset)
        {
            // The offset must be exactly where a text starts; if none does, nothing is pushed.
            // What is pushed is the index in Texts, by which ScriptArguments.Text finds it.
            int number = Array.FindIndex(script!.Texts, t => t.Offset == offset);
            if (number >= 0) SP_PUSH(number);
        }

        private void CallSpecial(int code)
        {
            if (code == (int)eFUNC1.SPFUNC1_NONE || code >= (int)eFUNC1.SPFUNC1_MAX) return;
            var function = C_SpFunc1.special_function[code];
            // With 5 values on the stack and 3 to take, the function sees cells 2 to 4, and 2
            // values remain beneath its result.
            int first = stack_idx - function.argnum;
            if (first < 0) throw new ScriptException($"{function.pcode} takes {function.argnum} values, there are {stack_idx}");
            int result = function.Call(command!, stack_buffer.AsSpan(first, function.argnum), script!);
            // The arguments are a view of the stack, not a copy, so their cells are given up only
            // after the call.
            stack_idx = first;
            if (function.type != EToken.TK_NONE) SP_PUSH(result);
        }
    }
}

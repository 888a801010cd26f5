/*
 * Runs hand-made instructions on the script machine and checks the stack, the waits and the errors
 * they leave. Do and Push make instructions, Function and Script turn them into the bytes of a
 * compiled file, and Start initialises the engine, loads the file and runs it up to its first wait
 * or its end. The tests then read the static ScriptEngine.s_sys, which engines share. Errors reach
 * the tests through Log.Written, to which each instance listens from its constructor until
 * Dispose.
 */
using Quorel.Content;
using static Quorel.VPCODE;

namespace Quorel.Tests.Game;

/// <summary>The machine that plays compiled scripts, and what it makes of damaged ones.</summary>
[WithoutContent]
public sealed class ScriptMachineTests : IDisposable
{
    /// <summary>
    /// These tell where an operand comes from or goes to: Int takes the number in the instruction,
    /// Load takes the top of the stack, Store pushes, and Local means the variable whose number the
    /// instruction carries.
    /// </summary>
    private const byte Int = (byte)PT_INT, Load = (byte)PT_LOAD, Store = (byte)PT_STORE, Local = (byte)PT_L_I_VARI;

    private readonly ScriptEngine engine = new();
    /// <summary>
    /// Holds errors only; Listen lets other log levels pass, so an empty list doesn't mean that
    /// nothing was logged.
    /// </summary>
    private readonly List<string> errors = [];

    public ScriptMachineTests() => Log.Written += Listen;

    /// <summary>
    /// Stacks are written from the bottom up, and the order of operands differs between
    /// instructions. With 7 below 3, SUB gives 7 - 3 = 4 but DIV gives 3 / 7 = 0. SHL takes its
    /// value from the top as well: 5 shifted by 3 is 40. IF skips the next instruction when its
    /// condition holds; from the stack only 1 counts as true, so after -1 both 5 and 6 are pushed,
    /// while a 2 inside the instruction is true and leaves 6 alone.
    /// </summary>
    public static TheoryData<string, T_ScriptVCODE[], long[]> Instructions => new()
    {
        { "the lower minus the upper", [.. Push(7, 3), Do(VPCPU_SUB, Load, Load)], [4] },
        { "the upper divided by the lower", [.. Push(7, 3), Do(VPCPU_DIV, Load, Load)], [0] },
        { "the rest keeps its sign", [.. Push(-7), Do(VPCPU_MOD, Load, Int, 0, 4)], [-3] },
        { "the lower compared with the upper", [.. Push(7, 3), Do(VPCPU_CMPBE, Load, Load)], [0] },
        { "a number and one from the stack", [.. Push(9, 2), Do(VPCPU_ADD, Int, Load, 5)], [9, 7] },
        { "or knows no numbers of its own", [Do(VPCPU_OR, Int, Int, 6, 1)], [-1] },
        { "shifts take the value from the top", [.. Push(3, 5), Do(VPCPU_SHL, Load, Load)], [40] },
        { "not", [.. Push(0), Do(VPCPU_NOT, Load)], [1] },
        { "numbers are pushed without a sign", Push(-1), [4294967295] },
        { "only 1 is true on the stack", [.. Push(-1), Do(VPCPU_IF, Load), .. Push(5, 6)], [5, 6] },
        { "a true condition skips one instruction", [.. Push(1), Do(VPCPU_IF, Load), .. Push(5, 6)], [6] },
        { "any number is true in the instruction", [Do(VPCPU_IF, Int, 0, 2), .. Push(5, 6)], [6] },
        { "variables", [Do(VPCPU_MOV, Int, Local, 8, 3), Do(VPCPU_INC, Local, 0, 3), Do(VPCPU_MOV, Local, Store, 3)], [9] },
        { "a special function leaves its result", [.. Push(4, 1), Do(VPCPU_CALLUF1, (byte)eFUNC1.SPFUNC1_RANDOM)], [4, 0] },
        { "special function 0 is none", [.. Push(4), Do(VPCPU_CALLUF1, 0)], [4] },
        { "nor are those beyond the last", [.. Push(4), Do(VPCPU_CALLUF1, 230), Do(VPCPU_CALLUF1, 255), .. Push(5)], [4, 5] },
        { "unknown instructions are passed over", [.. Push(4), Do((VPCODE)60), Do((VPCODE)155), Do(PT_INT), .. Push(5)], [4, 5] },
        { "what a statement leaves can be dropped", [.. Push(4), Do(VPCPU_TEMP_PUSHSP), .. Push(5, 6), Do(VPCPU_TEMP_POPSP)], [4] },
    };

    [Theory]
    [MemberData(nameof(Instructions))]
    public void Instruction_leaves_on_the_stack(string what, T_ScriptVCODE[] code, long[] stack)
    {
        // RET is added here, so the rows of the table hold only what they are about.
        Start(Script([.. code, Do(VPCPU_RET)]));
        Assert.True(engine.isScriptProcessEnd(), what);
        // The stack can still be read after the script has ended, since managerFinish comes only
        // with Dispose.
        Assert.Equal(stack, ScriptEngine.s_sys!.Stack);
        Assert.Empty(errors);
    }

    [Fact]
    [Provokes("Path が入力されていません", "キャラクターIDが見つかりません", "アンカー名がない")]
    public void Every_special_function_has_its_number_and_takes_no_more_values_than_it_says()
    {
        // The number of a function must be its place in the table, without gaps or doubles,
        // because scripts call functions by number.
        Assert.Equal(Enumerable.Range(0, (int)eFUNC1.SPFUNC1_MAX), C_SpFunc1.special_function.Select(static f => (int)f.pcode));
        // The wait of 100 hundredths keeps a script alive while the commands are called from
        // outside. Each then gets exactly argnum zeros, and only an index error raised in
        // ScriptArguments counts against it, for that would mean that it reached for one value
        // more.
        Start(Script([.. Push(100), Do(VPCPU_CALLUF1, (byte)eFUNC1.SPFUNC1_WAIT), Do(VPCPU_RET)]));
        var command = new C_Command(engine);
        // Without a game some commands fail, but only after they have taken their values.
        Assert.All(C_SpFunc1.special_function.Where(static f => !f.Phrase.Contains("{text}")), function =>
            Assert.False(Record.Exception(() => function.Call(command, new long[function.argnum], null!))
                is IndexOutOfRangeException { TargetSite.DeclaringType.Name: nameof(ScriptArguments) }, function.Phrase));
    }

    [Fact]
    public void After_a_wait_every_function_goes_on_behind_its_call()
    {
        // The scene calls a function that subtracts its arguments, waits in the middle, and leaves the result.
        T_ScriptVCODE[] inner =
        [
            Do(VPCPU_MOV, Local, Store, 0), .. Push(100), Do(VPCPU_CALLUF1, (byte)eFUNC1.SPFUNC1_WAIT),
            Do(VPCPU_MOV, Local, Store, 1), Do(VPCPU_SUB, Load, Load), Do(VPCPU_RET),
        ];
        // The call names function 0, which is inner, as it stands first in the file. Its arguments
        // 9 and 4 become the variables 0 and 1 there. Inner has pushed the 9 before it waits and
        // fetches the 4 afterwards, so 9 - 4 = 5 comes out only if both stack and variables
        // outlast the wait. The 1 shows that outer goes on behind its call.
        T_ScriptVCODE[] outer = [.. Push(9, 4), Do(VPCPU_CALL, 0, 0, 0), .. Push(1), Do(VPCPU_RET)];
        Start(ScriptWriter.Write("test", [Function(inner, FType.FUNCT_VOID, 2), Function(outer, FType.FUNCT_INIT, 0)], []));

        // The bound of 100 turns a script that never ends into a failed test instead of a hanging
        // one.
        int updates = 0;
        while (!engine.isScriptProcessEnd() && updates < 100)
        {
            engine.updateScript(1 / 30f);
            updates++;
        }
        // A wait of 100 hundredths is one second, and steps of 1/30 second need 30 updates for it.
        Assert.Equal(30, updates);
        Assert.Equal([5, 1], ScriptEngine.s_sys!.Stack);
    }

    [Fact]
    public void Another_host_takes_over()
    {
        byte[] waits = Script([.. Push(100), Do(VPCPU_CALLUF1, (byte)eFUNC1.SPFUNC1_WAIT), Do(VPCPU_RET)]);
        Start(waits);
        // The second engine takes the machine while the script of the first is still waiting. Once
        // the other has finished, the first must report an end too, because its own script is
        // gone.
        var other = new ScriptEngine();
        other.managerInit(64);
        Assert.Equal(0, other.loadScript(waits));
        other.initScriptCall();
        Assert.False(other.isScriptProcessEnd());
        other.managerFinish();
        Assert.True(engine.isScriptProcessEnd());
    }

    /// <summary>
    /// Jumps count in bytes from the jump itself. So -8 behind a push leads back to that push and
    /// fills the stack, while -8 straight behind the label only runs in a circle. The call of
    /// function 0 calls itself, as it is the only function in the file, and DIV divides the upper 1
    /// by the lower 0.
    /// </summary>
    public static TheoryData<string, T_ScriptVCODE[]> Faults => new()
    {
        { "goes on and on", [Do(VPCPU_JMP, 0, 0, -8)] },
        { "runs over", [.. Push(1), Do(VPCPU_JMP, 0, 0, -8)] },
        { "stack is empty", [Do(VPCPU_PUSHM)] },
        { "call each other", [Do(VPCPU_CALL, 0, 0, 0)] },
        { "no function 7", [Do(VPCPU_CALL, 0, 0, 7)] },
        { "no variable 16", [Do(VPCPU_INC, Local, 0, 16)] },
        { "there are 0", [Do(VPCPU_CALLUF1, (byte)eFUNC1.SPFUNC1_FADE)] },
        { "there is no instruction", [Do(VPCPU_JMP, 0, 0, -5000)] },
        { "divide by zero", [.. Push(0, 1), Do(VPCPU_DIV, Load, Load)] },
    };

    [Theory]
    [MemberData(nameof(Faults))]
    [Provokes("breaks off at")]
    public void A_fault_ends_the_script_with_one_error_that_tells_the_place(string message, T_ScriptVCODE[] code)
    {
        // The label carries the line number 12, and the message has to name it as the place.
        // Without a label before the fault there would be no line to check.
        Start(Script([Do(VPCPU_LABEL, 0, 0, 12), .. code, Do(VPCPU_RET)]));
        Assert.True(engine.isScriptProcessEnd());
        string error = Assert.Single(errors);
        Assert.Contains(message, error);
        Assert.Contains("test breaks off at play.event:12", error);
    }

    [Fact]
    [Provokes("The script", "参照したキャラクターID")]
    public void Damaged_files_are_refused_or_end()
    {
        byte[] whole = Script([.. Push(3), Do(VPCPU_CALLUF1, (byte)eFUNC1.SPFUNC1_RANDOM), Do(VPCPU_RET)]);
        // Cuts the file at every length short of the whole. Start ignores what loadScript answers,
        // so a refused file has to count as ended just like one that breaks off.
        for (int size = 0; size < whole.Length; size++)
        {
            Start(whole[..size]);
            Assert.True(engine.isScriptProcessEnd());
        }
        // A fixed seed damages the same bytes in each run, so a failure can be repeated.
        var dice = new Random(1);
        for (int i = 0; i < 3000; i++)
        {
            byte[] damaged = [.. whole];
            // The first four bytes stay whole; up to three of the others change, fewer if the dice
            // hit a place twice or the old value.
            for (int k = 0; k < 3; k++) damaged[dice.Next(4, damaged.Length)] = (byte)dice.Next(256);
            Start(damaged);
            // Damage can turn the script into one that waits; a long step lets such a wait run
            // out.
            engine.updateScript(1000);
            Assert.True(engine.isScriptProcessEnd());
        }
        Assert.Equal(-1, engine.loadScript((byte[]?)null));
        Assert.Equal(-1, engine.loadScript("no such file"));
    }

    /// <summary>
    /// The counterpart to the script that goes on and on: the limit must leave room for long loops.
    /// The comparison holds up to 199,990 and IF then skips the jump to RET, so the loop ends when
    /// the variable reaches 199,991, after nearly 5 × 200,000 instructions. All of it happens
    /// within Start, without an update.
    /// </summary>
    [Fact]
    public void Nearly_a_million_instructions_run_without_a_wait()
    {
        // Counts a variable up to 200,000: five instructions a round.
        byte[] script = Script(
            Do(VPCPU_INC, Local), Do(VPCPU_MOV, Local, Store), Do(VPCPU_CMPBE, Load, Int, 0, 199_990),
            Do(VPCPU_IF, Load), Do(VPCPU_JMP, 0, 0, 16), Do(VPCPU_JMP, 0, 0, -56), Do(VPCPU_RET));
        Start(script);
        Assert.True(engine.isScriptProcessEnd());
        Assert.Empty(errors);
    }

    public void Dispose()
    {
        // Without this, Log would go on holding this instance and tell it the errors of later
        // tests.
        Log.Written -= Listen;
        engine.managerFinish();
    }

    private void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }

    private void Start(byte[] script)
    {
        engine.managerInit(64);
        engine.loadScript(script);
        engine.initScriptCall();
    }

    private static byte[] Script(params T_ScriptVCODE[] code) =>
        ScriptWriter.Write("test", [Function(code, FType.FUNCT_INIT, 0)], []);

    private static CompiledFunction Function(T_ScriptVCODE[] instructions, FType type, int arguments)
    {
        var code = new FunctionCode();
        foreach (var i in instructions) code.Add(i.op, 0, i.v0, i.v1, i.data0, i.data1);
        return new CompiledFunction("play.event", type, arguments, code, 0, 1);
    }

    private static T_ScriptVCODE Do(VPCODE op, byte v0 = 0, byte v1 = 0, int data0 = 0, int data1 = 0) =>
        new() { op = op, v0 = v0, v1 = v1, data0 = data0, data1 = data1 };

    /// <summary>
    /// One instruction for each value, in the order given, so the last value ends up on top.
    /// </summary>
    private static T_ScriptVCODE[] Push(params int[] values) => [.. values.Select(static v => Do(VPCPU_PUSHI, data0: v))];
}

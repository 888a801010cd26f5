/*
 * Turns the lines of one scene or direction into instructions for a stack machine, appended in
 * order to one FunctionCode. Compile reserves variables for the arguments, then CompileBlock and
 * CompileLine go through the lines and recurse into the blocks below them. A LineReader turns text
 * into terms, and the Push methods put these on the stack for the instruction or call that takes
 * them. Jumps forward are written first and get their target from LandHere once the place is
 * known. Instructions, variables and who is on stage gather in the instance, so each function
 * needs a new one.
 */
using static Quorel.eFUNC1;
using static Quorel.VPCODE;

namespace Quorel.Content;

/// <summary>
/// Makes a function of the lines of a scene or a direction. Besides phrases and speech there are: <c>if</c>, <c>else if</c>,
/// <c>else</c>, <c>while</c> and a condition; <c>let NAME = VALUE</c>; <c>choose</c> with the answers and what follows on each;
/// <c>end</c>, which leaves the function.
/// </summary>
internal sealed class FunctionCompiler(
    SceneCompiler scene, Vocabulary words, PhraseBook phrases, string file, ContentOutput output, SceneLines? lines)
{
    /// <summary>
    /// Also how many answers SPFUNC1_SHOWSELECTMESSAGE is handed each time; CompileChoice fills up
    /// the ones that are missing.
    /// </summary>
    private const int MostChoices = 4;

    private readonly FunctionCode code = new();
    private readonly Dictionary<string, Term.Variable> variables = [];
    /// <summary>
    /// Who was named in phrases so far, in the order of the lines and not of the running script: a
    /// name in a branch counts for the lines below it too. Speak gives only these the talking
    /// motion.
    /// </summary>
    private readonly HashSet<int> onStage = [];
    /// <summary>
    /// The first counts numbers, not names, as a place takes several. The second begins at 1 for
    /// the function itself and grows in PushCall.
    /// </summary>
    private int variableCount, levels = 1;

    /// <param name="told">The names and kinds of what the function is told.</param>
    public CompiledFunction Compile(PlayLine line, FType type, (string Name, string Kind)[] told)
    {
        // The arguments must get the first variables, before any let adds one: the count taken
        // next becomes Arguments, which PushCall takes off the caller's depth.
        foreach (var (name, kind) in told) AddVariable(line, name, kind);
        int arguments = variableCount;
        CompileBlock(line.Block);
        // Needed even behind a last line that is "end", since the jumps of an if or while may land
        // right here.
        code.Add(VPCPU_RET, 0);
        return new CompiledFunction(Path.GetFileName(file), type, arguments, code, code.MostDepth, levels);
    }

    private Term.Variable AddVariable(PlayLine line, string name, string kind)
    {
        // With a place of three numbers told first and a single number after it, First is 0 and
        // then 3, and variableCount ends at 4.
        var variable = new Term.Variable(kind, variableCount);
        variableCount += Vocabulary.SizeOf(kind);
        if (variableCount > ScriptEngine.MAX_LOCAL_VARI)
            throw new PlayFault(line.Number, $"there is room for {ScriptEngine.MAX_LOCAL_VARI} numbers with names");
        return variables[name] = variable;
    }

    private void CompileBlock(List<PlayLine> block)
    {
        for (int i = 0; i < block.Count; i++)
        {
            code.Add(VPCPU_LABEL, 0, data0: block[i].Number);
            try
            {
                // CompileIf moves i over the else lines that it has used up; otherwise they would
                // come here alone and be refused.
                CompileLine(block, ref i);
            }
            catch (PlayFault fault)
            {
                // The fault is noted and the loop goes on, so that one build can tell the faults
                // of several lines.
                output.Fault(file, fault.Line, fault.Message);
            }
        }
    }

    private void CompileLine(List<PlayLine> block, ref int i)
    {
        var line = block[i];
        switch (line.Text.Split(' ')[0])
        {
            case "if": CompileIf(block, ref i); break;
            case "else": throw new PlayFault(line.Number, "there is no if before it");
            case "while": CompileWhile(line); break;
            case "let": CompileLet(line); break;
            case "choose": CompileChoice(line); break;
            case "end":
                line.RefuseBlock();
                code.Add(VPCPU_RET, 0);
                break;
            default:
                // Speech is looked up before phrases. If lines is null, whatever is no keyword is
                // read as a phrase.
                if (lines?.Find(line) is { } speech)
                {
                    Speak(line, speech, isQuestion: block.ElementAtOrDefault(i + 1)?.Text == "choose");
                    break;
                }
                line.RefuseBlock();
                foreach (var call in new LineReader(words, phrases, variables, line).ReadCalls()) Do(call, line);
                break;
        }
    }

    private void CompileIf(List<PlayLine> block, ref int i)
    {
        // Each block that an else follows ends in a jump over the rest of the chain, gathered here
        // until its end is known. The variable otherwise is the open jump of the last condition,
        // or -1 after a plain else. In "if A, else if B, else C", a false A lands at the test of
        // B, a false B at the block of C, and the blocks of A and B jump behind C.
        var ends = new List<int>();
        int otherwise = PushCondition(block[i], 1);
        CompileBlock(block[i].Block);
        while (i + 1 < block.Count && block[i + 1].Text.Split(' ') is ["else", .. var rest])
        {
            ends.Add(code.Jump());
            code.LandHere(otherwise);
            otherwise = rest is ["if", ..] ? PushCondition(block[++i], 2) : -1;
            if (otherwise < 0) i++;
            CompileBlock(block[i].Block);
            if (otherwise < 0) break;
        }
        if (otherwise >= 0) code.LandHere(otherwise);
        foreach (int end in ends) code.LandHere(end);
    }

    private void CompileWhile(PlayLine line)
    {
        // The start is taken before the condition is pushed, so that each round tests it anew. The
        // exit has to land behind the jump back, or a false condition would run into that jump.
        int start = code.Size, end = PushCondition(line, 1);
        CompileBlock(line.Block);
        code.Jump(start);
        code.LandHere(end);
    }

    /// <summary>Goes on with the next instruction if the line's condition holds.</summary>
    /// <returns>The jump that is taken if it doesn't.</returns>
    private int PushCondition(PlayLine line, int from)
    {
        Push(ReadValue(line, from).AsCondition(), line);
        return JumpUnless();
    }

    private int JumpUnless()
    {
        // VPCPU_IF takes the condition off the stack and passes over the jump if it holds, so the
        // two must stay next to each other.
        code.Add(VPCPU_IF, -1, (byte)PT_LOAD);
        return code.Jump();
    }

    private void CompileLet(PlayLine line)
    {
        line.RefuseBlock();
        if (line.Text.Split(' ') is not [_, var name, "=", _, ..]) throw new PlayFault(line.Number, "it goes: let NAME = VALUE");
        // Read before the name is added: a new name can't appear in its own first value, while
        // "let n = n + 1" works for a known one.
        var value = ReadValue(line, 3);
        if (Vocabulary.SizeOf(value.Kind) > 1) throw new PlayFault(line.Number, "only single numbers can have a name");
        // A known name keeps its variable and kind, whatever the new value is. Names last until
        // the end of the function, even if first set in a nested block.
        if (!variables.TryGetValue(name, out var variable)) variable = AddVariable(line, name, value.Kind);
        Push(value, line);
        code.Add(VPCPU_MOV, -1, (byte)PT_LOAD, (byte)PT_L_I_VARI, data1: variable.First);
    }

    private Term ReadValue(PlayLine line, int from) => new LineReader(words, phrases, variables, line).ReadValue(from);

    /// <summary>Each answer is a line "日本語 / English", with what follows on it below.</summary>
    private void CompileChoice(PlayLine line)
    {
        if (lines is null || line.Block.Count is 0 or > MostChoices)
            throw new PlayFault(line.Number, $"scenes of quests can give a choice, of up to {MostChoices}");
        int[] answers = [.. line.Block.Select(answer => answer.Text.Split(" / ") is [var japanese, var english]
            ? lines.Add(answer, (int)CQuestEnum.FACE_DISPLAY_TYPE.NO_DISPLAY, -1, japanese, english)
            : throw new PlayFault(answer.Number, "an answer goes: 日本語 / English"))];
        // The function gets a count and four messages, so the first answer is repeated for the
        // missing ones: messages 7 and 8 are pushed as 2, 7, 8, 7, 7.
        Do(SPFUNC1_SHOWSELECTMESSAGE, [answers.Length, .. answers, .. Enumerable.Repeat(answers[0], MostChoices - answers.Length)]);
        Do(SPFUNC1_WAITUICLOSE);
        var ends = new List<int>();
        for (int i = 0; i < answers.Length; i++)
        {
            // Asked for again before each comparison, because comparing and JumpUnless use the
            // value up. Answers count from 1; if none matches, the script goes on behind the
            // choice.
            Do(SPFUNC1_GETSELECT);
            code.Add(VPCPU_CMPEQ, 0, (byte)PT_LOAD, (byte)PT_INT, data1: i + 1);
            int otherwise = JumpUnless();
            CompileBlock(line.Block[i].Block);
            ends.Add(code.Jump());
            code.LandHere(otherwise);
        }
        foreach (int end in ends) code.LandHere(end);
    }

    /// <summary>
    /// Who is on stage moves while speaking: as the line tells, or as people do who talk. A question isn't waited for, so that it
    /// stands beside its answers.
    /// </summary>
    private void Speak(PlayLine line, Speech speech, bool isQuestion)
    {
        if (speech is { Who: < 0, Motion: "title" })
        {
            // In white across the screen: a second to come, and gone by itself after two.
            Do(SPFUNC1_SHOWFULLSCREENMESSAGE, speech.Message, 100, 100, 100, 0, 100, 1, 200);
            Do(SPFUNC1_WAITUICLOSE);
            return;
        }
        // Not for a question: the idle motion below has to follow the wait for the closing, which
        // a question leaves out.
        bool isTalking = !isQuestion && speech.Motion is null && onStage.Contains(speech.Who);
        if (speech.Motion is not null) Play(line, speech.Who, speech.Motion);
        else if (isTalking) Do(SPFUNC1_PLAYCHARACTERACTION, speech.Who, (int)CCharacterActionEnum.CHARACTER_ACTION.TALK, 0);
        Do(SPFUNC1_SHOWMESSAGE, speech.Message);
        // For a question CompileChoice waits, after it has shown the answers.
        if (!isQuestion) Do(SPFUNC1_WAITUICLOSE);
        if (isTalking) Do(SPFUNC1_PLAYCHARACTERACTION, speech.Who, (int)CCharacterActionEnum.CHARACTER_ACTION.IDLE_01, 0);
    }

    /// <summary>Motions like joy have a beginning and an end of their own.</summary>
    private void Play(PlayLine line, int who, string motion)
    {
        // A motion with exactly this name wins. Otherwise "joy" queues joy_end and plays
        // joy_start, and if there is no start either, the line is at fault.
        int? start = words.Find("motion", motion);
        if (start is null && words.Find("motion", motion + "_end") is { } end)
        {
            start = words.Find("motion", motion + "_start");
            Do(SPFUNC1_QUEUEDCHARACTERACTION, who, end);
        }
        Do(SPFUNC1_PLAYCHARACTERACTION, who, start ?? throw new PlayFault(line.Number, $"there is no motion {motion}"), 0);
    }

    /// <summary>
    /// There must be as many values as the function's argnum, since AddCall lowers the depth by
    /// argnum and not by what was pushed.
    /// </summary>
    private void Do(eFUNC1 function, params int[] values)
    {
        foreach (int value in values) code.Add(VPCPU_PUSHI, 1, data0: value);
        AddCall(C_SpFunc1.special_function[(int)function]);
    }

    /// <summary>Does what a phrase says; what it gives isn't wanted.</summary>
    private void Do(Term.Call call, PlayLine line)
    {
        // Only people named outright are noticed; a "who" from a variable or a phrase is no
        // Term.Numbers and stays unknown to Speak.
        foreach (var value in call.Values.OfType<Term.Numbers>())
        {
            if (value.Kind == "who") onStage.Add(value.Values[0]);
        }
        if (call.Phrase.Result is null)
        {
            Push(call, line);
            return;
        }
        // This pair drops the result. The -1 makes up for the value that the call left, so the
        // depth ends as it was before the line.
        code.Add(VPCPU_TEMP_PUSHSP, 0);
        Push(call, line);
        code.Add(VPCPU_TEMP_POPSP, -1);
    }

    /// <summary>
    /// The depth changes by what is given back, 0 or 1, less the arguments: three arguments and a
    /// result make -2.
    /// </summary>
    private void AddCall(T_SpFunc function) =>
        code.Add(VPCPU_CALLUF1, (function.type == EToken.TK_NONE ? 0 : 1) - function.argnum, (byte)function.pcode);

    /// <summary>
    /// Leaves the term's numbers on the stack with the last on top: for the place (1, 0, 2) that is
    /// the 2.
    /// </summary>
    private void Push(Term term, PlayLine line)
    {
        switch (term)
        {
            case Term.Numbers numbers:
                foreach (int value in numbers.Values) code.Add(VPCPU_PUSHI, 1, data0: value);
                break;
            case Term.Text text: code.Add(VPCPU_PUSHS, 1, data0: scene.PlaceOf(text.Value)); break;
            case Term.Variable variable:
                for (int i = 0; i < Vocabulary.SizeOf(variable.Kind); i++)
                    code.Add(VPCPU_MOV, 1, (byte)PT_L_I_VARI, (byte)PT_STORE, variable.First + i);
                break;
            case Term.Group group:
                foreach (var part in group.Terms) Push(part, line);
                break;
            case Term.Operation operation: PushOperation(operation, line); break;
            case Term.Call call: PushCall(call, line); break;
        }
    }

    /// <summary>The machine divides the upper of two values by the lower one, but takes the upper from the lower.</summary>
    private void PushOperation(Term.Operation operation, PlayLine line)
    {
        // 7 - 2 pushes 7, then 2, and the upper 2 is taken from 7. 7 / 2 pushes 2, then 7, and the
        // upper 7 is divided by 2. The second operand of a division is therefore worked out first.
        bool isTurned = operation.Code is VPCPU_DIV or VPCPU_MOD;
        Push(isTurned ? operation.Second : operation.First, line);
        Push(isTurned ? operation.First : operation.Second, line);
        code.Add(operation.Code, -1, (byte)PT_LOAD, (byte)PT_LOAD);
    }

    private void PushCall(Term.Call call, PlayLine line)
    {
        foreach (var value in call.Values) Push(value, line);
        if (call.Phrase.Function is { } special)
        {
            AddCall(special);
            return;
        }
        var (place, function) = scene.FunctionOf(call.Phrase, line.Number);
        // The called function piles its values on top of what is there, arguments included: at
        // depth 3 with a Stack of 5, MostDepth must be at least 8. So this comes after the values
        // are pushed and before the call lowers the depth.
        code.Reserve(function.Stack);
        // The deepest call decides: calling functions of 1 and 3 levels makes this one 4.
        levels = Math.Max(levels, function.Levels + 1);
        code.Add(VPCPU_CALL, -function.Arguments, data0: place);
    }
}

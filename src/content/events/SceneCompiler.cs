using System.Text;

namespace Quorel.Content;

/// <summary>
/// Makes a script of a scene: one function for it, which starts by itself, and one for each direction that it uses.
/// </summary>
internal sealed class SceneCompiler(Play play, Vocabulary words, ContentOutput output)
{
    /// <summary>What a conversation in the town has; quests' events have twice as much.</summary>
    private const int StackSize = 64;

    private readonly PhraseBook phrases = new(play.Directions);
    private readonly List<CompiledFunction> functions = [];
    private readonly List<string> texts = [];

    /// <summary>The directions that are functions already, by their place among them; -1 for those that are being made.</summary>
    private readonly Dictionary<Phrase, int> places = [];

    public PlayMessages Messages { get; } = new(play.File);

    public byte[] Compile(PlayScene scene)
    {
        functions.Clear();
        texts.Clear();
        places.Clear();
        var lines = new SceneLines(scene, Messages, words);
        var main = new FunctionCompiler(this, words, phrases, play.File, output, lines).Compile(scene.Line, FType.FUNCT_INIT, []);
        int line = scene.Line.Number;
        if (main.Stack > StackSize) output.Fault(play.File, line, $"it piles up {main.Stack} values, there is room for {StackSize}");
        if (main.Levels > ScriptEngine.SC_STACK_FUNC_MAX) output.Fault(play.File, line, "directions use each other too deeply");
        functions.Add(main);
        return ScriptWriter.Write(scene.Asset[(scene.Asset.LastIndexOf('/') + 1)..], functions, texts);
    }

    /// <summary>A direction as a function of the script, and its place there.</summary>
    public (int Place, CompiledFunction Function) FunctionOf(Phrase phrase, int line)
    {
        if (!places.TryGetValue(phrase, out int place))
        {
            places[phrase] = -1;
            var direction = phrase.Direction!;
            var told = phrase.Parts.Where(static p => p.IsHole).Select(static p => (p.Word == "" ? p.Kind : p.Word, p.Kind))
                .Concat(phrase.Options.Select(static o => (o.Name, o.Name)));
            functions.Add(new FunctionCompiler(this, words, phrases, direction.File, output, null)
                .Compile(direction.Line, FType.FUNCT_VOID, [.. told]));
            places[phrase] = place = functions.Count - 1;
        }
        return place >= 0 ? (place, functions[place]) : throw new PlayFault(line, $"\"{phrase.Text}\" comes back to itself");
    }

    /// <summary>Keeps a text for the script.</summary>
    /// <returns>The number by which instructions ask for it.</returns>
    public int PlaceOf(string text)
    {
        int index = texts.IndexOf(text);
        if (index < 0)
        {
            index = texts.Count;
            texts.Add(text);
        }
        return texts.Take(index).Sum(static t => Encoding.UTF8.GetByteCount(t) + 1);
    }
}

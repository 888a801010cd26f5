/*
 * Splits one line into tokens and reads them by recursive descent into terms, which
 * FunctionCompiler then pushes. The field "at" is the position that the methods share and move.
 * ReadCalls tries the phrases in the order of the book until one fits; ReadValue reads an
 * expression, from ReadOr, which binds loosest, down to TryTerm. Phrases and terms call each
 * other, as a hole takes a term and a term can be a phrase that gives a value. The Try methods
 * answer null where something else may still fit.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using static Quorel.VPCODE;

namespace Quorel.Content;

/// <summary>
/// Understands a line of a play: which phrase it is and which values it tells. A value is a number, a name, a place like
/// (1, 2) on the ground or (1, 0, 2), what a phrase gives, or a calculation in brackets. "Tamsy and Pip" is said of each.
/// </summary>
internal sealed partial class LineReader(
    Vocabulary words, PhraseBook phrases, Dictionary<string, Term.Variable> variables, PlayLine line)
{
    private static readonly Dictionary<string, VPCODE> comparisons = new()
    {
        ["<"] = VPCPU_CMPBE,
        ["<="] = VPCPU_CMPLE,
        [">"] = VPCPU_CMPAB,
        [">="] = VPCPU_CMPME,
        ["="] = VPCPU_CMPEQ,
        ["!="] = VPCPU_CMPNE,
    };

    private readonly string[] tokens = [.. Tokens().Matches(line.Text).Select(static m => m.Value)];
    private int at;
    /// <summary>
    /// The first fault met while trying phrases. TryPhrase holds it back, as a later phrase may
    /// fit, and ReadCalls tells it if none does.
    /// </summary>
    private PlayFault? doubt;

    /// <summary>Reads the line as something to be done; several times if it names several to do it.</summary>
    public IReadOnlyList<Term.Call> ReadCalls()
    {
        foreach (var phrase in phrases.All)
        {
            at = 0;
            if (!MayBegin(phrase)) continue;
            // What is left must be empty or begin with a comma, or a short phrase would win
            // although words behind it stay unread. ReadOptions runs outside TryPhrase, so a wrong
            // option ends the reading and no further phrase is tried.
            if (TryPhrase(phrase, mayHaveSeveral: true) is { } calls && Peek is "" or ",") return ReadOptions(phrase, calls);
        }
        string known = $"\"{line.Text}\" says nothing known; the nearest is \"{phrases.Nearest(tokens).Text}\"";
        throw new PlayFault(line.Number, doubt is null ? known : $"{known}, but {doubt.Message}");
    }

    /// <summary>Reads the rest of the line, from a word on, as a value.</summary>
    public Term ReadValue(int from, string kind = "")
    {
        // Counted in tokens: in "let n = 5" the value is at 3.
        at = from;
        var value = ReadOr(kind);
        return Peek == "" ? value : throw new PlayFault(line.Number, $"\"{Peek}\" makes no sense here");
    }

    /// <summary>
    /// Empty behind the last token, so that callers need no check of the length.
    /// </summary>
    private string Peek => at < tokens.Length ? tokens[at] : "";

    private bool Take(string token)
    {
        if (!Peek.Equals(token, StringComparison.OrdinalIgnoreCase)) return false;
        at++;
        return true;
    }

    private void Expect(string token)
    {
        if (!Take(token)) throw new PlayFault(line.Number, $"\"{token}\" is missing before \"{Peek}\"");
    }

    private bool MayBegin(Phrase phrase) =>
        phrase.Parts[0].IsHole || phrase.Parts[0].Word.Equals(Peek, StringComparison.OrdinalIgnoreCase);

    /// <summary>Null, and maybe further on in the line, if the phrase isn't what stands there.</summary>
    private List<Term.Call>? TryPhrase(Phrase phrase, bool mayHaveSeveral)
    {
        try
        {
            return ReadPhrase(phrase, mayHaveSeveral);
        }
        catch (PlayFault fault)
        {
            doubt ??= fault;
            return null;
        }
    }

    private List<Term.Call>? ReadPhrase(Phrase phrase, bool mayHaveSeveral)
    {
        // One list of values for each call to be made. It starts with a single empty list, which
        // each hole extends.
        var calls = new List<Term[]> { Array.Empty<Term>() };
        foreach (var part in phrase.Parts)
        {
            if (!part.IsHole)
            {
                // Two people walk where one walks.
                if (!Take(part.Word) && (calls.Count == 1 || !Take(PluralOf(part.Word)))) return null;
                continue;
            }
            if (TryTerm(part.Kind) is not { } value) return null;
            var values = new List<Term> { value };
            // Within a value, "and" is left alone here, so that ReadAnd can join conditions with
            // it.
            while (mayHaveSeveral && Take("and"))
            {
                if (TryTerm(part.Kind) is not { } further) return null;
                values.Add(further);
            }
            // Each value is joined to each call so far. "Tamsy and Pip" in the first hole makes
            // two calls; two values in the next hole make four, the first value for both people
            // and then the second.
            calls = [.. values.SelectMany(v => calls.Select(c => (Term[])[.. c, v]))];
        }
        return [.. calls.Select(c => new Term.Call(phrase, c))];
    }

    /// <summary>
    /// Trimming turns "walks" into "walk"; the verbs listed would come out wrong that way.
    /// </summary>
    private static string PluralOf(string verb) =>
        verb switch { "is" => "are", "has" => "have", "goes" => "go", _ => verb.TrimEnd('s') };

    private List<Term.Call> ReadOptions(Phrase phrase, List<Term.Call> calls)
    {
        // Options may come in any order, and the last one counts if a name is told twice. Below
        // they are put in the order of the phrase, behind the values of the holes, because a call
        // pushes its values by position.
        var told = new Dictionary<string, Term>();
        while (Take(","))
        {
            string name = Peek;
            at++;
            if (phrase.Options.All(o => o.Name != name))
                throw new PlayFault(line.Number, $"\"{name}\" can't be told here; the line is \"{phrase.Text}\"");
            // An option's name is also its kind. Only one term is read, so a calculation needs
            // brackets.
            told[name] = TryTerm(name) ?? throw new PlayFault(line.Number, $"\"{Peek}\" is no {name}");
        }
        if (Peek != "") throw new PlayFault(line.Number, $"\"{Peek}\" makes no sense here; the line is \"{phrase.Text}\"");
        var options = phrase.Options.Select(o => told.GetValueOrDefault(o.Name) ?? ReadDefault(o)).ToArray();
        return [.. calls.Select(c => c with { Values = [.. c.Values, .. options] })];
    }

    /// <summary>
    /// The default gets a reader of its own without variables, so that a name from a let can't
    /// change its meaning.
    /// </summary>
    private Term ReadDefault(Phrase.Option option) =>
        new LineReader(words, phrases, [], line with { Text = option.Default }).TryTerm(option.Name)
        ?? throw new PlayFault(line.Number, $"\"{option.Default}\" is no {option.Name}");

    /// <summary>
    /// From loosest to tightest: or, and, not, comparisons, + and -, then *, / and %. "a or b and
    /// c" is thus a or (b and c). The kind asked for goes to the first value only; the others may
    /// be of any kind and are made conditions.
    /// </summary>
    private Term ReadOr(string kind)
    {
        var value = ReadAnd(kind);
        while (Take("or")) value = new Term.Operation("flag", VPCPU_OR, value.AsCondition(), ReadAnd("").AsCondition());
        return value;
    }

    private Term ReadAnd(string kind)
    {
        var value = ReadNot(kind);
        while (Take("and")) value = new Term.Operation("flag", VPCPU_AND, value.AsCondition(), ReadNot("").AsCondition());
        return value;
    }

    private Term ReadNot(string kind)
    {
        // Comparing with 0 turns the condition round. What follows is read with its comparison, so
        // "not a = b" means not (a = b).
        if (Take("not")) return new Term.Operation("flag", VPCPU_CMPEQ, ReadNot("").AsCondition(), new Term.Numbers("", 0));
        var value = ReadSum(kind);
        if (!comparisons.TryGetValue(Peek, out var code)) return value;
        at++;
        // The right side is read in the kind of the left, so that both have the same scale. Only
        // one comparison is taken: in "1 < x < 3" the second < is left over and ends in a fault.
        return new Term.Operation("flag", code, value, ReadSum(value.Kind));
    }

    private Term ReadSum(string kind)
    {
        var value = ReadProduct(kind);
        while (Peek is "+" or "-")
        {
            var code = Take("+") ? VPCPU_ADD : VPCPU_SUB;
            // Take has moved past a +, but not past the -.
            if (code == VPCPU_SUB) at++;
            string shared = kind == "" ? value.Kind : kind;
            value = new Term.Operation(shared, code, value, ReadProduct(shared));
        }
        return value;
    }

    private Term ReadProduct(string kind)
    {
        var value = ReadTerm(kind);
        while (Peek is "*" or "/" or "%")
        {
            var code = Take("*") ? VPCPU_MUL : Take("/") ? VPCPU_DIV : VPCPU_MOD;
            if (code == VPCPU_MOD) at++;
            // The second factor is a plain number, or the scale would count twice: at a scale of
            // 100, 1.5 * 2 has to be 150 * 2 = 300.
            value = new Term.Operation(value.Kind, code, value, ReadTerm("number"));
        }
        return value;
    }

    private Term ReadTerm(string kind) =>
        TryTerm(kind) ?? throw new PlayFault(line.Number, $"\"{Peek}\" is no {(kind == "" ? "value" : kind)}");

    /// <summary>
    /// The first reading that fits wins, so a variable hides a name that is spelled alike. When the
    /// answer is null, the position is back where it was.
    /// </summary>
    private Term? TryTerm(string kind)
    {
        int start = at, size = Vocabulary.SizeOf(kind);
        if (Take("(")) return ReadBrackets(kind);
        if (Peek.StartsWith('"'))
        {
            at++;
            return new Term.Text(tokens[start].Trim('"'));
        }
        if (size == 1 && TryNumber(kind) is { } number) return number;
        foreach (var phrase in phrases.Giving)
        {
            at = start;
            if (size == 1 && MayBegin(phrase) && TryPhrase(phrase, mayHaveSeveral: false) is [var call])
                return call with { Values = [.. call.Values, .. phrase.Options.Select(ReadDefault)] };
        }
        at = start;
        // Only the size must fit, not the kind: a variable of one number can stand wherever one
        // number is wanted.
        if (variables.TryGetValue(Peek, out var variable) && Vocabulary.SizeOf(variable.Kind) == size)
        {
            at++;
            return variable;
        }
        // Names may have several words.
        for (int length = Math.Min(3, tokens.Length - start); length > 0; length--)
        {
            // The longest run of words is tried first, or a name of one word would cut short a
            // longer one that begins with it.
            at = start + length;
            if (words.Find(kind, string.Join(' ', tokens[start..at])) is { } value) return new Term.Numbers(kind, value);
        }
        at = start;
        return null;
    }

    private Term.Numbers? TryNumber(string kind)
    {
        int start = at;
        // The minus is a token of its own, and the number style below allows no sign.
        bool isNegative = Take("-");
        if (!decimal.TryParse(Peek, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out decimal number))
        {
            at = start;
            return null;
        }
        at++;
        // In decimal this is exact, while 1.1 * 100 in double isn't 110. At a scale of 100, 1.25
        // becomes 125, but 1.255 would be 125.5 and is refused instead of rounded.
        number *= isNegative ? -Vocabulary.ScaleOf(kind) : Vocabulary.ScaleOf(kind);
        if (number != decimal.Truncate(number)) throw new PlayFault(line.Number, $"{tokens[at - 1]} is too exact here");
        return new Term.Numbers(kind, (int)number);
    }

    /// <summary>A calculation, or the numbers of a place; one on the ground needs no height.</summary>
    private Term ReadBrackets(string kind)
    {
        int size = Vocabulary.SizeOf(kind);
        string part = size == 1 ? kind : Vocabulary.ScaleOf(kind) > 1 ? "length" : "number";
        // The first goes through ReadOr so that brackets can hold a whole condition, like (a or
        // b); behind a comma only sums are read.
        var terms = new List<Term> { ReadOr(part) };
        while (Take(",")) terms.Add(ReadSum(part));
        Expect(")");
        // The height is the middle number, and 0 is the same at any scale.
        if (kind == "place" && terms.Count == 2) terms.Insert(1, new Term.Numbers(part, 0));
        if (terms.Count != size)
            throw new PlayFault(line.Number, $"a {(kind == "" ? "value" : kind)} has {size} numbers, here are {terms.Count}");
        return size == 1 ? terms[0] : new Term.Group(kind, [.. terms]);
    }

    /// <summary>
    /// The order of the alternatives matters, with any single sign last. A word takes in a - or /
    /// that letters or digits follow at once, so "x-1" is one name and "x - 1" a subtraction, while
    /// "3-1" is three tokens.
    /// </summary>
    [GeneratedRegex("""
        "[^"]*"|\d+(\.\d+)?|[\p{L}_][\p{L}\p{N}_']*([-/][\p{L}\p{N}_]+)*|[<>!]=|\S
        """)]
    private static partial Regex Tokens();
}

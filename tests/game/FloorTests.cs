/*
 * Reads the game's source as text and fails when a file names a type declared on a higher floor.
 * The folder directly below the game's root decides a file's floor. Comments and strings are cut
 * out first, then declarations are gathered into a lookup, and each capitalised name in a file is
 * held against it.
 */
using System.Text.RegularExpressions;

namespace Quorel.Tests.Game;

/// <summary>The floors of the game's code, as the plan of the house draws them: nothing names what stands above it.</summary>
public sealed partial class FloorTests
{
    private const int Ground = 0, Interface = 1, Shared = 2, Features = 3, Roof = 4;

    /// <summary>What may be named from below, and from which floor on.</summary>
    private static readonly Dictionary<string, int> waysUp = new()
    {
        [nameof(UIManager)] = Ground,
        [nameof(UIWindowDialogErrorManager)] = Ground,
        [nameof(UIWindowDialogErrorController)] = Ground,
        [nameof(UIWindowDialogDownloadConfirmManager)] = Ground,
        [nameof(UILoadingManager)] = Ground,
        [nameof(UILoadingController)] = Ground,
        [nameof(UIMenuBarController)] = Features,
    };

    [Fact]
    public void NoClassNamesOneOfAHigherFloor()
    {
        string game = Path.Combine(WholeGame.Source, "../src/game");
        var files = Directory.GetDirectories(game).SelectMany(static folder =>
            Directory.GetFiles(folder, "*.cs", SearchOption.AllDirectories).Select(file => (
                Name: Path.GetFileName(file),
                Floor: FloorOf(Path.GetFileName(folder)),
                Code: Prose().Replace(File.ReadAllText(file), "")))).ToList();
        var floors = files.SelectMany(static file => Declared().Matches(file.Code).Select(type => (Type: type.Groups[1].Value, file.Floor)))
            .ToLookup(static each => each.Type, static each => each.Floor);
        // Guards the search itself: with wrong folders or a broken pattern the lookup would be
        // empty and no fault could ever be found.
        Assert.Equal([Ground], floors[nameof(PlayerDataManager)].Distinct());

        // A name that isn't declared here has no floors and passes; of several declarations one
        // too high is enough. An entry in waysUp replaces the declared floor: UIMenuBarController
        // counts as 3, so a file on 2 may not name it, but one on 3 may.
        var faults = files.SelectMany(file => Named().Matches(file.Code).Select(static name => name.Value).Distinct()
            .Where(name => floors[name].Any(floor => waysUp.GetValueOrDefault(name, floor) > file.Floor))
            .Select(name => $"{file.Name} names {name}")).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// A folder not listed here counts as a feature, so a new one for a lower floor must be added.
    /// </summary>
    private static int FloorOf(string folder) => folder switch
    {
        "core" or "masterdata" or "resources" or "action" or "player" or "server" => Ground,
        "ui" => Interface,
        "common" or "talks" or "tutorials" => Shared,
        "menu" or "title" or "start" => Roof,
        _ => Features,
    };

    [GeneratedRegex("""//.*|"[^"\n]*"(?!")""")]
    private static partial Regex Prose();

    /// <summary>
    /// Only declarations at the very start of a line match, so nested, indented types aren't
    /// gathered.
    /// </summary>
    [GeneratedRegex(@"^(?:public|internal)[a-z ]* (?:class|struct|record|enum|interface) ([A-Z]\w*)", RegexOptions.Multiline)]
    private static partial Regex Declared();

    /// <summary>What stands behind a dot is a member, whatever it is called.</summary>
    [GeneratedRegex(@"(?<![.\w])[A-Z]\w*")]
    private static partial Regex Named();
}

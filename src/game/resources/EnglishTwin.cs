using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace Quorel;

/// <summary>
/// Templates of windows and shared pieces may have a twin for English players, named like them with "_en" behind. These are
/// the templates that lie directly in a folder of the interface, except its base.
/// </summary>
internal static partial class EnglishTwin
{
    /// <summary>The twin's path; none for what can't have one, like a twin itself.</summary>
    public static string? Of(string path) => Form().IsMatch(path) && !path.EndsWith("_en", StringComparison.Ordinal) ? path + "_en" : null;

    /// <summary>The path that a player of the game's language gets.</summary>
    [return: NotNullIfNotNull(nameof(path))]
    public static string? Choose(string? path) =>
        GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN && path is not null && Form().IsMatch(path) ? path + "_en" : path;

    [GeneratedRegex(@"Prefabs/UI/(?!Base/)[a-zA-Z0-9_]+/[a-zA-Z0-9_]+\z")]
    private static partial Regex Form();
}

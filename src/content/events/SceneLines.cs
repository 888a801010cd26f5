using System.Text.RegularExpressions;

namespace Quorel.Content;

/// <summary>
/// The spoken lines of a scene, numbered as they come. "Tamsy (right, joy): …" has the Japanese text behind the colon and the
/// English one below; in brackets stand the side of her picture and the motion that she plays, which her picture shows too
/// if she has one of that mood.
/// </summary>
internal sealed partial class SceneLines(PlayScene scene, PlayMessages messages, Vocabulary words)
{
    private const int LinesOfStep = 100;

    private int count;

    /// <summary>Null if nobody speaks in that line.</summary>
    public Speech? Find(PlayLine line)
    {
        var parts = Spoken().Match(line.Text);
        if (!parts.Success) return null;
        string name = parts.Groups["name"].Value;
        int? who = name == "Narrator" ? -1 : words.Find("who", name);
        if (who is null) throw new PlayFault(line.Number, $"nobody is called {name}");
        if (line.Block.Count != 1) throw new PlayFault(line.Number, "the English text belongs below, further in");
        line.Block[0].RefuseBlock();

        var side = who < 0 ? CQuestEnum.FACE_DISPLAY_TYPE.NO_DISPLAY : CQuestEnum.FACE_DISPLAY_TYPE.LEFT;
        string? motion = null;
        foreach (string how in parts.Groups["how"].Value.Split(',', StringSplitOptions.TrimEntries))
        {
            if (how == "") continue;
            if (words.Find("side", how) is { } place) side = (CQuestEnum.FACE_DISPLAY_TYPE)place;
            else motion = how;
        }
        int message = Add(line, (int)side, words.InMood(who.Value, motion), parts.Groups["text"].Value, line.Block[0].Text);
        return new Speech(message, who.Value, motion);
    }

    /// <summary>Adds a text to the quest's messages.</summary>
    /// <returns>Its number there.</returns>
    public int Add(PlayLine line, int side, int who, string japanese, string english)
    {
        if (scene.Step is null) throw new PlayFault(line.Number, "only the scenes of quests have texts of their own");
        if (count == LinesOfStep) throw new PlayFault(line.Number, $"a scene has no more than {LinesOfStep} texts");
        int message = scene.FirstMessage + count++;
        messages.Add(line.Number, message, side, who, japanese, english);
        return message;
    }

    [GeneratedRegex(@"^(?<name>[^:(""]+?)\s*(\((?<how>[^)]*)\))?:\s*(?<text>.+)$")]
    private static partial Regex Spoken();
}

/// <summary>A line that somebody speaks.</summary>
internal sealed record Speech(int Message, int Who, string? Motion);

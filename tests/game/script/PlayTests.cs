/*
 * Writes small plays into a temporary source tree, builds them, and checks the assets, the faults
 * or what the machine does when it runs them. The constructor lays down the names, the tag and the
 * directions that the plays lean on; Build then adds one play and sends it through EventKind. From
 * there a test takes the compiled script to the engine, reads the message table back, or looks at
 * the faults. The engine has to be initialised, loaded and started in that order before its static
 * s_sys can be read.
 */
using System.Text.RegularExpressions;
using Quorel.Content;

namespace Quorel.Tests.Game;

/// <summary>Plays from their text to what the machine does with them.</summary>
public sealed class PlayTests : IDisposable
{
    /// <summary>
    /// A folder of its own for the test case, since xUnit makes a new instance for each one; plays
    /// of different cases can't overwrite one another.
    /// </summary>
    private readonly string root = Directory.CreateTempSubdirectory("quorel-plays").FullName;
    private readonly ScriptEngine engine = new();

    /// <summary>
    /// The rows here are what the expected numbers come from: Tamsy counts as 101 and Mrs Wick as
    /// 208 wherever a direction reckons with {who}. The tag table makes [player] a known tag, while
    /// [plyer] is a fault.
    /// </summary>
    public PlayTests()
    {
        Write("texts/CharacterNameText.csv", "mCHARACTER_NAME_ID,mCharacterName.en\n101,Tamsy\n208,Mrs Wick\n");
        Write("tables/Common/MessageTextTagEnum.csv", "mID_MESSAGETEXT_TAG,mSearchWord\n0,player\n");
        // The two directions called stay differ only in what they take, so the value has to
        // decide: (1, 2) leads to the wait of 9 seconds, a plain length to a wait of that length.
        // In passes, the end under the if must keep the last wait from being reached.
        Write("events/stage.event", """
            direction {who} rests for {time}, delay 1
                let sum = delay + time
                wait (sum + who)
            direction {long time} passes
                if long > 3
                    Mrs Wick rests for (long - 3)
                    end
                wait long
            direction stay {place}
                wait 9
            direction stay {length}
                wait length
            """);
    }

    /// <summary>Each scene waits for a number of hundredths of a second, which tells what it came to.</summary>
    [Theory]
    [InlineData("wait 1.5", 150)]
    [InlineData("wait (1 + 2 * 3)", 700)]
    [InlineData("wait (10 - 4 - 3)", 300)]
    [InlineData("wait (9 / 2)", 450)]
    [InlineData("let a = 17\nlet b = a % 5\nwait (b * a)", 34)]
    [InlineData("let a = 17 / 5\nwait a", 3)]
    [InlineData("if 3 < 2\n  wait 1\nelse if 2 < 3 and not 1 = 2\n  wait 2\nelse\n  wait 3", 200)]
    [InlineData("if 3 < 2 or 5\n  wait 1", 100)]
    [InlineData("let a = 0\nwhile a < 40\n  let a = a + 7\nwait a", 42)]
    [InlineData("Tamsy rests for 2", 401)]
    [InlineData("Mrs Wick rests for 2, delay 0.5", 458)]
    [InlineData("2 passes", 200)]
    [InlineData("5 passes", 508)]
    [InlineData("stay (1, 2)", 900)]
    [InlineData("let a = 400\nstay a", 400)]
    [InlineData("random 1\nnote \"nothing\"\nwait (random 1 + 3)", 300)]
    public void A_scene_does_what_it_says(string lines, int hundredths)
    {
        // Times are kept in hundredths: "Tamsy rests for 2" adds a delay of 100, a time of 200 and
        // her number 101, which makes 401. "5 passes" goes on to Mrs Wick with 5 - 3 = 2 seconds,
        // so 100 + 200 + 208 = 508. Whole numbers divide without a rest in let a = 17 / 5, which
        // gives 3 hundredths, whereas wait (9 / 2) keeps its half.
        byte[] script = Build($"use stage\nscene 10\n{Indent(lines)}").Assets.Single(static a => a.Path == "EVENT/Play_10").Data;
        engine.managerInit(64);
        Assert.Equal(0, engine.loadScript(script));
        engine.initScriptCall();
        // The script has run up to its first wait by now, and flt_frame holds the seconds of that
        // wait. The tolerance takes up the rounding of the float.
        Assert.Equal(hundredths, ScriptEngine.s_sys!.wcbp.flt_frame * 100, 0.01f);
        // A hundred seconds are far more than the longest wait of these scenes, which is 9, so one
        // update brings the script to its end.
        engine.updateScript(100);
        Assert.True(engine.isScriptProcessEnd());
        // A result nobody uses, such as that of the lone "random 1", must have been dropped;
        // otherwise it would still lie here.
        Assert.Equal(0, ScriptEngine.s_sys.Stack.Length);
    }

    /// <summary>No phrase is taken for another one, and each tells as many values as its function takes.</summary>
    [Fact]
    public void Every_special_function_can_be_said()
    {
        var words = new Vocabulary(new SourceTree(root));
        var phrases = new PhraseBook([]);
        // Entry 0 stands for no function and has no phrase to say.
        foreach (var function in C_SpFunc1.special_function.Skip(1))
        {
            // What follows " ->" in a phrase isn't spoken, so it is cut off before the holes are
            // filled. Each hole gets a value of the kind its name asks for, and a hole with any
            // other name gets 7.
            string line = Regex.Replace(function.Phrase.Split(" ->")[0], @"\{(\w+)\}", static hole => hole.Groups[1].Value switch
            {
                "who" => "Mrs Wick",
                "place" or "angles" or "tint" => "(1, 2, 3)",
                "spot" => "(1, -2)",
                "text" => "\"text\"",
                _ => "7",
            });
            // The phrase book is empty, so only the special functions can match. Single also fails
            // if the line is read as more than one call.
            var call = Assert.Single(new LineReader(words, phrases, [], new PlayLine(1, line)).ReadCalls());
            Assert.Equal(function.Phrase, call.Phrase.Text);
            // One spoken value can fill several arguments: a place such as (1, 2, 3) counts with
            // the size of its kind and not as one.
            Assert.Equal(function.argnum, call.Values.Sum(static v => Vocabulary.SizeOf(v.Kind)));
        }
    }

    [Fact]
    public void Spoken_lines_become_messages_and_a_choice_asks_for_them()
    {
        // Messages are numbered from 200 in scene 20, and both answers of the choice get theirs,
        // 201 and 202, before the line inside the first answer gets 203. Mrs Wick stands on the
        // right and has display type 2, Tamsy has 1; answers and narrator have type 3 and
        // character -1.
        var output = Build("""
            scene 20
                Tamsy: [player]、おはよう！
                    Good morning, [player]!
                choose
                    うん / Yes, "good"
                        Mrs Wick (right): はい
                            Yes
                    ううん / No
                        end
                Narrator: おわり
                    The end
            """);
        Assert.Empty(output.Faults);
        var rows = new TableStore(typeof(CEventMessageText.SEventMessageText));
        rows.Setup(new TextAsset("", output.Assets.Single(static a => a.Path == "EVENT/Play_en").Data));
        Assert.Equal(
            ["200 1 101 Good morning, [player]!", "201 3 -1 Yes, \"good\"", "202 3 -1 No", "203 2 208 Yes", "204 3 -1 The end"],
            rows.Rows.Values.Cast<CEventMessageText.SEventMessageText>().OrderBy(static r => r.mEVENT_MESSAGE_ID)
                .Select(static r => $"{r.mEVENT_MESSAGE_ID} {r.mFaceDisplayType} {r.mCharacterId} {r.mText}"));

        // The first 24 characters of a listing line are cut away, which leaves the bare
        // instruction or value to compare.
        string listing = ScriptListing.Of(output.Assets.Single(static a => a.Path == "EVENT/Play_20").Data);
        string[] lines = [.. listing.Split('\n').Select(static l => l.Length > 24 ? l[24..] : l)];
        // The values of a call are pushed right before it, so the five lines above hold them: two
        // answers, their messages 201 and 202, and two spare places that repeat 201.
        int asks = Array.FindIndex(lines, static l => l.StartsWith("ask {number} of"));
        Assert.Equal(["2", "201", "202", "201", "201"], lines[(asks - 5)..asks]);
    }

    [Theory]
    [InlineData("joy", 401)]
    [InlineData("think", 101)]
    public void A_line_shows_the_portrait_of_its_mood_if_there_is_one(string mood, int pictured)
    {
        // The picture for joy is found by its path, "people/tamsy" with "-joy" behind it, and
        // leads to 401. There is none for think, so the line falls back on 101.
        Write("tables/Character/CharacterData.csv", "mCHARACTER_ID,mImageBodyTexturePath\n101,people/tamsy\n401,people/tamsy-joy");
        var output = Build($"scene 10\n  Tamsy ({mood}): あ\n    Oh");

        var rows = new TableStore(typeof(CEventMessageText.SEventMessageText));
        rows.Setup(new TextAsset("", output.Assets.Single(static a => a.Path == "EVENT/Play_en").Data));
        Assert.Equal(pictured, rows.Rows.Values.Cast<CEventMessageText.SEventMessageText>().Single().mCharacterId);
    }

    [Theory]
    [InlineData("scene 10\n  Tamsy walk", 3, "nothing known; the nearest is")]
    [InlineData("scene 10\n  wait 1.234", 3, "too exact")]
    [InlineData("scene 10\n  fade to 100, tme 2", 3, "can't be told here")]
    [InlineData("scene 10\n  Tansy: あ\n    Oh", 3, "nobody is called Tansy")]
    [InlineData("scene 10\n  Tamsy: あ", 3, "English text")]
    [InlineData("scene 10\n  Tamsy: [plyer]\n    Oh", 3, "no tag [plyer]")]
    [InlineData("scene Talk\n  Tamsy: あ\n    Oh", 3, "only the scenes of quests")]
    [InlineData("scene 10\n  else\n    wait 1", 3, "no if before it")]
    [InlineData("direction day goes by\n  day goes by\nscene 10\n  day goes by", 3, "comes back to itself")]
    [InlineData("scene 10\n  camera shakes upright by 0.1", 3, "upright")]
    [InlineData("scene 10\n   wait 1\n    wait 2", 4, "nothing can stand further in")]
    [InlineData("wait 1", 2, "belongs into a scene")]
    [InlineData("use stages", 2, "there is no events/stages.event")]
    public void A_fault_tells_file_and_line(string play, int line, string message)
    {
        string fault = Assert.Single(Build($"use stage\n{play}").Faults);
        Assert.StartsWith($"events/EVENT/Play.event:{line}: ", fault);
        Assert.Contains(message, fault);
    }

    public void Dispose()
    {
        engine.managerFinish();
        Directory.Delete(root, true);
    }

    private ContentOutput Build(string play)
    {
        // This replaces the play of an earlier call, and List must then find just this one. The
        // file stage.event lies outside events/EVENT and comes in only through "use stage".
        Write("events/EVENT/Play.event", play);
        var output = new ContentOutput();
        var kind = new EventKind();
        var sources = new SourceTree(root);
        kind.Build(kind.List(sources).Single(), sources, output);
        return output;
    }

    private void Write(string file, string text)
    {
        string path = Path.Combine(root, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    /// <summary>
    /// Moves all lines by the same four blanks, so that they stand inside "scene 10" and blocks
    /// within them keep their depth.
    /// </summary>
    private static string Indent(string lines) => string.Join('\n', lines.Split('\n').Select(static l => "    " + l));
}

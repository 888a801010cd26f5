/*
 * Runs the special functions of the event script against a live event and reads the results
 * through other special functions. Rehearsal starts the replay of a quest, waits for its first
 * words and adds a second person; Call then finds a function by its phrase and runs it on that
 * event's Command. For a deed, the test puts everybody in place, calls it, lets the game run and
 * asks a question. The tests share the one event, so each deed begins by resetting its actors and
 * camera.
 */
using static Quorel.CQuestEnum;
using static Quorel.DefineScene;
using TEXT_PRIORITY = Quorel.CCharacterMessageStatusEnum.TEXT_PRIORITY;

namespace Quorel.Tests.Game;

/// <summary>What the special functions make of their values, asked back through other special functions, in a running event.</summary>
public sealed class CommandTests(CommandTests.Rehearsal rehearsal) : IClassFixture<CommandTests.Rehearsal>
{
    private const int Who = 101, Other = 102, Walk = 2, Quest = 100101;

    /// <summary>Who stands at (1, 0, 2) and looks along z; the other stands at (5, 0, 2).</summary>
    public static TheoryData<string, long[], float, string, long[], int> Deeds => new()
    {
        // Lengths and speeds are hundredths.
        { "{who} walks to {", [Who, 300, 0, 200, Walk, 100, 0], 1, "x of {who} ->", [Who], 200 },
        { "{who} walks to {", [Who, 300, 0, 200, Walk, 100, 50], 1, "x of {who} ->", [Who], 150 },
        { "{who} walks by", [Who, 0, 0, -150, Walk, 500, 0], 1, "z of {who} ->", [Who], 50 },
        { "{who} walks at", [Who, 90, 50, Walk, 500, 0, 0], 1, "x of {who} ->", [Who], 150 },
        { "{who} walks on", [Who, 70, Walk, 500, 0], 1, "z of {who} ->", [Who], 270 },
        { "{who} walks towards", [Who, Other, 100, 0, Walk, 500, 0], 1, "x of {who} ->", [Who], 200 },
        // Angles are degrees; the delay of a tilt is whole seconds.
        { "{who} turns to", [Who, Other, 360, 0, 0], 1, "heading of {who}", [Who], 90 },
        { "{who} faces", [Who, 120, 60, 0, 0], 1, "heading of {who}", [Who], 60 },
        { "{who} tilts to {angles}, rate", [Who, 40, 0, 0, 400, 1], 0.8f, "pitch of {who}", [Who], 0 },
        { "{who} tilts to {angles} in", [Who, 40, 0, 0, 20, 1], 1.5f, "pitch of {who}", [Who], 40 },
        { "{who} plays", [Who, Walk, 0], 0.2f, "motion of {who}", [Who], Walk },
        // By handle, a heading that nobody reads stands before the motion.
        { "actor {actor} walks to {", [0, 300, 0, 200, 77, Walk, 100, 0], 1, "x of {who} ->", [Who], 200 },
        { "actor {actor} walks by", [0, 0, 0, -150, 77, Walk, 100, 0], 1, "z of {who} ->", [Who], 100 },
        { "actor {actor} walks at", [0, 90, 300, 77, Walk, 100, 0], 1, "x of {who} ->", [Who], 200 },
        { "actor {actor} heads for", [0, 45, 360, 0], 1, "heading of {who}", [Who], 45 },
        { "camera stands at", [-120, 500, 900], 0.1f, "x of camera ->", [], -120 },
        { "camera moves to {place} in", [250, 500, 900, 30, 0], 0.5f, "x of camera ->", [], 250 },
        { "camera moves by {place} in", [100, 0, 0, 200, 0], 0.5f, "camera is moving", [], 1 },
    };

    /// <summary>
    /// The answers are functions, because the tables can be read only once the game runs, and the
    /// rows are collected without regard to that. Rewards and requests may name an item or a piece
    /// of furniture, so the same question is checked against different columns. -1 stands for
    /// nobody or nothing.
    /// </summary>
    public static TheoryData<string, long[], Func<int>> Questions => new()
    {
        { "quest giver", [], static () => CQuestData.GetData(Quest).mOffererID },
        { "reward {number}", [1], static () => CQuestData.GetData(Quest).mReward01ItemId },
        { "reward {number}", [2], static () => CQuestData.GetData(Quest).mReward02LayoutObjectID },
        { "kind of reward {number}", [2], static () => 1 },
        { "count of reward {number}", [3], static () => 0 },
        { "status of quest", [Quest], static () => (int)CQuestEnum.QUEST_STATUS.QUEST_COMPLETE },
        { "need of {request}", [1], static () => CRequestData.GetData(1).mNeedItemId },
        { "need of {request}", [2], static () => CRequestData.GetData(2).mNeedLayoutOBJId },
        { "colour of need of", [3], static () => CRequestData.GetData(3).mLayoutOBJColorCategory },
        { "reward of {request}", [7], static () => CRequestData.GetData(7).mRewardLayoutObjId },
        { "reward of {who} at", [Who, 99], static () => -1 },
        { "new friendship of", [Who], static () => -1 },
        { "follower", [2], static () => -1 },
        { "waiting dwarf {", [0], static () => -1 },
    };

    [Theory]
    [MemberData(nameof(Deeds))]
    public void A_command_comes_to(string deed, long[] values, float seconds, string question, long[] about, int answer)
    {
        // Stopping comes first, or a walk left over from the last deed could carry on from the new
        // place.
        Call("{who} stops", Who);
        // Places are given in hundredths, so 100, 0, 200 is the point (1, 0, 2).
        Call("{who} stands at", Who, 100, 0, 200, 0, 0, 1);
        Call("{who} stands at", Other, 500, 0, 200, 0, 0, 1);
        Call("camera stands at", 0, 500, 900);
        // Deeds that begin with "actor" take a handle and not a character number. The handle is
        // asked for here, as it exists only in the running event, and takes the place of the first
        // value.
        Call(deed, deed.StartsWith("actor") ? [Call("actor of", Who), .. values[1..]] : values);
        // At speed 100 a walk covers one unit a second, so from x 100 it reaches 200 after one
        // second, and 150 if it waits 50 hundredths first. A tilt with a delay of one second is
        // still at 0 after 0.8 seconds.
        rehearsal.Host.Run(seconds);
        // A deed takes a few frames to begin.
        int slack = question.StartsWith("motion") || question.EndsWith("moving") ? 0 : 15;
        // 15 hundredths are 0.15 seconds at speed 100, so 185 to 215 pass for 200. A motion number
        // and the answer to "is moving" have to match exactly.
        Assert.InRange(Call(question, about), answer - slack, answer + slack);
        // Gives unfinished moves time to end: the walk to 300 needs one more second, the camera's
        // two-second move another 1.5.
        rehearsal.Host.Run(2);
    }

    /// <summary>
    /// The rows hold delegates, which cannot be written down as test names beforehand, so they are
    /// listed when the test runs.
    /// </summary>
    [Theory]
    [MemberData(nameof(Questions), DisableDiscoveryEnumeration = true)]
    public void A_question_is_answered(string question, long[] about, Func<int> answer) => Assert.Equal(answer(), Call(question, about));

    [Fact]
    public void Small_talk_is_the_villagers_own() =>
        Assert.Equal(Other, CCharacterMessageText.GetData(Call("small talk of", Other, 0)).mCharacterId);

    /// <summary>What Tamsy talks of: at first herself, while the die is looked for that, and else her soup.</summary>
    [Theory]
    [InlineData(true, QUEST_STATUS.QUEST_ENABLE, QUEST_STATUS.QUEST_DISABLE, TEXT_PRIORITY.FIRST)]
    [InlineData(false, QUEST_STATUS.QUEST_DISABLE, QUEST_STATUS.QUEST_DISABLE, TEXT_PRIORITY.LOW)]
    [InlineData(false, QUEST_STATUS.QUEST_ENABLE, QUEST_STATUS.QUEST_DISABLE, TEXT_PRIORITY.HIGH)]
    [InlineData(false, QUEST_STATUS.QUEST_COMPLETE, QUEST_STATUS.QUEST_RUNNING, TEXT_PRIORITY.LOW)]
    public void Small_talk_follows_the_story(bool isFirst, QUEST_STATUS die, QUEST_STATUS next, TEXT_PRIORITY topic)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        player.SetQuestStatusById(100102, die);
        player.SetQuestStatusById(100103, next);
        player.SetLocateParam(player.GetLocateParam(Who) with { mIsFirstTalk = isFirst });
        // The order of the two calls matters. The first one uses up the first talk, so the second
        // must find another topic even in the case that begins with it.
        Assert.Equal(topic, Topic());
        Assert.NotEqual(TEXT_PRIORITY.FIRST, Topic());

        // Asks anew at each call and turns the number of the message into its priority. HIGH is
        // expected just while quest 100102 is enabled; disabled or complete, it gives way to LOW.
        TEXT_PRIORITY Topic() => (TEXT_PRIORITY)CCharacterMessageText.GetData(Call("small talk of", Who, 0)).mTextPriority;
    }

    [Fact]
    public void What_stands_in_a_room_cannot_be_given()
    {
        const int Chair = 2802;
        var player = PlayerManager.GetPlayerDataManager()!;
        player.AddLayoutObject(Chair, 0, 3);
        player.PlaceLayoutObject(Chair, 0, 1);
        // Three chairs are owned and one of them is placed, which leaves two. The function wants
        // the colour as ColourOf gives it, not the colour index 0 used for adding and placing.
        Assert.Equal(2, Call("count of furniture", Chair, UIManager.ColourOf(Chair, 0)));
    }

    [Fact]
    public void What_is_only_seen_again_asks_for_no_name_and_is_not_remembered()
    {
        // Rehearsal starts the quest as a replay. In that mode both questions must open no name
        // window, and the 7 must not reach the player's quest value.
        Call("ask for name");
        Call("ask for name of town");
        Call("remember {number}", 7);
        Assert.True(UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.NAME_INPUT));
        Assert.Equal(0, PlayerManager.GetPlayerDataManager()!.GetQuestValue(Quest));
    }

    [Fact]
    [Provokes("] not exist!", "未対応の背景カテゴリ")]
    public void Without_a_background_there_is_none_to_wait_for()
    {
        var background = SceneObject.Create("Background").Add<EventBgManager>();
        // A background that was asked for nothing counts as set. After the two unknown numbers it
        // has to count as set again within two seconds, or a script that waits for it would hang.
        Assert.True(background.IsBgSetting());
        background.LoadBg(9999, CQuestEnum.EVENT_ORIGIN.MAX);
        background.LoadBg(-1, CQuestEnum.EVENT_ORIGIN.MAX);
        Assert.True(rehearsal.Host.RunUntil(background.IsBgSetting, limit: 2));
    }

    /// <summary>Calls the function of a phrase, or the one whose phrase begins so.</summary>
    private int Call(string phrase, params long[] values)
    {
        // An exact phrase wins, since it may also be the beginning of others. Otherwise exactly
        // one phrase must begin so, and none or several fail the test. This is why "{who} walks to
        // {" has its brace: without it, "{who} walks towards" would match too.
        var function = C_SpFunc1.special_function.FirstOrDefault(f => f.Phrase == phrase)
            ?? Assert.Single(C_SpFunc1.special_function, f => f.Phrase.StartsWith(phrase, StringComparison.Ordinal));
        // Checked before the call, so that a wrong row in a table fails here and not inside the
        // function.
        Assert.Equal(function.argnum, values.Length);
        return function.Call(rehearsal.Command, values, null!);
    }

    /// <summary>An event that waits at its first words, with two people on its stage.</summary>
    public sealed class Rehearsal : SettledGame<CarpenterStage>
    {
        public Rehearsal()
        {
            var replay = new PlayerEventParameter();
            replay.InitializeQuest(Quest, DefineEvent.MODE.REPLAY, Who, 30, SCENE.MYTOWN);
            PlayerManager.GetPlayerDataManager()!.SetEventParam(replay);
            SceneStateManager.ChangeScene(SCENE.EVENT);
            // The talk window shows that the event is running, and the script engine used next is
            // there by then.
            Assert.True(Host.RunUntil(static () => Playing.FindShown("UI_Message_System_Talk") is not null));
            Command = new(C_Command.gScriptEngine!);
            Command._resource_load_character(Other);
            // The character is loaded over several frames, so the game runs on before the actor is
            // created from it.
            Host.Run(5);
            Command._character_create(Other);
            Command._camera_fix();
        }

        public C_Command Command { get; }
    }
}

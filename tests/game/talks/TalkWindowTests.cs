/*
 * Opens the talk window on a small template of its own and drives it frame by frame with touches.
 * The constructor sets the language, registers the template, loads the window and waits for its
 * resources before it creates the manager, and the tests rely on that order. They read the result
 * from the message text and from the mark that shows when a page is fully written.
 */
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>How talks are written, leafed through and answered.</summary>
public sealed class TalkWindowTests : InterfaceTest
{
    private const string Window = """
        <object name="Talk" size="960 540"><object name="Controller">
          <object name="Character"><object name="Sprite_Chara_L"><Image/></object><object name="Sprite_Chara_R"><Image/></object></object>
          <object name="Conversation"><object name="Text_Message"><Text/></object><object name="Sprite_Next"><Image/></object></object>
          <object name="CharacterName"><object name="Band"/><object name="Text_CharacterName"><Text/></object></object>
          <object name="NEW"/>
        </object></object>
        """;

    private readonly EventUIManager events;

    public TalkWindowTests()
    {
        GameMain.LANGUAGE = BinaryDataSetter.LANGUAGE_TYPE.JP;
        Template("Prefabs/UI/Common/UI_Message_System_Talk", Window);
        UIManager.Load(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
        AwaitResources();
        events = SceneObject.Create("EventUIManager").Add<EventUIManager>();
    }

    private static Text Words => Scene.Find("UI_Message_System_Talk")!.GetBelow<Text>()!;

    /// <summary>
    /// The mark's image is enabled once the page is complete, so the tests use it as the end of the
    /// writing.
    /// </summary>
    private static bool WaitsForTouch =>
        Scene.Find("UI_Message_System_Talk")!.Find("Controller/Conversation/Sprite_Next")!.Get<Image>()!.Enabled;

    /// <summary>
    /// Japanese gains one letter a frame and English three, cut off at the end of the text: the 7
    /// characters of "a radis" show as 0, 3, 6, 7.
    /// </summary>
    [Theory]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.JP, "なまえ", new[] { 0, 1, 2, 3 })]
    [InlineData(BinaryDataSetter.LANGUAGE_TYPE.EN, "a radis", new[] { 0, 3, 6, 7 })]
    public void WordsAreWrittenLetterByLetter(BinaryDataSetter.LANGUAGE_TYPE language, string text, int[] letters)
    {
        GameMain.LANGUAGE = language;
        events.OpenMessageSystemTalkWindow(text);
        Frame();
        var seen = new List<int>();
        // The limit of 100 lets a text that never completes fail in the comparison below.
        while (!WaitsForTouch && seen.Count < 100)
        {
            Frame();
            seen.Add(Words.ShownLetters);
        }
        Assert.Equal(letters, seen);
    }

    [Fact]
    public void BlankLinesPartThePagesAndAnEmptyPageEndsThem()
    {
        // Parted at each blank line this gives "one", "two", an empty page and "three". The empty
        // one ends the talk, so "three" is not shown.
        events.OpenMessageSystemTalkWindow("one\n\ntwo\n\n\n\nthree");
        var pages = new List<string>();
        for (int i = 0; i < 20 && !UIManager.IsClosed(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW); i++)
        {
            // A page stays for more than one touch, so it is noted only when it differs from the
            // last.
            if (pages.LastOrDefault() != Words.Value) pages.Add(Words.Value);
            // The first touch completes the page, the next one goes on.
            Touch(0, 0);
            Lift(0, 0);
            Frame();
        }
        Assert.Equal(["one", "two"], pages);

        // Here the very first page is empty, so no window may stay open or be counted.
        events.OpenMessageSystemTalkWindow("\n\nnothing");
        Assert.True(UIManager.IsClosed(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW));
        Assert.Equal(0, events.CountOpenedMessageTalkWindow());
    }

    [Fact]
    public void TheLastTouchRunsTheActionOnceAndMayGoOnTalking()
    {
        int runs = 0;
        events.OpenMessageSystemTalkWindow("first");
        var talk = Scene.Find("UI_Message_System_Talk")!.Get<UIMessageSystemTalkController>()!;
        // The action opens the next talk from within the closing of the first. The window must
        // survive that, and the action must be gone by the time "second" closes, or runs would
        // reach 2.
        talk.SetFuncClose(() =>
        {
            runs++;
            events.OpenMessageSystemTalkWindow("second");
        });
        // A touch during the writing would only complete the page, so the single touch below has
        // to wait for the mark.
        for (int i = 0; i < 100 && !WaitsForTouch; i++) Frame();
        Frame();
        Touch(0, 0);
        Lift(0, 0);
        Assert.Equal(("second", false), (Words.Value, UIManager.IsClosed(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW)));
        for (int i = 0; i < 100 && !WaitsForTouch; i++) Frame();
        Frame();
        Touch(0, 0);
        Lift(0, 0);
        Assert.Equal((1, true), (runs, UIManager.IsClosed(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW)));
    }
}

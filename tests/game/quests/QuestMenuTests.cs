/*
 * Opens the list of quests in a shared game and works it by taps, as a player would, apart from a
 * few direct calls to the list. The constructor sets three quests running before each test, at
 * fixed progress, and opens the list on its first tab. Tests find rows and cards by the title that
 * they show, since the objects are made anew with the list. Whatever a test changes in the order
 * or in further quests it puts back, because the next test meets the same list and player.
 */
using static Quorel.CQuestEnum;
using static Quorel.DefineScene;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>The list of quests: its orders, giving a quest up, and seeing an event again.</summary>
public sealed class QuestMenuTests : IClassFixture<CarpenterGame>, IDisposable
{
    private const int Story = 100105, Favour = 105, OtherFavour = 106;
    private const string Retire = "Button_Retire";

    private readonly CarpenterGame game;

    public QuestMenuTests(CarpenterGame game)
    {
        this.game = game;
        // The favour stands at 20 and the others at 10, so it alone has come furthest, which the
        // sorting test relies on. Setting this each time also undoes a quest given up by an
        // earlier test.
        foreach (var (quest, progress) in ((int, int)[])[(Story, 10), (Favour, 20), (OtherFavour, 10)])
        {
            Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_RUNNING);
            Player.SetQuestProgressById(quest, progress);
        }
        UIManager.Load(UI_CALL_DEFINITION.QUEST_LIST);
        UIManager.Load(UI_CALL_DEFINITION.EVENT_LIST);
        game.Host.Run(0.5f);
        new QuestListManager().OpenQuestList();
        Tap("UI_Quest_List/Controller/Under/Toggle_01");
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static UIQuestListController List => Scene.Find("UI_Quest_List")!.GetBelow<UIQuestListController>()!;

    /// <summary>
    /// The highest Y comes first, so Rows[0] is the row at the top of the screen. The rows are
    /// collected afresh at each use, and so are right after sorting or updating, too.
    /// </summary>
    private static List<SceneObject> Rows =>
        [.. List.Object.GetAllBelow<UIButtonQuestListController>().Select(static r => r.Object).OrderBy(static r => -r.Position.Y)];

    public void Dispose()
    {
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
        game.Host.Run(0.2f);
    }

    [Fact]
    public void TheQuestThatHasComeFurthestCanStandFirst()
    {
        // The favour must not be first to begin with, or the check after sorting would prove
        // nothing.
        Assert.False(Shows(Rows[0], Favour));
        Tap("UI_Quest_List/Controller/Button_Sort");
        Scene.Find("UI_Sort_Filter")!.GetAllBelow<UIButtonSortController>().ElementAt(1).Object.GetBelow<Button>()!.Click();
        Tap("UI_Sort_Filter/Controller/Sequence/Toggle_02");
        Tap("UI_Sort_Filter/Controller/Button_OK");
        Assert.True(Shows(Rows[0], Favour));
        // The list keeps its order beyond this test, so the order of appearance is put back.
        List.SelectSort(CQuestListSortCategoryData.QUEST_SORT_CATEGORY.APPEAR, false);
    }

    [Fact]
    public void NamesStandInOneOrderWhateverTheirLetters()
    {
        Tap("UI_Quest_List/Controller/Under/Toggle_02");
        List.SelectSort(CQuestListSortCategoryData.QUEST_SORT_CATEGORY.NAME, false);
        game.Host.Run(0.2f);
        Assert.True(Shows(Rows[0], 100103), "オ comes before と.");
        List.SelectSort(CQuestListSortCategoryData.QUEST_SORT_CATEGORY.APPEAR, false);
    }

    [Theory]
    [InlineData(30, false)] // to the farm
    [InlineData(70, true)] // back to Tamsy
    public void OnlyAQuestThatCanBeReportedIsStampedAsReady(int progress, bool isStamped)
    {
        const int Shrine = 300401;
        Player.SetQuestStatusById(Shrine, QUEST_STATUS.QUEST_ACHIEVED);
        Player.SetQuestProgressById(Shrine, progress);
        // The status was changed behind the list's back; without the update the row that OpenCard
        // looks for might be missing.
        List.UpdateList();
        game.Host.Run(0.2f);
        OpenCard(Shrine);
        // More than one card can exist below the window, so the right one is picked by its title.
        var card = Scene.Find("UI_Quest_Status")!.GetAllBelow<UIQuestStatusItemController>().Single(static c => Shows(c.Object, Shrine));
        Assert.Equal(isStamped, card.Object.Find("QuestTitle/Sprite_Stamp")!.Get<Image>()!.Enabled);
        // Takes the quest out of the running ones again, for the tests that follow.
        Player.SetQuestStatusById(Shrine, QUEST_STATUS.QUEST_COMPLETE);
    }

    [Fact]
    public void AFavourCanBeGivenUpAndIsOfferedAgainFromItsBeginning()
    {
        // Stores the favour at progress 20. The load further down would bring those 20 back if
        // giving up were stored only after the notice is answered.
        Player.SavePlayerData();
        OpenCard(Favour);
        Tap(Retire);
        Tap("UI_Window_Dialog_01/Controller/Button_Right_Cancel");
        // The right button declines, so the progress must be untouched before the second try.
        Assert.Equal(20, Player.GetQuestProgressById(Favour));
        Tap(Retire);
        Tap("UI_Window_Dialog_01/Controller/Button_Left_OK");
        // Should the program end over the notice, it has told the truth.
        Player.LoadPlayerData();
        Tap("UI_Window_Dialog_01/Controller/Button_OK");
        // The favour is on offer again at 10, its first step, and no longer at 20. As it doesn't
        // run any more, its row has to be gone as well.
        Assert.Equal((QUEST_STATUS.QUEST_ENABLE, 10), (Player.GetQuestParamById(Favour).mStatus, Player.GetQuestProgressById(Favour)));
        Assert.DoesNotContain(Rows, static row => Shows(row, Favour));

        OpenCard(Story);
        var card = Scene.Find("UI_Quest_Status")!.GetAllBelow<UIQuestStatusItemController>().Single(static c => Shows(c.Object, Story));
        // The button exists on the card of a story quest too, but is switched off: such a quest
        // can't be given up.
        Assert.False(card.Object.Find(Retire)!.IsActive);
        Assert.Equal(CQuestData.GetData(Story).mMoney.ToStringMoney(), card.Object.Find("Reward/Money/Text_Money")!.Get<Text>()!.Value);
    }

    [Fact]
    public void AnEventThatIsSeenAgainCanBeSkippedAndLeavesNothingBehind()
    {
        using var ears = new Ears();
        // Of a quest that runs only what has been played can be seen again.
        UIManager.Open<UIQuestEventListManager>()!.GetUIQuestEventListController().SetContent(Favour);
        // The favour stands at its second event, so the first can be played again and the second
        // can't.
        Assert.Equal([true, false], Scene.Find("UI_Quest_EventList")!.GetAllBelow<UIButtonQuestEventListController>()
            .Select(static row => row.Object.Find("Controller/Button_Play")!.Get<UIButtonController>()!.IsInteractable()));
        UIManager.Close(UI_CALL_DEFINITION.EVENT_LIST);

        // The gold is noted before the event is played again, as seeing it once more must not pay
        // its reward twice.
        int gold = Player.GetGold();
        Tap("UI_Quest_List/Controller/Under/Toggle_02");
        Tap("Button_Event");
        Tap("UI_Button_QuestList_03/Controller/Button_Play");
        Assert.True(game.Host.RunUntil(static () => Playing.FindShown("UI_Message_System_Talk") is not null));
        // Starts a looping sound by hand, so that there is surely one that the skip has to
        // silence.
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_GAUGE_UP, true);
        Tap("UI_Button_Skip/Controller/Button");
        Assert.True(game.Host.RunUntil(static () => Playing.FindShown("UI_Quest_EventList") is not null, limit: 10));
        Assert.Equal((SCENE.MYTOWN, gold), (SceneStateManager.GetSceneLevel(), Player.GetGold()));
        Assert.Null(Playing.FindShown("UI_Button_Skip"));
        Assert.False(ears.Loops(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_GAUGE_UP));
    }

    /// <summary>
    /// A parameter that begins at 0 and stands at 20 must give the text of event 30, so mProgress
    /// by itself is not the number to look up.
    /// </summary>
    [Fact]
    public void TheCardCountsEventsFromTheQuestsOwnBeginning() => Assert.Equal(
        QuestTexts.Event(100101, 30), QuestTexts.PresentEvent(new() { mQuestId = 100101, mFirstProgress = 0, mProgress = 20 }));

    private static bool Shows(SceneObject item, int quest) => item.GetAllBelow<Text>().Any(t => t.Value == QuestTexts.Title(quest));

    private void OpenCard(int quest)
    {
        // Single fails if the quest has no row or two, so a wrong list shows here and not later in
        // the card.
        Rows.Single(row => Shows(row, quest)).GetBelow<Button>()!.Click();
        game.Host.Run(0.6f);
    }

    /// <summary>
    /// Runs the game before the tap, so that a window still opening can take it, and again
    /// afterwards, so that its effect can be checked at once.
    /// </summary>
    private void Tap(string path)
    {
        game.Host.Run(0.6f);
        game.Host.Tap(path);
        game.Host.Run(0.6f);
    }
}

/*
 * Checks when the town puts up the button for a spirit talk, and that a talk already heard can be
 * played again or listed. One settled game serves the whole class, and the player's data is
 * reached through static managers, so what a test marks or adds can still be there for the next
 * one. The first test calls the town's check directly, the second plays a script of taps through
 * the picture book, and the third fills the event list by itself.
 */
namespace Quorel.Tests.Game;

/// <summary>When the town offers a talk of spirits, and how it is heard again from the picture book.</summary>
public sealed class SpiritTalkReplayTests(SettledGame<BookStage> game) : IClassFixture<SettledGame<BookStage>>
{
    [Fact]
    public void ATalkIsOfferedOnceToWhoeverHasAllItsSpirits()
    {
        const int Rain = 3010321, Wind = 3010331, Talk = 2;
        var player = PlayerManager.GetPlayerDataManager()!;
        player.AddSpiritStock(Rain);
        Assert.False(IsOffered());
        player.AddSpiritStock(Wind);
        Assert.True(IsOffered());

        var rows = TableStore.Of(typeof(CSpiritData.SSpiritData)).Rows;
        var row = CSpiritData.GetData(Wind);
        // The changed copy sits in the live table only for one check: both spirits are still in
        // stock, yet chapter 2 withdraws the offer. The old row must be back before the talk is
        // marked, or the last False would prove nothing about the mark.
        rows[Wind] = row with { mChapterId = 2, mChapterIdEn = 2 };
        Assert.False(IsOffered());
        rows[Wind] = row;
        player.AddSpiritTalkChecked(Talk);
        Assert.False(IsOffered());

        // The button is looked up only after the town has checked again, so the answer reflects
        // the stock, rows and marks of this moment.
        static bool IsOffered()
        {
            Scene.Find("MyTownManager")!.Get<MyTownManager>()!.CheckSpiritTalk();
            return Scene.Find("UI_Button_SpiritTalk") is not null;
        }
    }

    [Fact]
    public void ThePlayerComesBackToTheListAndCanLeaveIt()
    {
        PlayerManager.GetPlayerDataManager()!.AddSpiritTalkChecked(1);
        game.Play("""
            tap UI_MenuBar/Controller/Button_Menu  wait 0.5  tap Menu_Book  wait object UI_PictureBook_Top  wait 0.3
            tap UI_PictureBook_Top/Controller/Button/Button_07  wait object UI_PictureBook_Catalog  wait 0.4
            tap 700,162  wait 0.6
            tap UI_PictureBook_Content/Controller/Left/Button_Talk  wait 0.6
            tap UI_Button_QuestList_00/Controller/Button_Play
            wait scene SPIRIT_TALK 20  wait object UI_Message_System_Talk 20
            tap UI_Button_Skip/Controller/Button
            wait scene MYTOWN 20  wait object UI_Quest_EventList 10  wait 1
            tap UI_Quest_EventList/Controller/Button_Close  wait 0.6
            expect gone UI_Quest_EventList
            expect object UI_PictureBook_Content
            """);
    }

    [Fact]
    public void ASpiritThatHasEvolvedKeepsItsTalks()
    {
        PlayerManager.GetPlayerDataManager()!.AddSpiritTalkChecked(1);
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.EVENT_LIST);
        game.Host.Run(0.5f);
        var list = UIManager.Open<UIQuestEventListManager>()!.GetUIQuestEventListController();
        list.SetSpiritTalk(1010012);
        game.Host.Run(0.2f);

        Assert.Single(list.Object.GetAllBelow<UIButtonQuestEventListController>());
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.EVENT_LIST);
    }
}

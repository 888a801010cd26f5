namespace Quorel.Tests.Game;

/// <summary>A talk of spirits that is heard again from the picture book.</summary>
public sealed class SpiritTalkReplayTests(SettledGame<BookStage> game) : IClassFixture<SettledGame<BookStage>>
{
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

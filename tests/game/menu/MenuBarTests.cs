/*
 * Plays one running game through stages of the story and looks at which buttons can be pressed.
 * SetMilestone sets the status of the quest behind a milestone directly, without playing it, and
 * Barred then sets up the menu bar again and lists the icons that stay shut. The stages build on
 * each other, so their order matters: what one sets still holds in the next.
 */
using static Quorel.CQuestEnum.QUEST_STATUS;
using static Quorel.CQuestEventDefine.QUEST_EVENT_ENUM;

namespace Quorel.Tests.Game;

/// <summary>Which ways are open yet: the icons of the menu bar, and the button that leads into the world.</summary>
public sealed class MenuBarTests(SettledGame<ShopsStage> game) : IClassFixture<SettledGame<ShopsStage>>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Fact]
    public void WaysOpenWithTheStory()
    {
        SetMilestone(OPEN_FRIEND, QUEST_ENABLE);
        Assert.Equal("Menu_Spirits Menu_Friends", Barred());

        SetMilestone(OPEN_FRIEND, QUEST_COMPLETE);
        Player.AddSpiritStock(1010011);
        Assert.Equal("", Barred());

        // The first lessons keep the player where they are.
        SetMilestone(TUTORIAL_RESTRICT_END, QUEST_ENABLE);
        Assert.Equal("Menu_Map", Barred());
        // The district is chosen before the scene changes, as SANCTUARY alone doesn't say which
        // one to enter.
        Player.SetMoveSanctuary(DefineSanctuary.SANCTUARY_DISTRICT.HOKORA);
        SceneStateManager.ChangeScene(DefineScene.SCENE.SANCTUARY);
        game.Play("wait 2  wait scene SANCTUARY  wait 2");
        Assert.True(CanPress("UI_Button_Return"));
        Assert.False(CanPress("UI_Button_World"));

        static bool CanPress(string way) => Playing.FindShown(way + "/Controller/Button")!.Get<UIButtonController>()!.IsInteractable();
    }

    private static void SetMilestone(CQuestEventDefine.QUEST_EVENT_ENUM milestone, CQuestEnum.QUEST_STATUS status) =>
        Player.SetQuestStatusById(CQuestEventDefine.GetData((int)milestone).mQuestId, status);

    private string Barred()
    {
        // The names come in the order in which the icons are found, hidden ones included, so an
        // expected text must keep that order. An empty text means that no icon is barred.
        var bar = Scene.Find("UI_MenuBar")!.Get<UIMenuBarController>()!;
        bar.Initialize(null, null, null, null, null, false);
        game.Host.Run(0.2f);
        return string.Join(' ', bar.Object.GetAllBelow<UIButtonMenuController>(includeHidden: true)
            .Where(static icon => !icon.IsButtonInteractable()).Select(static icon => icon.Object.Name));
    }
}

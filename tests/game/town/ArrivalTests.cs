/*
 * Arrives in the town with chosen lessons or quests open and checks what the town lets the player
 * do first. Arrive builds the scene anew, and ReadOn leafs through whatever window or talk is
 * showing. The tests share one game, so each sets the flags it depends on before it arrives.
 */
using static Quorel.CTutorialData;
using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>Of all that the town has to tell who arrives, which comes first.</summary>
public sealed class ArrivalTests(CarpenterGame game) : IClassFixture<CarpenterGame>
{
    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// The pairs form a chain, so together they fix the order of all four lessons.
    /// </summary>
    [Theory]
    [InlineData(TUTORIAL_VILLAGER_01, REVIEW_01)]
    [InlineData(REVIEW_01, TUTORIAL_BUILDING_EXTEND_01)]
    [InlineData(TUTORIAL_BUILDING_EXTEND_01, TUTORIAL_BUILDING_01)]
    public void OneComesBeforeTheOther(TUTORIAL_TYPE first, TUTORIAL_TYPE second)
    {
        Player.SetTutorialCompleteFlag(first, false);
        Player.SetTutorialCompleteFlag(second, false);
        Arrive();
        for (int taps = 0; !Player.IsTutorialComplete(first); taps++)
        {
            Assert.False(Player.IsTutorialComplete(second));
            Assert.True(taps < 20, $"{first} never comes.");
            ReadOn();
        }
        // The second lesson may follow in the same visit; only if it hasn't does the player arrive
        // again.
        if (!Player.IsTutorialComplete(second)) Arrive();
        for (int taps = 0; !Player.IsTutorialComplete(second); taps++)
        {
            Assert.True(taps < 20, $"{second} never comes.");
            ReadOn();
        }
    }

    [Fact]
    public void TheWorldIsShutWhileTheShrineIsExplained()
    {
        const int LastLesson = 300402;
        foreach (bool isLearnt in (bool[])[false, true])
        {
            Player.SetQuestStatusById(
                LastLesson, isLearnt ? CQuestEnum.QUEST_STATUS.QUEST_COMPLETE : CQuestEnum.QUEST_STATUS.QUEST_DISABLE);
            Arrive();
            Assert.Equal(isLearnt,
                UIManager.GetButtonWorld().Find("Controller/Button")!.Get<UIButtonController>()!.IsInteractable());
        }
    }

    private void Arrive()
    {
        // Windows left open by an earlier arrival would otherwise still lie over the town.
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
        game.Host.Run(4);
    }

    private void ReadOn()
    {
        // The order is a priority: the first of these that is shown gets the tap. With none shown,
        // a tap on the screen carries the talk on.
        string[] buttons = ["Button_OK", "Button_Center", "Button_Close", "Button_Arrow_R"];
        string? button = Array.Find(buttons, static b => Playing.FindShown(b) is not null);
        if (button is null) game.Host.Tap(230, 60);
        else game.Host.Tap(button);
        game.Host.Run(0.8f);
    }
}

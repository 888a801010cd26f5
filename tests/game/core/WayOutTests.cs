/*
 * Brings server errors, dialogs and changes of scene together in the running game and checks that
 * the player's taps and keys lead back to play. A test starts in the town, often gives the server
 * Troubles for requests named in advance, then asks for a scene or sends a request and taps what
 * appears. The checks wait for a scene, a window or a callback, so they fail when the game gets
 * stuck.
 */
using Quorel.Services;
using static Quorel.DefineScene;
using static Quorel.ProtocolErrors.ErrorCode;

namespace Quorel.Tests.Game;

/// <summary>Where two things want the screen, or the server fails at a bad moment, the player still gets on.</summary>
public sealed class WayOutTests : SavedGameTest
{
    private const string ErrorButton = "UI_Window_Dialog_Error/Controller/Button_Center", LoginBonus = "check_and_receive_login_bonus";

    [Fact]
    [Provokes("OUTRANGE_LOGIN_BONUS_DURATION", "ネットワークエラー：update_user_info")]
    public void TheWayToTheTitleIsOpenWhileATownLoads()
    {
        using var game = StartInTown();
        // Added before the change of scene, because the town asks for the login bonus while it
        // loads.
        game.Server.Troubles.Add(new(TroubleKind.REFUSAL, LoginBonus, OUTRANGE_LOGIN_BONUS_DURATION));
        SceneStateManager.ChangeScene(SCENE.MYTOWN);

        Tap(game, ErrorButton);

        // There, too, the dialog's button is the only way on: a tap beside it asks for nothing.
        var trouble = new Trouble(TroubleKind.FOREIGN_ANSWER, "update_user_info");
        game.Server.Troubles.Add(trouble);
        TapTitle(game);
        game.Host.Run(1);
        // Lies in wait for another request that the tap beside the button might set off.
        game.Server.Troubles.Add(trouble);
        game.Host.Tap(480, 500);
        game.Host.Run(1);
        // Remove returns true only if the trouble is still in the list, which shows that no
        // request has met it.
        Assert.True(game.Server.Troubles.Remove(trouble));
        Tap(game, ErrorButton);
        Assert.True(game.Host.RunUntil(static () => Roads.SceneName!() == "MYTOWN"));
    }

    [Fact]
    [Provokes("ネットワークエラー：")]
    public void FailuresBetweenScenesAreToldInFrontOfTheLoadingWindow()
    {
        using var game = StartInTown();
        game.Server.Troubles.AddRange(new(TroubleKind.FOREIGN_ANSWER, "hello"), new(TroubleKind.FOREIGN_ANSWER, LoginBonus));
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
        // The greeting has to fail while the loading window is open, since its dialog must then
        // appear in front of that window.
        Assert.True(game.Host.RunUntil(static () => !UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.LOADING)));
        Player.NetworkRequestHello(null);
        game.Host.Run(5);

        Tap(game, ErrorButton);
        // Two requests fail, the greeting and the login bonus, and each one has its own dialog to
        // be closed.
        Tap(game, ErrorButton);

        Assert.True(game.Host.RunUntil(static () => Roads.SceneName!() == "MYTOWN" && !Player.IsWaitingForServer));
    }

    [Fact]
    [Provokes("ネットワークエラー：")]
    public void AnAnswerFindsTheSceneThatAskedForIt()
    {
        using var game = StartInTown();
        game.Server.Troubles.Add(new(TroubleKind.FOREIGN_ANSWER, "hello"));
        SceneStateManager.ChangeScene(SCENE.WORLD);
        // Long enough for the change to begin, and short enough that the town is still the current
        // scene when the greeting is sent.
        game.Host.Run(0.3f);
        var found = SCENE.NONE;
        Player.NetworkRequestHello(() => found = SceneStateManager.GetSceneLevel());
        // Five seconds would do for the change to WORLD if it did not wait for the open answer.
        game.Host.Run(5);

        Tap(game, ErrorButton);

        Assert.True(game.RunUntil(SCENE.WORLD));
        // The callback ran after the dialog was closed and still saw the town, so the scene is
        // left only when its requests are answered.
        Assert.Equal(SCENE.MYTOWN, found);
    }

    [Fact]
    [Provokes("EXPIRED_AUTH_TOKEN")]
    public void ARefusedRenewalIsToldAndNotRepeated()
    {
        using var game = StartInTown();
        // The refused greeting leads to a renewal through auth, which is refused with the same
        // code and must not start another round.
        game.Server.Troubles.AddRange(new(TroubleKind.REFUSAL, "hello", EXPIRED_AUTH_TOKEN),
            new(TroubleKind.REFUSAL, "auth", EXPIRED_AUTH_TOKEN));
        bool isAnswered = false;
        Player.NetworkRequestHello(() => isAnswered = true);

        Tap(game, ErrorButton);

        // The caller still gets its callback once the error has been confirmed, or whoever waits
        // for it would hang.
        Assert.True(game.Host.RunUntil(() => isAnswered, limit: 2));
    }

    [Fact]
    public void TheGiftForComingWaitsUntilThePlayerLeavesTheShop()
    {
        const string Gift = "UI_LoginBonus/Controller/Card/Button_OK";
        using var game = StartInTown();
        Scene.Find("Windows")!.Destroy();
        // Two days later another login bonus is due.
        Clock.DeviceUtc = static () => WholeGame.Morning.AddDays(2);
        // With this destination the change to the town ends in the item shop, which Escape leaves
        // further down.
        Player.SetDestTownId((int)CTownData.TOWN_AREA.ITEM);
        SceneStateManager.ChangeScene(SCENE.MYTOWN);
        game.Host.Run(6);
        // After six seconds the gift would be on screen if it did not wait for the shop to be
        // left.
        Assert.Null(Playing.FindShown(Gift));

        game.Host.Key(Key.Escape);

        Tap(game, Gift);
    }

    [Fact]
    public void AQuestionInMidTalkLeavesNoWindowOpenUnseen()
    {
        using var game = StartInTown();
        var events = Scene.Find("EventUIManager")!.GetOrAdd<EventUIManager>();
        events.OpenMessageSystemTalkWindow("Tea?");
        game.Host.Run(2);
        // The question comes while the talk window is still open, so two windows have to go before
        // the screen is free.
        events.SetChoicesButton(2, "Yes", "No", "", "");

        Tap(game, "UI_Choices/Controller/Button_02");
        game.Host.Run(1);
        game.Host.Tap(230, 60);

        Assert.True(game.Host.RunUntil(UIManager.IsClosedAll, limit: 2));
    }

    [Fact]
    public void EscapeClosesTheMenuAndANoticeButNotUnderAFinger()
    {
        using var game = StartInTown();
        bool isRead = false;
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller().Tell("…", () => isRead = true);
        game.Host.Run(1);
        // A press that is held far from the dialog's button. Escape must do nothing until it is
        // released.
        Devices.Press(Devices.Mouse, new(5, 5));
        game.Host.Key(Key.Escape);
        Assert.False(isRead);
        Devices.Release(Devices.Mouse, new(5, 5));
        game.Host.Run(0.2f);
        game.Host.Key(Key.Escape);
        Assert.True(isRead);

        Tap(game, "UI_MenuBar/Controller/Button_Menu");
        game.Host.Run(1);
        game.Host.Key(Key.Escape);
        game.Host.Run(1);
        Assert.False(Scene.Get<UIMenuBarController>()!.IsOpened());
    }

    /// <summary>A view that glides back to its start rests a hair beside it.</summary>
    [Fact]
    public void TheMenusFirstIconWorksAfterEverySwipeBack()
    {
        using var game = StartInTown();
        Tap(game, "UI_MenuBar/Controller/Button_Menu");
        // Seven lengths from 150 to 372, so that the view comes to rest from different places.
        for (int way = 150; way < 400; way += 37)
        {
            game.Host.Run(1);
            game.Host.Drag(new Vector2(600, 490), new(600 - way, 490), 0.3f);
            game.Host.Run(1.5f);
            // The way back is 400 long, more than any way out, so the view reaches its start every
            // time.
            game.Host.Drag(new Vector2(250, 490), new(650, 490), 0.3f);
            game.Host.Run(2);
            game.Host.Tap(169, 490);
            game.Host.Run(1);
            Assert.NotNull(Playing.FindShown("UI_TownMap"));
            // Closes the town map, so the next round begins at the menu again.
            game.Host.Key(Key.Escape);
        }
    }
}

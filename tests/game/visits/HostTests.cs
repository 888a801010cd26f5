/*
 * Visits homes in the running game and checks the host, the furniture, the heart and gift for a
 * friend, and the upload of the player's own home. The tests share one game through the fixture,
 * so what one changes in the player or the visit data is still there for the next. Visit enters
 * the scene again, and a test that wants a certain home sets the visit data before calling it.
 */
namespace Quorel.Tests.Game;

/// <summary>Who receives the player in a friend's home, and what of a home travels there.</summary>
public sealed class HostTests(SettledGame<FriendStage> game) : IClassFixture<SettledGame<FriendStage>>
{
    private const int Host = 101, Stool = 2803;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Fact]
    public void TheHostIsThereInAFullRoomAndKnowsNothingOfThePlayersFriendships()
    {
        // The player's own friendship with the host gets just the experience that level 0 needs.
        // If the visit looked at it, a rise would be due and the balloon would show.
        Player.AddLoveParam(Host, true);
        Player.IncreaseLoveExp(Host, CCharacterLovelityData.GetData(0).mLovelityNeedExp);
        Player.SetVisitUserInfo(new() { pseudo_user_id = "1", icon_id = Host, user_name = "A", town_name = "B" });
        VisitUtility.mVisitData = new() { mMyHomeId = 1 };
        VisitUtility.mVisitData.mFurnitureLayoutRoom1F.Initialize();
        // The cell names are gathered in the empty room, hidden ones included, because they serve
        // below as the keys of the layout.
        var cells = Visit().GetAllBelow<TownObjectData>(includeHidden: true).Select(static cell => cell.Object.Name).ToList();
        Assert.False(Figure().mIsLovelityLevelUp);
        game.Play("expect gone UI_Balloon_Love");
        var byTheDoor = Figure().Object.Position;

        // With a stool on each cell found, no free place is left to choose, and the host must
        // still stand where it stood in the empty room.
        foreach (string cell in cells)
            VisitUtility.mVisitData.mFurnitureLayoutRoom1F.mLayout![LayoutObjectPlacement.ToFloorId(cell)] = new(Stool);
        Visit();
        Assert.Equal(byTheDoor, Figure().Object.Position);

        // Each floor has its own furniture.
        VisitUtility.mVisitData = new() { mMyHomeId = 7 };
        VisitUtility.mVisitData.mFurnitureLayoutRoom1F.Initialize();
        VisitUtility.mVisitData.mFurnitureLayoutRoom2F.Initialize();
        // A single stool, upstairs only: it must be missing on arrival and appear after one press
        // of the stairs button.
        VisitUtility.mVisitData.mFurnitureLayoutRoom2F.mLayout![5050] = new(Stool);
        Visit();
        game.Play("expect gone stump-stool  tap UI_Button_Steps/Controller/Button_Up  wait 2  expect object stump-stool");

        static TownCharacterController Figure() => Playing.FindShown($"CharacterAvatar{Host}")!.Get<TownCharacterController>()!;
    }

    [Fact]
    public void AFriendGetsOneHeartADayAndHasAGift()
    {
        const string Heart = "UI_Button_Love/Controller/Button";
        string friend = "";
        uint love = 0;
        // The points are noted before the visit starts, since the check further down needs the
        // count from before the heart was sent.
        Neighbours.Find("Captain Gull", user =>
        {
            (friend, love) = (user.pseudo_user_id, user.received_love_point_this_month);
            FriendUIUtility.VisitFriendHome(user, null);
        });
        game.Play("wait scene VISIT  wait 1.5");
        Assert.Equal((true, false), (CanPress(Heart), CanPress("UI_StatusBar/Controller/Button_Photo")));
        game.Play($"tap {Heart}  wait 0.5");
        Assert.False(CanPress(Heart));
        // Asks the server again instead of trusting the copy from before. Only one friend is asked
        // for, so the answer is the first entry.
        Player.NetworkRequestGetUserInfo(null, [friend]);
        game.Host.Run(0.5f);
        Assert.Equal(love + 1, Player.GetLastUserInformationOthers()![0].received_love_point_this_month);

        // Counts pieces and not kinds, so that a gift the player already owns still raises the
        // sum.
        int things = Things();
        game.Play("""
            tap CharacterAvatar107  wait object UI_Message_System_Talk  wait 1
            tap 480,60  wait 0.3  tap 480,60  wait object UI_Obtaining  wait 0.7  tap UI_Obtaining/Controller/Button_OK  wait 0.5
            """);
        Assert.True(Things() > things);

        // Coming back on the same day must not make the heart available again.
        Visit();
        Assert.False(CanPress(Heart));
        Assert.Contains(friend, Player.GetListVisit());
        Assert.Contains(friend, Player.GetListSendLoveUserId());

        static bool CanPress(string button) => Playing.FindShown(button)!.Get<UIButtonController>()!.IsInteractable();
        static int Things() => Player.GetListItemParam().Sum(static item => item.mCount);
    }

    [Fact]
    public void AHomeIsSentInLinesWhenThePlayerLeavesIt()
    {
        // Else the friend menu opens where a visit began.
        Player.SetIsVisitFriendHome(false);
        // Friends see it as it is while the carpenters are at work.
        int home = Player.GetMyHomeId();
        // The player moves on to the next home, while the number noted above is the one that
        // friends should still receive.
        Player.SetMyHome(CHomeData.GetData(home).mNextHomeId, null);
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYHOME);
        game.Play("wait 2  wait scene MYHOME  wait 1  tap UI_Button_Return/Controller/Button  wait scene MYTOWN  wait 1");
        string? sent = null;
        // The player's own user id comes with the first answer, so the second request has to wait
        // inside its callback.
        Player.NetworkRequestGetUserInfo(() => Player.NetworkRequestGetUserMyHome(
            home => sent = home.myhome_data, Player.GetLastUserInformationPlayer()!.pseudo_user_id));

        Assert.True(game.Host.RunUntil(() => sent is not null, 5));
        // The text is packed; unpacked, it must open with a brace and a line break, and Read must
        // turn the packed form back into a home.
        Assert.StartsWith("{\n", Zipper.UnzipString(sent!));
        Assert.Equal(home, VisitUtility.Read(sent)!.mMyHomeId);
    }

    /// <summary>
    /// Changes to the visit scene even if the game is already there, waits until it has settled,
    /// and returns its manager for searching.
    /// </summary>
    private SceneObject Visit()
    {
        SceneStateManager.ChangeScene(DefineScene.SCENE.VISIT);
        game.Play("wait 2  wait scene VISIT  wait 3");
        return Scene.Find("VisitManager")!;
    }
}

namespace Quorel.Tests.Game;

/// <summary>Who receives the player in a friend's home, and what of a home travels there.</summary>
public sealed class HostTests(SettledGame<FriendStage> game) : IClassFixture<SettledGame<FriendStage>>
{
    private const int Host = 101, Stool = 2803;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    [Fact]
    public void TheHostIsThereInAFullRoomAndKnowsNothingOfThePlayersFriendships()
    {
        Player.AddLoveParam(Host, true);
        Player.IncreaseLoveExp(Host, CCharacterLovelityData.GetData(0).mLovelityNeedExp);
        Player.SetVisitUserInfo(new() { pseudo_user_id = "1", icon_id = Host, user_name = "A", town_name = "B" });
        VisitUtility.mVisitData = new() { mMyHomeId = 1 };
        VisitUtility.mVisitData.mFurnitureLayoutRoom1F.Initialize();
        var cells = Visit().GetAllBelow<TownObjectData>(includeHidden: true).Select(static cell => cell.Object.Name).ToList();
        Assert.False(Figure().mIsLovelityLevelUp);
        game.Play("expect gone UI_Balloon_Love");
        var byTheDoor = Figure().Object.Position;

        foreach (string cell in cells)
            VisitUtility.mVisitData.mFurnitureLayoutRoom1F.mLayout![LayoutObjectPlacement.ToFloorId(cell)] = new(Stool);
        Visit();
        Assert.Equal(byTheDoor, Figure().Object.Position);

        static TownCharacterController Figure() => Playing.FindShown($"CharacterAvatar{Host}")!.Get<TownCharacterController>()!;
    }

    [Fact]
    public void AHomeIsSentInLines()
    {
        string? sent = null;
        VisitUtility.NetworkRequestSendLayout(() => Player.NetworkRequestGetUserInfo(() => Player.NetworkRequestGetUserMyHome(
            home => sent = home.myhome_data, Player.GetLastUserInformationPlayer()!.pseudo_user_id)));

        Assert.True(game.Host.RunUntil(() => sent is not null, 5));
        Assert.StartsWith("{\n", Zipper.UnzipString(sent!));
    }

    private SceneObject Visit()
    {
        SceneStateManager.ChangeScene(DefineScene.SCENE.VISIT);
        game.Play("wait 2  wait scene VISIT  wait 3");
        return Scene.Find("VisitManager")!;
    }
}

namespace Quorel.Tests.Game;

/// <summary>The record counts as placed what stands in the rooms, and nothing more can be placed than there is and has room.</summary>
public sealed class PlacedCountTests : IDisposable
{
    private readonly SettledGame<DecoratorStage> game = new();

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhatIsPlacedPutAwayAndBroughtBackIsCountedRight()
    {
        string road = File.ReadAllText(Path.Combine(WholeGame.Source, "../tests/roads/decorating.road"));
        string[] steps = [.. road.Split('\n').SkipWhile(static line => !line.StartsWith("tap BuildingAnchor"))];
        int cleared = Array.IndexOf(steps, "shot cleared");

        Play(steps[..cleared]);
        Assert.DoesNotContain(AssertCounted(), static piece => piece > 103);
        Play(steps[cleared..]);
        Assert.Contains(AssertCounted(), static piece => piece > 103);
        // The papers that come with the first home are given once.
        game.Play("wait 0.5  tap UI_Button_Return/Controller/Button  wait scene MYTOWN  wait 1.5");
        Assert.Equal((1, 1), (Player.GetLayoutObjectNum(101, 0), Player.GetLayoutObjectNum(102, 0)));

        void Play(string[] part) => game.Play(string.Join('\n', part.Where(static line => !line.StartsWith("shot"))));
    }

    [Fact]
    public void NothingIsLaidOnOthersOrBeyondWhatIsOwned()
    {
        const int Bed = 2800, Rail = 2814, Paper = 103;
        const string Pick = "tap UI_Custom_Button/Controller/Button/Left/Button_List  wait 0.5  tap ",
            Take = "  wait 0.2  tap UI_ItemList_Common/Controller/Below/Button_Confirmation  wait 0.3\n",
            Right = "UI_Custom_Button/Controller/Button/Right/", Put = $"tap {Right}Button_Put  wait 0.3\n";
        game.Play($"""
            tap BuildingAnchor001/home-1  wait scene MYHOME  wait 1
            tap UI_Button_Steps/Controller/Button_Up  wait 1.5  tap UI_Button_Set_Furniture/Controller/Button  wait 0.4
            {Pick}icon3{Take}{Put}{Pick}icon4{Take}
            """);
        // With the chair at its side the bed can't be turned.
        game.Play($"drag {PlaceOf("toast-chair", up: 25)} {PlaceOf("bun-bed", left: 96, up: 48)} 0.4  wait 0.3  {Put}");
        game.Play($"tap {PlaceOf("bun-bed", up: 25)}  wait 0.3  tap {Right}Button_Direction  wait 0.3");
        Assert.False(CanPut());
        // What is only lifted comes back to where it stood.
        game.Play($"tap {Right}Button_Return  wait 0.3");
        var foot = Scene.Find("toast-chair")!.Position;
        game.Play($"tap {PlaceOf("toast-chair", up: 25)}  wait 0.3");
        game.Play($"drag {PlaceOf("toast-chair", up: 25)} {PlaceOf("bun-bed", up: 50)} 0.4  wait 0.3");
        Assert.NotEqual(foot, Scene.Find("toast-chair")!.Position);
        Assert.False(CanPut());

        game.Play($"tap {Right}Button_Return  wait 0.3");
        Assert.Equal(foot, Scene.Find("toast-chair")!.Position);

        // Each rail brings the next one along, as long as there is one.
        int rails = Player.GetLayoutObjectNumNotIncludedPlaced(Rail, 0);
        game.Play(Pick + "icon8" + Take + string.Concat(Enumerable.Repeat(Put, rails)));
        Assert.Equal(Player.GetLayoutObjectNum(Rail, 0), Player.GetLayoutObjectNumOnlyPlaced(Rail, 0));
        game.Play($"""
            {Pick}icon8  wait 0.2  tap icon8  wait 0.3  expect object UI_ItemList_Common
            tap UI_Window_Menu_02/Controller/Button_Return  wait 0.5  {Pick}icon2{Take}
            tap UI_Custom_Button/Controller/Button/Left/Button_Return  wait 0.4  tap UI_Window_Dialog_02/Controller/Button_OK  wait 0.5
            """);

        // As it is after a new start.
        Player.LoadPlayerData();
        var upstairs = Player.GetPlayerData().mFurnitureLayoutRoom2F;
        Assert.Contains(upstairs.mLayout!.Values, static cell => cell is { FurnitureId: Bed, FurnitureRot: 0 });
        Assert.Equal(Paper, upstairs.mWallPaperFurnitureId);
        // Visitors find it changed, though the player hasn't left yet.
        bool isShown = false;
        Player.NetworkRequestGetUserInfo(() => VisitUtility.NetworkRequestGetLayout(
            Player.GetLastUserInformationPlayer()!.pseudo_user_id, known => isShown = known));
        Assert.True(game.Host.RunUntil(() => isShown, 5));
        Assert.Equal(Paper, VisitUtility.mVisitData.mFurnitureLayoutRoom2F.mWallPaperFurnitureId);

        static bool CanPut() => Playing.FindShown(Right + "Button_Put")!.Get<UIButtonController>()!.IsInteractable();
    }

    [Fact]
    public void ALampInTheCellarStaysAsItWasSwitched()
    {
        const int Lamp = 2805, Cell = 5050, Beyond = 1010;
        Player.SetFurnitureLayoutRoomB1(101, 0, 102, 0, new() { [Cell] = new(Lamp, 0, 0, 0), [Beyond] = new(Lamp, 0, 0, 0) }, []);
        game.Play("tap BuildingAnchor001/home-1  wait scene MYHOME  wait 1.5  tap UI_Button_Steps/Controller/Button_Down  wait 1.5");
        // What has no place there went back into the store, once and for all.
        Assert.NotEqual(Lamp, Player.GetPlayerData().mFurnitureLayoutRoomB1.mLayout!.GetValueOrDefault(Beyond).FurnitureId);
        game.Play($"tap {PlaceOf("mushroom-lamp", up: 35)}  wait 0.3");
        Assert.Equal(1, Player.GetPlayerData().mFurnitureLayoutRoomB1.mLayout![Cell].FurniturePattern);
    }

    /// <summary>A point on the screen beside or above the foot of a piece.</summary>
    private static string PlaceOf(string piece, int left = 0, int up = 0)
    {
        var foot = Camera.Main!.WorldToCanvasPoint(Scene.Find(piece)!.Position);
        return $"{480 + foot.X - left:0},{270 - foot.Y - up:0}";
    }

    /// <returns>What stands in the room, and its papers.</returns>
    private static int[] AssertCounted()
    {
        var room = Player.GetPlayerData().mFurnitureLayoutRoom1F;
        int[] standing = [.. room.mLayout!.Values.Concat(room.mLayoutChip!.Values).Select(static cell => cell.FurnitureId),
            room.mWallPaperFurnitureId, room.mFloorPaperFurnitureId];
        int[] pieces = [101, 102, 103, 2800, 2802, 2810, 2813, 2814, 2815, 2816, 2831];
        Assert.Equal(pieces.Select(piece => standing.Count(id => id == piece)),
            pieces.Select(static piece => Player.GetLayoutObjectNumOnlyPlaced(piece, 0) + Player.GetLayoutObjectNumOnlyPlaced(piece, 1)));
        return standing;
    }
}

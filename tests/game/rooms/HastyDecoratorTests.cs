/*
 * Plays a player's taps and drags in the running game to check that furniture is lifted, moved and
 * put down only when meant. Each round takes a bed from the list, moves it, puts it down, lifts it
 * again and returns it to the chest, so the next round finds an empty room.
 */
namespace Quorel.Tests.Game;

/// <summary>Somebody who decorates in a hurry, and presses too soon and beside.</summary>
public sealed class HastyDecoratorTests(SettledGame<DecoratorStage> game) : IClassFixture<SettledGame<DecoratorStage>>
{
    /// <summary>
    /// The empty last line leaves a line break at the end, so that further commands can be appended
    /// directly.
    /// </summary>
    private const string TakeABed = """
        tap UI_Custom_Button/Controller/Button/Left/Button_List
        wait 0.5
        tap icon4
        wait 0.2
        tap icon3
        wait 0.2
        tap UI_ItemList_Common/Controller/Below/Button_Confirmation

        """;

    private static Vector3 Bed => Scene.Find("bun-bed")!.Position;

    [Fact]
    public void APieceIsLiftedOnceAndMovesOnlyWithTheFinger()
    {
        game.Play("""
            tap BuildingAnchor001/home-1
            wait scene MYHOME
            wait 1
            tap UI_Button_Set_Furniture/Controller/Button
            wait 0.4
            """);
        // One by one, then several.
        for (int mode = 0; mode < 2; mode++)
        {
            game.Play(TakeABed + "tap 458,218 \n drag 458,218 430,310 0.4 \n wait 0.2");
            var (place, zoom) = (Bed, Camera.Main!.OrthographicSize);
            // Zooming must not carry the bed along. The wheel is turned back afterwards because
            // the coordinates that follow are places on the screen and hold for one zoom only.
            Devices.TurnWheel(Vector2.UnitY, default);
            game.Host.Run(1);
            Assert.True(Camera.Main.OrthographicSize < zoom);
            Assert.Equal(place, Bed);
            Devices.TurnWheel(-Vector2.UnitY, default);

            // There a grey button covers a corner of the bed.
            game.Play("wait 1 \n drag 430,270 780,330 0.4 \n wait 0.2");
            place = Bed;
            // The same spot is tapped before and after the bed is put down. The button in front
            // has to swallow both taps: the first must not move the bed, the second must not lift
            // it.
            game.Play("""
                tap 766,354
                wait 0.2
                tap UI_Custom_Button/Controller/Button/Right/Button_Put
                wait 0.2
                tap 766,354
                wait 0.2
                expect gone UI_Custom_Button/Controller/Sprite_NameBase
                """);
            Assert.Equal(place, Bed);
            // This spot lies on the bed beside the button, so here the tap does lift it. The
            // toggle at the end changes the mode for the next round.
            game.Play("""
                tap 740,310
                wait 0.2
                tap UI_Custom_Button/Controller/Button/Left/Button_Chest
                wait 0.2
                expect gone bun-bed
                tap UI_Custom_Button/Controller/Toggle_State/Toggle_Button
                wait 0.2
                """);
            Assert.Empty(PlayerManager.GetPlayerDataManager()!.GetPlayerData().mFurnitureLayoutRoom1F.mLayout!);
        }

        // The switch puts the bed down, and in the next frames the player is done.
        game.Play(TakeABed + "wait 0.2 \n tap UI_Custom_Button/Controller/Toggle_State/Toggle_Button");
        Devices.KeyDown(Key.Escape);
        game.Play("tap UI_Window_Dialog_02/Controller/Button_OK \n wait object UI_Button_Set_Furniture/Controller/Button 2");
    }
}

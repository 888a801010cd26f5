/*
 * Holds the left mouse button on the start button, clicks the right one a given number of times
 * and then lets go. The release must start exactly once, and the player's secret flag must tell
 * whether the count was right. The button is built from the party window's prefab inside a settled
 * game, with its own click listener that counts the starts.
 */
namespace Quorel.Tests.Game;

/// <summary>The secret of the start button, with a mouse.</summary>
public sealed class PartySecretTests
{
    private const string Window = "Prefabs/UI/World/UI_WorldSelection_Party";

    /// <summary>
    /// The count has to be exact: six clicks are too few, and the eighth undoes what the seventh
    /// reached.
    /// </summary>
    [Theory]
    [InlineData(6, false)]
    [InlineData(7, true)]
    [InlineData(8, false)]
    public void TheRightButtonIsTheSecondFinger(int clicks, bool isSecret)
    {
        using var game = new SettledGame<FieldStage>();
        ResourceLoader.Load(Window);
        Assert.True(game.Host.RunUntil(static () => ResourceLoader.IsEndAll() && FadeSystem.IsFadeEnd()));
        var button = UIManager.Make(Window, "Party", UIManager.GetMaskPanel()).GetBelow<UIWorldSelectionPartySecretController>()!;
        int starts = 0;
        var start = button.Object.GetOrAdd<UIButtonController>();
        start.Initialize();
        start.SetListenerOnClick(() => starts++);
        game.Host.Run(1);
        var place = Playing.PlaceOf(button.Object.Path);
        // The y axis is turned round before scaling: a place at y 100 becomes 440, which is then
        // divided by the units per pixel.
        var point = new Vector2(place.X, 540 - place.Y) / Screen.UnitsPerPixel;

        // This click comes before the left button is down and must not count. If it did, six
        // clicks would make seven and the first case would fail.
        Click(Devices.RightMouse);
        Devices.Press(Devices.Mouse, point);
        for (int i = 0; i < clicks; i++) Click(Devices.RightMouse);
        Assert.Equal(0, starts);
        Devices.Release(Devices.Mouse, point);
        game.Host.Run(0.5f);

        Assert.Equal((1, isSecret), (starts, PlayerManager.GetPlayerDataManager()!.GetFieldSecretFlag()));

        void Click(long finger)
        {
            Devices.Press(finger, point);
            Devices.Release(finger, point);
            game.Host.Run(0.2f);
        }
    }
}

/*
 * Walks the stairs of a two-storey house up, down and up again, checking on each floor that only
 * the button leading away from it is shown.
 */
namespace Quorel.Tests.Game;

/// <summary>The stairs in a villager's house.</summary>
public sealed class UpstairsTests(CarpenterGame game) : IClassFixture<CarpenterGame>
{
    private const int HouseOfTwoFloors = 102;
    private const string Up = "UI_Button_Steps/Controller/Button_Up", Down = "UI_Button_Steps/Controller/Button_Down";

    [Fact]
    public void TheyLeadUpAndDownAgain()
    {
        TownMapManager.GoTo(DefineScene.SCENE.VILLAGER, 0, HouseOfTwoFloors, DefineSanctuary.SANCTUARY_DISTRICT.NONE);
        foreach (var (way, other) in ((string, string)[])[(Up, Down), (Down, Up), (Up, Down)])
        {
            Assert.True(game.Host.RunUntil(() => Playing.FindShown(way) is not null, limit: 10), way);
            // The other button gets time to vanish before it is looked for.
            game.Host.Run(1.5f);
            Assert.Null(Playing.FindShown(other));
            game.Host.Tap(way);
        }
    }
}

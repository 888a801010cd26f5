/*
 * Sets up a game whose date the script can move. The device clock reads morning anew at each call
 * and adds the time of the frames run, so shifting morning in Do changes the date at once.
 */
namespace Quorel.Tests.Game;

/// <summary>Somebody who comes on the last day of a daily bonus. "!days 3" lets days pass; "!title" begins anew.</summary>
public sealed class DayStage : SettledStage
{
    private DateTime morning = new(2027, 1, 10, 10, 0, 0, DateTimeKind.Utc);

    public DayStage() => Clock.DeviceUtc = () => morning.AddSeconds(Clock.Frame / Clock.StepsPerSecond);

    protected override bool HasSeenGifts => false;

    protected override void Prepare(PlayerData player) { }

    protected override void Do(string word)
    {
        switch (word.Split(' '))
        {
            case ["days", var days]: morning = morning.AddDays(int.Parse(days)); break;
            case ["title"]: SceneStateManager.ChangeScene(DefineScene.SCENE.TITLE); break;
            // The label may go on after the item's name, so the start of the text is compared.
            case ["gift", var place, var item]:
                Assert.StartsWith(Names.Item(int.Parse(item)), Playing.FindShown(place + "/Text_ItemName")!.Get<Text>()!.Value);
                break;
            default: base.Do(word); break;
        }
    }
}

using static Quorel.DefineScene;
using static Quorel.TownObjectData;

namespace Quorel.Tests.Game;

/// <summary>Finds the ways between the town and the places around it, and the people in it.</summary>
internal sealed class Walker(Hands hands, Reader reader)
{
    /// <summary>The balloons over people's heads.</summary>
    public const string QuestMark = "UI_Balloon_ExclamationPoint", HouseMark = "UI_Balloon_Live", LoveMark = "UI_Balloon_Love",
        WishMark = "UI_Request_Balloon";

    /// <summary>Trips after which even bad luck has brought somebody who comes now and then.</summary>
    private const int MostTrips = 25;

    private readonly SanctuaryPupil pupil = new(hands);

    public static bool IsInTown => Sight.Place == SCENE.MYTOWN && Sight.IsFree;

    public static SceneObject? Find(int villager) =>
        Sight.All<TownCharacterController>().FirstOrDefault(person => person.mCharacterId == villager)?.Object;

    /// <summary>Who bears a balloon.</summary>
    public static List<int> Bearing(string mark) => [.. Sight.All<UIBalloonController>()
        .Where(balloon => balloon.Object.Name == mark && balloon.mObjectTarget.Exists())
        .Select(static balloon => balloon.mObjectTarget!.GetAbove<TownCharacterController>()!.mCharacterId).Order()];

    /// <summary>Goes back to the town from anywhere, and stays until everything there has been said.</summary>
    public void GoToTown()
    {
        int calm = 0;
        reader.Pursue("get back to the town", () => (calm = IsInTown ? calm + 1 : 0) > 3, StepHomeward);
    }

    public void GoToWorld() => reader.Pursue("get to the world", static () => Sight.Place == SCENE.WORLD,
        () => hands.Tap("UI_Button_World/Controller/Button") || StepHomeward());

    /// <summary>Others are about in the town after every trip.</summary>
    public void GoOutAndBack()
    {
        GoToWorld();
        GoToTown();
    }

    /// <summary>Goes out and back until somebody is in the town, with a balloon if one is named.</summary>
    public void WaitFor(int villager, string? mark = null)
    {
        GoToTown();
        for (int trips = 0; mark is null ? Find(villager) is null : !Bearing(mark).Contains(villager); trips++)
        {
            Assert.True(trips < MostTrips, $"{Names.Character(villager)} never comes to the town {(mark is null ? "" : $"with {mark}")}");
            GoOutAndBack();
        }
    }

    /// <summary>Goes in at a door of the town.</summary>
    public void Enter(OBJECT_SPECIES building, Func<bool> isInside)
    {
        GoToTown();
        reader.Pursue($"enter {building}", isInside, () => IsInTown && Approach(building));
    }

    public bool Approach(OBJECT_SPECIES building) =>
        hands.Approach(Sight.All<TownObjectData>().FirstOrDefault(thing => thing.mObjectSpecies == building)?.Object);

    /// <summary>Talks to somebody until that has had its effect.</summary>
    /// <param name="move">What is to be chosen in the talk.</param>
    public void TalkTo(int villager, string about, Func<bool> isDone, Func<bool>? move = null) => reader.Pursue(
        $"talk to {Names.Character(villager)} about {about}", isDone,
        () => IsInTown ? hands.Approach(Find(villager)) : move?.Invoke() == true);

    /// <summary>Leaves the window or the place in which the player is.</summary>
    private bool StepHomeward()
    {
        if (pupil.Practise() || CloseWindow()) return true;
        return Sight.Place == SCENE.WORLD
            ? hands.Approach(Traveller.Land(WorldLandManager.MYTOWN_LAND_ID))
            : hands.Tap("UI_Button_Return/Controller/Button");
    }

    private bool CloseWindow() => hands.TapAny("Button_Close") || hands.Tap(
        "UI_Window_Menu_02/Controller/Button_Return", "UI_Window_Menu_03/Controller/Button_Return", "UI_ShopFront/Controller/Button");
}

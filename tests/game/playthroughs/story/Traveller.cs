using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>Follows the marks of quests over the world map: hatches eggs, opens the way to a stage, and has it fought.</summary>
/// <param name="unmarked">The stage to go to when the quest marks none; else -1.</param>
internal sealed class Traveller(Hands hands, Reader reader, Walker walker, int unmarked)
{
    private const string Selection = "UI_WorldSelection/Controller", Party = "UI_WorldSelection_Party/Controller";

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private int UnmarkedField => CFieldStageData.GetData(unmarked).mParentFieldId;

    public static SceneObject? Land(int land) =>
        Sight.All<WorldLandController>().FirstOrDefault(shown => shown.mLandData.mLAND_ID == land)?.Object;

    /// <summary>Fights the marked stage, or while that is still shut the one that opens the way.</summary>
    /// <param name="quarry">The monster that the quest is about.</param>
    /// <returns>How it went, in words.</returns>
    public string FightNext(int quarry, out bool isWon)
    {
        walker.GoToWorld();
        reader.Pursue("follow the marks to a stage", static () => Sight.Place == SCENE.FIELD,
            () => GatherParty() || ChooseStage() || HatchEgg() || hands.Approach(WantedLand()));
        var brawler = new Brawler(hands.Host) { Quarry = quarry, ReadLesson = reader.Answer };
        string fight = $"stage {EventOccurrenceManager.GetSelectedFieldStageId()} at level {Player.GetPlayerData().mLevel}";
        hands.Note($"— fight {fight}");
        isWon = brawler.Play();
        fight += $": {(isWon ? $"won, down to {brawler.Worst} %," : "lost")} in {brawler.Turns} turns";
        reader.Pursue("leave the stage", static () => Sight.Place == SCENE.WORLD);
        return fight;
    }

    private SceneObject? WantedLand() =>
        unmarked >= 0 ? Land(CFieldData.GetData(UnmarkedField).mParentLandId) : MarkedLand();

    private static SceneObject? MarkedLand() => Sight.All<WorldLandController>()
        .Where(static land => land.mLandData.mLAND_ID != WorldLandManager.MYTOWN_LAND_ID)
        .Select(static land => land.Object.Parent!).FirstOrDefault(static point => Below(point, "UI_EventBalloon").Any());

    private static IEnumerable<SceneObject> Below(SceneObject parent, string name) => parent.Children.ToArray()
        .Where(static child => child.IsShown).SelectMany(child => child.Name == name ? [child] : Below(child, name));

    private bool IsWanted(Component part) => unmarked >= 0
        ? part.Object.Name == $"Stage_{unmarked}" || part.Object.Name == $"Field_{UnmarkedField}"
        : Below(part.Object, "Sprite_Event").Any();

    private bool HatchEgg()
    {
        if (Player.GetListLandEgg().Count == 0) return false;
        if (Sight.All<Collider>().Any(spot => spot.Object.Tag == WorldLandManager.TargetTag && hands.Tap(spot.Object))) return true;
        return hands.Tap("UI_World_Egg/Controller/Information/Button_Set", "UI_Window_RightSide/Controller/Button_Above",
            "UI_Window_RightSide/Controller/Base/Button_Tab", "UI_Window_Menu_02/Controller/Button_Return");
    }

    private bool ChooseStage()
    {
        if (Playing.FindShown(Selection)?.GetAbove<UIWorldSelectionController>() is not { } window) return false;
        var fields = window.Object.GetAllBelow<UIWorldAreaController>();
        // The newest of the land's own fields leads on to those that can't be seen yet.
        var field = fields.Find(IsWanted) ?? fields.FindLast(static field => Below(field.Object, "Sprite_New").Any());
        if (field is null) return hands.Tap("UI_Window_Menu_02/Controller/Button_Return");
        if (field.Object.Name != $"Field_{window.GetSelectAreaId()}") return hands.Tap(field.Object.GetBelow<Button>()!.Object);
        var stages = window.Object.GetAllBelow<UIStageButtonController>();
        var stage = stages.Find(IsWanted) ?? stages.FirstOrDefault();
        if (stage is null) return false;
        return Below(stage.Object, "Sprite_Cursor").Any()
            ? hands.Tap(Selection + "/Button/Button_OK")
            : hands.Tap(stage.GetButtonController().Object);
    }

    /// <summary>Takes along the first two of the list.</summary>
    private bool GatherParty()
    {
        if (Playing.FindShown(Party) is not { } party) return false;
        var friends = party.GetBelow<ScrollView>()!.Object.GetAllBelow<UIButtonPartyIconDragController>();
        foreach (var (friend, place) in friends.Zip(["Villager_Left", "Villager_Right"]))
        {
            if (Sight.Shows(place + "/Base/Disable") && hands.Carry(friend.Object, Playing.FindShown(place)!)) hands.Host.Run(0.3f);
        }
        return hands.Tap(Party + "/Button_OK");
    }
}

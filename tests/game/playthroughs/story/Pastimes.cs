/*
 * Plays errands that lie outside the quests by working the game's own screens. The walker brings
 * the player to a villager or a building, and the reader then repeats a move until a condition on
 * the player's data or the screen holds, failing once its patience runs out. Things that an errand
 * uses up are granted beforehand or fetched on the way. Every errand ends in the town, where the
 * next can begin.
 */
using static Quorel.DefineScene;
using static Quorel.TownObjectData;

namespace Quorel.Tests.Game;

/// <summary>What there is to do between the quests.</summary>
internal sealed class Pastimes(Playthrough game)
{
    private const int Bud = 8001;

    /// <summary>
    /// One and a quarter turns clockwise about (480, 270) at a radius of 130: top, right, bottom,
    /// left, top, right.
    /// </summary>
    private static readonly Vector2[] circle = [new(480, 140), new(610, 270), new(480, 400), new(350, 270), new(480, 140), new(610, 270)];

    /// <summary>
    /// Taken once, when this object is made. Playthrough.Restart replaces all three, so a new
    /// Pastimes is needed after it.
    /// </summary>
    private readonly Hands hands = game.Hands;
    private readonly Reader reader = game.Reader;
    private readonly Walker walker = game.Walker;

    private static PlayerDataManager Player => Playthrough.Player;

    private static int Potatoes => Player.GetPlayerData().mListItemParam
        .Where(static item => CItemData.GetData(item.mItemId).mItemCategory == (int)CItemCategoryData.ITEM_CATEGORY.POTATO)
        .Sum(static item => item.mCount);

    /// <summary>Listens to somebody who has grown fonder of the player.</summary>
    public void HearOfFriendship(int villager)
    {
        walker.GoToTown();
        // The villager must already bear the mark, or the test fails here.
        Assert.Contains(villager, Walker.Bearing(Walker.LoveMark));
        walker.TalkTo(villager, "friendship", () => Walker.IsInTown && Player.GetLoveParam(villager).mListLevelUp.Count == 0);
    }

    /// <summary>Brings a villager what they wish for first.</summary>
    public void GrantWish(int villager)
    {
        // Throws if none of the villager's wishes is due.
        var wish = Wishes.Of(villager).First(static wish => Wishes.IsDue(wish));
        // Only what is missing is added: with 3 needed and 1 in hand, 2 come.
        game.Grant(wish.mNeedItemId, wish.mNeedNum);
        if (Walker.Bearing(Walker.LoveMark).Contains(villager)) HearOfFriendship(villager);
        walker.WaitFor(villager, Walker.WishMark);
        walker.TalkTo(villager, $"wish {wish.mREQUEST_ID}",
            () => Player.GetRequestParam(wish.mREQUEST_ID).mStatus == CQuestEnum.QUEST_STATUS.QUEST_COMPLETE,
            () => hands.Tap("Button_Wish"));
        walker.GoToTown();
    }

    /// <summary>Plants a bud, and pulls up the potatoes on the next day.</summary>
    public void Harvest()
    {
        // Counted before planting, so that potatoes from earlier don't pass for the harvest.
        int before = Potatoes;
        var pupil = new SanctuaryPupil(hands);
        game.Grant(Bud, 1);
        walker.Enter(OBJECT_SPECIES.FARM, static () => Sight.Shows("FarmSetting"));
        reader.Pursue("plant a bud",
            static () => Sight.All<SanctuarySlotController>().Any(static plot => plot.State == SanctuaryPlot.GROWTH.GROWING),
            () => pupil.Confirm() || hands.Tap("UI_ItemList_Common/Controller/Below/Button_Confirmation", "Hill_0"));
        walker.GoToTown();
        // Moves the game's clock on by a day without running any frames.
        game.Wait(TimeSpan.FromDays(1));
        walker.Enter(OBJECT_SPECIES.FARM, static () => Sight.Shows("FarmSetting"));
        // Ends at the first gain, so other ripe plots may stay in the ground.
        reader.Pursue("pull up the potatoes", () => Potatoes > before, pupil.Pull);
        walker.GoToTown();
    }

    /// <summary>Fetches the presents from the post box, and turns the drum with one of their tickets.</summary>
    public void Draw()
    {
        walker.Enter(OBJECT_SPECIES.POST, static () => Sight.Shows("UI_PresentBox_List"));
        reader.Press("UI_PresentBox_List/Controller/Button_OK");
        walker.Enter(OBJECT_SPECIES.LOTTERY, static () => Sight.Shows("UI_ShopFront"));
        // Read after the presents are taken, since they may bring the tickets, and before the
        // draw, which has to lower the number.
        int tickets = Player.GetPlayerData().mLotteryTicket;
        Assert.True(tickets > 0, "The player has never got a ticket.");
        reader.Press("UI_ShopFront/Controller/Button_A");
        // A spent ticket alone isn't enough: the shop's button must be in reach again before the
        // player leaves.
        reader.Pursue("draw a prize",
            () => Player.GetPlayerData().mLotteryTicket < tickets && Sight.CanTouch("UI_ShopFront/Controller/Button"),
            () => Sight.Shows("UI_Lot_MachineUpper/Controller/Explain") && hands.Stroke("round the drum", circle));
        walker.GoToTown();
    }

    /// <summary>Calls on somebody of another town, and leaves a heart there.</summary>
    public void Visit()
    {
        walker.GoToTown();
        reader.Press("UI_MenuBar/Controller/Button_Menu");
        // While the friends' button can't be tapped, the menu is dragged 200 units to the left,
        // once a beat.
        reader.Pursue("find the friends in the menu", static () => Sight.Shows("UI_Friend_Menu"), () =>
            hands.Tap("Menu_Friends/Button")
            || Sight.IsFree && hands.Stroke("along the menu", new(560, 490), new(360, 490), new(360, 490)));
        reader.Press("UI_Friend_Menu/Controller/Upper/Toggle_03", "UI_Friend_Menu/Controller/Search/Recommend/Button_Search");
        reader.Pursue("visit a stranger", static () => Sight.Place == SCENE.VISIT, () => hands.TapAny("Button_Visit"));
        reader.Press("UI_Button_Love/Controller/Button");
        walker.GoToTown();
    }
}

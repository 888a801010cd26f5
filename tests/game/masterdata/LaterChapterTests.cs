/*
 * Holds rows of master data back by giving them chapter 2 and checks that lists, catalogs, teams,
 * draws and the player's card pass over them. The fixture shares one game, with its tables and
 * player, among the tests, so a test that sets a row to chapter 1 must set it to 2 again before it
 * ends. Stage gives the player some of the held-back things beforehand. SetChapter then changes a
 * table, GoToTown brings the game to a known start, and Play walks to the screen that is read.
 */
namespace Quorel.Tests.Game;

/// <summary>What belongs to a chapter that isn't out stands in no list, even if the player has it.</summary>
public sealed class LaterChapterTests(SettledGame<LaterChapterTests.Stage> game) : IClassFixture<SettledGame<LaterChapterTests.Stage>>
{
    private const int Item = 1004, Piece = 2834, Recipe = 8, Card = 5, Villager = 303, Quest = 112, Spirit = 5010531, Land = 4;
    private const int House = 2000111, Landmark = 2892, Friendship = 7;

    /// <summary>
    /// Pieces of a script whose commands are parted by two spaces. Menu ends with that gap, so a
    /// command can follow at once, while Map and Counter end within a path and need a button's name
    /// behind them. They must be constants, since attributes take nothing else.
    /// </summary>
    private const string Menu = "tap UI_MenuBar/Controller/Button_Menu  wait 0.6  ", Goods = "UI_ItemList_Common";
    private const string Map = Menu + "tap Menu_Map  tap UI_TownMap/Controller/Button/";
    private const string Counter = "  wait object UI_ShopFront/Controller  wait 2.5  tap UI_ShopFront/Controller/";

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// Each case gives the table and row, the window to read and the way to it from town. The same
    /// row comes up behind several windows, so that one list which ignores the chapter is found
    /// even if the others heed it.
    /// </summary>
    [Theory]
    [InlineData(typeof(CItemData), Item, Goods, Menu + "tap Menu_Items")]
    [InlineData(typeof(CItemData), Item, Goods, Map + "Button_Shop_01" + Counter + "Button_A")]
    [InlineData(typeof(CItemData), Item, Goods, Map + "Button_Shop_01" + Counter + "Button_B")]
    [InlineData(typeof(CLayoutObjectData), Piece, Goods, Map + "Button_Furniture" + Counter + "Button_A")]
    [InlineData(typeof(CLayoutObjectData), Piece, Goods, Map + "Button_Furniture" + Counter + "Button_B")]
    [InlineData(typeof(CLayoutObjectData), Piece, Goods, Map + "Button_Home  wait scene MYHOME  wait 1  "
        + "tap UI_Button_Set_Furniture/Controller/Button  wait 0.4  tap UI_Custom_Button/Controller/Button/Left/Button_List")]
    [InlineData(typeof(CRecipeData), Recipe, Goods, "tap 110,235  wait object HokoraSetting  wait 1  tap HokoraFlower0")]
    [InlineData(typeof(CCardCollectionData), Card, "UI_Lot_CardList",
        "drag 160,260 860,260 0.4  wait 0.6  drag 160,260 860,260 0.4  wait 1  tap BuildingAnchor008" + Counter + "Button_C")]
    [InlineData(typeof(CCharacterData), Villager, "UI_Villager_List", Menu + "tap Menu_Villagers")]
    [InlineData(typeof(CCharacterData), Villager, "UI_Icon_List", Menu + "tap Menu_Friends  wait 1  "
        + "tap UI_Friend_Menu/Controller/Upper/Toggle_04  wait 0.6  tap UI_Friend_Menu/Controller/MyCard/Button_Icon")]
    [InlineData(typeof(CQuestData), Quest, "UI_Quest_List", Menu + "tap Menu_Quests")]
    [InlineData(typeof(CSpiritData), Spirit, "UI_SpiritList", Menu + "tap Menu_Spirits  wait 2.5  tap UI_Spirit_Top/Controller/Button_B")]
    [InlineData(typeof(CWorldLandData), Land, "UI_World_Egg", "tap UI_Button_World/Controller/Button  wait scene WORLD  wait 2  "
        + "tap UI_Window_RightSide/Controller/Base/Button_Tab  tap UI_Window_RightSide/Controller/Button_Above")]
    [InlineData(typeof(CTownBuildingData), House, "UI_Carpenter_Shopping",
        Map + "Button_Carpenter" + Counter + "Button_B  wait 0.5  tap UI_ShopFront/Controller/Button_A")]
    [InlineData(typeof(CLayoutObjectData), Landmark, Goods, "drag 560,460 360,260 0.4  wait 1  tap UI_Button_Set_Symbol/Controller/Button")]
    public void AListGrowsByOneWhenTheChapterComesOut(Type table, int id, string window, string way)
    {
        // Chapter 1 is measured first, so lengths[0] counts the row and lengths[1] doesn't, for
        // example 12 and 11. This order also leaves the row at chapter 2 for the tests that
        // follow.
        int[] lengths = [.. ((int[])[1, 2]).Select(chapter =>
        {
            SetChapter(table, id, chapter);
            // Both rounds must start in town, where the way begins; the second would otherwise
            // start behind the window that the first one opened.
            GoToTown();
            game.Play($"{way}  wait object {window}/Controller  wait 1");
            return Playing.FindShown(window)!.GetBelow<UITableViewBase>()!.DataNum;
        })];

        Assert.Equal(lengths[0] - 1, lengths[1]);
    }

    [Theory]
    [InlineData(CPictureBookData.PICTURE_BOOK.ITEM, Item)]
    [InlineData(CPictureBookData.PICTURE_BOOK.FURNITURE, Piece)]
    [InlineData(CPictureBookData.PICTURE_BOOK.RECIPE, Recipe)]
    [InlineData(CPictureBookData.PICTURE_BOOK.SPIRIT, Spirit)]
    [InlineData(CPictureBookData.PICTURE_BOOK.EGG, Land)]
    public void TheBookHasNoPageForItYet(CPictureBookData.PICTURE_BOOK book, int id)
    {
        var catalog = BookCatalog.Of(book)!;
        // A number above zero shows that the book knows the row. Without this, an id that exists
        // nowhere would pass the next check too.
        Assert.True(catalog.NumberOf(id) > 0);
        Assert.DoesNotContain(id, catalog.Entries);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void OnlyWhoIsOutMayComeAlong(int chapter, bool isOut)
    {
        SetChapter(typeof(CCharacterData), Villager, chapter);
        // Stage gives no villager, so this one gets its entries here. 4950 has the digits of
        // 49_50, the land tapped below, so change the two together.
        Player.AddLocateParam(Villager, 0, false);
        Player.AddLoveParam(Villager, true);
        Player.SetAppearLand(2, true, 4950);
        SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD);

        game.Play("wait 1  wait scene WORLD  wait 2  tap 49_50/Land  wait 3  tap UI_WorldSelection/Controller/Button/Button_OK  "
            + "wait object UI_WorldSelection_Party/Controller  wait 1");

        // The answer is kept and asserted last. If the assertion failed before the reset, the
        // villager would stay in chapter 1 and the game in the world for later tests.
        bool isOffered = Playing.FindShown($"Villager_{Villager}") is not null;
        SetChapter(typeof(CCharacterData), Villager, 2);
        GoToTown();
        Assert.Equal(isOut, isOffered);
    }

    [Fact]
    public void ASpiritLeavesItsTeam()
    {
        Player.SetArraySpiritDeck(0, [1010011, Spirit, -1]);

        // Reading the parameters is the step that takes the spirit out of the stored deck, so the
        // result isn't needed. Its slot becomes -1 and nobody moves up.
        Player.GetArraySpiritDeckParameter(0);

        Assert.Equal([1010011, -1, -1], Player.GetArraySpiritDeck(0));
    }

    [Fact]
    public void FriendshipStopsBeforeItsLevel()
    {
        var love = new PlayerLoveParameter();
        love.Initialize();

        // The level stops at 6, one below Friendship, and the experience left over is dropped, so
        // mExp ends at 0.
        love.IncreaseExp(100_000);

        Assert.Equal((Friendship - 1, 0), (love.mLevel, love.mExp));
        // Even a stored level of 7 is read as 6.
        Assert.Equal(Friendship - 1, (love with { mLevel = Friendship }).GetLovelityLevel());
    }

    [Fact]
    public void ChanceNeverBringsIt()
    {
        const int Sundry = 302;
        Assert.DoesNotContain(new LotteryDrawing([], 5000).Prizes, static prize => prize.Id is Item or Piece or Landmark);
        // Equality asks for two things: no other item comes, and each of these two comes at least
        // once in 200 draws.
        Assert.Equal([3002, 7001], Enumerable.Range(0, 200).Select(static _ => FriendGift.Draw(Sundry)!.item_id).Distinct().Order());
    }

    [Fact]
    public void AFaceOnThePlayersCardGivesWayToTheHeros()
    {
        GoToTown();
        Player.SetMyCardParameter(Player.GetMyCardParamter() with { mIconCharacterId = Villager });

        game.Play(Menu + "tap Menu_Friends  wait object UI_Friend_Menu  wait 1");

        int hero = CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        // The face must change in both places, in the player's card and in the last user
        // information, whose icon_id is unsigned and needs the cast.
        Assert.Equal((hero, (uint)hero), (Player.GetMyCardParamter().mIconCharacterId, Player.GetLastUserInformationPlayer()!.icon_id));
    }

    /// <summary>
    /// Writes by reflection into the row object that the store hands out, so the change lasts until
    /// the next call. Both columns are set to keep the outcome from hanging on the language. A
    /// table without one of them, or without the id, makes the test throw.
    /// </summary>
    private static void SetChapter(Type table, int id, int chapter)
    {
        var store = TableStore.OfTable(table);
        foreach (string column in (string[])["mChapterId", "mChapterIdEn"])
            store.Record.GetField(column)!.SetValue(store.Rows[id], chapter);
    }

    private void GoToTown()
    {
        SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
        // The first wait lets the change begin, since the scene before may be MYTOWN as well and
        // would satisfy the second wait at once.
        game.Play("wait 1  wait scene MYTOWN  wait 1.5");
    }

    /// <summary>Somebody who has all of the second chapter, as if the game had been played in a language in which it is out.</summary>
    public sealed class Stage : SettledStage
    {
        protected override void Prepare(PlayerData player)
        {
            int opening = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_FRIEND).mQuestId;
            Player.SetQuestStatusById(opening, CQuestEnum.QUEST_STATUS.QUEST_COMPLETE);
            Player.SetQuestStatusById(Quest, CQuestEnum.QUEST_STATUS.QUEST_RUNNING);
            Player.AddLayoutObject(Piece, 0, 1);
            Player.AddLayoutObject(Landmark, 0, 1);
            Player.SetBuildingParam(101, new(2000011, -1));
            Player.AddSpiritStock(Spirit);
            // This spirit, like egg 1 below, isn't held back by the tests, so the list keeps an
            // entry when the other one is hidden.
            Player.AddSpiritStock(1010011);
            Player.AddLandEgg(Land);
            Player.AddLandEgg(1);
            Player.CheckNewCard();
            NewCards.Take();
            Player.NetworkRequestAddUserItems([new() { item_id = Item, num = 1 }], null);
        }
    }
}

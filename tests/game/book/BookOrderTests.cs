/*
 * Plays through the spirits' book in a running game, by scripts of taps and by reading the texts
 * shown. The game is set up once for the class, so the constructor gives each test the same found
 * spirits and opens the catalogue, and Dispose closes the windows. Tests find objects by path and
 * rename rows or choices where a script needs a name to tap.
 */
using static Quorel.CPictureBookData;
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>The spirits' book, as its pages are turned.</summary>
public sealed class BookOrderTests : IClassFixture<SettledGame<BookStage>>, IDisposable
{
    /// <summary>
    /// Places in the list of sort orders, used as indices of its children.
    /// </summary>
    private const int ByNumber = 0, ByCost = 2;
    private const string Page = "UI_PictureBook_Content/Controller/", Next = Page + "Arrow/Button_Arrow_R";

    private readonly SettledGame<BookStage> game;

    public BookOrderTests(SettledGame<BookStage> game)
    {
        this.game = game;
        // Replaced and not added to, because the player is shared by the tests. Other changes to
        // the player, such as a spirit's level, last as long as the shared game.
        Player.GetPlayerData().mListDiscoveredSpirit = [1010011, 1010021, 2010151, 3010321, 4010412, 5010521];
        Player.GetPlayerData().mListPictureBookCheckedSpirit.Clear();
        UIManager.Load(UI_CALL_DEFINITION.PICTURE_BOOK_CATALOG);
        UIManager.Load(UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_SPIRIT);
        // The windows must be loaded before the book opens; half a second of game time is given
        // for it, and again for the list to fill.
        game.Host.Run(0.5f);
        var book = new PictureBookCatalogManager();
        book.Open();
        book.SetPictureBookType(PICTURE_BOOK.SPIRIT);
        game.Host.Run(0.5f);
    }

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public void Dispose()
    {
        foreach (var window in UIManager.Managers.Keys) UIManager.Close(window);
    }

    /// <summary>The spirits 1, 4 and 7 cost 5, 3 and 16 cost 7, and 11 costs 9.</summary>
    [Theory]
    [InlineData(ByNumber, false, "1 3 4 7 11 16")]
    [InlineData(ByNumber, true, "16 11 7 4 3 1")]
    [InlineData(ByCost, false, "1 4 7 3 16 11")]
    [InlineData(ByCost, true, "11 3 16 1 4 7")]
    public void PagesFollowTheChosenOrderAndPassOverWhatIsUnknown(int order, bool isDown, string numbers)
    {
        game.Play("tap UI_PictureBook_Catalog/Controller/Left/Button_Sort  wait 0.5");
        // The choices are known by their place, but a script taps by name; so the wanted one gets
        // a name once the list is open.
        Playing.FindShown("List_Sort/Scroll_View/Scroll_Contents")!.Children[order].Name = "Wanted";
        game.Play($"""
            tap Wanted  tap Sequence/Toggle_0{(isDown ? 2 : 1)}  tap UI_Sort_Filter/Controller/Button_OK  wait 0.4
            tap 700,162  wait 0.4
            """);

        List<int> seen = [Number()];
        // The arrow can't be pressed on the last page, which ends the loop. The limit of 10 is
        // above the 6 spirits found, so a book that went round in circles would show up as too
        // many numbers.
        while (seen.Count < 10 && Playing.FindShown(Next)?.Get<UIButtonController>()!.IsInteractable() == true)
        {
            game.Play($"tap {Next}  wait 0.4");
            seen.Add(Number());
        }
        Assert.Equal(numbers, string.Join(' ', seen));

        // The text may hold more than the number, so just its digits are read.
        static int Number() => int.Parse([.. TextOf("Left/Title/Text_Number").Where(char.IsAsciiDigit)]);
    }

    [Fact]
    public void WhatIsUnknownStaysShutAndWhatWasReadIsNoLongerNew()
    {
        Assert.StartsWith("6", Playing.FindShown("UI_PictureBook_Catalog/Controller/Left/Discovery/Text_Num")!.Get<Text>()!.Value);
        NameRows();
        // Number 2 is not among the spirits found, so its row must show question marks for the
        // name.
        int second = BookCatalog.Of(PICTURE_BOOK.SPIRIT)!.Entries.First(static id => CSpiritData.GetData(id).mCatalogNumber == 2);
        Assert.Equal(UIManager.ConvertTextQuestionMark(Names.Spirit(second)),
            Playing.FindShown("Row1/Button_List/Text_Name")!.Get<Text>()!.Value);

        // Tapping the unknown row opens no page, and the first row is still marked as new. Opening
        // the first row's page is what takes its mark away.
        game.Play("""
            tap Row1  wait 0.4  expect gone UI_PictureBook_Content  expect object Row0/Button_List/Sprite_New
            tap Row0  wait 0.4  expect object UI_PictureBook_Content  key Escape  wait 0.4
            """);
        NameRows();
        game.Play("expect object Row0  expect gone Row0/Button_List/Sprite_New");

        static void NameRows()
        {
            // Names the rows by their present order; it is called again after the page has closed.
            foreach (var (i, row) in Scene.Find("UI_PictureBook_Catalog")!.GetAllBelow<UIPictureBookCatalogContentController>().Index())
                row.Object.Name = $"Row{i}";
        }
    }

    [Fact]
    public void ASecretIsToldToWhoeverHasRaisedTheSpirit()
    {
        const string Secret = "Right/Spirit/ExplainPage/Secret/Text_Secret";
        string? secret = UIManager.ConvertTagText(
            CSpiritDescriptionText.GetData(CSpiritData.GetData(1010011).mSpiritDescriptionId).mSpiritSecret);
        game.Play("wait 0.3  tap 700,162  wait 0.4");
        Assert.Equal(UIManager.ConvertTextQuestionMark(secret), TextOf(Secret));

        Player.SetSpiritLevel(1010011, SpiritFunctions.GetSpiritLevelMax(1010011));
        // Turning to the next page and back fills the page again, now with the raised level.
        game.Play($"tap {Next}  wait 0.4  tap {Page}Arrow/Button_Arrow_L  wait 0.4");
        Assert.Equal(secret, TextOf(Secret));
    }

    [Fact]
    public void WhatComesOfAnEggOrABudIsNotGivenAway()
    {
        const int Bud = 8001, Potato = 10001, Land = 3;
        // The bud's page names what grows from it, so the potato must be unknown for the name to
        // be hidden.
        Player.GetPlayerData().mListDiscoveredItem.Remove(Potato);
        UIManager.Load(UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_ITEM);
        UIManager.Load(UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_EGG);
        var pictures = CWorldLandResourceData.GetData(CWorldLandData.GetData(Land).mLandResourceId);
        // The egg's page needs both pictures, and here nobody else has asked for them.
        ResourceLoader.Load(pictures.mEggTexturePath);
        ResourceLoader.Load(pictures.mEggMaskTexturePath);
        game.Host.Run(0.5f);

        UIPictureBookContentControllerBase.Show(PICTURE_BOOK.ITEM, Bud, static () => { });
        Assert.Equal(UIManager.ConvertTextQuestionMark(Names.Item(Potato)), TextOf("Left/Button_Seed/Text_Name"));
        // Both windows are searched under the same path, so the first must be closed before the
        // second is read.
        UIManager.Close(UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_ITEM);
        UIPictureBookContentControllerBase.Show(PICTURE_BOOK.EGG, Land, static () => { });
        Assert.Equal(UIManager.ConvertTextQuestionMark(Names.Land(Land)), TextOf("Left/Land/Text_Name"));
    }

    /// <summary>
    /// Finds the text below the open page; a path that isn't shown makes the test fail here.
    /// </summary>
    private static string TextOf(string path) => Playing.FindShown(Page + path)!.Get<Text>()!.Value;
}

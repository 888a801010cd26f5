/*
 * Fills the first page of the picture book, with one button, title, icon and count for each book.
 * Initialize writes what comes from the data tables, SetAchievement what depends on the player.
 * Book numbers double as array indices throughout, so the buttons in the prefab have to follow the
 * order of PICTURE_BOOK. Touching a button only hands its book to the given action.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The seven books with what is found of each, and how much that is of everything.</summary>
[Child("Title/Text_Title", Text = UI_TEXT_PICTURE_BOOK_TITLE)]
[Child("Achievement/Text_Achievement", Text = UI_TEXT_PICTURE_BOOK_ACHIEVEMENT)]
public sealed class UIPictureBookTopController : UIWindowController
{
    /// <summary>
    /// MAX serves as the number of books, which run from 0 to MAX - 1; a new book also needs its
    /// button in the prefab.
    /// </summary>
    private const int Books = (int)PICTURE_BOOK.MAX;

    [Child("Button/Button_", Count = Books)] private readonly UIButtonController[] mButtons = null!;
    [Child("Button/Button_", Count = Books, Then = "/Text_Title")] private readonly Text[] mTitles = null!;
    [Child("Button/Button_", Count = Books, Then = "/Text_Number")] private readonly Text[] mNumbers = null!;
    [Child("Button/Button_", Count = Books, Then = "/Icon")] private readonly Image[] mIcons = null!;
    [Child("Achievement/Gauge/Groove/Filling")] private readonly Image mGaugeAchievement = null!;
    [Child("Achievement/Gauge/Text")] private readonly Text mTextAchievement = null!;

    public override void Initialize()
    {
        base.Initialize();
        for (int i = 0; i < Books; i++)
        {
            var book = CPictureBookData.GetData(i);
            mTitles[i].Value = CPictureBookNameText.GetData(book.mNameId).mName ?? "";
            mIcons[i].Show(UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(book.mPictureBookIconName));
        }
    }

    public void SetFuncButton(Action<PICTURE_BOOK> action)
    {
        for (int i = 0; i < Books; i++)
        {
            // Declared inside the loop so that each handler keeps its own book. Capturing i would
            // leave all handlers with its final value, Books.
            var book = (PICTURE_BOOK)i;
            mButtons[i].SetListenerOnClick(() => action(book));
        }
    }

    public void SetAchievement(PlayerDataManager player_data_manager)
    {
        // Both sums run over entries, not over books, so a book with many entries weighs more in
        // the total.
        int found = 0, all = 0;
        for (int i = 0; i < Books; i++)
        {
            int discovered = player_data_manager.GetDiscoveredNum((PICTURE_BOOK)i, -1);
            int total = BookCatalog.Of((PICTURE_BOOK)i)!.Entries.Count();
            mNumbers[i].Value = Figures.OutOf(discovered, total);
            found += discovered;
            all += total;
        }
        // An empty catalogue gives 0 instead of a division by zero, and the part is capped at 1
        // for the gauge. With 199 of 200 found it is 0.995, which the cast below cuts down to 99.
        float part = all > 0 ? Math.Min((float)found / all, 1) : 0;
        mGaugeAchievement.Fill = part;
        // Only a full book has 100.
        mTextAchievement.Value = $"{(int)(part * 100)}{UIManager.GetCommonUIText(ID_UI_TEXT_0001008)}";
    }
}

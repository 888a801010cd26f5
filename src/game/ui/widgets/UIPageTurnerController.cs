/*
 * Keeps the scroll view's page, the page taken here and the two buttons in step. A button goes
 * through Turn, which starts the glide and takes the page itself; a swipe changes the page inside
 * the paging controller, and OnStep notices the difference. Both ways end in Take and then tell
 * Turned, while SetPageIndex tells nobody. Initialize comes first, then SetNumberOfPages.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// Pages beside each other in the child "Scroll_View", which a swipe turns or the buttons "Button_L" and "Button_R".
/// </summary>
public sealed class UIPageTurnerController : UIWindowController
{
    [Child("/Scroll_View")] private readonly ScrollView mScrollRect = null!;
    [Child("/Scroll_View")] private readonly UIPagingScrollViewControllerX mPagingScrollViewController = null!;
    [Child("/Button_L", Sound = COMMON_SE_PAGE)] private readonly UIButtonController mButtonControllerLeft = null!;
    [Child("/Button_R", Sound = COMMON_SE_PAGE)] private readonly UIButtonController mButtonControllerRight = null!;
    private int mPageNum;

    /// <summary>Hears the page to which the player has turned.</summary>
    public Action<int>? Turned { get; set; }

    public int PageIndex { get; private set; }

    /// <summary>Whether the player can turn pages.</summary>
    public bool IsScrollEnable
    {
        get => mScrollRect.Enabled;
        set
        {
            mScrollRect.Enabled = mPagingScrollViewController.Enabled = value;
            // The buttons depend on this switch too, so they are worked out again.
            ShowWays();
        }
    }

    public override void Initialize()
    {
        base.Initialize();
        mPagingScrollViewController.Initialize();
        mButtonControllerLeft.SetListenerOnClick(() => Turn(PageIndex - 1));
        mButtonControllerRight.SetListenerOnClick(() => Turn(PageIndex + 1));
    }

    public void SetNumberOfPages(int number)
    {
        mPageNum = number;
        mPagingScrollViewController.SetNumberOfPages(number);
        // Comes last, since the mark to light must exist by then and the buttons need the new
        // count.
        SetPageIndex(0);
    }

    /// <summary>Shows a page at once.</summary>
    public void SetPageIndex(int page_index)
    {
        mPagingScrollViewController.SetPageIndex(page_index);
        Take(page_index);
    }

    protected override void OnStep()
    {
        int page = mPagingScrollViewController.GetPageIndex();
        if (page == PageIndex) return;
        SoundManager.PlaySE(COMMON_SE_PAGE);
        Take(page);
        Turned?.Invoke(page);
    }

    private void Turn(int page)
    {
        if (page < 0 || page >= mPageNum) return;
        mPagingScrollViewController.SetPageIndexWithAnimation(page);
        // Taking the page at once keeps the next OnStep from seeing a difference, which would play
        // the sound and call Turned a second time.
        Take(page);
        Turned?.Invoke(page);
    }

    private void Take(int page)
    {
        PageIndex = page;
        mPagingScrollViewController.SetCurrentPage(page);
        ShowWays();
    }

    private void ShowWays()
    {
        mButtonControllerLeft.SetInteractable(IsScrollEnable && PageIndex > 0);
        // With 3 pages, page 0 leaves only the right button usable and page 2 only the left; a
        // single page leaves neither.
        mButtonControllerRight.SetInteractable(IsScrollEnable && PageIndex < mPageNum - 1);
    }
}

namespace Quorel;

/// <summary>
/// Lets a scroll view whose content is a row or column of pages come to rest on a page; a quick stroke or a notch of the
/// wheel turns one. Owners ask for the page and light its mark themselves.
/// </summary>
public abstract class UIPagingScrollViewController : Component, IDragBegin, IDragEnd
{
    private const float GlideTime = 0.3f;

    /// <summary>The last movement of a finger, in UI units, above which it turns a page.</summary>
    private const float Flick = 4;

    /// <summary>What the marks of the pages are copied from; it stays hidden.</summary>
    public Toggle? mIndicatorBase;

    private readonly List<Toggle> mListIndicator = [];
    private ScrollView mScrollRect = null!;
    private GridLayout? mGridLayout;
    private SceneObject? mPageControl;
    private Curve? mAnimationCurve;
    private Vector2 mInitialPosition, mDestPosition;
    private int mPrevPageIndex, mPageIndex;

    /// <summary>The direction in which the content moves by pages.</summary>
    private protected abstract Vector2 Axis { get; }

    /// <summary>From a page to the next; the content moves the other way.</summary>
    private float Step => mGridLayout.Exists() ? -Vector2.Dot(mGridLayout.CellSize + mGridLayout.Spacing, Axis) : -1;

    public void Initialize()
    {
        mScrollRect = Object.GetOrAdd<ScrollView>();
        mScrollRect.PagesTurned = TurnPages;
        mGridLayout = mScrollRect.Content?.Get<GridLayout>();
        mAnimationCurve = null;
        mPrevPageIndex = mPageIndex = 0;
        mPageControl = Object.Find("Page_Control");
        if (mIndicatorBase.Exists()) mIndicatorBase.Object.IsActive = false;
        SetCurrentPage(0);
    }

    public int GetPageIndex() => mPageIndex;

    /// <summary>Shows a page at once.</summary>
    public virtual void SetPageIndex(int index)
    {
        mPageIndex = index;
        mScrollRect.ContentPosition = PositionOf(index);
    }

    /// <summary>Glides to a page.</summary>
    public void SetPageIndexWithAnimation(int index)
    {
        mPrevPageIndex = mPageIndex;
        mPageIndex = index;
        Glide();
    }

    /// <summary>Lights the mark of a page.</summary>
    public void SetCurrentPage(int index)
    {
        if (index >= 0 && index < mListIndicator.Count) mListIndicator[index].IsOn = true;
    }

    /// <summary>Makes as many marks as there are pages.</summary>
    public void SetNumberOfPages(int number)
    {
        while (mListIndicator.Count < number && mIndicatorBase.Exists())
        {
            var mark = Scene.Instantiate(mIndicatorBase.Object, mPageControl).Get<Toggle>()!;
            mark.Object.IsActive = true;
            mark.IsOn = false;
            mListIndicator.Add(mark);
        }
        while (mListIndicator.Count > Math.Max(number, 0))
        {
            mListIndicator[^1].Object.Destroy();
            mListIndicator.RemoveAt(mListIndicator.Count - 1);
        }
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        mPrevPageIndex = mPageIndex;
        mAnimationCurve = null;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (!mGridLayout.Exists()) return;
        mScrollRect.StopMovement();
        mPageIndex = (int)MathF.Round(Vector2.Dot(mScrollRect.ContentPosition, Axis) / Step);
        float movement = Vector2.Dot(pointer.Delta, Axis);
        if (mPageIndex == mPrevPageIndex && MathF.Abs(movement) > Flick)
        {
            mScrollRect.ContentPosition += Axis * movement;
            mPageIndex -= MathF.Sign(movement);
        }
        RestOn(mPageIndex);
    }

    protected override void OnLateStep()
    {
        if (mAnimationCurve is not { } curve) return;
        mScrollRect.ContentPosition = Vector2.Lerp(mInitialPosition, mDestPosition, curve.At(Clock.Time));
        if (Clock.Time >= curve.Length) mAnimationCurve = null;
    }

    /// <summary>The wheel counts to the right and down, pages to the right and up.</summary>
    private void TurnPages(int pages) => RestOn(mPageIndex + pages * (int)(Axis.X - Axis.Y));

    private void RestOn(int page)
    {
        if (!mGridLayout.Exists()) return;
        mPageIndex = mPrevPageIndex = Math.Clamp(page, 0, Math.Max(mGridLayout.Object.Children.Count - 1, 0));
        Glide();
    }

    private Vector2 PositionOf(int page)
    {
        var position = mScrollRect.ContentPosition;
        return position + Axis * (page * Step - Vector2.Dot(position, Axis));
    }

    private void Glide()
    {
        mInitialPosition = mScrollRect.ContentPosition;
        mDestPosition = PositionOf(mPageIndex);
        float now = Clock.Time;
        mAnimationCurve = new(new CurveKey(now, 0, 0, 1), new CurveKey(now + GlideTime, 1));
    }
}

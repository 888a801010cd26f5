/*
 * Turns pictures by switching which child object is active. Initialize has to run before the first
 * step, since it gathers the patterns of all variants and sets the utility that OnStep asks for
 * the shown one. After mAnimInterval counted steps, TurnPage moves each active pattern on, and one
 * that has run out makes the utility change the pattern.
 */
using static Quorel.CLayoutObjectGimmickCategoryData;

namespace Quorel;

/// <summary>Plays the pictures of the pattern that an object shows, like a flip book: its children with "anim" in the name.</summary>
public sealed class LayoutObjectPatternController : Component
{
    private readonly List<SceneObject> mListPattern = [];
    private int mFrameCounter;
    private int mAnimInterval;
    private bool mIsLoop;
    private LayoutObjectUtility mLayoutObjectUtility = null!;

    public void Initialize(int layout_obj_gimmick_id, LayoutObjectUtility utility)
    {
        mLayoutObjectUtility = utility;
        var gimmick = CLayoutObjectGimmickData.GetData(layout_obj_gimmick_id);
        mAnimInterval = gimmick.mPatternAnimFrame;
        mIsLoop = gimmick.mTap != (int)LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN_PLAY;
        foreach (var variant in Object.Children) mListPattern.AddRange(variant.Children);
    }

    protected override void OnStep()
    {
        int shown = mLayoutObjectUtility.GetPattern(Object);
        if (shown >= mListPattern.Count || mListPattern[shown].Children.Count == 0) return;
        if (++mFrameCounter < mAnimInterval) return;
        mFrameCounter = 0;
        bool isOver = false;
        foreach (var pattern in mListPattern)
        {
            if (pattern.IsActive) isOver |= !TurnPage(pattern.Children);
        }
        // Waits until the loop is done, so that variants which run out together change the pattern
        // only once.
        if (isOver) mLayoutObjectUtility.ChangeChildrenPattern(Object);
    }

    /// <returns>False once all pictures have been seen; then none is left.</returns>
    private bool TurnPage(ItemList<SceneObject> pictures)
    {
        int count = 0, seen = 0, last = -1;
        foreach (var picture in pictures)
        {
            if (!IsPicture(picture)) continue;
            if (picture.IsActive)
            {
                last = count;
                seen++;
            }
            count++;
        }
        if (count < 2) return true;
        // Starts at the first picture when all are active at once, or none is (last = -1). With
        // three pictures next goes 0, 1, 2, then 3, which matches no number and hides them all,
        // unless looping turns it into 0.
        int next = seen == count ? 0 : last + 1;
        if (next == count && mIsLoop) next = 0;
        int number = 0;
        foreach (var picture in pictures)
        {
            if (IsPicture(picture)) picture.IsActive = number++ == next;
        }
        return next < count;
    }

    private static bool IsPicture(SceneObject child) => child.Name.Contains("anim", StringComparison.Ordinal);
}

/*
 * Fills the page of a building and lets the player switch between its levels. SetStatus gathers
 * the levels by following each building's link to the next one, then shows the level it was given.
 * SetHomeInformation writes what differs between levels and runs again whenever a tag is chosen.
 */
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The page of a building, with a tag for each of its levels that is discovered.</summary>
public sealed class UIPictureBookContentHomeController : UIPictureBookContentControllerBase
{
    /// <summary>
    /// Upper limit for the tags, with the level that the page was opened for counted in.
    /// </summary>
    private const int Levels = 5;

    [Child("Right/Detail")] private readonly UIPictureBookDetailController mDetail = null!;

    protected override PICTURE_BOOK Book => PICTURE_BOOK.HOME;

    protected override void SetStatus(int id)
    {
        mAnimator.Play("UI_PictureBook_Content_Controller_Home", 0, 0);
        List<int> levels = [id];
        // Stops at the end of the chain, at the first undiscovered level or at the limit, which
        // also ends a chain that loops. If 10 leads to 11 and 11 to 12, and 12 is undiscovered,
        // the list is 10, 11.
        for (int next = NextOf(id); next >= 0 && levels.Count < Levels && Player.IsDiscovered(PICTURE_BOOK.HOME, next); next = NextOf(next))
            levels.Add(next);
        // A tag reports its place, which levels turns into a building number. The tags differ by
        // place alone; their colour is the same.
        mDetail.SetChoices(levels.ConvertAll(static _ => DefineColor.FURNITURE_COLOR_WHITE), place => SetHomeInformation(levels[place]));
        SetHomeInformation(id);
    }

    /// <summary>
    /// A negative number means that no level follows.
    /// </summary>
    private static int NextOf(int building) => CTownBuildingData.GetData(building).mNextBuildingId;

    private void SetHomeInformation(int home_id)
    {
        // The row of the chosen level, not of the entry that was opened, so time, text and
        // materials change with the tag.
        var building = CTownBuildingData.GetData(home_id);
        // Higher levels have the number of the first.
        if (building.mCatalogNumber > 0) SetNumber(building.mCatalogNumber);
        mImageIconCategory.Show(null);
        mImageIconMain.ShowEntry(PICTURE_BOOK.HOME, home_id);
        mTextName.Value = CTownBuildingNameText.GetData(building.mBuildingNameId).mBuildingName ?? "";
        // A building time of zero or less leaves the line empty.
        mTextNameSub.Value = building.mDevTime > 0 ? Figures.Minutes(building.mDevTime) : "";
        mTextDescriptionLeft.Value = CTownBuildingDescriptionText.GetData(building.mBuildingDescriptionId).mBuildingDescription ?? "";
        mDetail.SetMaterials(is_known: true, item => Jump(PICTURE_BOOK.ITEM, item),
            (building.mDevItemId1, building.mDevItemNum1), (building.mDevItemId2, building.mDevItemNum2),
            (building.mDevItemId3, building.mDevItemNum3), (building.mDevItemId4, building.mDevItemNum4),
            (building.mDevItemId5, building.mDevItemNum5), (building.mDevItemId6, building.mDevItemNum6));
    }
}

/*
 * Spreads the eating spirit over three pages: name, price and experience, then powers, then
 * skills. The base class calls Show or ShowNone when the spirit or the expected gain changes,
 * whereas the price arrives separately through SetTextPrice.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>The spirit that is going to eat, on three small pages, with the price of the meal.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/power_up_status_mini")]
public sealed class UISpiritPowerUpOriginalStatusMiniController : UISpiritPowerUpStatusController
{
    /// <summary>The last page.</summary>
    public const int POWER_UP_STATUS_MINI_SCROLL_LIMIT = 2;

    private const string Pages = "Scroll_View/Scroll_Contents/";

    [Child("/")] private readonly UIPageTurnerController mPages = null!;
    /// <summary>
    /// Each page has its own picture of the spirit, so there are three to fill and to hide.
    /// </summary>
    [Child(Pages + "Status_", Count = 3, Then = "/MaskSpirit/Icon_Spirit")] private readonly Image[] mImageIconSpirit = null!;
    [Child(Pages + "Status_", Count = 3, Then = "/MaskSpirit")] private readonly SceneObject[] mPictures = null!;
    [Child(Pages + "Status_01/Text_SpiritName")] private readonly Text mTextSpiritName = null!;
    [Child(Pages + "Status_01/Price/Text_Price")] private readonly Text mTextPrice = null!;
    [Child(Pages + "Status_01/EXP")] private readonly UISpiritExpController mExp = null!;
    [Child(Pages + "Status_02/Powers")] private readonly UISpiritPowersController mPowers = null!;
    [Child(Pages + "Status_03/Skill")] private readonly UISpiritSkillsController mSkills = null!;

    public override void Initialize()
    {
        base.Initialize();
        // The limit is the index of the last page, counted from 0, so a limit of 2 makes 3 pages.
        mPages.SetNumberOfPages(POWER_UP_STATUS_MINI_SCROLL_LIMIT + 1);
    }

    public void SetPageIndex(int page_index) => mPages.SetPageIndex(page_index);

    public void SetTextPrice(string text, Colour color)
    {
        mTextPrice.Value = text;
        mTextPrice.Colour = color;
    }

    /// <summary>
    /// Hides the spirit's parts instead of filling them with placeholders. The price is not among
    /// them and stays as SetTextPrice left it.
    /// </summary>
    protected override void ShowNone() => SetActive(false);

    protected override void Show(PlayerSpiritParameter spirit, in SpiritForecast forecast)
    {
        SetActive(true);
        var icons = UIManager.AtlasManager;
        foreach (var image in mImageIconSpirit)
            image.Show(icons.GetSpiritIcon(spirit.mSpiritId), icons.GetSpiritIconMaterial(spirit.mSpiritId));
        // A spirit without a name gets an empty text rather than null.
        mTextSpiritName.Value = Names.Spirit(spirit.mSpiritId) ?? "";
        mExp.Show(spirit.mLevel, forecast);
        mPowers.Show(spirit.mSpiritId, forecast.Level, spirit.mLevel);
        // The compact form puts the skill level reached into the name itself, without a second
        // text beside it.
        mSkills.ShowCompact(spirit, forecast);
    }

    private void SetActive(bool b)
    {
        foreach (var picture in mPictures) picture.IsActive = b;
        mTextSpiritName.Object.IsActive = mExp.Object.IsActive = mPowers.Object.IsActive = mSkills.Object.IsActive = b;
    }
}

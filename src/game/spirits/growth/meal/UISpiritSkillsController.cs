/*
 * Shows two skills that share one level and one gauge. Show gives the present level in the names
 * and the level reached beside them, ShowCompact puts the level reached into the names, and
 * ShowNone puts placeholders there. All three go on to ShowLevels, which also decides about the
 * arrows, so names, levels and arrows stay in agreement.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>The names of a spirit's two skills and their points, with what food would add to them.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/skills")]
[Child("Gauge_Skill/Text_Gauge", Text = UI_TEXT_SPIRIT_POWER_UP_RUNE_EXP)]
public sealed class UISpiritSkillsController : UIWindowController
{
    [Child("Skill_01/Text_SkillName")] private readonly Text mTextAssaultSkillName = null!;
    [Child("Skill_02/Text_SkillName")] private readonly Text mTextSupportSkillName = null!;
    [Child("Skill_01/Text_SkillLevel_Post")] private readonly Text mTextAssaultSkillLevelPost = null!;
    [Child("Skill_02/Text_SkillLevel_Post")] private readonly Text mTextSupportSkillLevelPost = null!;
    [Child("Skill_", Count = 2, Then = "/Arrow")] private readonly SceneObject[] mArrows = null!;
    [Child("Gauge_Skill")] private readonly UISpiritSkillGaugeController mGauge = null!;
    private Colour mTextDefaultColor;

    public override void Initialize()
    {
        base.Initialize();
        // Taken from one name before anything is recoloured, and used as the usual colour for both
        // names and both levels.
        mTextDefaultColor = mTextAssaultSkillName.Colour;
    }

    /// <summary>Names the skills as they are, each with the level that it reaches beside it.</summary>
    public void Show(PlayerSpiritParameter spirit, in SpiritForecast forecast)
    {
        ShowNames(spirit.mSpiritId, spirit.mSkillLevel, mTextDefaultColor);
        // The level reached is written even if it equals the present one; then only the colour
        // shows that nothing is gained.
        ShowLevels(forecast.SkillLevel.ToString(), ColourOf(spirit, forecast));
        mGauge.Show(forecast.SkillPoints, forecast.SkillPointsAfter);
    }

    /// <summary>Names the skills at the level that they reach, where there is no room for both.</summary>
    public void ShowCompact(PlayerSpiritParameter spirit, in SpiritForecast forecast)
    {
        ShowNames(spirit.mSpiritId, forecast.SkillLevel, ColourOf(spirit, forecast));
        // The empty text also switches the arrows off, as there is no second level for them to
        // point to.
        ShowLevels("", mTextDefaultColor);
        mGauge.Show(forecast.SkillPoints, forecast.SkillPointsAfter);
    }

    /// <summary>Shows no spirit.</summary>
    public void ShowNone()
    {
        mTextAssaultSkillName.Value = mTextSupportSkillName.Value = SpiritTexts.None;
        ShowLevels("", mTextDefaultColor);
        mGauge.Show(0);
    }

    /// <summary>
    /// Only a real rise is highlighted: from 3 to 4 gets the colour for a gain, from 3 to 3 the
    /// usual one. Points that do not reach the next level show in the gauge alone.
    /// </summary>
    private Colour ColourOf(PlayerSpiritParameter spirit, in SpiritForecast forecast) =>
        forecast.SkillLevel > spirit.mSkillLevel ? DefineColor.SPIRIT_PARAM_UP : mTextDefaultColor;

    /// <summary>
    /// The level is part of the name's text, so the caller chooses whether the present level or the
    /// one reached is named.
    /// </summary>
    private void ShowNames(int spirit_id, int level, Colour colour)
    {
        mTextAssaultSkillName.Value = SpiritTexts.Skill(spirit_id, SPIRIT_SET_TYPE.ASSAULT_01, level);
        mTextSupportSkillName.Value = SpiritTexts.Skill(spirit_id, SPIRIT_SET_TYPE.SUPPORT, level);
        mTextAssaultSkillName.Colour = mTextSupportSkillName.Colour = colour;
    }

    private void ShowLevels(string level, Colour colour)
    {
        mTextAssaultSkillLevelPost.Value = mTextSupportSkillLevelPost.Value = level;
        mTextAssaultSkillLevelPost.Colour = mTextSupportSkillLevelPost.Colour = colour;
        // An empty level means that there is nothing to compare, so the arrows depend on the text
        // and need no flag of their own.
        foreach (var arrow in mArrows) arrow.IsActive = level != "";
    }
}

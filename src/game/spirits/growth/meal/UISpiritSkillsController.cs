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
    [Child("Gauge_Skill")] private readonly UISpiritSkillGaugeController mGauge = null!;
    private Colour mTextDefaultColor;

    public override void Initialize()
    {
        base.Initialize();
        mTextDefaultColor = mTextAssaultSkillName.Colour;
    }

    public void Show(PlayerSpiritParameter spirit, in SpiritForecast forecast)
    {
        Show(mTextAssaultSkillName, SPIRIT_SET_TYPE.ASSAULT_01, spirit, forecast.SkillLevel);
        Show(mTextSupportSkillName, SPIRIT_SET_TYPE.SUPPORT, spirit, forecast.SkillLevel);
        mGauge.Show(forecast.SkillPoints, forecast.SkillPointsAfter);
    }

    /// <summary>Shows no spirit.</summary>
    public void ShowNone()
    {
        mTextAssaultSkillName.Value = mTextSupportSkillName.Value = SpiritTexts.None;
        mTextAssaultSkillName.Colour = mTextSupportSkillName.Colour = mTextDefaultColor;
        mGauge.Show(0);
    }

    /// <summary>Names a skill at the level that it reaches.</summary>
    private void Show(Text name, SPIRIT_SET_TYPE type, PlayerSpiritParameter spirit, int level)
    {
        name.Value = SpiritTexts.Skill(spirit.mSpiritId, type, level);
        name.Colour = level > spirit.mSkillLevel ? DefineColor.SPIRIT_PARAM_UP : mTextDefaultColor;
    }
}

/*
 * Shows a level, the level that a forecast reaches, and two gauges, of which the red one stands
 * for the gain. Show only displays numbers already worked out in the SpiritForecast.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>A spirit's level and experience, with what food would add to them.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/exp")]
[Child("Text_EXP", Text = UI_TEXT_EXP)]
public sealed class UISpiritExpController : UIWindowController
{
    [Child("Text_Level_Pre")] private readonly Text mTextLevelPre = null!;
    [Child("Text_Level_Post")] private readonly Text mTextLevelPost = null!;
    [Child("EXPGauge/Text_EXPNum")] private readonly Text mTextExp = null!;
    [Child("EXPGauge/Gauge_EXP")] private readonly Image mGaugeExp = null!;
    [Child("EXPGauge/Gauge_EXP_Red")] private readonly Image mGaugeExpRed = null!;
    private Colour mTextDefaultColor;

    public override void Initialize()
    {
        base.Initialize();
        // Taken before Show first recolours the text, so that the colour can be put back when no
        // level is gained.
        mTextDefaultColor = mTextLevelPost.Colour;
    }

    public void Show(int level, in SpiritForecast forecast)
    {
        mTextLevelPre.Value = SpiritTexts.Level(level);
        mTextLevelPost.Value = forecast.Level.ToString();
        mTextLevelPost.Colour = forecast.Level > level ? DefineColor.SPIRIT_PARAM_UP : mTextDefaultColor;
        mTextExp.Value = forecast.IsGrown ? SpiritTexts.LastLevel : SpiritTexts.ExpLeft(forecast.ExpLeft);
        mGaugeExp.Fill = forecast.PartBefore;
        // PartAfter can pass 1 when the food is worth more than a level: 1.4 is drawn as a full
        // gauge.
        mGaugeExpRed.Fill = Math.Min(forecast.PartAfter, 1);
        // Compares the uncapped values, so the red gauge vanishes when nothing is gained, as with
        // 0.3 before and after.
        mGaugeExpRed.Enabled = forecast.PartAfter > forecast.PartBefore;
    }
}

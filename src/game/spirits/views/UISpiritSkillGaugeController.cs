using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>The three points that a skill takes to its next level; those that are just being gained blink.</summary>
public sealed class UISpiritSkillGaugeController : UIWindowController
{
    [Child("Gauge_", Count = SPIRIT_SKILL_GAUGE_MAX)] private readonly UIAnimator[] mArrayAnimatorSkillGauge = null!;
    [Child("Gauge_", Count = SPIRIT_SKILL_GAUGE_MAX, Then = "/Sprite_Gauge")]
    private readonly SceneObject[] mArraySkillGaugeObject = null!;

    /// <param name="full">How many points there are.</param>
    /// <param name="gained">How many there will be.</param>
    public void Show(int full, int gained = 0)
    {
        for (int i = 0; i < SPIRIT_SKILL_GAUGE_MAX; i++)
        {
            mArraySkillGaugeObject[i].IsActive = mArrayAnimatorSkillGauge[i].Enabled = i < full || i < gained;
            mArrayAnimatorSkillGauge[i].Play(i < full ? "Normal" : "Flash", 0, 0);
        }
    }

    /// <summary>At the last level of a skill all points stay lit.</summary>
    public static int PointsOf(int skill_level, int skill_exp) =>
        skill_level >= SPIRIT_SKILL_LEVEL_MAX ? SPIRIT_SKILL_GAUGE_MAX : skill_exp;
}

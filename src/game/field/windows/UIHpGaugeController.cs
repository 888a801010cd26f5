namespace Quorel;

/// <summary>The player's life on a stage: a bar that turns yellow at one half and red at a quarter.</summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_HpGauge")]
[Child("Gauge/Text_StatusNum_Filler", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0001001)]
public sealed class UIHpGaugeController : UIWindowController
{
    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Gauge/Text_StatusNum_Current")] private readonly Text mTextHp = null!;
    [Child("Gauge/Text_StatusNum_Whole")] private readonly Text mTextHpMax = null!;
    [Child("Gauge/Gauge_Hp")] private readonly Image mImageHpGauge = null!;
    private int mHp;

    public enum HP_GAUGE_STATE
    {
        NONE = 0,
        GREEN = 1,
        YELLOW = 2,
        RED = 3,
    }

    public HP_GAUGE_STATE State { get; private set; } = HP_GAUGE_STATE.GREEN;

    /// <summary>The life that is shown now, which may lag behind that of the player.</summary>
    public int GetHp() => mHp;

    public void SetHp(int hp, int hp_max)
    {
        mHp = hp;
        mTextHp.Value = Figures.Grouped(hp);
        mTextHpMax.Value = Figures.Grouped(hp_max);
        float fill = hp_max > 0 ? Math.Max(hp, 0) / (float)hp_max : 0;
        mImageHpGauge.Fill = fill;
        if (fill > 0.5f) SetStateGreen();
        else if (fill > 0.25f) SetStateYellow();
        else SetStateRed();
    }

    public void SetStateGreen() => SetState(HP_GAUGE_STATE.GREEN, "UI_HpGauge_Controller_Green");

    public void SetStateYellow() => SetState(HP_GAUGE_STATE.YELLOW, "UI_HpGauge_Controller_Yellow");

    public void SetStateRed() => SetState(HP_GAUGE_STATE.RED, "UI_HpGauge_Controller_Red");

    private void SetState(HP_GAUGE_STATE state, string look)
    {
        State = state;
        mAnimator.Play(look);
    }
}

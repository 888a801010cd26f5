using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>
/// The deck's three spirits as buttons, with a gauge of ten mana for their skills. The gauge follows the player's mana one light
/// at a time.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Menu")]
[Child("/Controller_Mana/Text_Gauge", Text = CCommonUiText.COMMON_UI_TEXT.UI_TEXT_FIELD_MANA)]
public sealed class UIFieldMenuController : UIWindowController
{
    public const int ManaMax = 10;

    [Child("/Controller_Mana/Gauge/Gauge_", Count = ManaMax)]
    private readonly UIFieldMenuManaGaugeContentController[] mUIFieldMenuManaGaugeContentController = null!;
    [Child("/Controller_Mana/Gauge")] private readonly SceneObject mManaObject = null!;
    [Child("Assult_", Count = 2)] private readonly UIFieldMenuSpiritController[] mArrayAssaultController = null!;
    [Child("Support")] private readonly UIFieldMenuSpiritController mSupportController = null!;
    private UIFieldMenuSpiritController[] mArraySpiritController = [];
    private SPIRIT_SET_TYPE mSelectedSpiritType = SPIRIT_SET_TYPE.NONE;
    private Action<SPIRIT_SET_TYPE>? mFuncSelected;
    private Action? mFuncCancel;

    /// <summary>What the gauge shows, and where it is going.</summary>
    private int mMana = -1, mManaNext = -1;

    public override void Initialize()
    {
        base.Initialize();
        mArraySpiritController = [.. mArrayAssaultController, mSupportController];
        for (int i = 0; i < mArraySpiritController.Length; i++)
        {
            var type = (SPIRIT_SET_TYPE)i;
            mArraySpiritController[i].SetFuncButtonClick(type, () => ProcessButtonSpirit(type));
        }
    }

    /// <summary>Runs when the player chooses a spirit.</summary>
    public void SetFuncSelected(Action<SPIRIT_SET_TYPE> action) => mFuncSelected = action;

    /// <summary>Runs when the player touches the chosen spirit again.</summary>
    public void SetFuncCancel(Action action) => mFuncCancel = action;

    public void SetSpiritParam(PlayerSpiritParameter[] array_spirit_param)
    {
        int link = SpiritFunctions.GetSpiritLinkId(array_spirit_param);
        bool[]? flags = link >= 0 ? SpiritFunctions.GetLinkFlags(link, array_spirit_param) : null;
        for (int i = 0; i < mArraySpiritController.Length; i++)
            mArraySpiritController[i].SetSpiritParam(array_spirit_param[i], flags is not null && flags[i]);
    }

    public void SetSpiritEnable(bool b)
    {
        foreach (var spirit in mArraySpiritController) spirit.SetEnable(b);
    }

    public void ResetButtonSpiritSelect() => SetSpiritSelected(SPIRIT_SET_TYPE.NONE);

    public void ProcessButtonSpirit(SPIRIT_SET_TYPE spirit_type)
    {
        if (spirit_type == mSelectedSpiritType)
        {
            mFuncCancel?.Invoke();
            ResetButtonSpiritSelect();
            return;
        }
        mFuncSelected?.Invoke(spirit_type);
        SetSpiritSelected(spirit_type);
    }

    public void SetSpiritSelected(SPIRIT_SET_TYPE spirit_type)
    {
        mSelectedSpiritType = spirit_type;
        for (int i = 0; i < mArraySpiritController.Length; i++) mArraySpiritController[i].SetSelected(i == (int)spirit_type);
    }

    /// <summary>Shows so much mana at once.</summary>
    public void SetMana(int mana)
    {
        if (!TryAim(mana)) return;
        mMana = mana;
        for (int i = 0; i < ManaMax; i++) mUIFieldMenuManaGaugeContentController[i].SetActive(i < mana);
    }

    /// <summary>Lets the gauge run to so much mana.</summary>
    public void SetManaNext(int mana) => TryAim(mana);

    /// <summary>Lets all lights between here and there flash together.</summary>
    public void SetManaNextImmediately(int mana)
    {
        if (!TryAim(mana)) return;
        for (int i = mMana; i < mana; i++) mUIFieldMenuManaGaugeContentController[i].SetActive(true);
        for (int i = mana; i < mMana; i++) mUIFieldMenuManaGaugeContentController[i].SetActive(false);
        mMana = mana;
    }

    /// <summary>Shows mana flowing into the gauge.</summary>
    public void PlayManaGet()
    {
        if (EffectManager.Play(CEffectDefine.EFFECT_ENUM.FIELD_MANA_HEX).Under(mManaObject) is { } effect)
            UIManager.SetEffectSortingLayer(effect, DefineUI.UI_CANVAS_MAIN_INDEX);
    }

    /// <summary>Greys the gauge while no skill can be used.</summary>
    public void SetManaEnable(bool b)
    {
        for (int i = 0; i <= mMana && i < ManaMax; i++) mUIFieldMenuManaGaugeContentController[i].SetEnable(b);
    }

    /// <summary>Lets the mana blink that the chosen skill would take.</summary>
    public void SetManaCost(int cost)
    {
        for (int i = 0; i <= mMana && i < ManaMax; i++) mUIFieldMenuManaGaugeContentController[i].Rest(blinks: i >= mMana - cost);
    }

    protected override void OnStep()
    {
        if (mMana < mManaNext)
        {
            mUIFieldMenuManaGaugeContentController[mMana++].SetActive(true);
        }
        else if (mMana > mManaNext)
        {
            // Each light begins to go when the one above it is half gone.
            if (mMana < ManaMax && mUIFieldMenuManaGaugeContentController[mMana].IsHardlyClosing()) return;
            mUIFieldMenuManaGaugeContentController[--mMana].SetActive(false);
        }
    }

    private bool TryAim(int mana)
    {
        if (mana is < 0 or > ManaMax)
        {
            SystemLog.OutputLogError("マナゲージの指定値が不正です.");
            return false;
        }
        mManaNext = mana;
        foreach (var spirit in mArraySpiritController) spirit.CheckSkillEnable(mana);
        return true;
    }
}

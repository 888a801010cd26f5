/*
 * Shows the new level and a row for each value that differs between two levels. SetLevelUp hides
 * all rows, then passes the values one by one to Add, which takes the first hidden row, so the
 * order of calls is the order on screen. A row's active flag is the only record that it is taken.
 * Open merely plays the effect and the sound. The opener has to poll IsDismissed, which ignores
 * taps until the animation has run to its end.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CUiEtcAtlasData.ICON_ETC;

namespace Quorel;

/// <summary>
/// Celebrates a new level with up to four values that have grown. Whoever opens it also closes it, once it
/// <see cref="IsDismissed"/>.
/// </summary>
[Child("Leve/Text_LevelUp", Text = ID_UI_TEXT_0000018)]
public sealed class UILevelUpController : UIWindowController
{
    /// <summary>
    /// Matches the four values that SetLevelUp can report; a fifth would need another row in the
    /// template.
    /// </summary>
    private const int STATUS_NUM = 4;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("Leve/Text_Level")] private readonly Text mTextLevel = null!;
    /// <summary>
    /// The arrays below share this one's index, so one number addresses a row's icon, name and both
    /// values.
    /// </summary>
    [Child("Status_", Count = STATUS_NUM)] private readonly SceneObject[] mRoots = null!;
    [Child("Status_", Count = STATUS_NUM, Then = "/Sprite_Base_Icon/Icon_StatusCategory")]
    private readonly Image[] mIcons = null!;
    [Child("Status_", Count = STATUS_NUM, Then = "/Text_Status")] private readonly Text[] mNames = null!;
    [Child("Status_", Count = STATUS_NUM, Then = "/Sprite_Base_PreNum/Text_PreNum")] private readonly Text[] mValuesPre = null!;
    [Child("Status_", Count = STATUS_NUM, Then = "/Sprite_Base_PostNum/Text_PostNum")]
    private readonly Text[] mValuesPost = null!;

    public override void Initialize()
    {
        // Hiding the rows at the start lets the first Add begin at row 0.
        base.Initialize();
        ResetStatus();
    }

    public void Open()
    {
        UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LEVEL_UP, Object);
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LEVELUP_PLAYER);
    }

    /// <summary>Fills the popup for a step from one level to the next.</summary>
    public void SetLevelUp(int level_pre, int level_post)
    {
        var (pre, post) = (CPlayerLevelData.GetData(level_pre), CPlayerLevelData.GetData(level_post));
        // Must come before the setters: rows left active by an earlier fill would count as taken
        // and keep their old values.
        ResetStatus();
        SetLevel(level_post);
        SetHp(pre.mHp, post.mHp);
        SetAttackPower(pre.mAtk, post.mAtk);
        SetDefencePower(pre.mDef, post.mDef);
        SetSpiritPower(pre.mCost, post.mCost);
    }

    public void ResetStatus()
    {
        foreach (var root in mRoots) root.IsActive = false;
    }

    public void SetLevel(int new_level) => mTextLevel.Value = UIManager.GetCommonUIText(UI_TEXT_LEVEL) + new_level;

    /// <summary>
    /// Like the other value setters, this adds a row instead of replacing one, so calling it twice
    /// without ResetStatus shows two rows.
    /// </summary>
    public void SetHp(int hp_pre, int hp_post) => Add(ICON_STATUS_HP, UI_TEXT_HP, hp_pre, hp_post);

    public void SetAttackPower(int attack_power_pre, int attack_power_post) =>
        Add(ICON_STATUS_ATK, UI_TEXT_ATTACK_POWER, attack_power_pre, attack_power_post);

    public void SetDefencePower(int defence_power_pre, int defence_power_post) =>
        Add(ICON_STATUS_DEF, UI_TEXT_DEFENCE_POWER, defence_power_pre, defence_power_post);

    public void SetSpiritPower(int spirit_power_pre, int spirit_power_post) =>
        Add(ICON_STATUS_COST, UI_TEXT_COST_02, spirit_power_pre, spirit_power_post);

    /// <summary>Whether the popup has appeared in full.</summary>
    public bool IsWait() => mAnimator.NormalisedTime >= 1;

    /// <summary>Whether the player has just tapped it away.</summary>
    public bool IsDismissed() => IsWait() && InputManager.IsClickAnywhere(0);

    private void Add(CUiEtcAtlasData.ICON_ETC icon, CCommonUiText.COMMON_UI_TEXT name, int pre, int post)
    {
        // An unchanged value takes no row, which leaves no gaps: with HP 100 to 120, attack 10 to
        // 10 and defence 8 to 9, HP gets row 0 and defence row 1.
        if (pre == post) return;
        int row = Array.FindIndex(mRoots, static r => !r.IsActive);
        // FindIndex gives -1 when all rows are taken; the value is then logged as an error and
        // left out, and the filled rows stay as they are.
        if (row < 0)
        {
            SystemLog.OutputLogError("パラメータ変化の表示枠が足りません.");
            return;
        }
        // Marks the row as taken, so that the next call moves on to the one after it.
        mRoots[row].IsActive = true;
        mIcons[row].Show(UIManager.AtlasManager.GetSpriteFromEtcAtlas(icon));
        mNames[row].Value = UIManager.GetCommonUIText(name);
        mValuesPre[row].Value = pre.ToString();
        mValuesPost[row].Value = post.ToString();
    }
}

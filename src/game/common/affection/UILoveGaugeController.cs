namespace Quorel;

/// <summary>
/// The gauge of a friendship. It runs from what the friendship was to what it has become; every new level on the way is celebrated
/// until the player taps. A tap while it runs takes it to the end of the level.
/// </summary>
public sealed class UILoveGaugeController : Component
{
    /// <summary>How many steps a whole level takes.</summary>
    private const int Steps = 30;

    private Text? mTextLoveExpGauge, mTextRelation;
    private Image? mImageLoveExpGauge;
    private UILovelityLevelUpController? mUILovelityLevelUpController;
    private LOVE_GAUGE_STATE state = LOVE_GAUGE_STATE.WAIT;
    private int mCharacterId, mLevel, mExp, mLevelAfter, mExpAfter, mNeedNextExp, mLoveExpSpeed;

    private enum LOVE_GAUGE_STATE
    {
        WAIT,
        LOVE_MOVE,
        LOVE_LEVEL_UP,
    }

    private static int MaxLevel => PlayerManager.GetPlayerDataManager()!.GetLovelityMaxLevel();

    public void SetImageLoveExpGauge(Image image) => mImageLoveExpGauge = image;

    public void SetTextLoveExpGauge(Text text) => mTextLoveExpGauge = text;

    public void SetTextRelation(Text text) => mTextRelation = text;

    public void SetCharacterId(int character_id) => mCharacterId = character_id;

    /// <summary>Shows the friendship as it was.</summary>
    public void SetStatus(PlayerLoveParameter love_param)
    {
        (mLevel, mExp) = (love_param.GetLovelityLevel(), love_param.mExp);
        mNeedNextExp = NeedOf(mLevel);
        UpdateText();
    }

    /// <summary>Says what has become of it; to be called after <see cref="SetStatus"/>.</summary>
    public void SetStatusAfter(PlayerLoveParameter love_param)
    {
        (mLevelAfter, mExpAfter) = (love_param.GetLovelityLevel(), love_param.mExp);
        mLoveExpSpeed = Math.Max(mNeedNextExp / Steps, 1);
    }

    public void SetStateLoveMove()
    {
        UpdateText();
        state = LOVE_GAUGE_STATE.LOVE_MOVE;
    }

    /// <summary>Whether the gauge has arrived.</summary>
    public bool IsWait() => state == LOVE_GAUGE_STATE.WAIT;

    /// <summary>Whether a new level is being celebrated.</summary>
    public bool IsLevelUp() => state == LOVE_GAUGE_STATE.LOVE_LEVEL_UP;

    protected override void OnStep()
    {
        if (state == LOVE_GAUGE_STATE.LOVE_MOVE) ProcessMove();
        else if (state == LOVE_GAUGE_STATE.LOVE_LEVEL_UP) ProcessLevelUp();
    }

    private static int NeedOf(int level) => Math.Max(CCharacterLovelityData.GetData(level).mLovelityNeedExp, 1);

    private void ProcessMove()
    {
        if (mLevel >= MaxLevel)
        {
            UpdateText();
            state = LOVE_GAUGE_STATE.WAIT;
            return;
        }
        int goal = mLevel < mLevelAfter ? mNeedNextExp : Math.Min(mExpAfter, mNeedNextExp);
        mExp = InputManager.IsClick(0) ? goal : Math.Min(mExp + mLoveExpSpeed, goal);
        UpdateText();
        if (mExp < goal) return;
        if (mLevel < mLevelAfter) Celebrate();
        else state = LOVE_GAUGE_STATE.WAIT;
    }

    private void Celebrate()
    {
        mLevel++;
        mExp = 0;
        mNeedNextExp = NeedOf(mLevel);
        UpdateText();
        mUILovelityLevelUpController = UIManager.Open<UILovelityLevelUpManager>()?.GetLevelUpController();
        mUILovelityLevelUpController?.Open();
        mUILovelityLevelUpController?.SetCharacterIcon(mCharacterId);
        mUILovelityLevelUpController?.SetLevelUp(mLevel - 1, mLevel);
        state = LOVE_GAUGE_STATE.LOVE_LEVEL_UP;
    }

    private void ProcessLevelUp()
    {
        if (mUILovelityLevelUpController is { } notice && !notice.IsDismissed()) return;
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOVE_LEVEL_UP);
        SetStateLoveMove();
    }

    private void UpdateText()
    {
        bool isHighest = mLevel >= MaxLevel;
        if (mImageLoveExpGauge.Exists()) mImageLoveExpGauge.Fill = isHighest ? 1 : (float)mExp / mNeedNextExp;
        if (mTextLoveExpGauge.Exists())
        {
            mTextLoveExpGauge.Value = isHighest ? UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0004005)
                : UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000008) + (mNeedNextExp - mExp);
        }
        if (mTextRelation.Exists()) mTextRelation.Value = Names.Friendship(mLevel) ?? "";
    }
}

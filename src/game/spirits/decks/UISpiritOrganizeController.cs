/*
 * Keeps the stored deck and the changed one, and shows their totals in a large and a small status
 * panel. SetPlayerStatus comes first, because the level and spirit power it keeps are used
 * whenever a deck is shown. SetSpiritParamOriginal then fills both panels and keeps the stored
 * totals, with which SetSpiritParamChanged compares the new deck in the small panel only. Both
 * also renew the name and explanation of the link.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The decks with what they are worth. It keeps the deck as it is stored and as the player is changing it.
/// </summary>
[Child("HeroStatus/StatusTitle/Text_Title", Text = UI_TEXT_STATUS)]
[Child("HeroStatus_Mini/Scroll_View/Scroll_Contents/Status_01/Text_Title", Text = UI_TEXT_STATUS)]
[Child("HeroStatus/Status_03/Text_Title", Text = UI_TEXT_ELEMENT_DEF)]
public sealed class UISpiritOrganizeController : UIWindowController
{
    /// <summary>The last page of the small status.</summary>
    public const int PLAYER_STATUS_MINI_SCROLL_LIMIT = 3;

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child("HeroStatus")] private readonly UISpiritDeckStatusController mStatus = null!;
    [Child("HeroStatus_Mini")] private readonly UIPageTurnerController mPagesMini = null!;
    [Child("HeroStatus_Mini/Scroll_View/Scroll_Contents")] private readonly UISpiritDeckStatusController mStatusMini = null!;
    [Child("HeroStatus_Mini/Scroll_View/Scroll_Contents/Status_04/Rune_Link/Text_SkillName")]
    private readonly Text mTextLinkSkillNameMini = null!;
    [Child("HeroStatus_Mini/Scroll_View/Scroll_Contents/Status_04/Rune_Link/Text_Explain")]
    private readonly Text mTextLinkSkillExplanationMini = null!;
    [Child("SpiritDeck")] private readonly UISpiritOrganizeDeckController mSpiritDeckController = null!;
    /// <summary>
    /// The setters keep the caller's array and the getters hand out the same one, so writing to an
    /// element changes the deck here without redrawing it. ResetSpiritParamChanged makes a new
    /// array, so that changes to its slots leave the stored deck alone.
    /// </summary>
    private PlayerSpiritParameter[] mArraySpiritParamOriginal = [], mArraySpiritParamChanged = [];
    /// <summary>
    /// Null until a stored deck has been set; a changed deck shown before that gets no marks.
    /// </summary>
    private SpiritDeckTotals? original;
    private int mPlayerLevel, mSpiritPower = -1;

    public override void Initialize()
    {
        base.Initialize();
        // The limit is an index counted from 0, so a last page of 3 makes 4 pages.
        mPagesMini.SetNumberOfPages(PLAYER_STATUS_MINI_SCROLL_LIMIT + 1);
    }

    /// <summary>To be called before a deck is set.</summary>
    public void SetPlayerStatus(PlayerDataManager player_data_manager)
    {
        mPlayerLevel = player_data_manager.GetLevel();
        mSpiritPower = player_data_manager.GetSpiritPower();
    }

    public UIAnimator GetAnimator() => mAnimator;

    public UISpiritOrganizeDeckController GetSpiritOrganizeDeckController() => mSpiritDeckController;

    public PlayerSpiritParameter[] GetSpiritParamOriginal() => mArraySpiritParamOriginal;

    public PlayerSpiritParameter[] GetSpiritParamChanged() => mArraySpiritParamChanged;

    /// <summary>Shows the deck as it is stored.</summary>
    public void SetSpiritParamOriginal(PlayerSpiritParameter[] array_spirit_param)
    {
        mArraySpiritParamOriginal = array_spirit_param;
        // Worked out once, with the level known now. After a new SetPlayerStatus the stored deck
        // has to be set again, or later comparisons mix two levels.
        original = new(mPlayerLevel, array_spirit_param);
        mStatus.Show(original, mSpiritPower);
        mStatusMini.Show(original, mSpiritPower);
        ShowLink(array_spirit_param, "-");
    }

    /// <summary>Shows the deck as the player has changed it, beside the stored one.</summary>
    public void SetSpiritParamChanged(PlayerSpiritParameter[] array_spirit_param)
    {
        mArraySpiritParamChanged = array_spirit_param;
        mStatusMini.Show(new(mPlayerLevel, array_spirit_param), mSpiritPower, original);
        ShowLink(array_spirit_param, SpiritTexts.None);
    }

    /// <summary>Begins changes with the stored deck.</summary>
    public void ResetSpiritParamChanged() => mArraySpiritParamChanged = [.. mArraySpiritParamOriginal];

    /// <summary>
    /// The caller chooses the text for a deck without a link, and it fills both name and
    /// explanation. Link id 0 is a real link; only ids below 0 mean none.
    /// </summary>
    private void ShowLink(PlayerSpiritParameter[] deck, string none)
    {
        int id = SpiritFunctions.GetSpiritLinkId(deck);
        var (name, description) = id < 0 ? (none, none) : SpiritTexts.Link(id);
        mTextLinkSkillNameMini.Value = name ?? "";
        mTextLinkSkillExplanationMini.Value = description ?? "";
    }
}

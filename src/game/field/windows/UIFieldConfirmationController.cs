/*
 * Fills a page with figures taken from the player's field parameter. Initialize must come first,
 * because it keeps the default text colour and builds the three deck slots that SetStatus relies
 * on. SetStatus then writes the numbers, passes the statuses and the deck to ShowStatuses and
 * ShowDeck, and keeps the parameter in mFieldPlayerParameter. The buttons for items and spirits
 * read that field later, when they are touched. Nothing is refreshed in between, so a change in
 * the game shows only after another SetStatus.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CElementData;
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// How the player is doing on a stage: life, powers with what raises and lowers them, statuses, gains and the deck. It shows the
/// moment in which it was filled.
/// </summary>
[Child("Title/Text_Title", Text = UI_TEXT_FIELD_CONFIRMATION_TITLE)]
[Child("HeroStatus/Hp/Text_Title", Text = UI_TEXT_HP)]
[Child("HeroStatus/Ability/ATK/Text_Status", Text = UI_TEXT_ATTACK_POWER)]
[Child("HeroStatus/Ability/DEF/Text_Status", Text = UI_TEXT_DEFENCE_POWER)]
[Child("HeroStatus/Status/Text_Title", Text = UI_TEXT_FIELD_CONFIRMATION_ADD_STATUS)]
[Child("HeroStatus/Status/Text_Status", Text = UI_TEXT_FIELD_CONFIRMATION_NOTHING)]
[Child("HeroStatus/Attribute/Text_Title", Text = UI_TEXT_ELEMENT_DEF)]
[Child("HeroStatus/Experience/Text_Title", Text = UI_TEXT_FIELD_CONFIRMATION_EXP)]
[Child("HeroStatus/Item/Text_Title", Text = UI_TEXT_FIELD_CONFIRMATION_ITEM)]
public sealed class UIFieldConfirmationController : UIWindowController
{
    public const string Deck = PATH_PREFAB_UI_SPIRIT + "UI_SpiritOrganize_Deck";

    /// <summary>
    /// The number of status icons on the page; the Count of the icon array and the loop in
    /// ShowStatuses both depend on it.
    /// </summary>
    private const int IconMax = 10;

    [Child("HeroStatus/Hp/Text_StatusNum")] private readonly Text mTextHp = null!;
    [Child("HeroStatus/Hp/Text_StatusNum_Max")] private readonly Text mTextHpMax = null!;
    [Child("HeroStatus/Hp/Sprite_HpGaugeBase/Gauge_Hp")] private readonly Image mImageGaugeHp = null!;
    [Child("HeroStatus/Ability/ATK/Text_StatusNum")] private readonly Text mTextAttackPower = null!;
    [Child("HeroStatus/Ability/DEF/Text_StatusNum")] private readonly Text mTextDefencePower = null!;
    [Child("HeroStatus/Status/Disorder/Icon_State_0", Count = IconMax)] private readonly Image[] mArrayImageIconState = null!;
    [Child("HeroStatus/Status/Text_Status")] private readonly SceneObject mTextStatusNothingObject = null!;
    [Child("HeroStatus/Status/Button_Help")] private readonly UIButtonController mButtonControllerHelp = null!;
    [Child("HeroStatus/Attribute/Fire/Text_AttributeNum")] private readonly Text mTextElementPowerFire = null!;
    [Child("HeroStatus/Attribute/Water/Text_AttributeNum")] private readonly Text mTextElementPowerWater = null!;
    [Child("HeroStatus/Attribute/Wind/Text_AttributeNum")] private readonly Text mTextElementPowerWind = null!;
    [Child("HeroStatus/Attribute/Light/Text_AttributeNum")] private readonly Text mTextElementPowerLight = null!;
    [Child("HeroStatus/Attribute/Dark/Text_AttributeNum")] private readonly Text mTextElementPowerDark = null!;
    [Child("HeroStatus/Experience/Text_ExperienceNum")] private readonly Text mTextExp = null!;
    [Child("HeroStatus/Item/Text_Number")] private readonly Text mTextItemNum = null!;
    [Child("HeroStatus/Item/Button_GetItem")] private readonly UIButtonController mButtonControllerGetItem = null!;
    [Child("DeckBase/SpiritOrganize_Deck")] private readonly SceneObject mDeckBase = null!;

    private readonly TutorialManager mTutorialManager = new();
    private UISpiritDeckContentController[] mArrayUISpiritDeckContentController = [];
    private Colour mTextDefaultColor;
    private FieldPlayerParameter mFieldPlayerParameter;

    public override void Initialize()
    {
        base.Initialize();
        // Taken before Show recolours this text for the first time; later it could be the colour
        // of a raised or lowered value. The one colour serves defence and the elements too.
        mTextDefaultColor = mTextAttackPower.Colour;
        mButtonControllerHelp.SetListenerOnClick(() =>
            mTutorialManager.Open(CTutorialData.TUTORIAL_TYPE.FIELD_ADD_STATUS, null, is_able_to_close: true));
        mButtonControllerGetItem.SetListenerOnClick(OpenItemList);

        var deck = UIManager.Make(Deck, "SpiritDeck", mDeckBase);
        // The order of the names is the order of the deck: ShowDeck puts spirit 0 into the first
        // slot, and the three type calls below count on the same places.
        mArrayUISpiritDeckContentController =
            Array.ConvertAll(["Assult01_Spirit", "Assult02_Spirit", "Support_Spirit"], slot => MakeSlot(deck, slot));
        mArrayUISpiritDeckContentController[0].SetTypeAssault01();
        mArrayUISpiritDeckContentController[1].SetTypeAssault02();
        mArrayUISpiritDeckContentController[2].SetTypeSupport();
    }

    public void SetStatus(PlayerDataManager player_data_manager, FieldPlayerManager field_player_manager)
    {
        var bar = UIManager.GetStatusBar().Get<UIStatusBarController>()!;
        bar.SetStatus(player_data_manager.GetPlayerData());
        // The bar belongs to UIManager and not to this page, and this class does not make its
        // buttons interactable again.
        bar.SetButtonsInteractable(false);

        // Kept for OpenItemList and OpenSpiritStatus, which run on later touches and have no
        // parameter of their own to read from.
        var player = mFieldPlayerParameter = field_player_manager.mFieldPlayerParameter;
        mTextHp.Value = Figures.Grouped(player.mHp);
        mTextHpMax.Value = Figures.Grouped(player.mMaxHp);
        // The cast makes this a division of fractions: 30 of 40 gives 0.75, where whole numbers
        // would give 0 for anything below full life.
        mImageGaugeHp.Fill = (float)player.mHp / player.mMaxHp;
        // The manager gives the power as it is now, the parameter the value to compare it with;
        // Show prints the first and colours it by the difference.
        Show(mTextAttackPower, field_player_manager.GetAttackPower(), player.mAttackPower);
        Show(mTextDefencePower, field_player_manager.GetDefencePower(), player.mDefencePower);
        // The order must follow ELEMENT from FIRE on and the places in mArrayElementPower, since
        // one index serves all three: i = 2 writes the wind text from FIRE + 2 and compares it
        // with entry 2.
        Text[] elements =
            [mTextElementPowerFire, mTextElementPowerWater, mTextElementPowerWind, mTextElementPowerLight, mTextElementPowerDark];
        for (int i = 0; i < elements.Length; i++)
            Show(elements[i], field_player_manager.GetElementPower(ELEMENT.FIRE + i), player.mArrayElementPower[i]);
        mTextExp.Value = Figures.Grouped(player.mExpGained);
        mTextItemNum.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + player.mListItemId.Count;
        ShowStatuses(player.mListAddStatus);
        ShowDeck(player.mArraySpirit);
    }

    /// <summary>The colour of a value that differs from what it was at first.</summary>
    public Colour GetColorChanged(int now, int base_value) =>
        now > base_value ? DefineColor.SPIRIT_PARAM_UP : now < base_value ? DefineColor.COMMON_NOT_ENOUGH : mTextDefaultColor;

    /// <summary>
    /// SetStatus must have run, since the list comes from the parameter kept there.
    /// </summary>
    public void OpenItemList()
    {
        var list = UIManager.Open<UIFieldItemListManager>()!.GetFieldItemListController();
        list.Open(mFieldPlayerParameter.mListItemId, 1);
        list.SetStateRight();
        list.SetFuncClose(null);
    }

    /// <param name="index">Place in the deck; all its spirits can be leafed through from there.</param>
    public void OpenSpiritStatus(int index)
    {
        var deck = mFieldPlayerParameter.mArraySpirit;
        var status = UIManager.Open<UISpiritStatusManager>()!.GetSpiritStatusController();
        status.SetStateNormal();
        status.SetSpiritParam(deck[index], deck);
    }

    private static UISpiritDeckContentController MakeSlot(SceneObject deck, string name)
    {
        // The slot must exist in the deck template under Controller; the controller is added only
        // if the slot has none yet.
        var slot = deck.Find("Controller/" + name)!.GetOrAdd<UISpiritDeckContentController>();
        slot.Initialize();
        return slot;
    }

    private void Show(Text text, int now, int base_value)
    {
        text.Value = Figures.Grouped(now);
        // With a base of 10, 12 gets the colour for raised values, 8 the one for lowered values,
        // and 10 the default. The colour is set each time, so an earlier one does not linger.
        text.Colour = GetColorChanged(now, base_value);
    }

    private void ShowStatuses(List<FieldCharacterAddStatusParameter> statuses)
    {
        mTextStatusNothingObject.IsActive = statuses.Count == 0;
        // Runs over all the icons and not just the statuses, so that icons from an earlier filling
        // are replaced. With 3 statuses, places 0 to 2 show them and 3 to 9 show the icon of
        // NORMAL; statuses past the tenth are left out.
        for (int i = 0; i < IconMax; i++)
        {
            int status = i < statuses.Count ? (int)statuses[i].mAddStatus : (int)CAddStatusData.ADD_STATUS.NORMAL;
            mArrayImageIconState[i].Show(
                UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(CAddStatusData.GetData(status).mIconAtlasName));
        }
    }

    private void ShowDeck(PlayerSpiritParameter[] deck)
    {
        int link = SpiritFunctions.GetSpiritLinkId(deck);
        // A negative link means that the spirits share none; the flags then stay null and the
        // cursor is off in every slot.
        bool[]? flags = link >= 0 ? SpiritFunctions.GetLinkFlags(link, deck) : null;
        for (int i = 0; i < deck.Length; i++)
        {
            // The click handler needs its own copy. All handlers would share i, which has reached
            // deck.Length by the time of a touch and lies outside the deck.
            int index = i;
            // There are three slots, so the deck may not hold more than three spirits.
            var slot = mArrayUISpiritDeckContentController[i];
            slot.SetSpiritParam(deck[i], deck);
            slot.SetStatusEnable(false);
            slot.SetFuncButtonIconSpirit(() => OpenSpiritStatus(index));
            slot.SetLinkCursorActive(flags is not null && flags[i]);
        }
    }
}

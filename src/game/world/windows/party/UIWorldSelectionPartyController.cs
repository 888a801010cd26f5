/*
 * Runs the window in which a party is put together before a stage. Initialize collects the
 * villagers on offer, makes one icon for each and then sets up the places; the stage's cost
 * arrives separately through SetConsumeVitality. Each frame OnStep handles dragging first, then
 * vitality, and last decides whether the start button may be pressed. Pressing it locks the
 * window, stores the party in Player and only then calls the function given to SetDecideFunction.
 * The villager list and the icon list run parallel, so one index serves both.
 */
using static Quorel.CCharacterLocatePlacementTypeEnum;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// The last step before a stage: up to two villagers are dragged from the list into the party. Each needs as much vitality as
/// the stage takes; it comes back by and by, or at once with something good to eat.
/// </summary>
[Child("Button_OK/Text_OK", Text = ID_UI_TEXT_0000009)]
[Child("Button_Organize/Text_OK", Text = ID_UI_TEXT_0601011)]
[Child("Button_Get/Text_Button", Text = UI_TEXT_FIELD_MISSION_TITLE)]
public sealed partial class UIWorldSelectionPartyController : UIWindowController
{
    [Child("Button_OK", Sound = COMMON_SE_ENTER_03)] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_Organize", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerOrganize = null!;
    [Child("Button_Get", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerItem = null!;
    [Child("Scroll_View")] private readonly ScrollView scrollView = null!;
    [Child("Scroll_View/Scroll_Contents")] private readonly SceneObject iconList = null!;
    [Child("Scroll_View/Scrollbar")] private readonly SceneObject scrollbar = null!;

    /// <summary>As many icons are seen without scrolling.</summary>
    private const int FittingIcons = 7;

    /// <summary>
    /// Holds one icon per entry of mListTakeVillagerCharacterId, in the same order. Dragging looks
    /// up the villager by the icon's index, so neither list may be sorted or changed alone.
    /// </summary>
    private readonly List<UIButtonPartyIconController> mListButtonIconParty = [];

    /// <summary>Everybody who could come along.</summary>
    private readonly List<int> mListTakeVillagerCharacterId = [];

    /// <summary>
    /// Stays 0 until SetConsumeVitality is called. The places get it anew each frame, the icons
    /// only in that call.
    /// </summary>
    private int mConsumeVitality;

    /// <summary>Whether the player hasn't decided yet.</summary>
    private bool mIsUpdate = true;

    private bool mIsTutorial;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static long Now => ServerInfoManager.Instance.present_utime;

    public override void Initialize()
    {
        base.Initialize();
        foreach (int id in Player.GetDictionaryLoveParam().Keys)
        {
            if (IsOffered(id)) mListTakeVillagerCharacterId.Add(id);
        }
        // Sorted before the icons are made, because they take their order from this list and
        // dictionary keys come in no promised order.
        mListTakeVillagerCharacterId.Sort();
        foreach (int id in mListTakeVillagerCharacterId)
        {
            var icon = UIManager.MakeRow<UIButtonPartyIconController>(
                UIButtonPartyIconController.Template, iconList, $"Villager_{id}");
            icon.SetCharacterId(id, mListTakeVillagerCharacterId);
            icon.SetScrollRect(scrollView);
            icon.SetStatusMiniEnable(true);
            mListButtonIconParty.Add(icon);
        }
        // Seven icons still fit without a scrollbar; the eighth brings it up.
        scrollbar.IsActive = mListButtonIconParty.Count > FittingIcons;
        SetUpPlaces();
    }

    /// <summary>
    /// Only sets the flag; the button follows at the next OnStep, which works out its state anew
    /// each frame. Switching the button directly would not last.
    /// </summary>
    public void SetDecideInteractable(bool b) => mIsUpdate = b;

    public void SetIsTutorial(bool is_tutorial) => mIsTutorial = is_tutorial;

    /// <summary>What happens once the party is decided.</summary>
    public void SetDecideFunction(Action? func)
    {
        // A null function leaves the button's present listener as it is.
        if (func is null) return;
        mButtonControllerOK.SetListenerOnClick(() =>
        {
            // Clearing the flag keeps OnStep from enabling the start button again, which
            // SetButtonInteractable leaves alone. The party is stored before func runs, so func
            // already finds the new choice in Player. An empty place is stored too and so replaces
            // whoever stood there last time.
            mIsUpdate = false;
            SetButtonInteractable(false);
            for (int i = 0; i < mDecks.Length; i++) Player.SetFieldVillagerId(i, mDecks[i].GetCharacterId());
            func();
        });
    }

    public void SetOrganizeFunction(Action? func)
    {
        if (func is not null) mButtonControllerOrganize.SetListenerOnClick(func);
    }

    public void SetItemFunction(Action? func)
    {
        if (func is not null) mButtonControllerItem.SetListenerOnClick(func);
    }

    public void SetOrganizeInteractable(bool b) => mButtonControllerOrganize.SetInteractable(b);

    /// <summary>Switches everything but the start button.</summary>
    public void SetButtonInteractable(bool b)
    {
        mButtonControllerOrganize.SetInteractable(b);
        mButtonControllerItem.SetInteractable(b);
        foreach (var icon in mListButtonIconParty)
        {
            icon.SetEnable(b);
            icon.SetStatusMiniEnable(b);
            icon.SetDragEnable(b);
            icon.SetClickEnable(b);
        }
        foreach (var deck in mDecks) deck.SetEnable(b);
    }

    /// <summary>Tells the window which stage it is about.</summary>
    public void SetConsumeVitality(int stage_id)
    {
        // Call this after Initialize, since icons that don't exist yet would miss the cost.
        mConsumeVitality = CFieldStageData.GetData(stage_id).mConsumeVitality;
        foreach (var icon in mListButtonIconParty) icon.SetConsumeVitality(mConsumeVitality);
    }

    protected override void OnPause(bool isPaused)
    {
        // Acts on the return to the game, not on leaving it, and not while the error dialog is
        // open. Recovery sits in the request's callback, so Now is read when that runs and not
        // when the request is sent.
        if (isPaused || !UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR)) return;
        Player.NetworkRequestHello(static () => Player.RecoverFieldVillagers(Now));
    }

    protected override void OnStep()
    {
        // Drops and recovery come before the check below, so a change of party or vitality counts
        // for the start button in the same frame.
        StepDrag();
        StepVitality();
        int filled = 0;
        bool isFit = true;
        foreach (var deck in mDecks)
        {
            if (deck.GetCharacterId() >= 0) filled++;
            isFit &= deck.IsFitFor(mConsumeVitality);
        }
        // The guided tour wants a full party, as far as there are villagers for it.
        bool isReady = mIsTutorial ? filled >= Math.Min(mDecks.Length, mListTakeVillagerCharacterId.Count) : isFit;
        // In the tutorial only the number of companions counts, not their vitality: three
        // villagers on offer require two in the party, a single one requires one. Otherwise both
        // places must pass IsFitFor with the stage's cost. In either case mIsUpdate must still be
        // set.
        mButtonControllerOK.SetInteractable(mIsUpdate && isReady);
    }

    /// <summary>Whether a villager lives in the town, with a house if they need one, and likes to come along.</summary>
    private static bool IsOffered(int character_id)
    {
        var row = CCharacterData.GetData(character_id);
        if (!PlayerDataManager.IsFieldVillager(character_id) || !Chapter.IsOpen(row.mChapterId, row.mChapterIdEn)) return false;
        // A level of -1 rules a villager out, whatever their home.
        if (Player.GetLoveParam(character_id).mLevel == -1) return false;
        var place = Player.GetLocateParam(character_id);
        if (place.mCharacterId != character_id) return false;
        // A placement type other than SETTLE is enough by itself. With SETTLE, or when the
        // placement can't be found in the table, a building for the villager's species has to
        // exist.
        if (CCharacterLocate.GetData(row.mLocateId) is { } places && places.m_data.TryGetValue(place.mLocateNo, out var locate)
            && locate.mPlacementType != (int)LOCATE_PLACEMENT_TYPE.SETTLE) return true;
        return Player.GetListBuildingParam().Exists(house => house.mCharacterSpeciesId == row.mCharacterSpecies);
    }

    private void StepVitality()
    {
        foreach (int id in mListTakeVillagerCharacterId)
        {
            // Skips whoever has full vitality or whose waiting time isn't over. The time must be
            // exceeded, not just reached: with a base of 1000 and a wait of 300, recovery is due
            // from 1301. The first villager who is due triggers it, and the loop ends.
            var love = Player.GetLoveParam(id);
            if (love.mVitality >= CCharacterData.GetData(id).mVitality
                || love.mVitalityRecoverTimeBase + DefineCommon.VITALITY_RECOVER_TIME >= Now) continue;
            // That is for everybody at once.
            Player.RecoverFieldVillagers(Now);
            break;
        }
        foreach (var deck in mDecks) deck.ShowVitality(mConsumeVitality);
    }

    /// <summary>Asks whether a companion gets what gives all vitality back.</summary>
    private void CheckHealVitality(UIWorldPartyDeckController deck)
    {
        // The villager and item are fixed when the dialog opens, so the answer still concerns the
        // same villager even if the place changes meanwhile.
        int villager = deck.GetCharacterId(), item = UIWorldPartyDeckController.HealItemOf(villager);
        UIManager.Open<UIWindowDialog01Manager>()!.GetWindowDialog01Controller()
            .AskToConsume(UI_TEXT_DIALOG_01_TIME_SHORTCUT, item, () => HealCharacterVitality(villager, item));
    }

    private void HealCharacterVitality(int villager, int item)
    {
        int full = CCharacterData.GetData(villager).mVitality;
        // Vitality is checked again on the answer, since it may have filled up while the dialog
        // was open. In that case no item is spent and the player gets a message instead.
        if (Player.GetLoveParam(villager).mVitality < full)
        {
            // One item is requested, and vitality rises only in the callback, not at the moment of
            // asking.
            Player.NetworkRequestConsumeUserItems([new() { item_id = item, num = 1 }],
                () => Player.IncreaseFieldVillagerVitality(villager, full, ServerInfoManager.Instance.last_server_utime));
            return;
        }
        UIManager.Open<UIWindowDialog02Manager>()!.GetWindowDialog02Controller()
            .Tell(UIManager.GetCommonUIText(ID_UI_TEXT_0601014));
    }
}

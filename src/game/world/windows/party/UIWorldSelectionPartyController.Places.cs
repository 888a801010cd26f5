/*
 * Fills the two party places, restores the last party into them and turns drags into changes of
 * the party. SetUpPlaces builds mDecks and registers the drop targets, so it has to come before
 * the rest. Each frame StepDrag looks for something held, follows it, and on release passes it to
 * DropIcon or DropCompanion. Those two work through ChangeCharacter and DisableObject, which also
 * refresh the list icons. A drop changes only the places on screen; Player receives the party when
 * the start button is pressed.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <content>The two places of the party, and what is dropped on them.</content>
public sealed partial class UIWorldSelectionPartyController
{
    [Child("Villager_Deck")] private readonly UIDropManagerBase mUIDeckDropManager = null!;
    [Child("Scroll_View")] private readonly UIDropManagerBase mUIIconListDropManager = null!;
    [Child("Villager_Deck/Villager_Left")] private readonly UIWorldPartyDeckController mUIWorldPartyDeckController1 = null!;
    [Child("Villager_Deck/Villager_Right")] private readonly UIWorldPartyDeckController mUIWorldPartyDeckController2 = null!;

    /// <summary>
    /// Indexed by place number, 0 or 1. Player keeps the villagers under the same numbers and the
    /// deck drop manager's selected index is used as one, so the orders must stay alike. Empty
    /// until SetUpPlaces has run.
    /// </summary>
    private UIWorldPartyDeckController[] mDecks = [];

    /// <summary>What the player drags: an icon of the list, or a place of the party; -1 for none.</summary>
    private int draggedIcon = -1, draggedDeck = -1;

    /// <summary>Puts those into the party who came along last, as far as they still can.</summary>
    public void SetPlayerFieldVillagerInfo()
    {
        for (int i = 0; i < mDecks.Length; i++)
        {
            int id = Player.GetFieldVillagerId(i);
            if (mListTakeVillagerCharacterId.Contains(id))
            {
                mDecks[i].SetCharacterId(id, mListTakeVillagerCharacterId);
                continue;
            }
            mDecks[i].Clear();
            // The place stays empty for a remembered villager who isn't in the list. Player's
            // entry is erased only when that villager's chapter is open; otherwise it is kept and
            // looked up again at the next call.
            if (id == -1 || !IsOut(id)) continue;
            SystemLog.OutputLogWarning("リストにいないキャラクターだったから外したよ");
            Player.SetFieldVillagerId(i, -1);
        }
        UpdateIconEnable();
    }

    private static bool IsOut(int character_id)
    {
        var row = CCharacterData.GetData(character_id);
        return Chapter.IsOpen(row.mChapterId, row.mChapterIdEn);
    }

    /// <summary>
    /// Needs the finished villager list and its icons: the shut state depends on the count, and
    /// icons are registered in list order so that a selected index also fits
    /// mListTakeVillagerCharacterId.
    /// </summary>
    private void SetUpPlaces()
    {
        mDecks = [mUIWorldPartyDeckController1, mUIWorldPartyDeckController2];
        mUIWorldPartyDeckController1.SetTitle(ID_UI_TEXT_0601003);
        mUIWorldPartyDeckController2.SetTitle(ID_UI_TEXT_0601004);
        mUIDeckDropManager.Initialize();
        foreach (var deck in mDecks)
        {
            deck.AddTo(mUIDeckDropManager);
            deck.SetHealFunction(() => CheckHealVitality(deck));
        }
        mUIWorldPartyDeckController2.SetShut(IsShut(1));
        mUIIconListDropManager.Initialize();
        foreach (var icon in mListButtonIconParty) icon.AddTo(mUIIconListDropManager);
    }

    /// <summary>Follows what the player drags, and lights up where it would fall.</summary>
    private void StepDrag()
    {
        // The search runs only while nothing is held, so a drag keeps its source until it ends.
        if (draggedIcon < 0 && draggedDeck < 0 && !FindDragged()) return;
        mUIDeckDropManager.CheckSelected();
        if (draggedDeck >= 0) mUIIconListDropManager.CheckSelected();
        var touch = InputManager.GetTouchInfo(0).mState;
        // While the finger is down, the drag goes on. Of the other states only RELEASE drops
        // something; the rest end the drag without changing the party.
        if (touch is InputManager.TOUCH_STATE.PUSH or InputManager.TOUCH_STATE.MOVE or InputManager.TOUCH_STATE.STAY) return;
        if (touch == InputManager.TOUCH_STATE.RELEASE)
        {
            if (draggedIcon >= 0) DropIcon(mListTakeVillagerCharacterId[draggedIcon], mUIDeckDropManager.GetSelectedIndex());
            else DropCompanion(draggedDeck, mUIDeckDropManager.GetSelectedIndex(), mUIIconListDropManager.GetSelectedIndex());
        }
        draggedIcon = draggedDeck = -1;
        mUIDeckDropManager.ResetSelected();
        mUIIconListDropManager.ResetSelected();
    }

    private bool FindDragged()
    {
        for (int i = 0; i < mListButtonIconParty.Count; i++)
        {
            if (mListButtonIconParty[i].IsPicked()) draggedIcon = i;
        }
        for (int i = 0; i < mDecks.Length; i++)
        {
            if (mDecks[i].IsPicked()) draggedDeck = i;
        }
        return draggedIcon >= 0 || draggedDeck >= 0;
    }

    /// <summary>Who is alone always stands in the first place.</summary>
    private bool IsShut(int deck) => deck == 1 && mListTakeVillagerCharacterId.Count == 1;

    private void DropIcon(int villager, int deck)
    {
        if (deck >= 0 && !IsShut(deck)) ChangeCharacter(deck, villager);
    }

    /// <summary>A companion changes places, is replaced by somebody from the list, or leaves the party.</summary>
    private void DropCompanion(int from, int deck, int icon)
    {
        // 1 - from finds the other place only because there are exactly two. Both ids are read
        // before any write, since a swap overwrites the other place first.
        int other = 1 - from, villager = mDecks[from].GetCharacterId(), friend = mDecks[other].GetCharacterId();
        if (deck == from || IsShut(deck)) return;
        if (deck == other)
        {
            // With 12 in place 0 and 15 in place 1, dragging 12 onto place 1 writes 12 there and
            // then 15 into place 0. If place 1 was empty, place 0 is cleared instead, so 12 never
            // stays in both.
            ChangeCharacter(other, villager);
            if (friend >= 0) ChangeCharacter(from, friend);
            else DisableObject(from);
            return;
        }
        // Let go outside the places: no icon beneath, or the villager's own, means leaving the
        // party. The icon of the other companion changes nothing, which keeps one villager from
        // filling both places.
        int target = icon >= 0 ? mListTakeVillagerCharacterId[icon] : villager;
        if (target == villager) DisableObject(from);
        else if (target != friend) ChangeCharacter(from, target);
    }

    private void ChangeCharacter(int deck, int villager)
    {
        SoundManager.PlaySE(COMMON_SE_ENTER_01);
        mDecks[deck].SetCharacterId(villager, mListTakeVillagerCharacterId);
        UpdateIconEnable();
    }

    private void DisableObject(int deck)
    {
        SoundManager.PlaySE(COMMON_SE_CANCEL);
        mDecks[deck].Clear();
        UpdateIconEnable();
    }

    /// <summary>Whoever is in the party can't be taken from the list again.</summary>
    private void UpdateIconEnable()
    {
        foreach (var icon in mListButtonIconParty)
        {
            bool isFree = !Array.Exists(mDecks, deck => deck.GetCharacterId() == icon.GetIconCharacterId());
            icon.SetEnable(isFree);
            icon.SetDragEnable(isFree);
        }
    }
}

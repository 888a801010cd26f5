/*
 * Builds a page of slots for each deck and shows the spirits in them. One drag manager serves all
 * slots, while each page has its own drop manager. Initialize has to run first, since the other
 * methods rely on the arrays that it fills. Questions about dragging and dropping concern the
 * selected page only, but the switches for dragging, status and icon clicks reach the slots of all
 * pages. Callers ask for the dragged and the dropped slot and pass the resulting deck to
 * SetSpiritParam.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineResource;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>
/// The player's decks, a page each. Spirits can be dragged from their slots and dropped there; whoever uses it decides what that
/// means.
/// </summary>
public sealed class UISpiritOrganizeDeckController : UIWindowController, IPointerClick
{
    public const string DeckTemplate = PATH_PREFAB_UI_SPIRIT + "UI_SpiritOrganize_Deck";

    /// <summary>
    /// The position is the slot number, which MakeDeck casts to SPIRIT_SET_TYPE, so the order must
    /// follow that enum. The names are looked up in the deck template and must be spelled as they
    /// are there.
    /// </summary>
    private static readonly string[] slots = ["Assult01_Spirit", "Assult02_Spirit", "Support_Spirit"];

    [Child("/")] private readonly UIButtonSpiritIconDragManager mDragManager = null!;
    [Child("/")] private readonly UIPageTurnerController mPages = null!;
    [Child("DeckTitle/Text_Title")] private readonly Text mTextDeckTitle = null!;
    [Child("Scroll_View/Scroll_Contents")] private readonly SceneObject mScrollContentsRoot = null!;
    private readonly UIDropManagerBase[] mDropManager = new UIDropManagerBase[SPIRIT_ARRAY_NUM];
    private readonly UISpiritDeckContentController[,] mUIArrayDeckContentController =
        new UISpiritDeckContentController[SPIRIT_ARRAY_NUM, SPIRIT_EQUIP_NUM];
    /// <summary>
    /// Set when a page is turned and cleared only through SetScrolledFlag, so a caller that has
    /// dealt with the turn must reset it.
    /// </summary>
    private bool mIsScrolled;
    private Action? mFuncClicked;

    public override void Initialize()
    {
        base.Initialize();
        mDragManager.Initialize();
        for (int deck = 0; deck < SPIRIT_ARRAY_NUM; deck++) MakeDeck(deck);
        mPages.SetNumberOfPages(SPIRIT_ARRAY_NUM);
        // ShowTitle reads the page index from mPages and not from the argument, so the index must
        // already be the new one when this runs.
        mPages.Turned = page =>
        {
            mIsScrolled = true;
            ShowTitle();
        };
    }

    public void SetDeckIndex(int selected_deck_index)
    {
        mPages.SetPageIndex(selected_deck_index);
        ShowTitle();
    }

    public int GetSelectedDeckIndex() => mPages.PageIndex;

    /// <summary>Whether the player has turned to another deck since the mark was taken away.</summary>
    public bool IsScrolled() => mIsScrolled;

    public void SetScrolledFlag(bool b) => mIsScrolled = b;

    /// <summary>Shows all decks as they are stored.</summary>
    public void SetDeck(PlayerDataManager player_data_manager)
    {
        // The answer about a link is dropped here, so filling all pages makes no sound.
        for (int deck = 0; deck < SPIRIT_ARRAY_NUM; deck++) Show(deck, player_data_manager.GetArraySpiritDeckParameter(deck));
    }

    /// <summary>Shows the deck that the player is changing. A link is heard.</summary>
    public void SetSpiritParam(PlayerSpiritParameter[] array_spirit_param)
    {
        // The sound comes with each call whose deck forms a link, even if the link was there
        // before.
        if (Show(GetSelectedDeckIndex(), array_spirit_param))
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_EVENT_MOTION_19);
    }

    /// <summary>The slot whose spirit the finger takes along; -1 for none.</summary>
    public int GetDraggedSpiritType()
    {
        // The slot is found by spirit id. With ids 5, 8 and -1 in the deck, dragging 8 gives slot
        // 1, and dragging 9, which is not in the deck, gives -1. An id below 0 skips the loop, so
        // empty slots cannot match.
        int dragged = mDragManager.GetSpiritParam().mSpiritId;
        for (int slot = 0; slot < SPIRIT_EQUIP_NUM && dragged >= 0; slot++)
        {
            if (mUIArrayDeckContentController[GetSelectedDeckIndex(), slot].GetSpiritParam().mSpiritId == dragged) return slot;
        }
        return -1;
    }

    /// <summary>The slot over which the finger holds a spirit; -1 for none.</summary>
    public int GetDroppedSpiritType() => mDropManager[GetSelectedDeckIndex()].GetSelectedIndex();

    public void UpdateDropManager() => mDropManager[GetSelectedDeckIndex()].CheckSelected();

    /// <summary>
    /// Reaches only the page selected at this moment; a selection on another page stays until that
    /// page is selected and reset.
    /// </summary>
    public void ResetDropManager() => mDropManager[GetSelectedDeckIndex()].ResetSelected();

    /// <summary>Whether the player can turn to other decks.</summary>
    public void SetScrollEnable(bool b) => mPages.IsScrollEnable = b;

    public bool IsScrollEnable() => mPages.IsScrollEnable;

    public void SetDragEnable(bool b)
    {
        foreach (var slot in mUIArrayDeckContentController) slot.SetDragEnable(b);
    }

    /// <summary>Whether a tap on a spirit opens its status.</summary>
    public void SetStatusEnable(bool b)
    {
        foreach (var slot in mUIArrayDeckContentController) slot.SetStatusEnable(b);
    }

    public void SetFuncDeckClicked(Action? action) => mFuncClicked = action;

    public void SetFuncButtonIconClicked(Action? action)
    {
        foreach (var slot in mUIArrayDeckContentController) slot.SetFuncButtonIconSpirit(action);
    }

    public void OnPointerClick(PointerEvent pointer) => mFuncClicked?.Invoke();

    /// <summary>
    /// The index starts at 0 and the title at 1, so page 0 is shown as deck 1.
    /// </summary>
    private void ShowTitle() => mTextDeckTitle.Value =
        UIManager.GetCommonUIText(UI_TEXT_SPIRIT_ORGANIZE) + " " + (GetSelectedDeckIndex() + 1);

    private void MakeDeck(int deck)
    {
        var page = UIManager.Make(DeckTemplate, $"Deck_{deck}", mScrollContentsRoot);
        var drops = mDropManager[deck] = page.GetOrAdd<UIDropManagerBase>();
        drops.Initialize();
        for (int slot = 0; slot < SPIRIT_EQUIP_NUM; slot++)
        {
            var place = page.Find("Controller/" + slots[slot])!;
            var content = mUIArrayDeckContentController[deck, slot] = place.GetOrAdd<UISpiritDeckContentController>();
            // Makes the icon that the drag and status calls below need, so it has to come before
            // them.
            content.Initialize();
            content.SetType((SPIRIT_SET_TYPE)slot);
            content.SetDragManager(mDragManager);
            // With dragging on, slots without a spirit show their hint from the start. Callers can
            // change both switches later for all slots together.
            content.SetDragEnable(true);
            content.SetStatusEnable(false);
            var drop = place.GetOrAdd<UIDropControllerBase>();
            drop.SetDropAreaObject(place.Find("DropArea"));
            drop.SetWait();
            // GetDroppedSpiritType returns the position in this list as the slot number, so the
            // areas must be added in slot order.
            drops.AddListDropController(drop, place.Find("DropArea/Sprite_Base")!);
        }
    }

    /// <returns>Whether the spirits form a link.</returns>
    private bool Show(int deck, PlayerSpiritParameter[] spirits)
    {
        int link = SpiritFunctions.GetSpiritLinkId(spirits);
        // Without a link there are no flags, and each slot's cursor is switched off, which also
        // clears those of the deck shown before.
        bool[]? flags = link < 0 ? null : SpiritFunctions.GetLinkFlags(link, spirits);
        for (int slot = 0; slot < SPIRIT_EQUIP_NUM; slot++)
        {
            var content = mUIArrayDeckContentController[deck, slot];
            // Each slot gets the whole deck too, since its icon's status depends on it. The array
            // needs at least SPIRIT_EQUIP_NUM entries, with empty slots given as spirits whose id
            // is below 0.
            content.SetSpiritParam(spirits[slot], spirits);
            content.SetLinkCursorActive(flags is not null && flags[slot]);
        }
        return link >= 0;
    }
}

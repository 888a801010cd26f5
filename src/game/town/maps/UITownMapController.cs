/*
 * Links each button of the town map to a place and tells the window's opener which one the player
 * picked. Initialize builds the table of places and hooks up the buttons, Open then shows those
 * that are unlocked, and the setters supply the delegates that receive taps and long touches.
 * Renaming runs beside this: OpenKeyboard locks the buttons, and OnStep waits for the keyboard to
 * close, stores the name and unlocks them. Initialize has to run before Open, as the table is
 * empty until then.
 */
using static Quorel.CQuestEventDefine.QUEST_EVENT_ENUM;
using static Quorel.CTownData.TOWN_AREA;
using static Quorel.DefineScene;

namespace Quorel;

/// <summary>The town, as far as the story has opened it. The player may go anywhere, and give the town another name.</summary>
[Child("Title/Button_Name/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.UI_TEXT_CHANGE)]
public sealed class UITownMapController : UITownPictureController
{
    /// <summary>Characters that a name keeps.</summary>
    private const int NameLength = 8;

    [Child("Title/Text_Title")] private readonly Text mTextTownName = null!;
    [Child("Title/Button_Name", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerChangeTownName = null!;
    [Child("Button/Button_Home")] private readonly UITownPlaceController mHome = null!;
    [Child("Button/Button_Carpenter")] private readonly UITownPlaceController mCarpenter = null!;
    [Child("Button/Button_Furniture")] private readonly UITownPlaceController mFurniture = null!;
    [Child("Button/Button_Villager")] private readonly UITownPlaceController mVillager = null!;
    [Child("Button/Button_Shop_01")] private readonly UITownPlaceController mItemShop = null!;
    [Child("Button/Button_Shop_02")] private readonly UITownPlaceController mLottery = null!;
    [Child("Button/Button_Shop_03")] private readonly UITownPlaceController mColorShop = null!;
    [Child("Button/Button_Hokora")] private readonly UITownPlaceController mHokora = null!;
    [Child("Button/Button_Taochin")] private readonly UITownPlaceController mFarm = null!;
    [Child("Button/Button_Tekate")] private readonly UITownPlaceController mMine = null!;
    [Child("Button/Button_World")] private readonly UITownPlaceController mWorld = null!;
    private Place[] places = [];
    private DecideDelegate? mDecideDelegate, mTouchedDelegate;
    private Action? mVillagerDelegate;
    /// <summary>
    /// Set from OpenKeyboard until OnStep has dealt with the result, so that a closed keyboard is
    /// handled once and not in each frame.
    /// </summary>
    private bool isKeyboardOpen;

    /// <summary>Receives the place to which the player goes.</summary>
    public delegate void DecideDelegate(SCENE scene, int town_id, DefineSanctuary.SANCTUARY_DISTRICT sunctuary);

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    private static UIWindowMenuController Frame => UIManager.GetWindowMenu(3).Get<UIWindowMenuController>()!;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerChangeTownName.SetListenerOnClick(OpenKeyboard);
        // The tests are kept as functions, so that Open asks them afresh. TownMapManager.GoTo uses
        // the area only for MYTOWN and the district only for SANCTUARY; for the other places the
        // area still gives the button its name.
        places =
        [
            new(mHome, HOME, SCENE.MYHOME, static () => Milestone.IsQuestComplete(OPEN_HOME)),
            new(mCarpenter, CARPENTER, SCENE.MYTOWN, static () => Milestone.IsQuestComplete(OPEN_CARPENTER)),
            new(mFurniture, FURNITURE, SCENE.MYTOWN, static () => Milestone.IsQuestComplete(OPEN_FURNITURE)),
            new(mVillager, HOUSE_C, SCENE.VILLAGER, CarpenterWindowManager.ExistVillagerBuilding),
            new(mItemShop, ITEM, SCENE.MYTOWN, static () => Milestone.IsQuestComplete(OPEN_ITEM)),
            new(mLottery, LOTTERY, SCENE.MYTOWN, static () => Milestone.IsQuestComplete(OPEN_LOTTERY)),
            new(mColorShop, COLOR, SCENE.MYTOWN, static () => Milestone.IsQuestComplete(OPEN_COLOR)),
            new(mHokora, HOKORA, SCENE.SANCTUARY, static () => Milestone.IsReached(OPEN_HOKORA),
                DefineSanctuary.SANCTUARY_DISTRICT.HOKORA),
            new(mFarm, FARM, SCENE.SANCTUARY, static () => Milestone.IsReached(OPEN_FARM),
                DefineSanctuary.SANCTUARY_DISTRICT.FARM),
            new(mMine, MINE, SCENE.SANCTUARY, static () => Milestone.IsReached(OPEN_MINE),
                DefineSanctuary.SANCTUARY_DISTRICT.MINE),
            new(mWorld, WORLD, SCENE.WORLD, static () => true),
        ];
        foreach (var place in places)
        {
            place.Button.SetName(Names.TownArea((int)place.Area));
            // The delegates are read at the touch, not now, so they may be set after Initialize;
            // until then a tap does nothing. Villagers take another way because a house must still
            // be chosen: TownMapManager opens their map.
            place.Button.SetFunc(() =>
            {
                if (place.Scene == SCENE.VILLAGER) mVillagerDelegate?.Invoke();
                else mDecideDelegate?.Invoke(place.Scene, (int)place.Area, place.District);
            });
            // The villagers' place is an area of the town, too.
            var scene = place.Scene == SCENE.VILLAGER ? SCENE.MYTOWN : place.Scene;
            // Holding mVillager thus reports MYTOWN with HOUSE_C, while a tap on it reports no
            // place.
            place.Button.SetTouchedLongFunc(() => mTouchedDelegate?.Invoke(scene, (int)place.Area, place.District));
        }
    }

    /// <summary>Shows the town as it is now.</summary>
    public void Open()
    {
        mTextTownName.Value = Player.GetPlayerTownName();
        // Decided only here: a place that opens while the map is showing appears at the next Open.
        foreach (var place in places) place.Button.Object.IsActive = place.IsOpen();
        mButtonControllerChangeTownName.SetInteractable(Milestone.IsReached(OPEN_CHANGE_TOWN_NAME));
        SetupBase();
    }

    public void SetDecideFunc(DecideDelegate decide_func) => mDecideDelegate = decide_func;

    /// <summary>Hears of a place on which the finger has rested for a while.</summary>
    public void SetTouchedLongFunc(DecideDelegate touched_func) => mTouchedDelegate = touched_func;

    /// <summary>Hears that the player wants to visit somebody.</summary>
    public void SetVillagerFunc(Action villager_func) => mVillagerDelegate = villager_func;

    protected override void OnStep()
    {
        if (!isKeyboardOpen || ScreenKeyboard.IsOpen) return;
        // A cancelled or empty entry keeps the old name, but the lines after this block still run,
        // or the buttons would stay locked.
        if (ScreenKeyboard.IsDone && ScreenKeyboard.Text.Length > 0)
        {
            string name = SystemFunctions.ReplaceText(ScreenKeyboard.Text);
            // Cut after ReplaceText, so that the limit holds for whatever that returns: the ten
            // characters of Riverhaven become Riverhav.
            Player.SetPlayerTownName(name.Length > NameLength ? name[..NameLength] : name);
            mTextTownName.Value = Player.GetPlayerTownName();
        }
        isKeyboardOpen = false;
        // The milestone for renaming needn't be asked again, since only a click on that button,
        // enabled at the time, opens the keyboard.
        SetButtonInteractable(true);
    }

    private void OpenKeyboard()
    {
        SetButtonInteractable(false);
        ScreenKeyboard.Open(mTextTownName.Value, NameLength);
        isKeyboardOpen = true;
    }

    /// <summary>
    /// Covers the frame's return button as well, so that the player can't leave by it while the
    /// keyboard is open.
    /// </summary>
    private void SetButtonInteractable(bool value)
    {
        Frame.SetReturnButtonInteractable(value);
        mButtonControllerChangeTownName.SetInteractable(value);
        foreach (var place in places) place.Button.SetInteractable(value);
    }

    /// <param name="IsOpen">Whether the story has opened it.</param>
    private sealed record Place(UITownPlaceController Button, CTownData.TOWN_AREA Area, SCENE Scene, Func<bool> IsOpen,
        DefineSanctuary.SANCTUARY_DISTRICT District = DefineSanctuary.SANCTUARY_DISTRICT.NONE);
}

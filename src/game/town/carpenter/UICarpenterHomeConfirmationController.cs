/*
 * Fills one window for two uses: SetupHome for the player's next home and SetupVillager for a
 * villagers' house. Both pass through Setup, which writes the costs, opens on the outside view and
 * decides whether the create button answers. ShowInside then switches between the exterior and the
 * room of the chosen floor, which it takes from mRooms; only SetupHome fills that array. The
 * decision goes back through the confirm delegate, with a home id in the first case and a building
 * id in the second.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// What a building costs, and what it looks like; of the player's next home also the rooms. It can be decided when the player has
/// everything, enough dwarves are free and the carpenter knows how.
/// </summary>
[Child("Left/Text_Breadth", Text = CARPENTER_ROOM_SIZE_02)]
[Child("Left/Floors/Toggle_01/Text_Button", Text = CARPENTER_1F)]
[Child("Left/Floors/Toggle_02/Text_Button", Text = CARPENTER_2F)]
[Child("Left/Floors/Toggle_03/Text_Button", Text = CARPENTER_B1)]
[Child("Button_Create/Text_Button", Text = ID_UI_TEXT_0500003)]
public sealed class UICarpenterHomeConfirmationController : UIWindowController
{
    [Child("Left/Icon_Home")] private readonly Image mImageExterior = null!;
    [Child("Left/Icon_Interior")] private readonly Image mImageInterior = null!;
    [Child("Left/Floors")] private readonly SceneObject mObjectInteriorToggles = null!;
    /// <summary>
    /// In the order 1F, 2F, B1, the same as in mRooms, so that a toggle's index is also the index
    /// of its room.
    /// </summary>
    [Child("Left/Floors/Toggle_", Count = 3, Sound = COMMON_SE_CURSOR_01)]
    private readonly UIToggleController[] mToggleFloors = null!;
    [Child("Left/Text_Breadth")] private readonly SceneObject mObjectRoomSize = null!;
    [Child("Left/Text_Breadth/Text_Num")] private readonly Text mTextRoomSize = null!;
    [Child("Left/Button_Switching", Sound = COMMON_SE_CURSOR_01)]
    private readonly UIButtonController mButtonControllerSwitch = null!;
    [Child("Left/Button_Switching/Text_Button")] private readonly Text mTextSwitch = null!;
    [Child("Right/Material_", Count = 6)] private readonly UICarpenterMaterialController[] mListDevItem = null!;
    [Child("Right/Text_Name")] private readonly Text mTextBuildingName = null!;
    [Child("Right/Money/Text_Value")] private readonly Text mTextBuildingMoney = null!;
    [Child("Right/Time/Text_Value")] private readonly Text mTextBuildingTime = null!;
    [Child("Right/Need/Text_Value")] private readonly Text mTextDwarfNum = null!;
    [Child("Button_Create")] private readonly UIButtonController mButtonControllerCreate = null!;

    /// <summary>The rooms of the next home by floor, as the toggles stand; -1 where there is none.</summary>
    private int[] mRooms = [];

    /// <summary>Receives the home or building that the player has decided on.</summary>
    public delegate void ConfirmDelegate(int id);

    public override void Initialize()
    {
        base.Initialize();
        // Whether the floor toggles are visible serves as the record of the current view, so each
        // touch turns it round.
        mButtonControllerSwitch.SetListenerOnClick(() => ShowInside(!mObjectInteriorToggles.IsActive));
        foreach (var toggle in mToggleFloors)
        {
            toggle.SetListenerOnClick(isOn =>
            {
                // A toggle going off needs no answer; the one going on draws its room.
                if (isOn) ShowInside(true);
            });
        }
    }

    /// <summary>Shows the home that the player's own can become.</summary>
    /// <param name="item_hint_func">Tells where an item is found.</param>
    public void SetupHome(ConfirmDelegate confirm_func, Action<int> item_hint_func)
    {
        // There has to be a next home, as its id is used unchecked. UICarpenterHomeController
        // offers the decision only when mNextHomeId isn't negative.
        int next = CHomeData.GetData(PlayerManager.GetPlayerDataManager()!.GetMyHomeId()).mNextHomeId;
        var home = CHomeData.GetData(next);
        mRooms = [home.mResourceId1F, home.mResourceId2F, home.mResourceIdB1];
        for (int floor = 0; floor < mRooms.Length; floor++)
        {
            // With rooms 12, -1 and 30, the first and third toggles are shown and the second is
            // hidden. The ground floor is the one chosen at the start.
            mToggleFloors[floor].Object.IsActive = mRooms[floor] >= 0;
            mToggleFloors[floor].SetOn(floor == 0);
        }
        Setup(home.mBuildingId, () => confirm_func(next), item_hint_func);
        mButtonControllerSwitch.Object.IsActive = true;
    }

    /// <summary>Shows a house of villagers.</summary>
    /// <inheritdoc cref="SetupHome"/>
    public void SetupVillager(int building_id, ConfirmDelegate confirm_func, Action<int> item_hint_func)
    {
        Setup(building_id, () => confirm_func(building_id), item_hint_func);
        // No rooms are set for such a house, so the way inside is closed. Setup has already hidden
        // the floor toggles through ShowInside.
        mButtonControllerSwitch.Object.IsActive = false;
    }

    private void Setup(int building_id, Action confirm, Action<int> hint)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var building = CTownBuildingData.GetData(building_id);
        mTextBuildingName.Value = Names.TownBuilding(building_id) ?? "";
        mTextBuildingTime.Value = Figures.Minutes(building.mDevTime);
        mImageExterior.ShowBuilding(building_id);
        // Starts outside, whatever was shown before. This path returns before mRooms is read, so
        // it also works while that is empty.
        ShowInside(false);

        var materials = Carpentry.MaterialsOf(building);
        for (int i = 0; i < mListDevItem.Length; i++)
        {
            // Slots beyond the list are hidden: with two materials, slots 0 and 1 are filled and 2
            // to 5 disappear.
            mListDevItem[i].Object.IsActive = i < materials.Count;
            if (i < materials.Count) mListDevItem[i].Show(materials[i], hint);
        }
        // Having exactly the number needed is enough: 2 free dwarves suffice for a work that asks
        // for 2.
        bool isAnybodyFree = player.GetCanUseDwarf() >= building.mDevDwarf;
        Show(mTextBuildingMoney, building.mDevMoney.ToStringMoney(), player.GetGold() >= building.mDevMoney);
        Show(mTextDwarfNum, building.mDevDwarf.ToString(), isAnybodyFree);
        mButtonControllerCreate.SetListenerOnClick(confirm);
        // CanPay covers coins and materials together. The workshop's level has no figure of its
        // own here, so the button can be disabled while money and dwarves both appear in the
        // normal colour.
        mButtonControllerCreate.SetInteractable(isAnybodyFree && Carpentry.CanPay(building) && Carpentry.IsKnown(building));

        static void Show(Text text, string value, bool isEnough)
        {
            text.Value = value;
            text.Colour = isEnough ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;
        }
    }

    /// <summary>Shows the rooms, floor by floor, or the house from outside.</summary>
    private void ShowInside(bool isInside)
    {
        mObjectInteriorToggles.IsActive = mObjectRoomSize.IsActive = mImageInterior.Object.IsActive = isInside;
        mImageExterior.Object.IsActive = !isInside;
        mTextSwitch.Value = UIManager.GetCommonUIText(isInside ? CARPENTER_OUTSIDE : CARPENTER_INSIDE);
        if (!isInside) return;
        // FindIndex gives -1 when no toggle is on, and Max turns that into the ground floor. With
        // only the third toggle on, the index is 2, the room of B1.
        int room = mRooms[Math.Max(0, Array.FindIndex(mToggleFloors, static toggle => toggle.IsOn()))];
        var pictures = CHomeRoomResourceData.GetData(room);
        mImageInterior.ShowMasked(pictures.mIconTexturePath, pictures.mIconMaskTexturePath);
        mTextRoomSize.Value = UICarpenterHomeController.SizeOf(room);
    }
}

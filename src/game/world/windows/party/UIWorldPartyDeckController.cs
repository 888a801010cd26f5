/*
 * Runs one place of the party: its display, dragging the companion out, the area for dropping one
 * in, and the heal button. The state is mCharacterId, which SetCharacterId sets and Clear puts
 * back to -1. Both end in UpdateDrag, as does SetEnable, so that only a companion in an enabled
 * window can be dragged. Initialize has to come first, since it prepares the dragged picture and
 * leaves the place free. ShowVitality has to be called again whenever the numbers or the heal
 * button should follow the player's data.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>One of the two places of the party: free, or with a companion, who can be dragged away again.</summary>
[Child("Name/Text_Name", Text = UI_TEXT_NAME)]
[Child("Skill/Text_Skill", Text = UI_TEXT_SKILL)]
[Child("Vitality/Text_Vitality", Text = UI_TEXT_VITALITY)]
public sealed class UIWorldPartyDeckController : UIWindowController
{
    [Child] private readonly UIButtonPartyIconDragController mUIWorldPartyDeckDragController = null!;
    [Child] private readonly UICompanionStatusController status = null!;
    [Child("Base/Title/Text_Name")] private readonly Text mTextTitle = null!;
    [Child("Base/Information")] private readonly SceneObject mInformation = null!;
    [Child("Base/Disable")] private readonly SceneObject mDisableObject = null!;
    [Child("Base/Disable/Text_Hint")] private readonly SceneObject mHint = null!;
    [Child("Name")] private readonly SceneObject mName = null!;
    [Child("Skill")] private readonly SceneObject mSkill = null!;
    [Child("Vitality")] private readonly SceneObject mVitality = null!;
    [Child("VillagerImage")] private readonly SceneObject mVillagerImage = null!;
    [Child("VillagerImage/MaskChara/Icon_Chara")] private readonly Image mImageChara = null!;
    [Child("Vitality/Button_Vitality", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonControllerCharaVit = null!;
    [Child("Vitality/Button_Vitality/Icon")] private readonly Image healIcon = null!;
    [Child("DropArea")] private readonly SceneObject dropArea = null!;
    [Child("DropArea")] private readonly UIDropControllerBase mUIWorldPartyDeckDropController = null!;

    /// <summary>
    /// Stays null if the icon's prefab or its portrait isn't found; ShowPicture then does nothing.
    /// </summary>
    private Image? mDraggingImage;
    private int mCharacterId = -1;

    /// <summary>Whether the window lets the player do anything; a healthy companion can't be healed all the same.</summary>
    private bool isEnabled = true;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    public override void Initialize()
    {
        base.Initialize();
        mUIWorldPartyDeckDragController.Initialize();
        var icon = ResourceLoader.GetDataAsSceneObject(UIButtonPartyIconController.Template);
        // The portrait comes from the villager icon's prefab, so that a companion dragged from
        // here looks like one dragged from an icon.
        if (icon?.Find("Controller/MaskVillager") is { } portrait)
        {
            var copy = UIButtonPartyIconController.MakeDragged(portrait, Object);
            mDraggingImage = copy.Get<Image>("Icon_Villager");
            mUIWorldPartyDeckDragController.SetDraggingObject(copy);
        }
        mUIWorldPartyDeckDragController.SetParentObject(Object);
        mUIWorldPartyDeckDropController.SetDropAreaObject(dropArea);
        mUIWorldPartyDeckDropController.SetWait();
        // Clear uses the drag controller, so it comes after that controller has been set up.
        Clear();
    }

    public void SetTitle(CCommonUiText.COMMON_UI_TEXT title) => mTextTitle.Value = UIManager.GetCommonUIText(title);

    /// <summary>What the button beside the vitality does.</summary>
    public void SetHealFunction(Action action) => mButtonControllerCharaVit.SetListenerOnClick(action);

    public void AddTo(UIDropManagerBase places) => places.AddListDropController(mUIWorldPartyDeckDropController, dropArea);

    /// <summary>A place that takes nobody asks for nobody, and doesn't light up.</summary>
    public void SetShut(bool is_shut)
    {
        mHint.IsActive = !is_shut;
        if (is_shut) mUIWorldPartyDeckDropController.SetDropAreaObject(null);
    }

    /// <summary>-1 while the place is free.</summary>
    public int GetCharacterId() => mCharacterId;

    /// <param name="list">Everybody who could come along.</param>
    public void SetCharacterId(int id, List<int> list)
    {
        // Has to be set before UpdateDrag, which reads it to decide whether there is somebody to
        // drag.
        mCharacterId = id;
        ShowFilled(true);
        mImageChara.ShowMasked(UIManager.GetSpriteCharacterImage(id), UIManager.GetTextureAlphaCharacterImage(id));
        float shift = CCharacterSpeciesEnum.GetData(CCharacterData.GetData(id).mCharacterSpecies).mSelectionPartyDistance;
        // The shift belongs to the species. The position is set outright instead of being added
        // to, so nothing remains of the previous companion's shift.
        mImageChara.Object.LocalPosition = new(shift, 0, 0);
        // The dragged copy is a separate image and must be given the same villager as the place.
        UIButtonPartyIconController.ShowPicture(mDraggingImage, id);
        status.SetCharacter(id);
        // Who has never had it sees it, too: nothing else tells what to look for.
        int item = HealItemOf(id);
        healIcon.Show(UIManager.AtlasManager.GetItemIcon(item), UIManager.AtlasManager.GetItemIconMaterial(item));
        mUIWorldPartyDeckDragController.SetCharacterId(id, list);
        UpdateDrag();
    }

    /// <summary>Frees the place.</summary>
    public void Clear()
    {
        mCharacterId = -1;
        ShowFilled(false);
        // With -1 and no list, OpenStatus returns at once, so a tap on a free place opens no page.
        mUIWorldPartyDeckDragController.SetCharacterId(-1, null);
        UpdateDrag();
    }

    public void SetEnable(bool b)
    {
        isEnabled = b;
        // Clicks depend on the window alone, but dragging also needs a companion; that is why
        // UpdateDrag sets it separately.
        mUIWorldPartyDeckDragController.SetClickEnable(b);
        UpdateDrag();
    }

    public bool IsPicked() => mUIWorldPartyDeckDragController.IsPicked();

    /// <summary>Whether the companion, if there is one, has enough vitality for a stage.</summary>
    public bool IsFitFor(int cost) => mCharacterId < 0 || Player.GetLoveParam(mCharacterId).mVitality >= cost;

    /// <inheritdoc cref="UICompanionStatusController.ShowVitality"/>
    public void ShowVitality(int cost)
    {
        // A free place has no villager whose data could be looked up, and its vitality part is
        // hidden.
        if (mCharacterId < 0) return;
        var love = Player.GetLoveParam(mCharacterId);
        status.ShowVitality(love, cost);
        // Healing needs an enabled window, vitality below the villager's maximum and at least one
        // of the species' healing items. With 7 of 10 and one item the button is on; with 10 of
        // 10, or with no item, it is off. It is worked out anew in each call because vitality and
        // item count can change without any call to this class.
        mButtonControllerCharaVit.SetInteractable(isEnabled && love.mVitality < CCharacterData.GetData(mCharacterId).mVitality
            && Player.GetItemParamById(HealItemOf(mCharacterId)).mCount > 0);
    }

    /// <summary>What gives a villager all vitality back.</summary>
    public static int HealItemOf(int character_id) =>
        CCharacterSpeciesEnum.GetData(CCharacterData.GetData(character_id).mCharacterSpecies).mChargeVitItem;

    private void ShowFilled(bool b)
    {
        // These five parts share one value and mDisableObject gets the opposite, so the companion
        // and the empty look are never switched on together.
        mInformation.IsActive = mName.IsActive = mSkill.IsActive = mVitality.IsActive = mVillagerImage.IsActive = b;
        mDisableObject.IsActive = !b;
    }

    /// <summary>
    /// Has to be called after each change of isEnabled or mCharacterId; otherwise a freed place
    /// could still be dragged, or a filled one couldn't.
    /// </summary>
    private void UpdateDrag()
    {
        mUIWorldPartyDeckDragController.SetEnable(isEnabled && mCharacterId >= 0);
        mUIWorldPartyDeckDragController.SetStateWait();
    }
}

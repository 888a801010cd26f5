/*
 * Fills one slot of a deck with a spirit's two status values, two element powers, skill name and
 * icon, or clears it to an empty slot. The owner calls Initialize, then SetType, then
 * SetSpiritParam, because the kind of slot decides the second status value and the skill text. The
 * spirit last shown and the drag switch are kept as state, and together they decide whether the
 * hint is visible. Settings for dragging and tapping are passed on to the icon.
 */
using static Quorel.CUiEtcAtlasData;
using static Quorel.DefineResource;
using static Quorel.DefineSpirit;

namespace Quorel;

/// <summary>A slot of a deck, with the spirit in it and what it brings there.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/slot")]
public sealed class UISpiritDeckContentController : UIWindowController
{
    [Child("Status_01")] private readonly UISpiritValueController mStatus1 = null!;
    [Child("Status_02")] private readonly UISpiritValueController mStatus2 = null!;
    [Child("Attribute_01")] private readonly UISpiritValueController mElement1 = null!;
    [Child("Attribute_02")] private readonly UISpiritValueController mElement2 = null!;
    [Child("Skill/Text_SkillName")] private readonly Text mTextSkillName = null!;
    [Child("Sprite_Cursor")] private readonly SceneObject mSpriteCursor = null!;
    [Child("Text_Hint")] private readonly SceneObject mHint = null!;
    [Child("SpiritIcon")] private readonly SceneObject mIconPlace = null!;
    private UIButtonSpiritIconController mSpiritIconController = null!;
    private PlayerSpiritParameter mSpiritParam;
    private SPIRIT_SET_TYPE mSetType = SPIRIT_SET_TYPE.NONE;
    private bool mIsDragEnable;

    public override void Initialize()
    {
        base.Initialize();
        // SetSpiritParam and the drag and tap setters all go through this icon, so they fail when
        // called before Initialize.
        mSpiritIconController = UIButtonSpiritIconController.In(mIconPlace);
        mSpiritIconController.SetDropEnable(false);
        // A zeroed parameter would carry spirit id 0, which counts as a real spirit here; empty is
        // an id below 0.
        mSpiritParam.Initialize();
    }

    // The kind of slot is to be set before the spirit.
    public void SetTypeAssault01() => SetType(SPIRIT_SET_TYPE.ASSAULT_01);

    public void SetTypeAssault02() => SetType(SPIRIT_SET_TYPE.ASSAULT_02);

    public void SetTypeSupport() => SetType(SPIRIT_SET_TYPE.SUPPORT);

    /// <summary>
    /// Changes only the kind and the two icons. Numbers and skill text already on show stay as they
    /// were until SetSpiritParam runs again.
    /// </summary>
    public void SetType(SPIRIT_SET_TYPE type)
    {
        mSetType = type;
        var icons = UIManager.AtlasManager;
        mStatus1.SetIcon(icons.GetSpriteFromEtcAtlas(ICON_ETC.ICON_STATUS_HP));
        // Must agree with the choice of value in SetSpiritParam: a support slot shows defence
        // under this icon, other kinds show attack.
        mStatus2.SetIcon(icons.GetSpriteFromEtcAtlas(
            type == SPIRIT_SET_TYPE.SUPPORT ? ICON_ETC.ICON_STATUS_DEF : ICON_ETC.ICON_STATUS_ATK));
    }

    /// <summary>Shows a spirit, or an empty slot.</summary>
    /// <param name="array_spirit_param">The deck, through which the spirit's status leafs.</param>
    public void SetSpiritParam(PlayerSpiritParameter spirit_param, PlayerSpiritParameter[] array_spirit_param)
    {
        // Stored first, because ShowHint reads the field and not the argument.
        mSpiritParam = spirit_param;
        int id = spirit_param.mSpiritId, level = spirit_param.mLevel;
        bool isTaken = id >= 0;
        mStatus1.Object.IsActive = mStatus2.Object.IsActive = mElement1.Object.IsActive = mElement2.Object.IsActive = isTaken;
        mTextSkillName.Object.IsActive = mSpiritIconController.Object.IsActive = isTaken;
        ShowHint();
        if (!isTaken)
        {
            // Leaves before the lookups, so they are not asked for a negative id. The old numbers
            // remain in the hidden controls and are overwritten when a spirit comes in.
            mSpiritIconController.SetDragWait();
            return;
        }
        var spirit = CSpiritData.GetData(id);
        mStatus1.Set(SpiritFunctions.GetSpiritHp(id, level));
        mStatus2.Set(mSetType == SPIRIT_SET_TYPE.SUPPORT
            ? SpiritFunctions.GetSpiritDefencePower(id, level) : SpiritFunctions.GetSpiritAttackPower(id, level));
        mElement1.SetElement(spirit.mElementMain);
        mElement1.Set(SpiritFunctions.GetSpiritElementPowerMain(id, level));
        mElement2.SetElement(spirit.mElementSub);
        mElement2.Set(SpiritFunctions.GetSpiritElementPowerSub(id, level));
        mTextSkillName.Value = SpiritTexts.Skill(id, mSetType, spirit_param.mSkillLevel);
        mSpiritIconController.SetStatus(spirit_param, array_spirit_param);
    }

    public PlayerSpiritParameter GetSpiritParam() => mSpiritParam;

    public void SetDragManager(UIButtonSpiritIconDragManager drag_manager) => mSpiritIconController.SetDragManager(drag_manager);

    public void SetDragEnable(bool b)
    {
        // Kept here as well as in the icon, since the hint has to be decided anew whenever the
        // spirit changes.
        mIsDragEnable = b;
        mSpiritIconController.SetDragEnable(b);
        ShowHint();
    }

    /// <summary>Whether a tap on the spirit opens its status.</summary>
    public void SetStatusEnable(bool b) => mSpiritIconController.SetStatusEnable(b);

    public void SetFuncButtonIconSpirit(Action? action) => mSpiritIconController.SetFuncButtonIconSpirit(action);

    /// <summary>Marks that the spirit is part of the deck's link.</summary>
    public void SetLinkCursorActive(bool b) => mSpriteCursor.IsActive = b;

    /// <summary>
    /// With dragging on, id -1 shows the hint and id 0 hides it; with dragging off it stays hidden.
    /// </summary>
    private void ShowHint() => mHint.IsActive = mIsDragEnable && mSpiritParam.mSpiritId < 0;
}

using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// A spirit as a small picture, in every window that shows one. A tap opens its status or does what the window wants, holding it
/// shows its values, and it can be dragged.
/// </summary>
[Template(Template)]
public sealed class UIButtonSpiritIconController : UIDraggedIconController
{
    public const string Template = PATH_PREFAB_UI_SPIRIT + "UI_Button_SpiritIcon";

    private const float WidePlate = 92, PlateRim = 8;

    [Child] private readonly UIButtonSpiritIconDragController mDragController = null!;
    [Child] private readonly UISpiritStatusMiniController mStatusMiniController = null!;
    [Child("MaskSpirit")] private readonly SceneObject mMaskSpirit = null!;
    [Child("MaskSpirit/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    [Child("Sprite_Unknown")] private readonly SceneObject? mSpriteUnknownObject = null;
    [Child("Icon_FrameRarity")] private readonly Image mImageIconSpiritFrameRarity = null!;
    [Child("Icon_Attribute")] private readonly Image mImageIconSpiritElement = null!;
    [Child("Text_Level")] private readonly Text mTextSpiritLevel = null!;
    [Child("Plate")] private readonly SceneObject mLevelPlate = null!;
    [Child("Sprite_Chosen")] private readonly SceneObject mChosenMark = null!;
    private Image mImageDraggingSpirit = null!;
    private PlayerSpiritParameter mOriginalSpiritParam;

    protected override UIDragControllerBase Drag => mDragController;

    /// <summary>The icon in a place of a window, made there when it is asked for first.</summary>
    public static UIButtonSpiritIconController In(SceneObject place) =>
        place.Get<UIButtonSpiritIconController>("UI_Button_SpiritIcon")
            ?? UIManager.MakeRow<UIButtonSpiritIconController>(Template, place);

    public override void Initialize()
    {
        base.Initialize();
        mOriginalSpiritParam.Initialize();
        mImageDraggingSpirit = InitializeDrag(mMaskSpirit).Get<Image>("Icon_Spirit")!;
        mDragController.SetStatusMiniController(mStatusMiniController);
    }

    /// <summary>Shows a spirit of the player.</summary>
    /// <param name="list_spirit_param">Those among which its status leafs.</param>
    public void SetStatus(PlayerSpiritParameter spirit_param, List<PlayerSpiritParameter>? list_spirit_param = null)
    {
        mOriginalSpiritParam = spirit_param;
        mDragController.SetSpiritParam(spirit_param);
        mDragController.SetListSpiritParam(list_spirit_param);
        mStatusMiniController.SetStatus(spirit_param);
        Show(spirit_param.mSpiritId);
        mTextSpiritLevel.Value = SpiritTexts.Level(spirit_param.mLevel);
    }

    /// <summary>Shows a spirit of a deck.</summary>
    public void SetStatus(PlayerSpiritParameter spirit_param, PlayerSpiritParameter[] array_spirit_param) =>
        SetStatus(spirit_param, UISpiritStatusController.ListOf(array_spirit_param));

    /// <summary>Shows a spirit that the player needn't have, without a level.</summary>
    public void SetStatus(int spirit_id)
    {
        Show(spirit_id);
        mTextSpiritLevel.Object.IsActive = mLevelPlate.IsActive = false;
        SetStatusMiniEnable(false);
    }

    /// <summary>Shows beside the level of the player's spirit the one that it needs, in red until it has it.</summary>
    public void ShowNeededLevel(int level)
    {
        int has = mOriginalSpiritParam.mLevel;
        mTextSpiritLevel.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_LEVEL) + Figures.OutOf(has, level);
        mTextSpiritLevel.Colour = has < level ? DefineColor.COMMON_NOT_ENOUGH : Palette.Get("ink");
        // Two numbers take more room than one.
        mLevelPlate.Rect!.Size = new(WidePlate, mLevelPlate.Rect.Size.Y);
        mTextSpiritLevel.Rect.Size = new(WidePlate - PlateRim, mTextSpiritLevel.Rect.Size.Y);
    }

    public void SetChosen(bool b) => mChosenMark.IsActive = b;

    /// <summary>Puts a question mark in the place of the picture.</summary>
    public void SetUnknown()
    {
        if (mSpriteUnknownObject is null) return;
        mImageIconSpirit.Object.IsActive = false;
        mSpriteUnknownObject.IsActive = true;
    }

    /// <summary>Whether holding the icon shows the spirit's values.</summary>
    public void SetStatusMiniEnable(bool b) => mStatusMiniController.SetEnable(b);

    public PlayerSpiritParameter GetSpiritParam() => mOriginalSpiritParam;

    /// <summary>Whether a tap opens the spirit's status.</summary>
    public void SetStatusEnable(bool b) => mDragController.SetClickEnable(b);

    public void SetDragManager(UIButtonSpiritIconDragManager drag_manager) => mDragController.SetDragManager(drag_manager);

    /// <summary>Gives taps another meaning; they may still open the status.</summary>
    public void SetFuncButtonIconSpirit(Action? func) => SetFuncClicked(func);

    private void Show(int spirit_id)
    {
        var icons = UIManager.AtlasManager;
        mImageIconSpirit.Object.IsActive = true;
        if (mSpriteUnknownObject is not null) mSpriteUnknownObject.IsActive = false;
        mImageIconSpirit.Show(icons.GetSpiritIcon(spirit_id), icons.GetSpiritIconMaterial(spirit_id));
        mImageIconSpiritFrameRarity.Show(icons.GetSpiritRankFrame(spirit_id));
        mImageIconSpiritElement.Show(icons.GetElementCategoryIcon(CSpiritData.GetData(spirit_id).mElementMain));
        mImageDraggingSpirit.Show(mImageIconSpirit.Sprite, mImageIconSpirit.Material);
    }
}

/*
 * Gives stage buttons their click, cursor, quest mark and state picture. It only shows what it is
 * told: which stage is chosen, and what a second touch does, is up to the listener set from
 * outside.
 */
namespace Quorel;

/// <summary>A stage in the list of a field; a second touch sets out for it.</summary>
public abstract class UIStageButtonController : UIWindowController
{
    [Child] private readonly UIButtonController mUIButtonController = null!;
    [Child("Sprite_Event")] private readonly SceneObject mObjectEvent = null!;
    [Child("Sprite_Cursor")] private readonly SceneObject mObjectSpriteCursor = null!;
    [Child("Sprite_State")] private readonly Image mImageState = null!;

    public override void Initialize()
    {
        base.Initialize();
        SetCursor(false);
    }

    public UIButtonController GetButtonController() => mUIButtonController;

    public void SetButtonInteractable(bool b)
    {
        mUIButtonController.SetInteractable(b);
        // A button that can't be pressed doesn't stay marked. Enabling it again doesn't bring the
        // cursor back; that takes another SetCursor(true).
        if (!b) SetCursor(false);
    }

    public void SetButtonListener(Action action) => mUIButtonController.SetListenerOnClick(action);

    /// <summary>Marks the stage as the chosen one.</summary>
    public void SetCursor(bool b) => mObjectSpriteCursor.IsActive = b;

    public void SetStateClear() => ShowState(CUiCommonAtlasData.ICON_COMMON.TEXT_WORLD_CLEAR);

    public void SetStateNew() => ShowState(CUiCommonAtlasData.ICON_COMMON.TEXT_WORLD_NEW);

    public void SetActiveImageState(bool b) => mImageState.Object.IsActive = b;

    /// <summary>Whether a quest leads there.</summary>
    public void SetEvent(bool b) => mObjectEvent.IsActive = b;

    private void ShowState(CUiCommonAtlasData.ICON_COMMON state)
    {
        // Setting a state also makes the picture visible, so a caller who wants it hidden must
        // call SetActiveImageState(false) afterwards.
        SetActiveImageState(true);
        mImageState.Sprite = UIManager.AtlasManager.GetSpriteFromCommonAtlas(state);
    }
}

namespace Quorel;

/// <summary>A place on the map of the town, under its name.</summary>
public sealed class UITownPlaceController : UIWindowController
{
    /// <summary>Seconds after which a touch is a long one.</summary>
    private const float BUTTON_HOLD_TIME = 0.75f;

    [Child("/", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03)]
    private readonly UIButtonControllerTouch mButtonController = null!;
    [Child("AreaName/Text_Area")] private readonly Text mTextArea = null!;

    public void SetName(string? name) => mTextArea.Value = name ?? "";

    public void SetFunc(Action action) => mButtonController.SetListenerOnClick(action);

    public void SetTouchedLongFunc(Action action)
    {
        mButtonController.SetThreshold(BUTTON_HOLD_TIME);
        mButtonController.RemoveAllListenersOnTouchedLong();
        mButtonController.AddListenerOnTouchedLong(action);
    }

    public void SetInteractable(bool value) => mButtonController.SetInteractable(value);
}

namespace Quorel;

/// <summary>A place on the map of the town, under its name.</summary>
public sealed class UITownPlaceController : UIWindowController
{
    [Child("/", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03)]
    private readonly UIButtonController mButtonController = null!;
    [Child("AreaName/Text_Area")] private readonly Text mTextArea = null!;

    public void SetName(string? name) => mTextArea.Value = name ?? "";

    public void SetFunc(Action action) => mButtonController.SetListenerOnClick(action);

    public void SetInteractable(bool value) => mButtonController.SetInteractable(value);
}

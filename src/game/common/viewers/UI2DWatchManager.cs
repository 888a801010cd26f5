/*
 * Each opening hands the picture window's controller a button action that closes the window by its
 * call id and then plays the cancel sound, so callers need only open it.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Shows one large picture over the whole screen.</summary>
[Window(UI_CALL_DEFINITION.WATCH_2D, PATH_PREFAB_UI_COMMON + "UI_2DWatch")]
public sealed class UI2DWatchManager : UIWindowWithoutBarManager<UI2DWatchController>
{
    public UI2DWatchController GetUI2DWatchController() => Controller;

    public override void Open()
    {
        base.Open();
        Controller.SetButtonFunction(static () =>
        {
            UIManager.Close(UI_CALL_DEFINITION.WATCH_2D);
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_CANCEL);
        });
    }
}

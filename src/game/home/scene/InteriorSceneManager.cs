namespace Quorel;

/// <summary>What the scenes of a single place share, be it a room or a corner of the sanctuary: their sounds and the way out.</summary>
public abstract class InteriorSceneManager : PlaceSceneManager
{
    /// <summary>Asks for the sounds that are heard in rooms.</summary>
    internal static void LoadSounds()
    {
        foreach (var sound in CCommonSoundDefine.mCommonSoundDefineStructDic.Values)
        {
            if (sound.mScene != (int)DefineScene.SCENE.MYHOME) continue;
            string? path = CSoundSeResourceData.GetData(sound.mSeResourceID).mResourcePath;
            if (!string.IsNullOrEmpty(path)) SoundResourceManager.Load(path);
        }
    }

    /// <summary>Lets the button that leads back to the town run an action.</summary>
    internal static void SetupWayOut(Action leave)
    {
        var outside = UIManager.GetButtonReturn();
        outside.IsActive = true;
        if (outside.Find("Controller/Button") is not { } button) return;
        var controller = button.GetOrAdd<UIButtonController>();
        controller.Initialize();
        controller.SetSoundSE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01);
        controller.SetListenerOnClick(leave);
        if (button.Get<Text>("Text_Button") is { } label)
            label.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0500004);
    }
}

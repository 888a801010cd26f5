using System.Collections;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// What the windows have in common that show what the player has earned and whose friendship has grown. They stay hidden until
/// everything is known, then count it up, one thing after the other.
/// </summary>
public abstract class UIResultController : UIWindowController
{
    [Child("/Cover")] private readonly SceneObject mObjectCover = null!;
    [Child] private readonly SceneObject mObjectController = null!;
    [Child("Character/Icon_Character")] private readonly Image mImageCharacter = null!;
    [Child("Character/Text_CharacterName")] private readonly Text mTextCharacterName = null!;
    [Child("Button_OK")] private readonly UIButtonController mButtonControllerOK = null!;
    [Child("Button_OK/Text_OK")] private readonly Text mTextButtonOK = null!;
    private bool isPressed;

    public override void Initialize()
    {
        base.Initialize();
        mButtonControllerOK.SetSoundSE(COMMON_SE_ENTER_01);
        mButtonControllerOK.SetListenerOnClick(() => isPressed = true);
    }

    /// <summary>Shows or hides all but the window itself, which keeps the player's touches.</summary>
    public void SetEnableUI(bool b) => mObjectCover.IsActive = mObjectController.IsActive = b;

    protected void ShowPerson(int character_id)
    {
        mImageCharacter.Show(UIManager.AtlasManager.GetCharacterIcon(character_id), UIManager.AtlasManager.GetCharacterIconMaterial());
        mTextCharacterName.Value = UIManager.ConvertTagText(Names.Character(character_id)) ?? "";
    }

    protected void HideButton() => mButtonControllerOK.Object.IsActive = false;

    /// <summary>Shows the button until it is pressed.</summary>
    protected IEnumerator Ask(CCommonUiText.COMMON_UI_TEXT label)
    {
        mTextButtonOK.Value = UIManager.GetCommonUIText(label);
        mButtonControllerOK.Object.IsActive = true;
        isPressed = false;
        while (!isPressed) yield return null;
        HideButton();
    }

    /// <summary>Lets the gauge of a friendship run, and waits while a new level is celebrated and explained.</summary>
    protected static IEnumerator Count(UILoveGaugeController love)
    {
        love.SetStateLoveMove();
        int sound = -1;
        yield return null;
        while (!love.IsWait() || UILovelityLevelUpManager.IsExplained)
        {
            if (love.IsLevelUp() || UILovelityLevelUpManager.IsExplained) Silence(ref sound);
            else if (sound < 0) sound = SoundManager.PlaySE(COMMON_SE_GAUGE_UP, true);
            yield return null;
        }
        Silence(ref sound);
    }

    protected static void Silence(ref int sound)
    {
        SoundManager.StopSE(sound);
        sound = -1;
    }

    /// <summary>What is missing to the next level.</summary>
    protected static string Missing(int experience) => UIManager.GetCommonUIText(ID_UI_TEXT_0000008) + experience;
}

/*
 * Holds the large picture and the four buttons of the spirit menu's first page. SpiritMenuManager
 * gives the buttons their actions, hides the picture while it loads and then shows it by id; the
 * pictures are only fetched here, so they must have been loaded before SetTopSpiritImage is
 * called.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A large picture of a spirit of the player, and the ways to everything that can be done with spirits.</summary>
[Child("Button_A/Text_Content", Text = UI_TEXT_SPIRIT_TOP_BUTTON_ORGANIZE)]
[Child("Button_B/Text_Content", Text = UI_TEXT_SPIRIT_TOP_BUTTON_LIST)]
[Child("Button_C/Text_Content", Text = UI_TEXT_SPIRIT_TOP_BUTTON_POWER_UP)]
[Child("Button_D/Text_Content", Text = UI_TEXT_SPIRIT_TOP_BUTTON_EVOLUTION)]
public sealed class UISpiritTopController : UIWindowController
{
    [Child("Spirit/Icon_Spirit")] private readonly Image mImageIconSpirit = null!;
    [Child("Spirit/Icon_SpiritBG")] private readonly Image mImageIconSpiritBG = null!;
    [Child("Button_A", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerOrganize = null!;
    [Child("Button_B", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerSpiritList = null!;
    [Child("Button_C", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerPowerUp = null!;
    [Child("Button_D", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonControllerEvolution = null!;

    // A button without an action does nothing.
    public void SetFuncButtonOrganize(Action? action) => mButtonControllerOrganize.SetListenerOnClick(action);

    public void SetFuncButtonSpiritList(Action? action) => mButtonControllerSpiritList.SetListenerOnClick(action);

    public void SetFuncButtonPowerUp(Action? action) => mButtonControllerPowerUp.SetListenerOnClick(action);

    public void SetFuncButtonEvolution(Action? action) => mButtonControllerEvolution.SetListenerOnClick(action);

    /// <summary>What the tutorial points at.</summary>
    public SceneObject GetButtonOrganize() => mButtonControllerOrganize.Object;

    /// <summary>
    /// Switches the parent that the icon and its background share, so both appear and vanish
    /// together.
    /// </summary>
    public void SetTopSpiritImageActive(bool b) => mImageIconSpirit.Object.Parent!.IsActive = b;

    /// <param name="spirit_id">Below 0 for the keeper of the menu.</param>
    public void SetTopSpiritImage(int spirit_id)
    {
        // An id below 0 takes the character picture of KeeperId with the LIGHT background, the
        // same pair that LoadResource asks for when the deck is empty. An id of 0 or more takes
        // the spirit's own picture and background.
        if (spirit_id < 0)
        {
            int keeper = SpiritMenuManager.KeeperId;
            mImageIconSpirit.ShowMasked(UIManager.GetSpriteCharacterImage(keeper), UIManager.GetTextureAlphaCharacterImage(keeper));
            mImageIconSpiritBG.Show(UIManager.GetSpriteElementImageBG((int)CElementData.ELEMENT.LIGHT));
        }
        else
        {
            // Picture and alpha texture are fetched with the same id, since the one masks the
            // other.
            mImageIconSpirit.ShowMasked(UIManager.GetSpriteSpiritImage(spirit_id), UIManager.GetTextureAlphaSpiritImage(spirit_id));
            mImageIconSpiritBG.Show(UIManager.GetSpriteSpiritImageBG(spirit_id));
        }
    }
}

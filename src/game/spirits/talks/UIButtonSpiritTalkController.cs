/*
 * Stands for a list of waiting talks. SetStatus derives visibility, icon and count from the list,
 * and GetSpiritTalkId later returns the first id of that same list, which is also the one whose
 * spirit the icon shows. SetButtonActive switches only the inner button, apart from the whole
 * control that SetStatus shows or hides.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Leads to the talks of spirits that the player hasn't heard.</summary>
[Template(DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_Button_SpiritTalk")]
[Child("Button/Text_Button", Text = UI_TEXT_SPIRIT_TALK)]
public sealed class UIButtonSpiritTalkController : UIWindowController
{
    [Child("Button", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonController = null!;
    [Child("Button/MaskSpirit/Icon_Spirit")] private readonly Image? mImageIconSpirit = null;
    [Child("Button/Sprite_Base_Num/Text_Num")] private readonly Text? mTextTalkNum = null;
    private List<int> mListSpiritTalkId = [];

    /// <summary>Shows the talks that wait, or hides the button.</summary>
    public void SetStatus(List<int> list_spirit_talk_id)
    {
        // The caller's list is kept, not copied: a later change to it alters what GetSpiritTalkId
        // returns, while icon and count stay as they were.
        mListSpiritTalkId = list_spirit_talk_id;
        Object.IsActive = list_spirit_talk_id.Count > 0;
        // The icon below needs a first entry.
        if (list_spirit_talk_id.Count == 0) return;
        int spirit = CSpiritTalkData.GetData(list_spirit_talk_id[0]).mIconSpiritId;
        mImageIconSpirit?.Show(UIManager.AtlasManager.GetSpiritIcon(spirit), UIManager.AtlasManager.GetSpiritIconMaterial(spirit));
        if (mTextTalkNum is not null) mTextTalkNum.Value = list_spirit_talk_id.Count.ToString();
    }

    /// <returns>-1 when none waits.</returns>
    public int GetSpiritTalkId() => mListSpiritTalkId is [int first, ..] ? first : -1;

    public void SetButtonActive(bool b) => mButtonController.Object.IsActive = b;

    public void SetButtonInteractable(bool b) => mButtonController.SetInteractable(b);

    public bool IsButtonInteractable() => mButtonController.IsInteractable();

    public void SetFuncButton(Action action) => mButtonController.SetListenerOnClick(action);
}

/*
 * Fills one cell of the villager list and reports touches on it. SetCharacter stores the villager
 * and derives the look from whether the player has met them; ShowNew can then be called alone to
 * refresh the mark once a page has been looked at. ShowNew and the click handler read the stored
 * id, so SetCharacter has to come first.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>Somebody in the list of villagers; who hasn't been met yet is a shadow with a masked name.</summary>
[Template(Template)]
public sealed class UIButtonNpcController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_PLAYER + "UI_Button_Villager";

    [Child] private readonly UIAnimator mAnimator = null!;
    [Child(Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mUIButtonController = null!;
    [Child("Icon_Villager")] private readonly Image mImageNpcIcon = null!;
    [Child("Name/Text_Name")] private readonly Text mTextNpcName = null!;
    [Child("Sprite_Request")] private readonly SceneObject mObjectRequest = null!;
    [Child("Sprite_New")] private readonly SceneObject mObjectSpriteNew = null!;
    private int mCharacterId;

    /// <summary>
    /// The id is read at the touch, not when the handler is set, so a cell that is filled again
    /// reports its present villager.
    /// </summary>
    public void SetButtonOnClick(Action<int> action) => mUIButtonController.SetListenerOnClick(() => action(mCharacterId));

    public void SetCharacter(int character_id)
    {
        mCharacterId = character_id;
        bool isKnown = PlayerManager.GetPlayerDataManager()!.GetListDiscoveredVillager().Contains(character_id);
        string? name = UIManager.ConvertTagText(Names.Character(character_id));
        mTextNpcName.Value = (isKnown ? name : UIManager.ConvertTextQuestionMark(name)) ?? "";
        mImageNpcIcon.Show(UIManager.AtlasManager.GetCharacterIcon(character_id), UIManager.AtlasManager.GetCharacterIconMaterial());
        mImageNpcIcon.Colour = isKnown ? DefineColor.COMMON_ICON_DISCOVERED : DefineColor.COMMON_ICON_HIDDEN;
        mUIButtonController.SetInteractable(isKnown);
        // A negative id means no request; for somebody unmet the mark stays hidden even if there
        // is one.
        mObjectRequest.IsActive = isKnown && Villagers.RequestOf(character_id) >= 0;
        mAnimator.Play("UI_Skin_List_Controller_Villager_" + (isKnown && Villagers.CheckLiveInHouse(character_id) ? "On" : "Off"));
        ShowNew();
    }

    /// <summary>Marks who has been met but whose page nobody has looked at.</summary>
    public void ShowNew()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        mObjectSpriteNew.IsActive = player.GetListDiscoveredVillager().Contains(mCharacterId)
            && !player.IsCheckedVillagerByVillagerList(mCharacterId);
    }
}

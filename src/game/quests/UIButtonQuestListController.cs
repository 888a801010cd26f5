/*
 * Shows one quest in the list, joining its fixed data with the player's current status for it.
 * SetQuest fills the row as a snapshot, so it must be called again to show a later change of
 * status. The two buttons get their actions separately, through the listener setters.
 */
using static Quorel.CQuestEnum;

namespace Quorel;

/// <summary>A quest in the list: who offered it, its title, and a button for its events.</summary>
[Template(DefineResource.PATH_PREFAB_UI_QUEST + "UI_Button_QuestList")]
public sealed class UIButtonQuestListController : UIWindowController
{
    /// <summary>
    /// Common start of the paths below; all parts but the event button lie under this button in the
    /// prefab.
    /// </summary>
    private const string List = "/Button_Controller/Button_List";

    /// <summary>
    /// Tints the base of quests with limited time; others are set back to white, so a refilled row
    /// does not keep the tint.
    /// </summary>
    private static readonly Colour limited = new(0.82f, 1, 0);

    [Child(List)] private readonly UIButtonController mButtonControllerList = null!;
    [Child(List + "/Sprite_Base")] private readonly Image mImageSpriteBase = null!;
    [Child(List + "/Mask_Character/Icon_Character")] private readonly Image mImageCharacter = null!;
    [Child(List + "/Text_Name")] private readonly Text mTextCharacterName = null!;
    [Child(List + "/Sprite_Stamp")] private readonly SceneObject mImageStamp = null!;
    [Child(List + "/Sprite_Check")] private readonly SceneObject mImageCheck = null!;
    [Child(List + "/Icon_QuestCategory")] private readonly Image mImageCategory = null!;
    [Child(List + "/Text_QuestTitle")] private readonly Text mTextTitle = null!;
    [Child("/Button_Controller/Button_Event")] private readonly UIButtonController mButtonControllerEvent = null!;

    public void SetQuest(int quest_id)
    {
        var quest = CQuestData.GetData(quest_id);
        var status = PlayerManager.GetPlayerDataManager()!.GetQuestParamById(quest_id).mStatus;
        var atlases = UIManager.AtlasManager;
        mImageCharacter.Show(atlases.GetCharacterIcon(quest.mOffererID), atlases.GetCharacterIconMaterial());
        mTextCharacterName.Value = UIManager.ConvertTagText(Names.Character(quest.mOffererID)) ?? "";
        mImageSpriteBase.Colour = quest.mIsLimitedTime ? limited : Colour.White;
        // Stamp and check exclude each other, as each stands for one status; in other statuses
        // both are hidden.
        mImageStamp.IsActive = status == QUEST_STATUS.QUEST_COMPLETE;
        mImageCheck.IsActive = status == QUEST_STATUS.QUEST_ACHIEVED;
        // A negative category is raised to 0, so -1 shows the icon of category 0.
        mImageCategory.Show(atlases.GetQuestTypeIcon(Math.Max(quest.mCategoryID, 0)));
        mTextTitle.Value = QuestTexts.Title(quest_id);
        // A negative event id means that the quest has no events to list, so the button is
        // disabled.
        mButtonControllerEvent.SetInteractable(quest.mEventId >= 0);
    }

    public void SetListButtonListener(Action action) => mButtonControllerList.SetListenerOnClick(action);

    public void SetEventButtonListener(Action action) => mButtonControllerEvent.SetListenerOnClick(action);
}

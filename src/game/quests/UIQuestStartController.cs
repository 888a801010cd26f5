/*
 * Fills the banner for a newly accepted quest with the offerer's icon, the title and the
 * category's icon.
 */
namespace Quorel;

/// <summary>Shown when the player has taken on a quest of a villager.</summary>
[Template(Template)]
public sealed class UIQuestStartController : UIQuestBannerController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_QUEST + "UI_Quest_Start";

    [Child("Icon_Character")] private readonly Image mImageCharacter = null!;
    [Child("QuestTitle/Text_QuestTitle")] private readonly Text mTextQuestTitle = null!;
    [Child("QuestTitle/Icon_QuestCategory")] private readonly Image mImageQuestCategory = null!;

    /// <summary>
    /// All three come from the quest's id alone, through its row in CQuestData and its title text,
    /// so the player's progress plays no part. A further call replaces the quest that is shown.
    /// </summary>
    public void SetQuest(int quest_id)
    {
        var quest = CQuestData.GetData(quest_id);
        mImageCharacter.Show(UIManager.AtlasManager.GetCharacterIcon(quest.mOffererID), UIManager.AtlasManager.GetCharacterIconMaterial());
        mTextQuestTitle.Value = QuestTexts.Title(quest_id);
        mImageQuestCategory.Show(UIManager.AtlasManager.GetQuestTypeIcon(quest.mCategoryID));
    }
}

namespace Quorel;

/// <summary>The title of a quest of the story, with a picture of who offers it. It stays until it is touched.</summary>
[Template(Template)]
public sealed class UIQuestTitleController : UIQuestBannerController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_QUEST + "UI_Quest_Title";

    private const string Out = "UI_Quest_Title_Controller_Out";

    [Child("Sprite_Chara")] private readonly Image mImageCharacter = null!;
    [Child("Title/Text_Quest_Title")] private readonly Text mTextQuestTitle = null!;

    public void SetQuest(int quest_id)
    {
        int offerer = CQuestData.GetData(quest_id).mOffererID;
        mImageCharacter.ShowMasked(UIManager.GetSpriteCharacterImage(offerer), UIManager.GetTextureAlphaCharacterImage(offerer));
        mTextQuestTitle.Value = QuestTexts.Title(quest_id);
    }

    protected override void OnStep()
    {
        // Touches don't shorten the way out.
        if (Animator.StateName == Out && Animator.NormalisedTime < 1) return;
        base.OnStep();
    }

    protected override void GoOn()
    {
        if (Animator.StateName == Out)
        {
            End();
        }
        else if (Animator.Speed > 0)
        {
            Animator.Play(Animator.StateName, 0, 1);
            Animator.Speed = 0;
        }
        else if (InputManager.IsClick(0))
        {
            Animator.Speed = 1;
            Animator.Play(Out);
        }
    }
}

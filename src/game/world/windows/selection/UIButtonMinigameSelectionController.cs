using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A minigame among the stages: its title, and the last day on which it can be played.</summary>
[Template(Template)]
[Child("Period/Text_Title", Text = ID_UI_TEXT_0602001)]
public sealed class UIButtonMinigameSelectionController : UIStageButtonController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_Button_MinigameSelection_01";

    [Child("Title/Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Period/Text_Period")] private readonly Text mTextPeriod = null!;

    public void SetInfomation(int minigame_id)
    {
        mTextTitle.Value = MinigameTexts.Title(minigame_id);
        mTextPeriod.Value = MinigameTexts.LastDay(minigame_id) + UIManager.GetCommonUIText(ID_UI_TEXT_0602022);
    }
}

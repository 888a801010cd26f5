namespace Quorel;

/// <summary>Shown when a quest is done, before its rewards.</summary>
[Template(Template)]
public sealed class UIQuestClearController : UIQuestBannerController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_QUEST + "UI_Quest_Clear";

    public override void Begin()
    {
        base.Begin();
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_QUEST_CLEAR);
    }
}

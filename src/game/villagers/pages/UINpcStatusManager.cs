using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with a page about each villager of a list.</summary>
[Window(UI_CALL_DEFINITION.NPC_STATUS, PATH_PREFAB_UI_PLAYER + "UI_Villager_Status", Name = "UI_Npc_Status",
    Needs = [UINpcStatusController.Template], Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE)]
public sealed class UINpcStatusManager : UIWindowManager<UINpcStatusBaseController>
{
    public UINpcStatusBaseController GetUINpcStatusBaseController() => Controller;

    /// <summary>To be called before a page is chosen.</summary>
    public void SetNpcList(List<int> list_character_id) => Controller.SetListCharacterId(list_character_id);

    public void SetTableViewByCharacterId(int character_id) => Controller.SetTableViewByCharacterId(character_id);

    /// <summary>Shows somebody among those who could come along to a stage; there is no closer look from there.</summary>
    public void SetWorldSelectionParty(int character_id) => Controller.SetWorldSelectionParty(character_id);

    public void SetScrollEnable(bool b) => Controller.SetScrollEnable(b);
}

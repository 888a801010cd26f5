/*
 * Binds the PLAYER_STATUS window, in frame 2, to its prefab and hands its controller to whoever
 * opens it.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The page that tells the player's values.</summary>
[Window(UI_CALL_DEFINITION.PLAYER_STATUS, DefineResource.PATH_PREFAB_UI_PLAYER + "UI_PlayerStatus", Frame = 2)]
public sealed class UIPlayerStatusManager : UIWindowManager<UIPlayerStatusController>
{
    public UIPlayerStatusController GetPlayerStatusController() => Controller;
}

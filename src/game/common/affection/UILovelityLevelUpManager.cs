using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The popup for a new level of a friendship. The first time, friendship is explained after it.</summary>
[Window(UI_CALL_DEFINITION.LOVE_LEVEL_UP, DefineResource.PATH_PREFAB_UI_COMMON + "UI_LoveLevelUp", Stays = true)]
public sealed class UILovelityLevelUpManager : UIWindowManager<UILovelityLevelUpController>
{
    /// <summary>Whether that explanation is being read; what follows the popup waits for its end.</summary>
    public static bool IsExplained => !UIManager.IsClosed(UI_CALL_DEFINITION.DIALOG_WINDOW_02);

    /// <summary>Closes the popup at the player's touch.</summary>
    /// <returns>Whether everything has been read, the explanation, too.</returns>
    public static bool CloseWhenRead(UILovelityLevelUpController? popup)
    {
        if (!UIManager.IsClosed(UI_CALL_DEFINITION.LOVE_LEVEL_UP))
        {
            if (popup.Exists() && !popup.IsDismissed()) return false;
            UIManager.Close(UI_CALL_DEFINITION.LOVE_LEVEL_UP);
        }
        return !IsExplained;
    }

    public UILovelityLevelUpController GetLevelUpController() => Controller;

    public override void Close()
    {
        bool wasOpen = !IsClosed();
        base.Close();
        if (wasOpen) TutorialManager.ExplainOnce(TUTORIAL_VILLAGER_LOVELITY_01);
    }
}

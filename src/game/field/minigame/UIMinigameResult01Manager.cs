/*
 * Gives callers the controller of the result window and, on loading, also loads the picture of the
 * dice game's character, which that controller shows in its Initialize.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with the score of the dice game.</summary>
[Window(UI_CALL_DEFINITION.MINIGAME_RESULT_01, PATH_PREFAB_UI_FIELD + "UI_Field_Result_Minigame_01")]
public sealed class UIMinigameResult01Manager : FieldResultWindowManager<UIMinigameResult01Controller>
{
    public UIMinigameResult01Controller GetFieldResult01Controller() => Controller;

    public override void Load()
    {
        base.Load();
        UIManager.LoadSpriteCharacterImage(UIMinigameResult01Controller.Player);
    }
}

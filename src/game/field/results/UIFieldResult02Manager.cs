using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with who has grown on a cleared stage.</summary>
[Window(UI_CALL_DEFINITION.FIELD_RESULT_02, PATH_PREFAB_UI_FIELD + "UI_Field_Result_02",
    Needs = [UIFieldResultSpiritController.LevelUpTemplate])]
public sealed class UIFieldResult02Manager : FieldResultWindowManager<UIFieldResult02Controller>
{
    public UIFieldResult02Controller GetFieldResult02Controller() => Controller;
}

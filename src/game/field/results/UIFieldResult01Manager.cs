using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The window with what a cleared stage has earned.</summary>
[Window(UI_CALL_DEFINITION.FIELD_RESULT_01, PATH_PREFAB_UI_FIELD + "UI_Field_Result_01",
    Needs = [UIFieldResultSmokeController.Template])]
public sealed class UIFieldResult01Manager : FieldResultWindowManager<UIFieldResult01Controller>
{
    public UIFieldResult01Controller GetFieldResult01Controller() => Controller;
}

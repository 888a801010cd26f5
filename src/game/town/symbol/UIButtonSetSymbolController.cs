namespace Quorel;

/// <summary>The button in the park that leads to the choice of the town's symbol.</summary>
[Template(DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Set_Symbol")]
[Child("Button/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0508012)]
public sealed class UIButtonSetSymbolController : UISlidingButtonController;

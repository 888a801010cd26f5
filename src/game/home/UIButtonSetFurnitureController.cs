namespace Quorel;

/// <summary>The button that lets the player change the room.</summary>
[Template(Path)]
[Child("Button/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0508001)]
public sealed class UIButtonSetFurnitureController : UISlidingButtonController
{
    public const string Path = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Button_Set_Furniture";
}

using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The festive ground behind all results of a stage, with the hint that a touch leads on.</summary>
[Template(Template)]
[Child("Title/Text_Result", Text = UI_TEXT_FIELD_RESULT_TITLE)]
[Child("Touch/Text_Touch", Text = UI_TEXT_FIELD_RESULT_NEXT)]
public sealed class UIFieldResultGroundController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_FIELD + "UI_Field_Result_BG";

    [Child("Touch")] private readonly SceneObject touch = null!;

    public void ShowTouch(bool isShown) => touch.IsActive = isShown;
}

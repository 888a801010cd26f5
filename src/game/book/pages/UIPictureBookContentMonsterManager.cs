namespace Quorel;

/// <summary>The window of the pages about monsters.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_MONSTER, Template,
    Needs = [UIPictureBookContentMonsterController.Appearance])]
public sealed class UIPictureBookContentMonsterManager : UIPictureBookContentManager<UIPictureBookContentMonsterController>;

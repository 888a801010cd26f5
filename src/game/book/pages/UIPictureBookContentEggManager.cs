namespace Quorel;

/// <summary>The window of the pages about eggs.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_EGG, Template)]
public sealed class UIPictureBookContentEggManager : UIPictureBookContentManager<UIPictureBookContentEggController>;

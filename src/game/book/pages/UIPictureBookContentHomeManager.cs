namespace Quorel;

/// <summary>The window of the pages about houses.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_HOME, Template)]
public sealed class UIPictureBookContentHomeManager : UIPictureBookContentManager<UIPictureBookContentHomeController>;

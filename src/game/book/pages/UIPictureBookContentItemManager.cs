namespace Quorel;

/// <summary>The window of the pages about items.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_ITEM, Template)]
public sealed class UIPictureBookContentItemManager : UIPictureBookContentManager<UIPictureBookContentItemController>;

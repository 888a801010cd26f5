namespace Quorel;

/// <summary>The window of the pages about furniture.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_FURNITURE, Template)]
public sealed class UIPictureBookContentFurnitureManager : UIPictureBookContentManager<UIPictureBookContentFurnitureController>;

namespace Quorel;

/// <summary>The window of the pages about spirits.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_SPIRIT, Template)]
public sealed class UIPictureBookContentSpiritManager : UIPictureBookContentManager<UIPictureBookContentSpiritController>;

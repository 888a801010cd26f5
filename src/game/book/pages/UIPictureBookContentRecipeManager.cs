namespace Quorel;

/// <summary>The window of the pages about recipes.</summary>
[Window(DefineUI.UI_CALL_DEFINITION.PICTURE_BOOK_CONTENT_RECIPE, Template)]
public sealed class UIPictureBookContentRecipeManager : UIPictureBookContentManager<UIPictureBookContentRecipeController>;

/*
 * Binds the catalogue's controller to its window number and prefab, while the base class supplies
 * the shared cover and shows it with the page.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The list of one book's entries.</summary>
[Window(UI_CALL_DEFINITION.PICTURE_BOOK_CATALOG, PATH_PREFAB_UI_PICTURE_BOOK + "UI_PictureBook_Catalog")]
public sealed class UIPictureBookCatalogManager : UIPictureBookWindowManager<UIPictureBookCatalogController>
{
    public UIPictureBookCatalogController GetPictureBookCatalogController() => Controller;
}

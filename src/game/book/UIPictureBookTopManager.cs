/*
 * Binds the controller of the first page to its window number and prefab, and hands that
 * controller to the code that opens the window.
 */
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>The first page of the picture book.</summary>
[Window(UI_CALL_DEFINITION.PICTURE_BOOK_TOP, PATH_PREFAB_UI_PICTURE_BOOK + "UI_PictureBook_Top", Frame = 3, Background = true)]
public sealed class UIPictureBookTopManager : UIWindowManager<UIPictureBookTopController>
{
    public UIPictureBookTopController GetPictureBookTopController() => Controller;
}

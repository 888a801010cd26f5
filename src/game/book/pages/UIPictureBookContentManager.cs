namespace Quorel;

/// <summary>The window of an entry's page. The seven books share its object.</summary>
public abstract class UIPictureBookContentManager<TPage> : UIPictureBookWindowManager<TPage>, IPictureBookContentManager
    where TPage : UIPictureBookContentControllerBase, new()
{
    protected const string Template = DefineResource.PATH_PREFAB_UI_PICTURE_BOOK + "UI_PictureBook_Content";

    public UIPictureBookContentControllerBase Page => Controller;
}

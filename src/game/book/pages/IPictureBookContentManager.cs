namespace Quorel;

/// <summary>The window of an entry's page, whichever book it belongs to.</summary>
public interface IPictureBookContentManager
{
    UIPictureBookCoverController Cover { get; }

    UIPictureBookContentControllerBase Page { get; }
}

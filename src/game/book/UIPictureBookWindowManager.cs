namespace Quorel;

/// <summary>What is written into the open book: it shows the book itself, which all its windows share, behind its own pages.</summary>
public abstract class UIPictureBookWindowManager<TController> : UIWindowManager<TController>
    where TController : UIWindowController, new()
{
    public UIPictureBookCoverController Cover { get; private set; } = null!;

    public override void Load()
    {
        base.Load();
        UIManager.RequestTemplate(UIPictureBookCoverController.Template, stays: false);
    }

    public override void Initialize()
    {
        if (!Cover.Exists())
            Cover = UIManager.Place<UIPictureBookCoverController>(UIPictureBookCoverController.Template, "UI_PictureBook_Cover");
        base.Initialize();
    }

    protected override void Show(bool isShown)
    {
        if (Cover.Exists()) Show(Cover, isShown);
        base.Show(isShown);
    }
}

using System.Reflection;

namespace Quorel;

/// <summary>
/// Loads, shows and hides a window as its <see cref="WindowAttribute"/> tells. The window's object is made by the first
/// opening and made anew when its canvas went with a scene. A window's own manager adds only what makes it different.
/// </summary>
public abstract class UIWindowManager<TController> : UIClassBase where TController : UIWindowController, new()
{
    private readonly WindowAttribute look;
    private bool mIsClosed = true;

    protected UIWindowManager() =>
        look = GetType().GetCustomAttribute<WindowAttribute>() ?? throw new InvalidOperationException($"{GetType().Name} has no [Window].");

    /// <summary>The window's object; there is one from a scene's first opening on.</summary>
    public SceneObject Window => Controller.Object;

    /// <summary>The window's controller; there is one from a scene's first opening on.</summary>
    protected TController Controller { get; private set; } = null!;

    /// <summary>The shared frame with the return button; only for windows that have one, from a scene's first opening on.</summary>
    public UIWindowMenuController GetWindowMenuController() => Frame!;

    /// <summary>The shared message panel; only for windows that have one, from a scene's first opening on.</summary>
    public UIMessageSystemController GetMessageSystemController() => Message!;

    protected UIWindowMenuController? Frame { get; private set; }

    protected SceneObject? Background { get; private set; }

    protected UIMessageSystemController? Message { get; private set; }

    public override void Load()
    {
        if (look.Background) UIManager.RequestTemplate(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_BG", stays: true);
        if (look.Frame > 0) UIManager.RequestTemplate(UIManager.FrameTemplate(look.Frame), stays: true);
        if (look.Message) UIManager.RequestTemplate(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_System", stays: true);
        UIManager.RequestTemplate(look.Template, look.Stays);
        foreach (string template in look.Needs) UIManager.RequestTemplate(template, look.Stays);
    }

    public override void Open()
    {
        mIsClosed = false;
        Initialize();
        Show(true);
        if (look.Sound != 0) SoundManager.PlaySE(look.Sound);
    }

    public override void Close()
    {
        mIsClosed = true;
        Show(false);
    }

    public override bool IsClosed() => mIsClosed;

    public override void ForgetDestroyed()
    {
        if (!Controller.Exists()) Controller = null!;
        // Every opening finds them anew.
        (Frame, Background, Message) = (null, null, null);
    }

    /// <summary>Finds or makes everything that the window shows; every opening begins with it.</summary>
    public virtual void Initialize()
    {
        if (look.Background) Background = UIManager.GetWindowBG();
        if (look.Frame > 0) Frame = UIManager.GetWindowMenu(look.Frame, look.FramePanel).Get<UIWindowMenuController>();
        if (look.Message) Message = UIManager.GetMessageSystem().Get<UIMessageSystemController>();
        if (!Controller.Exists()) Controller = UIManager.Place<TController>(look.Template, look.Name, look.Panel);
    }

    /// <summary>
    /// Shows a part in front of all others on its mask panel, or hides it. Its controller wakes when everything below it is seen.
    /// </summary>
    protected static void Show(UIWindowController part, bool isShown)
    {
        if (isShown) part.Object.MoveToFront();
        part.Object.IsActive = isShown;
        part.Enabled = isShown;
    }

    /// <summary>Shows or hides the window with its frame, background and message panel.</summary>
    protected virtual void Show(bool isShown)
    {
        if (Background.Exists())
        {
            if (isShown) Background.MoveToFront();
            Background.IsActive = isShown;
        }
        if (Frame.Exists()) Show(Frame, isShown);
        if (Controller.Exists()) Show(Controller, isShown);
        if (Message.Exists()) Show(Message, isShown);
    }
}

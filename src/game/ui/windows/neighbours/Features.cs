using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel.Borrowed;

/// <summary>
/// A feature that its own area will bring. Until then the player finds a note where it ought to open, and stays where they are.
/// </summary>
public abstract class MissingFeature(CCommonUiText.COMMON_UI_TEXT name)
{
    private Action? closed;

    public void SetFuncClosed(Action? action) => closed = action;

    public void SetClosedFunc(Action? action) => closed = action;

    public void Initialize() { }

    public void Update() { }

    public void UpdateGame() { }

    protected void Knock() => ClosedDoor.Show(UIManager.GetCommonUIText(name), () => closed?.Invoke());
}

public sealed class NpcMenuManager() : MissingFeature(UI_TEXT_VILLAGERS)
{
    public void OpenVillagerList() => Knock();
}

public sealed class FriendManager() : MissingFeature(UI_TEXT_FRIEND)
{
    public void OpenMenuByMenuBar() => Knock();
}

public sealed class PlayerPhotoWindowManager() : MissingFeature(UI_TEXT_PHOTO_BUTTON)
{
    public void Open(bool render_effect_camera, bool render_ui_camera) => Knock();
}

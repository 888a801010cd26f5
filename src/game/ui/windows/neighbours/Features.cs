namespace Quorel.Borrowed;

/// <summary>
/// A feature that its own area will bring. Where it ought to open it closes at once, so that the bars lead back to the game.
/// </summary>
public abstract class MissingFeature
{
    private Action? closed;

    public void SetFuncClosed(Action? action) => closed = action;

    public void SetClosedFunc(Action? action) => closed = action;

    public void Initialize() { }

    public void Update() { }

    public void UpdateGame() { }

    protected void Leave() => closed?.Invoke();
}

public sealed class TownMapManager : MissingFeature
{
    public delegate void DecideDelegate(
        DefineScene.SCENE scene, int town_id, int villager_anchor_id, DefineSanctuary.SANCTUARY_DISTRICT sunctuary);

    public delegate void ClosedDelegate();

    public void Initialize(ClosedDelegate closed_func, DecideDelegate decide_func) => SetFuncClosed(closed_func.Invoke);

    public void OpenTownMap() => Leave();
}

public sealed class ItemShopWindowManager : MissingFeature
{
    public delegate void ClosedDelegate();

    public void Initialize(ClosedDelegate closed_func) => SetFuncClosed(closed_func.Invoke);

    public void SetItemHave(bool is_open) => Leave();
}

public sealed class QuestListManager : MissingFeature
{
    public void OpenQuestList() => Leave();

    public void SetRePlayParam(int quest_id) { }
}

public sealed class SpiritMenuManager : MissingFeature
{
    public void SetTutorialMode() { }

    public void SetStateTop() => Leave();
}

public sealed class NpcMenuManager : MissingFeature
{
    public void OpenVillagerList() => Leave();
}

public sealed class PictureBookTopManager : MissingFeature
{
    public void SetStateTop() => Leave();

    public void SetStateSpirit() { }
}

public sealed class FriendManager : MissingFeature
{
    public void OpenMenuByMenuBar() => Leave();
}

public sealed class PlayerPhotoWindowManager : MissingFeature
{
    private bool isOpen;

    public void Open(bool render_effect_camera, bool render_ui_camera) => isOpen = true;

    public new void Update()
    {
        if (!isOpen) return;
        isOpen = false;
        Leave();
    }
}

public sealed class TutorialManager
{
    /// <summary>Shows nothing, so the tutorial stays to be seen.</summary>
    public void Open(CTutorialData.TUTORIAL_TYPE tutorial_type, Action? func_close, bool is_able_to_close) { }
}

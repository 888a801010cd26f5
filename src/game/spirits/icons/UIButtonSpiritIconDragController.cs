/*
 * Keeps the spirit of one icon and acts on the callbacks of the drag base: waiting empties the
 * drag manager, picking up hands it the spirit, a touch opens the status window with the spirit
 * and its list.
 */
namespace Quorel;

/// <summary>Lets the finger take a spirit's icon along, and tells the window's drag manager which spirit it is.</summary>
public sealed class UIButtonSpiritIconDragController : UIDragControllerBase
{
    private UIButtonSpiritIconDragManager? mDragManager;
    private PlayerSpiritParameter mSpiritParam;
    private List<PlayerSpiritParameter>? mListSpiritParam;

    public override void Initialize()
    {
        base.Initialize();
        // The lambdas read the fields when they run, so manager and spirit may be set later;
        // without a manager they do nothing.
        mFuncWait = () => mDragManager?.Initialize();
        mFuncPicked = () => mDragManager?.SetSpiritParam(mSpiritParam);
        mFuncTouch = OpenStatus;
    }

    public void SetDragManager(UIButtonSpiritIconDragManager drag_manager) => mDragManager = drag_manager;

    public void SetSpiritParam(PlayerSpiritParameter spirit_param) => mSpiritParam = spirit_param;

    public void SetListSpiritParam(List<PlayerSpiritParameter>? list_spirit_param) => mListSpiritParam = list_spirit_param;

    public void OpenStatus()
    {
        if (UIManager.Open<UISpiritStatusManager>() is not { } window) return;
        window.GetSpiritStatusController().SetStateNormal();
        window.GetSpiritStatusController().SetSpiritParam(mSpiritParam, mListSpiritParam);
    }
}

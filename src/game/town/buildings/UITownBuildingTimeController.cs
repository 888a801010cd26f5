namespace Quorel;

/// <summary>
/// The label over a building in work: the time that is left, and a button to use something that shortens it. It shows itself
/// for a while after it was made and whenever the site is tapped.
/// </summary>
public sealed class UITownBuildingTimeController : Component
{
    /// <summary>Seconds after which the label begins to leave, and after which its button stops to answer.</summary>
    private const float LeavingTime = 2, GoneTime = 3;

    private readonly WorksClock mClock = new();
    private UIAnimator? mAnimator;
    private Text? mTextTime;
    private UIButtonController mButtonController = null!;
    private SceneObject mTransformTarget = null!;
    private float mTimeCounter;
    private float mOffsetY;

    /// <param name="target">What it floats over.</param>
    /// <param name="anchor_id">Where the work is.</param>
    public void Initialize(SceneObject target, int anchor_id)
    {
        mTransformTarget = target;
        mClock.Follow(anchor_id);
        mTimeCounter = mOffsetY = 0;
        mAnimator = Object.Get<UIAnimator>("Controller");
        mTextTime = Object.Get<Text>("Controller/Text_Time");
        mButtonController = (Object.Find("Controller/Button_ShortcutTime") ?? Object).GetOrAdd<UIButtonController>();
        mButtonController.Initialize();
    }

    public void SetButtonFunc(Action action) => mButtonController.AddListenerOnClick(action);

    /// <summary>Shows the label again.</summary>
    public void SetDisplay()
    {
        mButtonController.SetInteractable(PlayerManager.GetPlayerDataManager()!.CountShorteners() >= 1);
        mAnimator?.Play("UI_Farm_HarvestTime_Controller_Normal");
        mTimeCounter = 0;
    }

    /// <summary>Units above the target.</summary>
    public void SetOffsetY(float offset) => mOffsetY = offset;

    protected override void OnLateStep()
    {
        if (mClock.Step() && mTextTime is not null) mTextTime.Value = Figures.Time(mClock.Left);
        if (!mTransformTarget.Exists()) return;
        Object.LocalPosition = Camera.Main.WorldToCanvasPoint(mTransformTarget.Position + new Vector3(0, mOffsetY, 0));

        mTimeCounter += Clock.FrameTime;
        if (mTimeCounter > GoneTime)
        {
            mTimeCounter = 0;
            mButtonController.SetInteractable(false);
            return;
        }
        if (mTimeCounter > LeavingTime) mAnimator?.Play("UI_Farm_HarvestTime_Controller_Out");
    }
}

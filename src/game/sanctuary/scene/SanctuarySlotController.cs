using static Quorel.SanctuaryPlot;

namespace Quorel;

/// <summary>
/// A flower, a hill or a rock in which something grows. It shows the state that is stored, counts down, and notices when
/// the time is over. What may be planted and what comes of it is its district's affair.
/// </summary>
public sealed class SanctuarySlotController : Component
{
    internal const string TimeTemplate = DefineResource.PATH_PREFAB_UI_MYTOWN + "UI_Farm_GrowthTime";
    internal const string IconTemplate = DefineResource.PATH_PREFAB_UI_SPIRIT + "UI_Spirit_RecipeIcon";

    /// <summary>The blank belongs to its name.</summary>
    internal const string FlowerGrowth = DefineResource.PATH_EFFECT + "eff_060_00120_000 ";

    /// <summary>Seconds after which the label begins to leave, and after which it is gone.</summary>
    private const float LeavingTime = 2, GoneTime = 3;

    /// <summary>Where the label and the recipe's icon float.</summary>
    private static readonly Vector3 timeOffset = new(0, 0.55f, 0), iconOffset = new(0, 1.5f, 0);

    /// <summary>The keys of a flower's light have so many frames for each of its clips, in this order.</summary>
    private const int LightFrames = 200;
    private static readonly string[] lightClips = ["empty", "growing", "opens", "ripe"];

    private SanctuaryPlace mPlace = null!;
    private KsAlphaAnimation? mLight;
    private ClipPlayer mAnimation = null!;
    private SceneObject? mFruit, mEffect, mRecipeIcon;
    private SceneObject mTimeObject = null!;
    private UIAnimator mTimeAnimator = null!;
    private Text mTextTimeCount = null!;
    private UIButtonController mButtonControllerShortcutTime = null!;
    private Vector3 mPositionComplete;
    private float mTimeCount;
    private long mShownSeconds = -1;

    /// <summary>Whether the server has told the time since the player came: until then, nothing ripens.</summary>
    private bool isTimeKnown;

    public int Index { get; private set; }

    /// <summary>Whether time passes here; tutorials hold it still.</summary>
    public bool IsUpdate { get; set; } = true;

    internal SanctuaryPlot Plot
    {
        get => Read(mPlace.District, Index);
        set => value.Write(mPlace.District, Index);
    }

    internal GROWTH State => Plot.State;

    /// <summary>Whether there is nothing left to wait for, also in the moment before that is seen.</summary>
    internal bool IsTimeOver => State == GROWTH.COMPLETE || SecondsLeft() <= 0;

    /// <summary>What to press to shorten the time; it floats over the plot for a while after a touch.</summary>
    internal SceneObject ShortcutButton => mButtonControllerShortcutTime.Object;

    /// <summary>Whether what has just grown has come out of the ground.</summary>
    internal bool IsRipeShown => mAnimation.Plays("ripe");

    /// <param name="isTutorial">The plot is emptied, and time stands still.</param>
    /// <param name="isEvent">Nothing floats or shines there.</param>
    internal void Initialize(SanctuaryPlace place, int index, bool isTutorial, bool isEvent)
    {
        mPlace = place;
        Index = index;
        mAnimation = Object.Get<ClipPlayer>()!;
        mLight = Object.GetBelow<KsAlphaAnimation>();
        mFruit = Object.Find("Fruit");
        mPositionComplete = mFruit?.LocalPosition ?? default;
        MakeLabel();
        if (place.Garden is null) MakeIcon();
        if (isTutorial)
        {
            Plot = Plot.Emptied();
            IsUpdate = false;
        }
        UpdateRender(isEvent);
    }

    /// <summary>The server has told the time. What has ripened meanwhile is ripe at once, so that the keeper can speak of it.</summary>
    public void HearTime()
    {
        isTimeKnown = true;
        if (IsUpdate && State == GROWTH.GROWING) CountDown();
    }

    /// <summary>Shows the time that is left, and the button that shortens it, for a while.</summary>
    public void SetTimeObjectActive(bool b)
    {
        mTimeObject.IsActive = b;
        if (!b) return;
        mTimeAnimator.Play("UI_Farm_HarvestTime_Controller_Normal", 0, 0);
        mTimeCount = 0;
    }

    public void SetFuncButtonShortcutTime(Action action) => mButtonControllerShortcutTime.SetListenerOnClick(action);

    /// <summary>The button answers only while the player has something that shortens the time.</summary>
    public void SetButtonShortcutTimeInteractable(bool b) =>
        mButtonControllerShortcutTime.SetInteractable(b && PlayerManager.GetPlayerDataManager()!.CountShorteners() >= 1);

    /// <summary>Shows the recipe that was planted.</summary>
    public void SetIconImage(int recipe_id)
    {
        if (mRecipeIcon?.Get<Image>("Controller/Icon_Recipe") is not { } icon) return;
        icon.Show(UIManager.AtlasManager.GetRecipeIcon(recipe_id), UIManager.AtlasManager.GetRecipeIconMaterial());
        mRecipeIcon.IsActive = true;
    }

    /// <summary>Shows that something has just been planted.</summary>
    public void StartGrowing()
    {
        Show("growing", GrowthEffect());
        SetTimeObjectActive(true);
        ShowTime(SecondsLeft());
    }

    /// <summary>Stores that it has grown, and lets it come out.</summary>
    public void SetStateComplete()
    {
        Plot = Plot with { State = GROWTH.COMPLETE };
        Show("opens", RipeEffect());
        HideLabels();
        if (mPlace.Garden is { } garden) SoundManager.PlaySE(garden.SoundRipe);
    }

    /// <summary>Shows the plot after its fruit has gone.</summary>
    public void SetEmpty()
    {
        if (mPlace.Garden is { } garden) EffectManager.Play(garden.Got).Under(Object);
        ResetCompletePosition();
        Show("empty", EmptyEffect());
        HideLabels();
    }

    /// <summary>Lets the fruit go up with the finger.</summary>
    public void UpdatePositionTouch()
    {
        if (mFruit is null || Camera.Main is not { } camera) return;
        float distance = Vector3.Distance(camera.Object.Position, Object.Position);
        float viewHeight = 2 * distance * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        float way = InputManager.GetMoveDiff(0).Y / ScreenManager.GetHeight() * viewHeight;
        mFruit.LocalPosition = mPositionComplete + new Vector3(0, Math.Max(0, way), 0);
    }

    /// <summary>Lets the fruit slip back.</summary>
    public void ResetCompletePosition()
    {
        if (mFruit is not null) mFruit.LocalPosition = mPositionComplete;
    }

    protected override void OnLateStep()
    {
        if (!mAnimation.IsPlaying) mAnimation.Play("ripe");
        KeepLightWithClip();
        if (State != GROWTH.GROWING) return;
        // The shrine's lesson points at the label, so there it stays while time stands still.
        if (IsUpdate || mPlace.Garden is not null) FadeLabel();
        if (IsUpdate && isTimeKnown) CountDown();
    }

    private void CountDown()
    {
        long left = SecondsLeft();
        if (left >= 0) ShowTime(left);
        else SetStateComplete();
    }

    private void KeepLightWithClip()
    {
        if (mLight is null || mAnimation.Current is not { } clip) return;
        mLight.SetFrame(Array.IndexOf(lightClips, clip.Name) * LightFrames + (int)(clip.Time % clip.Length * 30));
    }

    private void FadeLabel()
    {
        if (!mTimeObject.IsActive) return;
        mTimeCount += Clock.FrameTime;
        if (mTimeCount > GoneTime) mTimeObject.IsActive = false;
        else if (mTimeCount > LeavingTime) mTimeAnimator.Play("UI_Farm_HarvestTime_Controller_Out");
    }

    private long SecondsLeft() => Plot.TimeEnd - ServerInfoManager.Instance.present_utime;

    private void ShowTime(long seconds)
    {
        seconds = Math.Max(0, seconds);
        if (seconds == mShownSeconds) return;
        mShownSeconds = seconds;
        mTextTimeCount.Value = Figures.Time(seconds);
    }

    private void UpdateRender(bool isEvent)
    {
        HideLabels();
        // In an event a flower is seen as it is, but a hill or a rock is bare.
        var state = isEvent && mPlace.Garden is not null ? GROWTH.EMPTY : State;
        Object.Find("Sealed")?.IsActive = state == GROWTH.SEALED;
        switch (state)
        {
            case GROWTH.SEALED or GROWTH.EMPTY:
                Show("empty", isEvent || state == GROWTH.SEALED ? null : EmptyEffect());
                break;
            case GROWTH.GROWING:
                Show("growing", isEvent ? null : GrowthEffect());
                if (isEvent) break;
                SetTimeObjectActive(true);
                if (mPlace.Garden is null) SetIconImage(Plot.Planted);
                break;
            case GROWTH.COMPLETE:
                Show("ripe", isEvent ? null : RipeEffect());
                break;
            default:
                SystemLog.OutputLogError(mPlace == SanctuaryPlace.Mine ? "鉱床の状態が不定です." : "畝の状態が不定です.");
                break;
        }
        if (isEvent) IsUpdate = false;
    }

    private SceneObject? EmptyEffect() => mPlace.Garden is { } garden ? EffectManager.Play(garden.Empty) : null;

    private SceneObject? GrowthEffect() =>
        mPlace.Garden is { } garden ? EffectManager.Play(garden.Growth) : EffectManager.Play(FlowerGrowth);

    private SceneObject? RipeEffect() => mPlace.Garden is { } garden ? EffectManager.Play(garden.Ripe) : null;

    private void Show(string clip, SceneObject? effect)
    {
        mAnimation.Stop();
        mAnimation.Play(clip);
        if (mEffect.Exists()) mEffect.Destroy();
        mEffect = effect;
        effect?.SetParent(Object);
        if (effect is not null) effect.LocalPosition = new(0, 0.3f, 0);
    }

    private void HideLabels()
    {
        mTimeObject.IsActive = false;
        if (mRecipeIcon is not null) mRecipeIcon.IsActive = false;
    }

    private void MakeLabel()
    {
        mTimeObject = UIManager.Make(TimeTemplate, $"HarvestTime_{Index:00}", UIManager.GetMaskPanel());
        mTimeObject.LocalPosition = Camera.Main.WorldToCanvasPoint(Object.Position + timeOffset);
        mTimeAnimator = mTimeObject.Get<UIAnimator>("Controller")!;
        mTextTimeCount = mTimeObject.Get<Text>("Controller/Text_Time")!;
        mButtonControllerShortcutTime = mTimeObject.Find("Controller/Button_ShortcutTime")!.GetOrAdd<UIButtonController>();
        mButtonControllerShortcutTime.Initialize();
        ShowTime(0);
    }

    private void MakeIcon()
    {
        mRecipeIcon = UIManager.Make(IconTemplate, $"RecipeIcon_{Index:00}", UIManager.GetMaskPanel());
        mRecipeIcon.LocalPosition = Camera.Main.WorldToCanvasPoint(Object.Position + iconOffset);
        mRecipeIcon.Find("Controller/Icon_Recipe")?.Add<PlayerPhotoCapturedObject>();
    }
}

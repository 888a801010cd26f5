using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.InputManager;

namespace Quorel;

/// <summary>
/// A drum that follows the finger round its middle. After a whole turn it runs by itself and its balls roll out, each in the
/// colour of what it means; the good ones are greeted. A touch hurries it.
/// </summary>
[Child("Explain/Button_Prize/Text_Button", Text = ID_UI_TEXT_0506004)]
[Child("Explain/Arrow/Text_Arrow", Text = ID_UI_TEXT_0506006)]
public sealed class UILotMachineController : UIWindowController
{
    private const int MostBalls = 10;

    /// <summary>Degrees by which the drum sinks back in a frame while nobody holds it.</summary>
    private const float BackTurn = 0.5f;

    /// <summary>Seconds from the start until the first ball, between balls, that a ball rolls, and that the last one is looked at.</summary>
    private const float FirstBall = 0.9f, NextBall = 0.8f, Roll = 0.5f, Rest = 1;

    [Child("Drum")] private readonly SceneObject mObjectLotMachineBody = null!;
    [Child("Spout")] private readonly SceneObject mSpout = null!;
    [Child("Tray/Ball_", Count = MostBalls)] private readonly SceneObject[] mLotBall = null!;
    [Child("Tray/Ball_", Count = MostBalls, Then = "/Face")] private readonly Image[] mBallFaces = null!;
    [Child("Explain")] private readonly SceneObject mExplain = null!;
    [Child("Explain/Button_Prize", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mPrizeConfirmButtonController = null!;
    [Child("Congratulations")] private readonly UIAnimator mCongratulations = null!;

    private readonly Vector2[] places = new Vector2[MostBalls];
    private IReadOnlyList<LotteryPrize> prizes = [];
    private float turned, running;
    private int rolled;
    private bool isTurning, isRunning, isSounding;

    /// <summary>Where the finger was round the drum in the frame before.</summary>
    private float? last;

    /// <summary>The colour of a kind of ball.</summary>
    public static Colour ColourOf(int ball_id) =>
        ResourceLoader.GetData(CLotteryBallData.GetData(ball_id).mUseMaterialPath) is Material paint
            ? paint.Colour : Colour.White;

    public override void Initialize()
    {
        base.Initialize();
        for (int i = 0; i < MostBalls; i++) places[i] = mLotBall[i].AddRect().AnchoredPosition;
    }

    public void SetFuncPrize(Action action) => mPrizeConfirmButtonController.SetListenerOnClick(action);

    /// <summary>Fills the drum; it stands still until it may be turned.</summary>
    public void SetPrizes(IReadOnlyList<LotteryPrize> list)
    {
        prizes = list;
        turned = running = rolled = 0;
        isTurning = isRunning = false;
        for (int i = 0; i < MostBalls; i++)
        {
            mLotBall[i].IsActive = false;
            if (i < list.Count) mBallFaces[i].Colour = ColourOf(CLotteryPrizeList.GetData(list[i].Grade).mBallID);
        }
        mExplain.IsActive = true;
        mCongratulations.Object.IsActive = false;
        ShowTurn();
    }

    /// <summary>Lets the player turn the drum, or keeps it still.</summary>
    public void SetTurning(bool b)
    {
        isTurning = b;
        Sound(false);
    }

    /// <summary>Whether all balls are out and have been looked at.</summary>
    public bool IsFinished() => isRunning && running >= TimeOf(prizes.Count - 1) + Roll + Rest;

    protected override void OnStep()
    {
        if (isRunning) Run();
        else if (isTurning) Turn();
    }

    protected override void OnDisabled() => Sound(false);

    private static float TimeOf(int ball) => FirstBall + ball * NextBall;

    private void Turn()
    {
        var touch = GetTouchInfo(0);
        float? now = touch.mState is TOUCH_STATE.PUSH or TOUCH_STATE.MOVE or TOUCH_STATE.STAY ? Angle(touch.mPosition) : null;
        // Clockwise is the right way round.
        float way = now is { } angle && last is { } before ? Angles.Difference(angle, before) : 0;
        last = now;
        turned = Math.Max(0, turned + (last is null ? -BackTurn : way));
        Sound(way > 0);
        if (turned > 360) Start();
        ShowTurn();
    }

    /// <summary>Where the finger is round the middle of the drum, in degrees.</summary>
    private float Angle(Vector2 finger)
    {
        var canvas = Object.GetAbove<Canvas>()!;
        var middle = canvas.Object.ToLocal(mObjectLotMachineBody.Position);
        var way = finger - canvas.CanvasToScreen(new(middle.X, middle.Y));
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    private void Start()
    {
        isRunning = true;
        mExplain.IsActive = false;
        Sound(false);
        SoundManager.PlaySE(COMMON_SE_FUKUBIKI_START);
    }

    private void Run()
    {
        // A touch leaves only the last ball to be waited for.
        if (IsClick(0) && rolled < prizes.Count) running = Math.Max(running, TimeOf(prizes.Count - 1));
        running += Clock.FrameTime;
        if (running < TimeOf(prizes.Count - 1)) turned += 12;
        for (int i = 0; i < prizes.Count && running >= TimeOf(i); i++)
        {
            if (i >= rolled) RollOut(i);
            Place(i, Math.Min((running - TimeOf(i)) / Roll, 1));
        }
        ShowTurn();
    }

    private void RollOut(int ball)
    {
        rolled = ball + 1;
        mLotBall[ball].IsActive = true;
        SoundManager.PlaySE(prizes[ball].Grade switch
        {
            0 => COMMON_SE_FUKUBIKI_BALL_03,
            1 => COMMON_SE_FUKUBIKI_BALL_02,
            _ => COMMON_SE_FUKUBIKI_BALL_01,
        });
        if (!prizes[ball].IsCelebrated) return;
        mCongratulations.Object.IsActive = true;
        mCongratulations.Play("In", 0, 0);
        UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LOTTERY, Object);
    }

    /// <summary>Puts a ball on its way from the spout to its place in the tray; it hops a little.</summary>
    private void Place(int ball, float part)
    {
        var rect = mLotBall[ball].AddRect();
        var from = Flat(mLotBall[ball].Parent!.ToLocal(mSpout.Position));
        rect.AnchoredPosition = Vector2.Lerp(from, places[ball], part) + new Vector2(0, MathF.Sin(part * MathF.PI) * 34);
        mLotBall[ball].LocalAngles = new(0, 0, (1 - part) * 300);
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    private void ShowTurn() => mObjectLotMachineBody.LocalAngles = new(0, 0, -turned);

    private void Sound(bool b)
    {
        if (isSounding == b) return;
        isSounding = b;
        if (b) SoundManager.PlaySE(COMMON_SE_FUKUBIKI_ROLL, is_loop: true);
        else SoundManager.StopSE(COMMON_SE_FUKUBIKI_ROLL);
    }
}

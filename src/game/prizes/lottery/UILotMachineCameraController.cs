using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>
/// The model of the lottery machine. The player turns its drum; then a clip lets the balls roll out, each in the colour of what
/// it means, and their sounds are played by the clip's frames. It does nothing unless it is asked in each frame.
/// </summary>
public sealed class UILotMachineCameraController : UIWindowController
{
    private const int MostBalls = 10;

    private static readonly Vector2 mCenterPos = new(Screen.Width / 2, Screen.Height / 2);

    private static readonly Drawing one = new("LotMachine_Controller_002", Rolls: [20], Balls: [55]),
        ten = new("LotMachine_Controller_003",
            Rolls: [10, 31, 55, 79, 103, 127, 148, 175, 200, 223], Balls: [25, 49, 74, 97, 121, 145, 169, 193, 218, 241]);

    [Child("LotMachine")] private readonly ClipPlayer mLotteryMachineAnimator = null!;
    [Child("LotMachine/LotMachine_body")] private readonly SceneObject mObjectLotMachineBody = null!;
    [Child("LotMachine/Heap")] private readonly ClipPlayer mHeap = null!;
    [Child("LotMachine/Ball_", Count = MostBalls)] private readonly MeshRenderer[] mLotBall = null!;

    private IReadOnlyList<LotteryPrize> prizes = [];
    private DrumTurning turning = new();
    private Drawing drawing = one;
    private int mNowRotateNo, mNowCheckBallNo, mCongratulationBallNo;
    private bool mIsRollSe, isTapped;

    private ClipState Clip => mLotteryMachineAnimator[drawing.Clip]!;

    /// <summary>Gives the balls their colours, and lets the machine wait with an empty tray.</summary>
    /// <param name="list">One prize or ten.</param>
    public void SetPrizes(IReadOnlyList<LotteryPrize> list)
    {
        prizes = list;
        drawing = list.Count == 1 ? one : ten;
        turning = new();
        (mNowRotateNo, mNowCheckBallNo, mCongratulationBallNo) = (0, 0, -1);
        mLotteryMachineAnimator.Stop();
        mObjectLotMachineBody.LocalAngles = Vector3.Zero;
        foreach (var ball in mLotBall) ball.Object.IsActive = false;
        for (int i = 0; i < list.Count; i++) mLotBall[i].Material = LotteryPrize.PaintOf(list[i].Ball);
    }

    /// <summary>Lets the finger turn the drum for a frame.</summary>
    /// <returns>Whether it has been turned far enough.</returns>
    public bool CheckDrawing()
    {
        var touch = InputManager.GetTouchInfo(0);
        bool isTurned = turning.Step(touch.mState, touch.mPosition - mCenterPos);
        mObjectLotMachineBody.LocalAngles = new(0, 0, turning.Angle);
        SetRollSe(turning.IsRolling && !isTurned);
        return isTurned;
    }

    /// <summary>Takes the drum out of the player's hand.</summary>
    public void StopRollSe()
    {
        turning.LetGo();
        SetRollSe(false);
    }

    public void StartAnimation()
    {
        SoundManager.PlaySE(COMMON_SE_FUKUBIKI_START);
        mLotteryMachineAnimator.Play(drawing.Clip);
        Tumble(true);
    }

    /// <summary>Plays the sounds that are due, for one ball a frame at most.</summary>
    /// <returns>Whether a ball that is celebrated has just come out.</returns>
    public bool CheckAnimationCongratulations()
    {
        if (mNowCheckBallNo == prizes.Count) return false;
        int frame = (int)(Clip.Time * Clock.StepsPerSecond);
        if (mNowRotateNo < prizes.Count && frame >= drawing.Rolls[mNowRotateNo])
        {
            mNowRotateNo++;
            SoundManager.PlaySE(COMMON_SE_FUKUBIKI_ROLL);
        }
        if (frame < drawing.Balls[mNowCheckBallNo]) return false;
        int ball = mNowCheckBallNo++;
        PlayBallSe(prizes[ball].Grade);
        if (mNowCheckBallNo == prizes.Count) Tumble(false);
        if (prizes[ball].IsCelebrated) mCongratulationBallNo = ball;
        return prizes[ball].IsCelebrated;
    }

    /// <summary>The draw that was last found to be celebrated; -1 before any.</summary>
    public int GetCongratulationBallNo() => mCongratulationBallNo;

    /// <summary>A tap puts all balls in the tray, as long as one is still to come or a single one is being celebrated.</summary>
    public bool CheckSkip()
    {
        bool isUnderWay = mNowCheckBallNo < prizes.Count || prizes is [{ IsCelebrated: true }];
        if (!isUnderWay || !isTapped) return false;
        Clip.NormalisedTime = 1;
        Tumble(false);
        return true;
    }

    public bool CheckAnimationFinished() => Clip.NormalisedTime >= 1;

    /// <summary>The two best prizes have sounds of their own.</summary>
    public static void PlayBallSe(int prize_grade) => SoundManager.PlaySE(prize_grade switch
    {
        0 => COMMON_SE_FUKUBIKI_BALL_03,
        1 => COMMON_SE_FUKUBIKI_BALL_02,
        _ => COMMON_SE_FUKUBIKI_BALL_01,
    });

    /// <summary>The scene's own step doesn't hear of touches on the backdrop.</summary>
    protected override void OnStep() => isTapped = InputManager.IsClick(0);

    protected override void OnDisabled() => SetRollSe(false);

    private void SetRollSe(bool b)
    {
        if (mIsRollSe == b) return;
        mIsRollSe = b;
        if (b) SoundManager.PlaySE(COMMON_SE_FUKUBIKI_ROLL, is_loop: true);
        else SoundManager.StopSE(COMMON_SE_FUKUBIKI_ROLL);
        Tumble(b);
    }

    private void Tumble(bool b) => mHeap.CrossFade(b ? "Tumbles" : "Lies", 0.3f);

    /// <summary>A clip, with the frames at which the drum is heard and at which the balls leave it.</summary>
    private sealed record Drawing(string Clip, int[] Rolls, int[] Balls);
}

/*
 * Leads through the result of the dice game as a chain of states: wait for the server, count up
 * both parts, show the total, show the guide's remark, then wait for a touch. Callers fill in the
 * figures through the setters; the class works out none of them and only animates the two part
 * results. Each state's method runs once a step and returns early until its stage is done, then
 * registers the next. From COMPLETE a touch finishes the window, or the photo button leads to
 * SCREEN_SHOT and back.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// The score of the dice game: its parts count up, then it stands there whole beside the player's place and record, and the guide
/// has something to say about it.
/// </summary>
[Child("Information/Score/Text_Title", Text = UI_TEXT_FIELD_RESULT_HIGH_SCORE_THIS_TIME)]
[Child("Information/Rank/Text_Title", Text = UI_TEXT_FIELD_RESULT_HIGH_SCORE_RANK)]
[Child("Information/HighScore/Text_Title", Text = ID_UI_TEXT_0602010)]
[Child("Information/Status/Title/Text_Title", Text = ID_UI_TEXT_0602011)]
[Child(Parts + "Score_01/Step/Text_Title", Text = ID_UI_TEXT_0602008)]
[Child(Parts + "Score_01/Increase/Text_Title", Text = ID_UI_TEXT_0602014)]
[Child(Parts + "Score_01/Text_Multiply", Text = ID_UI_TEXT_0001004)]
[Child(Parts + "Score_02/Turn/Text_Title", Text = UI_TEXT_FIELD_TURN)]
[Child(Parts + "Score_02/Bonus/Text_Title", Text = UI_TEXT_FIELD_RESULT_BONUS)]
[Child(Parts + "Score_02/Text_Multiply", Text = ID_UI_TEXT_0001004)]
public sealed class UIMinigameResult01Controller : UIFieldResultController
{
    /// <summary>Frames that a large part of the score takes.</summary>
    private const int CountingFrames = 60;

    private const string Parts = "Information/Status/Details/";

    [Child("Information/Score")] private readonly UIAnimator mAnimatorScore = null!;
    [Child("Information/Score/Text_Score")] private readonly Text mTextScore = null!;
    [Child("Information/Rank/Text_Rank")] private readonly Text mTextRank = null!;
    [Child("Information/HighScore/Text_Score")] private readonly Text mTextHighScore = null!;
    [Child(Parts + "Score_01/Step/Text_Num")] private readonly Text mTextStepNum = null!;
    [Child(Parts + "Score_01/Increase/Text_Num")] private readonly Text mTextItemBonus = null!;
    [Child(Parts + "Score_01/Text_Result")] private readonly Text mTextResult01 = null!;
    [Child(Parts + "Score_02/Turn/Text_Num")] private readonly Text mTextTurnNum = null!;
    [Child(Parts + "Score_02/Bonus/Text_Num")] private readonly Text mTextBonus = null!;
    [Child(Parts + "Score_02/Text_Result")] private readonly Text mTextResult02 = null!;
    [Child("Information/Comment")] private readonly UIAnimator mAnimatorComment = null!;
    [Child("Information/Comment/Text_Comment")] private readonly Text mTextComment = null!;
    [Child("Sprite_New")] private readonly SceneObject mObjectNew = null!;
    [Child("Confetti")] private readonly SceneObject mObjectConfetti = null!;
    [Child("Sprite_Character")] private readonly Image character = null!;
    [Child("Button_Photo")] private readonly UIButtonController mButtonControllerPhoto = null!;
    private readonly StateManager<RESULT_MINIGAME_01_STATE> mStateManager = new();
    private readonly PlayerPhotoWindowManager mPlayerPhotoWindowManager = new();
    /// <summary>
    /// Now is the figure on the screen, Goal the one at which it stops. SetResult sets both, Count
    /// moves Now.
    /// </summary>
    private (int Now, int Goal) mScore01, mScore02;
    private bool mIsHighScoreUpdated;

    public enum RESULT_MINIGAME_01_STATE
    {
        NONE = -1,
        CONNECT = 0,
        SCORE = 1,
        SCORE_TOTAL = 2,
        MESSAGE = 3,
        COMPLETE = 4,
        SCREEN_SHOT = 5,
    }

    /// <summary>Whom the player plays in the dice game.</summary>
    public static int Player => CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.MINIGAME_01).mCharacterId;

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(RESULT_MINIGAME_01_STATE.CONNECT, ProcessConnect);
        mStateManager.RegistState(RESULT_MINIGAME_01_STATE.SCORE, ProcessScore);
        mStateManager.RegistState(RESULT_MINIGAME_01_STATE.SCORE_TOTAL, ProcessScoreTotal);
        mStateManager.RegistState(RESULT_MINIGAME_01_STATE.MESSAGE, ProcessMessage);
        mStateManager.RegistState(RESULT_MINIGAME_01_STATE.COMPLETE, ProcessComplete);
        // Nothing to do in each step here: the photo window leads out of this state by calling
        // SetStateComplete when it closes.
        mStateManager.RegistState(RESULT_MINIGAME_01_STATE.SCREEN_SHOT, static () => { });
        mStateManager.SetInitState(RESULT_MINIGAME_01_STATE.CONNECT);
        mButtonControllerPhoto.SetListenerOnClick(SetStateScreenShot);
        // The button stays unusable until SetStateComplete, so no photo can break into the
        // counting or the remark.
        mButtonControllerPhoto.SetInteractable(false);
        character.ShowMasked(UIManager.GetSpriteCharacterImage(Player), UIManager.GetTextureAlphaCharacterImage(Player));
        // Rank, record and total stay hidden until ProcessScore has counted both parts, though
        // their texts may be set earlier.
        ShowTotal(false);
        mObjectNew.IsActive = mAnimatorComment.Object.IsActive = false;
    }

    public void SetStepNum(int step_num) => mTextStepNum.Value = step_num.ToString();

    public void SetItemBonus(int item_bonus) => mTextItemBonus.Value = item_bonus.ToString();

    /// <summary>What steps and things found make together; it counts up.</summary>
    public void SetResult01(int result_01) => SetResult(ref mScore01, mTextResult01, result_01);

    public void SetTurnNum(int turn_num) => mTextTurnNum.Value = turn_num.ToString();

    public void SetBonus(int bonus) => mTextBonus.Value = bonus.ToString();

    /// <summary>What the turns make; it counts up.</summary>
    public void SetResult02(int result_02) => SetResult(ref mScore02, mTextResult02, result_02);

    public void SetTextScore(int score) => mTextScore.Value = Figures.Grouped(score);

    public void SetTextRank(int rank) => mTextRank.Value = Figures.Grouped(rank);

    public void SetTextHighScore(int high_score) => mTextHighScore.Value = Figures.Grouped(high_score);

    /// <summary>
    /// Must be set before SetTextComment, which picks the remark by it, and before the counting
    /// ends, when ProcessScore reads it for the confetti.
    /// </summary>
    public void SetHighScoreUpdated(bool b) => mIsHighScoreUpdated = b;

    public void SetTextComment(int rank)
    {
        // Without a fitting remark the text stays as it was and only the log tells of it.
        if (MinigameRank.RemarkOn(rank, mIsHighScoreUpdated) is { } remark) mTextComment.Value = remark;
        else SystemLog.OutputLogError("表示するメッセージが不定です.");
    }

    /// <inheritdoc cref="UIFieldResultController.SetFuncFinished"/>
    public void SetFuncFinish(Action action) => SetFuncFinished(action);

    protected override void OnStep() => mStateManager.Update();

    private static void SetResult(ref (int Now, int Goal) score, Text text, int goal)
    {
        // Starts the count from nothing, so a second call with another goal counts anew.
        score = (0, goal);
        text.Value = "= 0";
    }

    /// <summary>
    /// Moves one part on by a step and tells whether it has reached its goal. A goal of zero or
    /// less is reached at once, and the text stays at "= 0".
    /// </summary>
    private static bool Count(ref (int Now, int Goal) score, Text text)
    {
        if (score.Now < score.Goal)
        {
            // The step is a sixtieth of the goal, rounded down but at least 1, and the last one is
            // cut to fit. A goal of 1234 goes up by 20, stands at 1220 after 61 frames and ends in
            // the 62nd; a goal of 45 goes up by 1 and takes 45 frames.
            score.Now = Math.Min(score.Now + Math.Max(score.Goal / CountingFrames, 1), score.Goal);
            text.Value = $"= {Figures.Grouped(score.Now)}";
        }
        return score.Now >= score.Goal;
    }

    private void ShowTotal(bool isShown) =>
        mTextScore.Object.IsActive = mTextRank.Object.IsActive = mTextHighScore.Object.IsActive = isShown;

    /// <summary>The server must have told the new place and record first.</summary>
    private void ProcessConnect()
    {
        // Asked again in every step until the answer is there, so neither sound nor counting
        // starts before it.
        if (PlayerManager.GetPlayerDataManager()!.IsWaitingForServer) return;
        // This sound accompanies the counting; ProcessScore stops it by the same name, so the two
        // must be changed together.
        SoundManager.PlaySE(COMMON_SE_EVENT_MOTION_23, true);
        mStateManager.SetNextState(RESULT_MINIGAME_01_STATE.SCORE);
    }

    private void ProcessScore()
    {
        // The single & is needed: both parts must count in every step. With && the second would
        // stand still until the first had finished. The longer count decides when the total comes.
        if (!(Count(ref mScore01, mTextResult01) & Count(ref mScore02, mTextResult02))) return;
        SoundManager.StopSE(COMMON_SE_EVENT_MOTION_23);
        SoundManager.PlaySE(COMMON_SE_EVENT_MOTION_24);
        ShowTotal(true);
        if (mIsHighScoreUpdated)
        {
            mObjectNew.IsActive = true;
            UIManager.PlayEffect(CEffectDefine.EFFECT_ENUM.UI_LOTTERY, mObjectConfetti);
            SoundManager.PlaySE(COMMON_SE_FUKUBIKI_BALL_03);
        }
        // ProcessScoreTotal waits for the end of this motion, so it must be started before the
        // state changes.
        mAnimatorScore.Play("UI_Field_Result_Minigame_01_Score_Controller_In", 0, 0);
        mStateManager.SetNextState(RESULT_MINIGAME_01_STATE.SCORE_TOTAL);
    }

    private void ProcessScoreTotal()
    {
        if (mAnimatorScore.NormalisedTime < 1) return;
        // The remark was hidden since Initialize. Once it is shown, ProcessMessage waits for its
        // animator to finish.
        mAnimatorComment.Object.IsActive = true;
        mStateManager.SetNextState(RESULT_MINIGAME_01_STATE.MESSAGE);
    }

    private void ProcessMessage()
    {
        if (mAnimatorComment.NormalisedTime >= 1) SetStateComplete();
    }

    /// <summary>
    /// Reached in two ways: when the remark has finished moving and when the photo window closes.
    /// Both times the photo button and the sign to touch must be ready for use.
    /// </summary>
    private void SetStateComplete()
    {
        mButtonControllerPhoto.SetInteractable(true);
        Ground.ShowTouch(true);
        mStateManager.SetNextState(RESULT_MINIGAME_01_STATE.COMPLETE);
    }

    /// <summary>
    /// A click on the photo button registers SCREEN_SHOT as the next state. Asking for a registered
    /// state first keeps that same click from finishing the window too.
    /// </summary>
    private void ProcessComplete()
    {
        // The touch may have been for the camera.
        if (!mStateManager.IsRegistNextState() && InputManager.IsClick(0)) Finish(COMMON_SE_ENTER_03);
    }

    /// <summary>Takes a photo of the score.</summary>
    private void SetStateScreenShot()
    {
        // The background lies in an object of its own, so both trees need the marks for the photo
        // to show them together.
        foreach (var part in (SceneObject[])[Ground.Object, Object])
        {
            // Hidden graphics are marked as well, and GetOrAdd leaves a single mark on each
            // however many photos are taken.
            foreach (var graphic in part.GetAllBelow<Graphic>(includeHidden: true))
                graphic.Object.GetOrAdd<PlayerPhotoCapturedObject>();
        }
        mStateManager.SetNextState(RESULT_MINIGAME_01_STATE.SCREEN_SHOT);
        // The way back is set before the window opens. It leads to COMPLETE, from where another
        // photo can be taken.
        mPlayerPhotoWindowManager.SetFuncClosed(SetStateComplete);
        mPlayerPhotoWindowManager.Open(true, true);
    }
}

/*
 * Drives a character as a state machine. Process adds the frame's time to mTimeCount, compares it
 * with mWaitTime and acts on mState, so it must run once a frame. The SetState methods prepare
 * timer, movement and emotion together before they assign mState. From WAIT, DecideNextState leads
 * to a long wait or a walk; a walk ends in WAIT again or turns into TALK when somebody willing
 * comes into view. Process never leaves EVENT_WAIT, so whoever asked for it must also call
 * SetStateWait.
 */
using static Quorel.CCharacterLocateMoveTypeEnum;

namespace Quorel;

/// <summary>What a character does from step to step. Whoever asks for a state, in or outside, gets it at once.</summary>
public sealed partial class TownCharacterController
{
    private const float TOWN_CHARACTER_WAIT_TIME_MIN = 2, TOWN_CHARACTER_WAIT_TIME_MAX = 10;
    private const float TOWN_CHARACTER_RECOMMEND_TIME_MIN = 1, TOWN_CHARACTER_RECOMMEND_TIME_MAX = 4;
    private const float TOWN_CHARACTER_TALK_TIME_MIN = 3, TOWN_CHARACTER_TALK_TIME_MAX = 6;
    private const float NO_OPERATION_TIME_MIN = 15, NO_OPERATION_TIME_MAX = 60;
    private const float SURPRISE_TIME = 2, ATTENTION_TIME = 1;

    /// <summary>How much of its turn a character makes in a second, and how many degrees at most.</summary>
    private const float ROTATE_SPEED = 0.5f * 30, MOST_ROTATION = 240;

    /// <summary>Who stands still shows its face: it looks at most so far, in degrees, to the side.</summary>
    private const float MOST_REST_YAW = 55;

    /// <summary>What lies between two who talk.</summary>
    private const float TOWN_CHARACTER_ARRIVAL_DISTANCE = 0.8f;

    private const int PROBABILITY_WAIT_LONG = 10;

    /// <summary>Seconds after which two who talk change roles, and for which both laugh in the end.</summary>
    private const float TURN_OF_TALK = 1.6f, LAUGH_OF_TALK = 1.2f;

    /// <summary>Seconds without getting nearer after which a walk is given up.</summary>
    private const float PATIENCE = 1.5f;

    /// <summary>
    /// The frame in which a character last began something by its own choice. It is static so that
    /// all characters share it.
    /// </summary>
    private static int lastStart;

    /// <summary>
    /// Those with whom a chat came to nothing on this walk. SetStateWait clears the list, so they
    /// get another chance on the next.
    /// </summary>
    private readonly List<int> mListTalkCharacterId = [];
    private ACTION_STATE mState;
    private CHARACTER_MOVE_TYPE mMoveType = CHARACTER_MOVE_TYPE.WANDER;
    /// <summary>
    /// Without a nearest group a character does not roam, and FindNearestGroup never gives it one.
    /// </summary>
    private AnchorGroup? mNearestGroup, mTargetGroup;
    private TownCharacterController? mTalkCharacter;
    private Vector3 mSurprisedTargetPosition;
    private Vector3? mShopWindow;
    private float mTimeCount, mWaitTime, mNoOperationTimeCount, mNoOperationWaitTime;
    /// <summary>
    /// The shortest distance left on the current way and the mTimeCount at which it was reached;
    /// HasLostPatience compares against both.
    /// </summary>
    private float mNearest, mNearestTime, mInitializeYaw, mRestYaw;
    private bool mIsPossibleTalk = true, mIsTalking, mIsFirstToTalk, mIsHeartEmotion;

    public enum ACTION_STATE
    {
        WAIT = 0,

        /// <summary>Stretches, looks about or into a shop.</summary>
        WAIT_LONG = 1,

        WALK = 2,

        /// <summary>Goes to somebody and chats.</summary>
        TALK = 3,

        /// <summary>Calls out to a passer-by, as merchants do.</summary>
        RECOMMEND = 6,

        /// <summary>Talks to a player who has done nothing for a while.</summary>
        TURN_TO_CAMERA = 8,

        SURPRISED = 9,

        /// <summary>An event or a conversation leads the character.</summary>
        EVENT_WAIT = 13,
    }

    /// <summary>Whether a merchant may call out now.</summary>
    public bool CanRecommend =>
        mIsInitialized && mIsUpdate && mState is not (ACTION_STATE.TALK or ACTION_STATE.RECOMMEND or ACTION_STATE.EVENT_WAIT);

    public bool IsWalking => mIsUpdate && mState == ACTION_STATE.WALK;

    public CHARACTER_MOVE_TYPE GetMoveType() => mMoveType;

    public ACTION_STATE GetActionState() => mState;

    public bool GetEventWait() => mState == ACTION_STATE.EVENT_WAIT;

    public void SetStateWait()
    {
        Halt();
        FindNearestGroup();
        CheckQuestEmotion();
        mListTalkCharacterId.Clear();
        mFace.LookAhead();
        mTimeCount = 0;
        mWaitTime = WaitTime();
        // A character without an agent turns back to its first angle. Others keep theirs within
        // the limit: one that faces 120 degrees comes to rest at 55.
        mRestYaw = mNavMeshAgent is null ? mInitializeYaw
            : Math.Clamp(Angles.Difference(0, Object.LocalAngles.Y), -MOST_REST_YAW, MOST_REST_YAW);
        ReleaseEmotion();
        // A rise in affection is shown once, in place of the usual emotion, and the flag is then
        // spent. ReleaseEmotion has to run before, so that the old balloon is gone.
        if (mIsLovelity)
        {
            SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_LOVERITY_UP_01);
            SetHeartEmotion();
            mIsLovelity = false;
        }
        else
        {
            SetResidentEmotion();
        }
        mState = ACTION_STATE.WAIT;
    }

    public void SetStateEventWait()
    {
        StopMoving();
        ReleaseEmotion();
        mNavMeshAgent?.Stop();
        mFace.LookAhead();
        mTimeCount = 0;
        // Keeps passers-by from drawing the character into a chat while an event leads it. Only
        // the end of a later walk allows it again.
        mIsPossibleTalk = false;
        mState = ACTION_STATE.EVENT_WAIT;
    }

    /// <summary>Lets a merchant call out to somebody.</summary>
    public void SetStateRecommend(TownCharacterController passer_by)
    {
        // Checks nothing itself; the caller asks CanRecommend first.
        mTalkCharacter = passer_by;
        mTimeCount = 0;
        mWaitTime = Dice.Range(TOWN_CHARACTER_RECOMMEND_TIME_MIN, TOWN_CHARACTER_RECOMMEND_TIME_MAX);
        StartTalking();
        mState = ACTION_STATE.RECOMMEND;
    }

    /// <summary>Turns to the player and talks to him.</summary>
    public void SetStateTurnToCamera() => SetStateTurnToCamera(WaitTime());

    /// <inheritdoc cref="SetStateTurnToCamera()"/>
    public void SetStateTurnToCamera(float seconds)
    {
        Halt();
        StartTalking();
        ReleaseEmotion();
        SetLookEmotion();
        mFace.Mood = CharacterFace.MOOD.GLAD;
        mTimeCount = 0;
        mWaitTime = seconds;
        // Starts a new idle period. With the old count still over its limit, the character would
        // turn to the player again at its next wait.
        mNoOperationTimeCount = 0;
        mNoOperationWaitTime = NoOperationTime();
        mIsPossibleTalk = false;
        mFace.LookAhead();
        mState = ACTION_STATE.TURN_TO_CAMERA;
    }

    /// <summary>Shows a character who is near that a building has appeared.</summary>
    /// <param name="is_heart_emotion">Whether it has reason to be glad.</param>
    /// <param name="group">Where the building is.</param>
    public void SetStateSurprised(bool is_heart_emotion, AnchorGroup? group, Vector3 target_position)
    {
        FindNearestGroup();
        // The nearest group is looked up afresh just before, so that the place where the character
        // is now decides. If it is another group, the current state goes on untouched.
        if (!ReferenceEquals(mNearestGroup, group)) return;
        mNavMeshAgent?.Stop();
        StopMoving();
        ReleaseEmotion();
        // Some are quicker than others.
        mTimeCount = Dice.Range(-0.5f, 0);
        mWaitTime = SURPRISE_TIME;
        mIsHeartEmotion = is_heart_emotion;
        mSurprisedTargetPosition = target_position;
        mState = ACTION_STATE.SURPRISED;
    }

    /// <summary>Looks at somebody who is near, while there is nothing better to do.</summary>
    public void Glance(TownCharacterController? other)
    {
        // In the other states the gaze belongs to the state itself, such as that of two who talk.
        if (mState is not (ACTION_STATE.WAIT or ACTION_STATE.WALK)) return;
        if (other is null) mFace.LookAhead();
        else mFace.LookAt(other.mFace);
    }

    private static float WaitTime() => Dice.Range(TOWN_CHARACTER_WAIT_TIME_MIN, TOWN_CHARACTER_WAIT_TIME_MAX);

    private static float NoOperationTime() => Dice.Range(NO_OPERATION_TIME_MIN, NO_OPERATION_TIME_MAX);

    private void Process()
    {
        // Kept so that SURPRISED can tell in which frame the count passes zero.
        float before = mTimeCount;
        mTimeCount += Clock.FrameTime;
        bool isOver = mTimeCount > mWaitTime;
        switch (mState)
        {
            case ACTION_STATE.WAIT:
                TurnTo(mRestYaw);
                if (isOver) DecideNextState();
                else if (mNoOperationTimeCount > mNoOperationWaitTime) TurnToIdlePlayer();
                break;
            case ACTION_STATE.WAIT_LONG:
                if (mShopWindow is { } window) TurnTo(window);
                if (!isOver) break;
                StopMoving();
                SetStateWait();
                break;
            case ACTION_STATE.WALK:
                ProcessMoving();
                break;
            case ACTION_STATE.TALK:
                ProcessTalk();
                break;
            case ACTION_STATE.RECOMMEND:
                if (mTalkCharacter.Exists()) TurnTo(mTalkCharacter.Object.Position);
                if (!isOver) break;
                StopMoving();
                SetStateWait();
                break;
            case ACTION_STATE.TURN_TO_CAMERA:
                TurnTo(0);
                // DecideNextState may refuse in this frame; the character then keeps facing the
                // player and asks again in the next. The emotion is changed only once something
                // new has begun.
                if (!isOver || !DecideNextState()) break;
                ReleaseEmotion();
                SetResidentEmotion();
                break;
            case ACTION_STATE.SURPRISED:
                TurnTo(mSurprisedTargetPosition);
                // True in one frame only: a step from -0.01 to 0.02 shows the surprise, the
                // following one from 0.02 does not. A start at -0.4 thus delays it by 0.4 seconds.
                if (before < 0 && mTimeCount >= 0) ShowSurprise();
                if (isOver) SetStateWait();
                break;
            case ACTION_STATE.EVENT_WAIT:
                // Whoever is touched turns to the player, unless the event has other plans.
                bool isLed = Get<EventCharacterController>()?.GetActionCount() > 0;
                // Without an EventCharacterController the comparison with null is false, so the
                // character counts as not led and turns.
                if (mTimeCount < ATTENTION_TIME && !isLed) TurnTo(0);
                break;
        }
    }

    /// <summary>Chooses what comes next.</summary>
    /// <returns>Whether something new begins.</returns>
    private bool DecideNextState()
    {
        // One after the other: where several start at once, people look like clockwork.
        if (lastStart == Clock.Frame) return false;
        int draw = Dice.Range(0, 100), rest = mNearestGroup is { IsShopFront: true } ? mLookShopProbability : 0;
        if (draw >= rest && draw < rest + PROBABILITY_WAIT_LONG) SetStateWaitLong();
        else if (mNearestGroup is null) SetStateWait();
        else if (mNavMeshAgent is not null) SetStateMoving();
        else return false;
        lastStart = Clock.Frame;
        return true;
    }

    private void SetStateWaitLong()
    {
        mTimeCount = 0;
        Play(mActionPathIdle02, mTempo);
        mShopWindow = mManager?.ShopNear(Object.Position);
        // The clip must be playing before its length can be read. One of 3 seconds at speed 1.5
        // gives 2 seconds, less a frame; without a clip the state ends at the next step.
        mWaitTime = mActionController.GetPlayingAnimationClip() is { } clip ? clip.Length / clip.Speed - Clock.FrameTime : 0;
        mState = ACTION_STATE.WAIT_LONG;
    }

    private void SetStateMoving()
    {
        Resume();
        // With a probability of 70, a draw of 69 keeps the present group and one of 70 looks for
        // another. If the manager finds none, the old target stays.
        if (mMoveType == CHARACTER_MOVE_TYPE.WANDER && Dice.Range(0, 100) >= mMoveAdjancentProbability)
            mTargetGroup = mManager?.AnyGroupToVisit(is_stout: mSelfCollider.Radius > 0.7f) ?? mTargetGroup;
        // If no point is found the destination stays as it was. After Halt that is the character's
        // own place, so the walk soon ends.
        if (mManager?.AnyPoint(mTargetGroup!, this) is { } point) mNavMeshAgent!.Destination = point;
        BeginWay();
        mState = ACTION_STATE.WALK;
    }

    private void ProcessMoving()
    {
        float left = Flat(mNavMeshAgent!.Destination - Object.Position).Length();
        if (left < Radius * 2 || HasLostPatience(left))
        {
            StopMoving();
            SetStateWait();
            // Talking is allowed again only here, at the end of a walk, so nobody goes straight
            // from one chat into the next.
            mIsPossibleTalk = true;
        }
        // Also runs in the frame of arrival; a chat that starts then replaces the wait just begun.
        CheckChangeStateTalk();
    }

    /// <summary>Starts a chat with somebody who comes into view, if both feel like it.</summary>
    private void CheckChangeStateTalk()
    {
        if (!mIsPossibleTalk) return;
        var eyes = Object.Position + new Vector3(0, mBodyHeight * 0.3f * Size, 0);
        // The stouter and faster a character, the further it sees: radius 0.4, speed 0.6 and size
        // 1 give 5.
        float reach = (mSelfCollider.Radius + mWalkSpeed) * 5 * Size;
        if (!Rays.Cast(eyes, Object.Forward, out var hit, reach)) return;
        if (hit.Object.Get<TownCharacterController>() is not { mIsPossibleTalk: true, mNavMeshAgent: not null } other) return;
        if (other.mState == ACTION_STATE.SURPRISED || mListTalkCharacterId.Contains(other.mCharacterId)) return;
        // Both must agree, so two with a probability of 50 chat in about a quarter of the cases. A
        // refusal is remembered because the ray may hit the same person every frame, and repeated
        // draws would soon succeed.
        if (Dice.Range(0, 101) >= mTalkProbability || Dice.Range(0, 101) >= other.mTalkProbability)
        {
            mListTalkCharacterId.Add(other.mCharacterId);
            return;
        }
        float time = Dice.Range(TOWN_CHARACTER_TALK_TIME_MIN, TOWN_CHARACTER_TALK_TIME_MAX);
        other.SetStateTalk(this, time, is_first_to_talk: false);
        SetStateTalk(other, time, is_first_to_talk: true);
    }

    private void SetStateTalk(TownCharacterController other, float time, bool is_first_to_talk)
    {
        mTalkCharacter = other;
        mWaitTime = time;
        mIsFirstToTalk = is_first_to_talk;
        // mIsTalking stays false on both sides until the one who walks over has arrived.
        mIsPossibleTalk = mIsTalking = false;
        ReleaseEmotion();
        SetResidentEmotion();
        mFace.LookAt(other.mFace);
        // Who was called stops and waits for the other.
        if (is_first_to_talk)
        {
            // Side by side, so that the player sees both.
            float apart = (Radius + other.Radius + TOWN_CHARACTER_ARRIVAL_DISTANCE * Size)
                * (Object.Position.X < other.Object.Position.X ? -1 : 1);
            Resume();
            // Aims at the side it comes from: two radii of 0.3 at size 1 give 1.4 along X,
            // negative if it has the smaller X.
            mNavMeshAgent!.Destination = other.Object.Position + new Vector3(apart, 0, 0);
            BeginWay();
        }
        else
        {
            Halt();
            StopMoving();
        }
        mState = ACTION_STATE.TALK;
    }

    private void ProcessTalk()
    {
        // The other may have been called away.
        bool isAlone = !mTalkCharacter.Exists() || !mTalkCharacter.mIsUpdate || mTalkCharacter.mState != ACTION_STATE.TALK
            || !mTalkCharacter.mTalkCharacter.Is(this);
        // The time limit counts only once the talk has begun; before that, only the loss of the
        // partner ends it.
        if (isAlone || (mIsTalking && mTimeCount >= mWaitTime))
        {
            Halt();
            StopMoving();
            mFace.LookAhead();
            mFace.Mood = CharacterFace.MOOD.CALM;
            // If another character has started in this frame the state stays TALK, and this branch
            // runs again in the next.
            DecideNextState();
            return;
        }
        if (!mIsTalking && mIsFirstToTalk)
        {
            float left = Flat(mNavMeshAgent!.Destination - Object.Position).Length();
            // Whoever is blocked on the way does not give up, but starts the talk from where it
            // stands.
            if (left > Radius && !HasLostPatience(left)) return;
            Halt();
            mIsTalking = mTalkCharacter!.mIsTalking = true;
            // Both clocks start together, which keeps the roles opposite: the first speaks until
            // 1.6 seconds, then the other until 3.2.
            mTimeCount = mTalkCharacter.mTimeCount = 0;
        }
        TurnTo(mTalkCharacter!.Object.Position);
        // One speaks, the other listens.
        if (mIsTalking && (int)(mTimeCount / TURN_OF_TALK) % 2 == 0 == mIsFirstToTalk) StartTalking();
        else StopMoving();
        // In a talk of 3 seconds both are glad from 1.8 on.
        if (mIsTalking && mTimeCount > mWaitTime - LAUGH_OF_TALK) mFace.Mood = CharacterFace.MOOD.GLAD;
    }

    private void ShowSurprise()
    {
        if (mIsHeartEmotion) SetHeartEmotion();
        else SetExclamationEmotion();
    }

    private void TurnToIdlePlayer()
    {
        if (lastStart == Clock.Frame) return;
        lastStart = Clock.Frame;
        if (Dice.Range(0, 100) < mTalkProbability)
        {
            SetStateTurnToCamera();
            return;
        }
        // Declining also starts a new idle period; otherwise the draw would be repeated until it
        // succeeded.
        mNoOperationTimeCount = 0;
        mNoOperationWaitTime = NoOperationTime();
    }

    private void NoOperationUpdate()
    {
        if (mNavMeshAgent is null) return;
        bool isBusy = InputManager.GetMoveDistance(0) > 0 || InputManager.IsClick(0);
        // Any movement or click puts the count back to zero, so only an unbroken pause adds up.
        mNoOperationTimeCount = isBusy ? 0 : mNoOperationTimeCount + Clock.FrameTime;
    }

    private void FindNearestGroup()
    {
        if (mNearestGroup is null || mMoveType is not (CHARACTER_MOVE_TYPE.WANDER or CHARACTER_MOVE_TYPE.MERCHANT)) return;
        // Keeps the old group if there is no manager or it finds none, so a character that roams
        // never loses its group.
        mNearestGroup = mManager?.NearestGroup(Object.Position) ?? mNearestGroup;
    }

    private void BeginWay()
    {
        StartMoving();
        mTimeCount = mNearestTime = 0;
        // Infinity makes the first check record the real distance, whatever it is.
        mNearest = float.PositiveInfinity;
    }

    /// <summary>Whether somebody has been in the way for too long.</summary>
    private bool HasLostPatience(float left)
    {
        // Gains up to 0.05 do not count, so jostling on the spot cannot prolong a walk. If 2.0 was
        // reached at second 1, getting to 1.97 changes nothing, and after second 2.5 patience is
        // lost.
        if (left < mNearest - 0.05f) (mNearest, mNearestTime) = (left, mTimeCount);
        return mTimeCount - mNearestTime > PATIENCE;
    }

    private void Halt()
    {
        if (mNavMeshAgent is null) return;
        // Replaces the old goal as well, so that a later Resume does not continue the old way.
        mNavMeshAgent.Destination = Object.Position;
        mNavMeshAgent.Stop();
        mNavMeshAgent.Priority = NAVMESH_PRIORITY_STOP;
    }

    private void Resume()
    {
        // Needs an agent; both callers make sure of one before.
        mNavMeshAgent!.Resume();
        mNavMeshAgent.Priority = NAVMESH_PRIORITY_MOVE;
    }

    private void TurnTo(Vector3 place)
    {
        var way = Flat(place - Object.Position);
        // A place almost underfoot gives no direction and is ignored. The angle is measured from
        // the Z axis: a place straight along X gives 90 degrees.
        if (way.LengthSquared() > 1e-4f) TurnTo(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)));
    }

    private void TurnTo(float yaw)
    {
        float now = Object.LocalAngles.Y, most = MOST_ROTATION * Clock.FrameTime;
        // Makes a share of the remaining turn, capped by speed. At 30 frames a second the share is
        // half and the cap 8 degrees: 10 degrees left give 5, and 90 give 8. The limit of 1 keeps
        // a long frame from turning past the goal.
        float turn = Math.Clamp(Angles.Difference(now, yaw) * Math.Min(ROTATE_SPEED * Clock.FrameTime, 1), -most, most);
        if (Math.Abs(turn) > 0.01f) Object.LocalAngles = new(0, now + turn, 0);
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };
}

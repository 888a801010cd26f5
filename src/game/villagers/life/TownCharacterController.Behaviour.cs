/*
 * Moves a character through its states: it rests, walks to a point of some group of places, chats
 * with whoever it meets, and shows surprise or turns to the player. Process adds the frame's time
 * to mTimeCount and runs the step of the present state; when that is over, DecideNextState draws
 * the next one. The SetState methods switch at once and prepare the agent, face and balloons for
 * the state they enter. Waits, walks and chats share mTimeCount and mWaitTime, so whatever begins
 * must restart the clock. In a chat two characters hold each other in mTalkCharacter, and each
 * checks in every step that the other is still in it.
 */
using static Quorel.CCharacterLocateMoveTypeEnum;

namespace Quorel;

/// <summary>What a character does from step to step. Whoever asks for a state, in or outside, gets it at once.</summary>
public sealed partial class TownCharacterController
{
    private const float TOWN_CHARACTER_WAIT_TIME_MIN = 2, TOWN_CHARACTER_WAIT_TIME_MAX = 10;
    private const float TOWN_CHARACTER_TALK_TIME_MIN = 3, TOWN_CHARACTER_TALK_TIME_MAX = 6;
    private const float NO_OPERATION_TIME_MIN = 15, NO_OPERATION_TIME_MAX = 60;
    private const float SURPRISE_TIME = 2;

    /// <summary>How much of its turn a character makes in a second.</summary>
    private const float ROTATE_SPEED = 0.5f * 30;

    /// <summary>What lies between two who talk.</summary>
    private const float TOWN_CHARACTER_ARRIVAL_DISTANCE = 0.8f;

    private const int PROBABILITY_WAIT_LONG = 10;

    /// <summary>Seconds for which two who talk laugh in the end.</summary>
    private const float LAUGH_OF_TALK = 1.2f;

    /// <summary>Seconds without getting nearer after which a walk is given up.</summary>
    private const float PATIENCE = 1.5f;

    /// <summary>
    /// Ids of those with whom a chat was turned down on this walk. SetStateWait empties it, so they
    /// can be asked again on the next one.
    /// </summary>
    private readonly List<int> mListTalkCharacterId = [];
    private ACTION_STATE mState;
    private CHARACTER_MOVE_TYPE mMoveType = CHARACTER_MOVE_TYPE.WANDER;
    private AnchorGroup? mNearestGroup, mTargetGroup;
    private TownCharacterController? mTalkCharacter;
    private Vector3 mSurprisedTargetPosition;
    private Vector3? mShopWindow;
    private float mTimeCount, mWaitTime, mNoOperationTimeCount, mNoOperationWaitTime;
    /// <summary>
    /// mNearest is the least distance left on this way, and mNearestTime is what mTimeCount showed
    /// when it was reached; HasLostPatience compares the two. mDistTalk is how near two must come
    /// to begin their chat.
    /// </summary>
    private float mNearest, mNearestTime, mDistTalk;
    /// <summary>
    /// mIsPossibleTalk goes off when a chat or an event begins and comes back at the end of a walk,
    /// so two who have just parted don't stop each other again at once. mIsTalking tells the chat
    /// itself from the way to it.
    /// </summary>
    private bool mIsPossibleTalk = true, mIsTalking;

    public enum ACTION_STATE
    {
        WAIT = 0,

        /// <summary>Stretches, looks about or into a shop.</summary>
        WAIT_LONG = 1,

        WALK = 2,

        /// <summary>Goes to somebody and chats.</summary>
        TALK = 3,

        /// <summary>Hops for a moment to catch the eye of a passer-by, as merchants do.</summary>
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

    public bool IsWalking => mIsUpdate && (mState == ACTION_STATE.WALK || (mState == ACTION_STATE.TALK && !mIsTalking));

    public CHARACTER_MOVE_TYPE GetMoveType() => mMoveType;

    public ACTION_STATE GetActionState() => mState;

    public bool GetEventWait() => mState == ACTION_STATE.EVENT_WAIT;

    public void SetStateWait()
    {
        Halt();
        FindNearestGroup();
        // The quests are asked before SetResidentEmotion, which chooses the balloon from these
        // flags.
        CheckQuestEmotion();
        mListTalkCharacterId.Clear();
        mFace.LookAhead();
        mTimeCount = 0;
        mWaitTime = WaitTime();
        // This must come before the heart is shown, because it hides every balloon and effect and
        // calms the face.
        ReleaseEmotion();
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

    /// <summary>
    /// Process has no step for this state, so the character stays in it until somebody asks for
    /// another one. Chats remain barred after that until a walk has ended.
    /// </summary>
    public void SetStateEventWait()
    {
        StopMoving();
        ReleaseEmotion();
        mNavMeshAgent?.Stop();
        mFace.LookAhead();
        mIsPossibleTalk = false;
        mState = ACTION_STATE.EVENT_WAIT;
    }

    /// <summary>Lets a merchant call out to somebody.</summary>
    public void SetStateRecommend(TownCharacterController passer_by)
    {
        mFace.LookAt(passer_by.mFace);
        StartMoving();
        mState = ACTION_STATE.RECOMMEND;
    }

    /// <summary>Turns to the player and talks to him.</summary>
    public void SetStateTurnToCamera()
    {
        Halt();
        StartTalking();
        ReleaseEmotion();
        SetLookEmotion();
        // ReleaseEmotion has just calmed the face, so the gladness has to be set after it.
        mFace.Mood = CharacterFace.MOOD.GLAD;
        mTimeCount = 0;
        mWaitTime = WaitTime();
        mNoOperationTimeCount = 0;
        mNoOperationWaitTime = NoOperationTime();
        mFace.LookAhead();
        mState = ACTION_STATE.TURN_TO_CAMERA;
    }

    /// <summary>Shows a character who is near that a building has appeared.</summary>
    /// <param name="is_heart_emotion">Whether it has reason to be glad.</param>
    /// <param name="group">Where the building is.</param>
    public void SetStateSurprised(bool is_heart_emotion, AnchorGroup? group, Vector3 target_position)
    {
        FindNearestGroup();
        // Only those whose nearest group is the building's are surprised. A character without a
        // group matches a null group, too.
        if (!ReferenceEquals(mNearestGroup, group)) return;
        Halt();
        StopMoving();
        ReleaseEmotion();
        mTimeCount = 0;
        mWaitTime = SURPRISE_TIME;
        if (is_heart_emotion) SetHeartEmotion();
        else SetExclamationEmotion();
        mSurprisedTargetPosition = target_position;
        mState = ACTION_STATE.SURPRISED;
    }

    /// <summary>Looks at somebody who is near, while there is nothing better to do.</summary>
    public void Glance(TownCharacterController? other)
    {
        // In other states the face belongs to the state, such as a chat, and a glance would turn
        // it away from the partner.
        if (mState is not (ACTION_STATE.WAIT or ACTION_STATE.WALK)) return;
        if (other is null) mFace.LookAhead();
        else mFace.LookAt(other.mFace);
    }

    private static float WaitTime() => Dice.Range(TOWN_CHARACTER_WAIT_TIME_MIN, TOWN_CHARACTER_WAIT_TIME_MAX);

    private static float NoOperationTime() => Dice.Range(NO_OPERATION_TIME_MIN, NO_OPERATION_TIME_MAX);

    private void Process()
    {
        mTimeCount += Clock.FrameTime;
        bool isOver = mTimeCount > mWaitTime;
        switch (mState)
        {
            case ACTION_STATE.WAIT:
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
                // No time is waited for here. With an agent, the first step already leads on to
                // something else; without one, the draw is repeated in each step until it yields a
                // new state.
                DecideNextState();
                break;
            case ACTION_STATE.TURN_TO_CAMERA:
                TurnTo(0);
                // When DecideNextState finds nothing to begin, the character keeps talking to the
                // player and tries again in the next step, since the clock isn't restarted.
                if (!isOver || !DecideNextState()) break;
                ReleaseEmotion();
                SetResidentEmotion();
                break;
            case ACTION_STATE.SURPRISED:
                TurnTo(mSurprisedTargetPosition);
                if (isOver) SetStateWait();
                break;
        }
    }

    /// <summary>Chooses what comes next.</summary>
    /// <returns>Whether something new begins.</returns>
    private bool DecideNextState()
    {
        int draw = Dice.Range(0, 100), rest = mNearestGroup is { IsShopFront: true } ? mLookShopProbability : 0;
        if (draw >= rest && draw < rest + PROBABILITY_WAIT_LONG) SetStateWaitLong();
        else if (mNearestGroup is null) SetStateWait();
        else if (mNavMeshAgent is not null) SetStateMoving();
        else return false;
        return true;
    }

    private void SetStateWaitLong()
    {
        mTimeCount = 0;
        Play(mActionPathIdle02, mTempo);
        mShopWindow = mManager?.ShopNear(Object.Position);
        // The clip must be playing before its length can be read. A clip of 3 seconds at speed 1.5
        // gives 2 seconds less one frame; without a clip the wait is over in the next step.
        mWaitTime = mActionController.GetPlayingAnimationClip() is { } clip ? clip.Length / clip.Speed - Clock.FrameTime : 0;
        mState = ACTION_STATE.WAIT_LONG;
    }

    /// <summary>
    /// Needs an agent, which DecideNextState checks. A wanderer keeps its target group when the
    /// draw falls below mMoveAdjancentProbability, or when the manager has no other to offer; other
    /// move types keep theirs every time.
    /// </summary>
    private void SetStateMoving()
    {
        Resume();
        if (mMoveType == CHARACTER_MOVE_TYPE.WANDER && Dice.Range(0, 100) >= mMoveAdjancentProbability)
            mTargetGroup = mManager?.AnyGroupToVisit(is_stout: mSelfCollider.Radius > 0.7f) ?? mTargetGroup;
        // Without a point the old destination stays. After Halt that is the character's own
        // position, so such a walk ends in its first step.
        if (mManager?.AnyPoint(mTargetGroup!, this) is { } point) mNavMeshAgent!.Destination = point;
        BeginWay();
        mState = ACTION_STATE.WALK;
    }

    private void ProcessMoving()
    {
        float left = Flat(mNavMeshAgent!.Destination - Object.Position).Length();
        // Being two radii away is near enough. A blocked walk ends in the same way as one that
        // arrives.
        if (left < Radius * 2 || HasLostPatience(left))
        {
            StopMoving();
            SetStateWait();
            mIsPossibleTalk = true;
        }
        CheckChangeStateTalk();
    }

    /// <summary>Starts a chat with somebody who comes into view, if both feel like it.</summary>
    private void CheckChangeStateTalk()
    {
        if (!mIsPossibleTalk) return;
        var eyes = Object.Position + new Vector3(0, mBodyHeight * 0.3f * Size, 0);
        float reach = (mSelfCollider.Radius + mWalkSpeed) * 5 * Size;
        if (!Rays.Cast(eyes, Object.Forward, out var hit, reach)) return;
        if (hit.Object.Get<TownCharacterController>() is not { mIsPossibleTalk: true, mNavMeshAgent: not null } other) return;
        if (other.mState == ACTION_STATE.SURPRISED || mListTalkCharacterId.Contains(other.mCharacterId)) return;
        // Both must draw below their own probability, out of 0 to 100: with 50 each, about one
        // meeting in four becomes a chat. A refusal is noted, as otherwise the draw would be
        // repeated in every step while the other is in view.
        if (Dice.Range(0, 101) >= mTalkProbability || Dice.Range(0, 101) >= other.mTalkProbability)
        {
            mListTalkCharacterId.Add(other.mCharacterId);
            return;
        }
        float time = Dice.Range(TOWN_CHARACTER_TALK_TIME_MIN, TOWN_CHARACTER_TALK_TIME_MAX);
        // Both get the same time and enter the state together. If only one did, its next step
        // would find the other not talking and break off.
        other.SetStateTalk(this, time);
        SetStateTalk(other, time);
    }

    private void SetStateTalk(TownCharacterController other, float time)
    {
        mTalkCharacter = other;
        mWaitTime = time;
        mDistTalk = Radius + other.Radius + TOWN_CHARACTER_ARRIVAL_DISTANCE * Size;
        mIsPossibleTalk = mIsTalking = false;
        ReleaseEmotion();
        SetResidentEmotion();
        mFace.LookAt(other.mFace);
        Resume();
        mNavMeshAgent!.Destination = other.Object.Position;
        BeginWay();
        mState = ACTION_STATE.TALK;
    }

    private void ProcessTalk()
    {
        // The other may have been called away.
        bool isAlone = !mTalkCharacter.Exists() || !mTalkCharacter.mIsUpdate || mTalkCharacter.mState != ACTION_STATE.TALK
            || !mTalkCharacter.mTalkCharacter.Is(this);
        // Whoever finishes first leaves the state, and the other then finds itself alone and
        // leaves by the same branch.
        if (isAlone || (mIsTalking && mTimeCount >= mWaitTime))
        {
            Halt();
            StopMoving();
            mFace.LookAhead();
            mFace.Mood = CharacterFace.MOOD.CALM;
            DecideNextState();
            return;
        }
        var place = mTalkCharacter!.Object.Position;
        if (mIsTalking)
        {
            TurnTo(place);
            if (mTimeCount > mWaitTime - LAUGH_OF_TALK) mFace.Mood = CharacterFace.MOOD.GLAD;
            return;
        }
        float apart = Flat(place - Object.Position).Length();
        if (apart < mDistTalk || HasLostPatience(apart))
        {
            // The first to come near enough, or to lose patience, begins for both, so their clocks
            // start together at zero.
            BeginTalk();
            mTalkCharacter.BeginTalk();
        }
        // The way is sought anew only when the other has left its end.
        else if (Flat(mNavMeshAgent!.Destination - place).Length() > Radius)
        {
            mNavMeshAgent.Destination = place;
        }
    }

    private void BeginTalk()
    {
        Halt();
        StartTalking();
        mIsTalking = true;
        mTimeCount = 0;
    }

    private void TurnToIdlePlayer()
    {
        if (Dice.Range(0, 100) < mTalkProbability)
        {
            SetStateTurnToCamera();
            return;
        }
        mNoOperationTimeCount = 0;
        mNoOperationWaitTime = NoOperationTime();
    }

    private void NoOperationUpdate()
    {
        if (mNavMeshAgent is null) return;
        bool isBusy = InputManager.GetMoveDistance(0) > 0 || InputManager.IsClick(0);
        mNoOperationTimeCount = isBusy ? 0 : mNoOperationTimeCount + Clock.FrameTime;
    }

    private void FindNearestGroup()
    {
        if (mNearestGroup is null || mMoveType is not (CHARACTER_MOVE_TYPE.WANDER or CHARACTER_MOVE_TYPE.MERCHANT)) return;
        // Keeps the old group when no open one is found, so a group once given doesn't become null
        // here.
        mNearestGroup = mManager?.NearestGroup(Object.Position) ?? mNearestGroup;
    }

    private void BeginWay()
    {
        StartMoving();
        mTimeCount = mNearestTime = 0;
        // Any first distance is less than this, so the first step of a way counts as progress.
        mNearest = float.PositiveInfinity;
    }

    /// <summary>Whether somebody has been in the way for too long.</summary>
    private bool HasLostPatience(float left)
    {
        // Small gains add up against the last noted distance: from 2.00, 1.97 is no progress yet,
        // but 1.94 is, and restarts the patience.
        if (left < mNearest - 0.05f) (mNearest, mNearestTime) = (left, mTimeCount);
        return mTimeCount - mNearestTime > PATIENCE;
    }

    private void Halt()
    {
        if (mNavMeshAgent is null) return;
        // The destination is moved here as well, so that Resume doesn't send the character on
        // along its old way.
        mNavMeshAgent.Destination = Object.Position;
        mNavMeshAgent.Stop();
        mNavMeshAgent.Priority = NAVMESH_PRIORITY_STOP;
    }

    private void Resume()
    {
        mNavMeshAgent!.Resume();
        mNavMeshAgent.Priority = NAVMESH_PRIORITY_MOVE;
    }

    private void TurnTo(Vector3 place)
    {
        var way = Flat(place - Object.Position);
        // Yaw 0 looks along Z, and a place towards positive X gives 90 degrees. A place less than
        // 0.01 away has no usable direction and is passed over.
        if (way.LengthSquared() > 1e-4f) TurnTo(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)));
    }

    private void TurnTo(float yaw)
    {
        float now = Object.LocalAngles.Y;
        // At 30 frames a second half of what is left is turned in each step: 90 degrees shrink to
        // 45, then 22.5. The limit of 1 keeps a long frame from turning past the goal.
        float turn = Angles.Difference(now, yaw) * Math.Min(ROTATE_SPEED * Clock.FrameTime, 1);
        if (Math.Abs(turn) > 0.01f) Object.LocalAngles = new(0, now + turn, 0);
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };
}

using static Quorel.CCharacterActionEnum;
using static Quorel.CCharacterLocateMoveTypeEnum;

namespace Quorel;

/// <summary>
/// A villager, merchant, gnome or carpenter who stands in the town, in a house or in a friend's home. It waits, goes for walks,
/// chats with whom it meets and shows what it has on its mind; events and conversations take it over for a while.
/// Lengths in its rules are those of a character of full size and shrink with it.
/// </summary>
public sealed partial class TownCharacterController : Component
{
    private const float ADD_Y = 0.04f;
    private const int NAVMESH_PRIORITY_STOP = 40;
    private const int NAVMESH_PRIORITY_MOVE = 50;

    /// <summary>What the character does in the town.</summary>
    internal static readonly CHARACTER_ACTION[] Actions =
        [CHARACTER_ACTION.IDLE_01, CHARACTER_ACTION.IDLE_02, CHARACTER_ACTION.WALK, CHARACTER_ACTION.TALK];

    private ActionController mActionController = null!;
    private CapsuleCollider mSelfCollider = null!;
    private CharacterFace mFace = null!;
    private Walker? mNavMeshAgent;
    private WalkObstacle? mObstacle;
    private string mActionPathIdle01 = "", mActionPathIdle02 = "", mActionPathWalk = "", mActionPathTalk = "";
    private Vector3 mInitializePosition;
    private float mWalkSpeed, mTempo;
    private bool mIsInitialized, mIsUpdate;

    public int mCharacterId { get; set; }

    /// <summary>Answers what the character can't know itself; in a friend's home there is nobody to ask.</summary>
    public TownCharacterManager? mManager { get; set; }

    /// <summary>Percentage of walks that stay near by.</summary>
    public int mMoveAdjancentProbability { get; set; }

    /// <summary>From this number on, ten of a hundred stops before the shop are long ones.</summary>
    public int mLookShopProbability { get; set; }

    /// <summary>How gladly it talks, in percent.</summary>
    public int mTalkProbability { get; set; }

    /// <summary>Whether the character shows itself with its first step; carpenters who are at work don't.</summary>
    public bool mIsInitializedAfterActive { get; set; } = true;

    public bool IsUpdate => mIsUpdate;

    /// <summary>1 for a character of full size.</summary>
    public float Size => Object.WorldScale.X;

    public float Radius => mSelfCollider.Radius * Size;

    public bool KeepsItsPlace => mNavMeshAgent is null;

    /// <summary>Where the character was placed.</summary>
    public Vector3 InitialPosition => mInitializePosition;

    /// <summary>Where the character is or will be.</summary>
    public Vector3 Destination => mNavMeshAgent?.Destination ?? Object.Position;

    /// <summary>Prepares the character, which stays hidden until its first step.</summary>
    public void Initialize(int character_id)
    {
        mCharacterId = character_id;
        var loader = ResourceLoader.ResourceLoaderCharacter;
        loader.SetCharacterCollider(Object, character_id);
        mSelfCollider = Get<CapsuleCollider>()!;
        mBodyHeight = mSelfCollider.Height;
        mActionPathIdle01 = PathOf(CHARACTER_ACTION.IDLE_01);
        mActionPathIdle02 = PathOf(CHARACTER_ACTION.IDLE_02);
        mActionPathWalk = PathOf(CHARACTER_ACTION.WALK);
        mActionPathTalk = PathOf(CHARACTER_ACTION.TALK);
        mActionController = Object.GetOrAdd<ActionController>();
        mActionController.Init();
        mFace = Object.GetOrAdd<CharacterFace>();
        // Everybody has a pace of his own, else the town would breathe in time.
        mTempo = Dice.Range(0.85f, 1.15f);
        mWaitTime = WaitTime();
        mNoOperationWaitTime = NoOperationTime();
        ActiveMesh(false);

        string PathOf(CHARACTER_ACTION action) => loader.GetCharacterActionPathByActionEnum(character_id, (int)action, 0) ?? "";
    }

    /// <summary>Gives the character its place in the town.</summary>
    public void SetTransform(AnchorGroup group, SceneObject point)
    {
        mNearestGroup = mTargetGroup = group;
        var place = point.Position;
        SetPosition(place.X, place.Y, place.Z);
    }

    /// <summary>Puts the character on the floor, whatever the height.</summary>
    public void SetPosition(float position_x, float position_y, float position_z)
    {
        Object.Position = new(position_x, ADD_Y, position_z);
        mInitializePosition = Object.Position;
    }

    /// <summary>Back to where it was placed.</summary>
    public void InitializePosition() => Object.Position = mInitializePosition;

    /// <summary>Moves the character a little out of somebody's way, unless it must keep its place or there is no other.</summary>
    public void StepAside(Vector3 way)
    {
        if (mState == ACTION_STATE.EVENT_WAIT || KeepsItsPlace) return;
        var place = Object.Position + way;
        if (WalkArea.At(place)?.RoomAt(place) > Radius * 0.5f) Object.Position = place;
    }

    /// <summary>Who walks gets feet; round who doesn't the others go.</summary>
    public void SetMoveType(CHARACTER_MOVE_TYPE type)
    {
        mMoveType = type;
        if (type is CHARACTER_MOVE_TYPE.PATROL or CHARACTER_MOVE_TYPE.WANDER)
        {
            mNavMeshAgent = Object.GetOrAdd<Walker>();
            mNavMeshAgent.Radius = Radius;
            mNavMeshAgent.TurnRate = 240;
            mNavMeshAgent.Enabled = Object.IsActive && mIsUpdate;
        }
        else
        {
            mObstacle = Object.GetOrAdd<WalkObstacle>();
            mObstacle.Radius = Radius;
            mObstacle.Enabled = mIsUpdate;
        }
    }

    /// <summary>Comes after <see cref="SetMoveType"/>, which gives the feet that are to go so fast.</summary>
    public void SetMoveSpeed(float move_speed)
    {
        mWalkSpeed = move_speed;
        if (mNavMeshAgent is not null) mNavMeshAgent.Speed = move_speed;
    }

    /// <summary>Shows the character and lets it live, or neither.</summary>
    public void ActiveMesh(bool active)
    {
        mIsUpdate = active;
        VisibleMesh(active);
    }

    /// <summary>Shows or hides the figure. The controller itself goes on, so its object stays switched on.</summary>
    public void VisibleMesh(bool active)
    {
        foreach (var child in Object.Children) child.IsActive = active;
        if (mNavMeshAgent is not null) mNavMeshAgent.Enabled = active;
        if (mObstacle is not null) mObstacle.Enabled = active;
        mSelfCollider.Enabled = active;
        if (active)
        {
            CheckQuestEmotion();
            SetResidentEmotion();
        }
        else
        {
            ReleaseEmotion();
        }
    }

    protected override void OnStep()
    {
        if (!mIsInitialized) SetUp();
        if (!mIsUpdate) return;
        Process();
        NoOperationUpdate();
        // The balloons hang on the canvas, which outlives the scene.
        if (mIsEmotionActive && SceneStateManager.GetSceneLevelNext() != SceneStateManager.GetSceneLevel()) DestroyEmotion();
    }

    protected override void OnRemoved() => DestroyEmotion();

    private void SetUp()
    {
        foreach (string path in (ReadOnlySpan<string>)[mActionPathIdle01, mActionPathWalk, mActionPathIdle02, mActionPathTalk])
        {
            mActionController.AddActionData(ActionManager.GetData(path), path);
        }
        StopMoving();
        mIsInitialized = mIsEmotionActive = true;
        if (mIsInitializedAfterActive) ActiveMesh(true);
    }

    /// <summary>Stands and breathes.</summary>
    public void StopMoving() => Play(mActionPathIdle01, mTempo);

    private void StartMoving() => Play(mActionPathWalk, 0.6f + mWalkSpeed / Size * 0.5f);

    private void StartTalking() => Play(mActionPathTalk, mTempo);

    /// <summary>Moves on in a loop; what plays already isn't begun anew.</summary>
    private void Play(string action, float speed)
    {
        // An event that ends halts the action without forgetting it; there has been no step since.
        if (mActionController.IsPlayingAction(action) && mActionController.nowTime > 0) return;
        mActionController.Play(action, null, speed);
        if (mActionController.GetPlayingAnimationClip() is { } clip) clip.Wrap = ClipWrap.Loop;
    }
}

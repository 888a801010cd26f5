namespace Quorel;

/// <summary>
/// Lets scripts lead a character. In the event scene it always has the character; in towns and houses a talk takes it over and
/// gives it back, and as long as nobody does, nothing here touches it.
/// </summary>
public sealed partial class EventCharacterController : EventActor
{
    private readonly EventShake mShake = new();
    private Func<int, EventCharacterController?> mFindOther = static _ => null;
    private ActionController mActionController = null!;
    private SceneObject? mMesh, mSkeleton;
    private int mCharacterId;
    private bool mIsUpdate;
    private Vector3 mNowPosition;

    protected override Vector3 Place
    {
        get => mNowPosition;
        set => mNowPosition = value;
    }

    protected override bool IsLoaded => ResourceLoader.IsEndAll();

    public void Initialize(int character_id, EventCharacterManager character_manager) =>
        Initialize(character_id, character_manager.GetController);

    /// <param name="find_other">Finds who else is in the place, by his id.</param>
    public void Initialize(int character_id, Func<int, EventCharacterController?> find_other)
    {
        mIsUpdate = true;
        mCharacterId = character_id;
        mFindOther = find_other;
        mActionController = Object.GetOrAdd<ActionController>();
        mActionController.Init();
        mActionController.Pause(false);
        mDictionaryAction.Clear();
        mModel = CCommonModelResourceData.GetData(CCharacterData.GetData(character_id).mModelResourceId);
        mMesh = Object.Find("msh");
        mSkeleton = Object.Find("Reference");
        mNowPosition = Object.Position;
    }

    /// <summary>Whether the character is led from here; if not, others may move it.</summary>
    public void SetIsUpdate(bool is_update) => mIsUpdate = is_update;

    public int GetCharacterId() => mCharacterId;

    public void SetPosition(float x, float y, float z) => Object.Position = mNowPosition = new(x, y, z);

    public Vector3 GetPosition() => mNowPosition;

    public Vector3 GetForward() => Object.Forward;

    public Vector3 GetRotation() => Object.LocalAngles;

    public void SetAngle(float angle) => Object.LocalAngles = new(0, angle, 0);

    /// <summary>Shows or hides the figure with its shadow. The character's object stays as it is.</summary>
    public void SetActive(bool is_active)
    {
        if (mMesh is not null) mMesh.IsActive = is_active;
        if (mSkeleton is not null) mSkeleton.IsActive = is_active;
    }

    /// <summary>Whether the character's object is active, be the character seen or not.</summary>
    public bool IsActive() => Object.IsActive;

    /// <param name="vertical_value">How far it shakes along z.</param>
    /// <param name="duration">Seconds; 0 for without an end.</param>
    public void SetShake(float horizontal_value, float vertical_value, float duration)
    {
        mShake.CancelFadeOut();
        mShake.Start(horizontal_value, vertical_value, duration);
    }

    public void StopShake(float time) => mShake.FadeOut(time);

    protected override void OnStep()
    {
        if (!mIsUpdate) return;
        RegisterMotions();
        RunActions();
        PlayNextMotion();
        var offset = mShake.Next();
        Object.Position = mNowPosition;
        Object.LocalPosition += new Vector3(offset.X, 0, offset.Y);
    }
}

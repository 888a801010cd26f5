using static Quorel.CMapCategoryData;

namespace Quorel;

/// <summary>
/// Leads the scene's main camera for scripts. Place, view, zoom and turn change by jobs that run side by side, one of each kind;
/// trembling and swaying are added on top. While no script wants anything, nothing here touches the camera.
/// </summary>
public sealed partial class EventCameraController : Component
{
    private const float InitialFieldOfView = 30, ResetSeconds = 0.5f;

    private static readonly Vector3 initialPosition = new(0, 9, 9), initialRotation = new(45, 180, 0);

    private readonly EventShake mShake = new();
    private readonly CameraSway mSway = new();
    private Job mMove, mZoom, mRotate, mTarget, mMyTownMove, mMyTownTurn;
    private Camera? mCamera;
    private EventCharacterManager? mCharacterManager;
    private SceneObject? mTransformGround;

    /// <summary>Where the camera stands, and what it looks at; both count from the character whom it follows.</summary>
    private Vector3 mLocalPosition, mLookAtPosition;

    /// <summary>How far beside its place the camera stands, as it trembles or sways.</summary>
    private Vector2 mOffset;

    private SceneObject? mLinkCharacterTransform;
    private int mLinkedCharacterIndex = -1;

    /// <summary>What <see cref="ResetMyTownCamera"/> goes back to.</summary>
    private Vector3 mInitPosition, mInitRotate;
    private float mInitSize;

    private Vector3 LinkPlace => mLinkCharacterTransform.Exists() ? mLinkCharacterTransform.LocalPosition : Vector3.Zero;

    /// <summary>Takes the scene's camera as it stands.</summary>
    public void Initialize()
    {
        mCamera = Camera.Main;
        mCamera?.Object.GetOrAdd<CameraAspectRatioController>();
        mLocalPosition = mLookAtPosition = Vector3.Zero;
        mMove = mZoom = mRotate = mTarget = mMyTownMove = mMyTownTurn = default;
        Unlink();
    }

    /// <summary>Puts the camera where events begin: above the stage's middle, on the audience's side.</summary>
    public void InitializePosition()
    {
        mLookAtPosition = Vector3.Zero;
        mLocalPosition = initialPosition;
        Unlink();
        if (!mCamera.Exists()) return;
        mCamera.Object.LocalPosition = initialPosition;
        mCamera.Object.LocalAngles = initialRotation;
        mCamera.FieldOfView = InitialFieldOfView;
    }

    /// <summary>Remembers the zoom as the one to go back to.</summary>
    public void InitializeSize() => mInitSize = GetFieldOfView();

    /// <summary>Remembers the place as the one to go back to.</summary>
    public void SetInitializePosition() => mInitPosition = GetPosition();

    /// <summary>Remembers place and view as those to go back to.</summary>
    public void SetInitializeGroungPos()
    {
        mInitPosition = GetPosition();
        mInitRotate = GetRotation();
    }

    public void SetCharacterManager(EventCharacterManager character_manager) => mCharacterManager = character_manager;

    /// <summary>Lets the camera see a kind of place as it wants to be seen. Some bring a camera of their own.</summary>
    public void CheckCameraProjection(int bg_category)
    {
        if (!mCamera.Exists()) return;
        bool hasOwnCamera = (MAP_CATEGORY)bg_category is MAP_CATEGORY.MAP_FARM or MAP_CATEGORY.MAP_MINE or MAP_CATEGORY.MAP_HOKORA;
        mCamera.IsOrthographic = hasOwnCamera || (MAP_CATEGORY)bg_category
            is MAP_CATEGORY.MAP_WORLD or MAP_CATEGORY.MAP_MYROOM or MAP_CATEGORY.MAP_HOUSE or MAP_CATEGORY.MAP_SQUARE;
        mCamera.Object.IsActive = true;
        EffectManager.SetCamera(mCamera.Object);
        mCamera.Enabled = !hasOwnCamera;
    }

    public Vector3 GetLookAt() => mLookAtPosition;

    public Vector3 GetPosition() => mCamera.Exists() ? mCamera.Object.LocalPosition : mLocalPosition;

    public Vector3 GetRotation() => mCamera.Exists() ? mCamera.Object.LocalAngles : Vector3.Zero;

    public bool GetIsOrthographic() => mCamera is { IsOrthographic: true };

    /// <summary>The zoom: degrees of view or, without perspective, half the height that is seen.</summary>
    public float GetFieldOfView()
    {
        if (!mCamera.Exists()) return InitialFieldOfView;
        return mCamera.IsOrthographic ? mCamera.OrthographicSize : mCamera.FieldOfView;
    }

    public void SetPosition(Vector3 pos)
    {
        mLocalPosition = pos;
        if (mCamera.Exists()) mCamera.Object.LocalPosition = pos;
    }

    public void SetRotation(Vector3 angle)
    {
        if (mCamera.Exists()) mCamera.Object.LocalAngles = angle;
    }

    /// <summary>Looks at a point at once.</summary>
    public void SetTargetPosition(Vector3 target)
    {
        mLookAtPosition = target;
        if (mCamera.Exists()) mCamera.Object.LookAt(target);
    }

    /// <summary>The character whom the camera follows; -1 for none.</summary>
    public int GetLinkedCharacterIndex() => mLinkedCharacterIndex;

    /// <summary>Follows a character of the event. It does so only while some job runs.</summary>
    public void Link(int character_index) => Link(character_index, mCharacterManager?.GetController(character_index)?.Object);

    public void Link(int character_index, SceneObject? link_transform)
    {
        if (link_transform is null) return;
        mMove.Stop();
        // What the camera looks at stays where it is in the world.
        mLookAtPosition += LinkPlace;
        mLinkedCharacterIndex = character_index;
        mLinkCharacterTransform = link_transform;
        mLookAtPosition -= LinkPlace;
    }

    /// <summary>Stands still, and follows nobody any more.</summary>
    public void Fix()
    {
        mMove.Stop();
        Unlink();
    }

    /// <summary>Goes back to where the camera was before a script led it.</summary>
    public void ResetMyTownCamera(CURVE curve)
    {
        Move(mInitPosition, ResetSeconds, curve);
        if (mCamera is { IsOrthographic: false }) Rotate(mInitRotate, ResetSeconds, curve);
        Zoom(mInitSize, ResetSeconds, curve);
    }

    /// <param name="horizontal_amplitude">0 in both ends a trembling at once.</param>
    /// <param name="duration">Seconds; 0 for without an end.</param>
    public void Shake(float horizontal_amplitude, float virtical_amplitude, float duration) =>
        mShake.Start(horizontal_amplitude, virtical_amplitude, duration);

    public void StopShake(float time) => mShake.FadeOut(time);

    /// <inheritdoc cref="CameraSway.Start"/>
    public void Fluffy(Vector2 least, Vector2 most, float duration) => mSway.Start(least, most, duration);

    public void StopFluffy(float duration) => mSway.Stop(duration);

    protected override void OnStep()
    {
        if (!mCamera.Exists() || (!IsMoving() && !mShake.IsRunning && !mSway.IsRunning && mOffset == Vector2.Zero)) return;
        var camera = mCamera.Object;
        StepJobs(mCamera);
        mOffset = mShake.Next() + mSway.Next();
        camera.LocalPosition = LinkPlace + mLocalPosition + new Vector3(mOffset, 0);
        if (mLinkedCharacterIndex >= 0) camera.LocalPosition += mLookAtPosition;
    }

    private void Unlink()
    {
        mLinkedCharacterIndex = -1;
        mLinkCharacterTransform = null;
    }
}

using static Quorel.InputManager.TOUCH_STATE;

namespace Quorel;

/// <summary>
/// A model that is looked at. A stroke of the finger turns it, a finger that rests first moves it, two fingers enlarge it, and a
/// short touch lets it do the next thing that it can do.
/// </summary>
public sealed class UINpc3DWatchObjectController : Component
{
    /// <summary>Pixels that a finger travels before it turns or moves the model.</summary>
    private const float ACTIVE_UPDATE_LENGTH = 25;

    /// <summary>Pixels below which a finger counts as resting.</summary>
    private const float ACTIVE_POS_VECTOL_LENGTH = 1;

    /// <summary>Seconds after which a resting finger takes hold of the model, and no touch is short any more.</summary>
    private const float POSMOVE_WAIT_TIME = 0.6f;

    /// <summary>Change of the view for each pixel by which two fingers part.</summary>
    private const float SCALE_MUL = 0.01f;

    /// <summary>How far the model can be moved in the usual view.</summary>
    private const float LIMIT_OBJECT_POS = 1;

    private readonly List<string> mListActionTimeDataPath = [], mListReservationAction = [];
    private Camera mCameraVillager = null!;
    private ActionController mActionController = null!;
    private SceneObject? mObjectMesh;
    private Vector3 mPosInitiallize;
    private Vector2 mPosPrevTouch;
    private float mInitializeOrthgraphicSize, mDistancePrevTouch, mTouchTime;
    private int mSelectedObjectMotionIndex;
    private string mNowActionPath = "";
    private bool mIsTouch, mIsUpdate, mIsPosMove, mIsChangeMove, mIsDropped;

    /// <param name="paths">Its actions; those that aren't loaded are passed over.</param>
    public void Initialize(Camera camera, List<string?> paths, float scale)
    {
        mCameraVillager = camera;
        mInitializeOrthgraphicSize = camera.OrthographicSize;
        mObjectMesh = Object.Find("msh");
        // It is seen only when it stands as its first action wants it.
        if (mObjectMesh is not null) mObjectMesh.IsActive = false;
        Object.LocalScale = new(scale);
        mPosInitiallize = new(0, -((Object.Find("Reference/Middle")?.Position.Y ?? 0) - Object.Position.Y), 0);
        Object.Position = mPosInitiallize;

        mActionController = Object.GetOrAdd<ActionController>();
        mActionController.Init();
        mActionController.AddActions(paths);
        foreach (string? path in paths)
        {
            if (path is not null && mActionController.GetActionListNoClone().ContainsKey(path)) mListActionTimeDataPath.Add(path);
        }
        if (mListActionTimeDataPath.Count > 0)
        {
            PlayAction(mListActionTimeDataPath[0]);
        }
        else
        {
            SystemLog.OutputLogMessage("アニメーションが全くないですよ");
            if (mObjectMesh is not null) mObjectMesh.IsActive = true;
        }
    }

    /// <summary>Forgets the finger that is on the screen, or goes down in this frame.</summary>
    public void ResetTouchInfo() => mIsDropped = true;

    /// <summary>Turns the model as a stroke to the right does.</summary>
    public void Turn(float degrees) => Object.LocalAngles = Object.LocalAngles with { Y = Object.LocalAngles.Y - degrees };

    protected override void OnStep()
    {
        if (mObjectMesh is { IsActive: false } && mActionController.nowTime > 0) mObjectMesh.IsActive = true;
        if (mActionController.IsActionEnd()) UpdateCharacterAction();
        if (mIsDropped) mIsDropped = mIsTouch = false;
        else UpdateTouchAction();
        if (InputManager.GetTouchCount() == 2) UpdateTouchPinch();
    }

    /// <summary>What has begun goes on and ends; then the model stands as at first.</summary>
    private void UpdateCharacterAction()
    {
        if (mListReservationAction.Count > 0)
        {
            PlayAction(mListReservationAction[0]);
            mListReservationAction.RemoveAt(0);
        }
        else if (mListActionTimeDataPath.Count > 0 && !mActionController.IsActionLoop(mNowActionPath))
        {
            PlayAction(mListActionTimeDataPath[0]);
        }
    }

    private void PlayAction(string path)
    {
        mNowActionPath = path;
        mActionController.Play(path);
    }

    /// <summary>Plays the next action; one that starts something is followed by what belongs to it.</summary>
    private void AddSelectedObjectMotionIndex()
    {
        mListReservationAction.Clear();
        int count = mListActionTimeDataPath.Count;
        if (count == 0) return;
        int index = (mSelectedObjectMotionIndex + 1) % count;
        string first = mListActionTimeDataPath[index];
        PlayAction(first);
        for (int i = 0; i < 2 && first.Contains("start", StringComparison.Ordinal); i++)
        {
            index = (index + 1) % count;
            string next = mListActionTimeDataPath[index];
            bool isEnd = next.Contains("end", StringComparison.Ordinal);
            if (isEnd || next.Contains("loop", StringComparison.Ordinal)) mListReservationAction.Add(next);
            if (isEnd) break;
        }
        mSelectedObjectMotionIndex = index;
    }

    private void UpdateTouchAction()
    {
        var touch = InputManager.GetTouchInfo(0);
        if (touch.mState == PUSH)
        {
            (mIsTouch, mIsChangeMove, mIsUpdate, mIsPosMove) = (true, true, false, false);
            mPosPrevTouch = touch.mPosition;
            mTouchTime = 0;
        }
        if (!mIsTouch) return;
        mTouchTime += Clock.FrameTime;
        if (mIsChangeMove && mTouchTime > POSMOVE_WAIT_TIME) (mIsPosMove, mIsChangeMove) = (true, false);
        if (touch.mState is RELEASE or CANCEL or NONE)
        {
            if (touch.mState == RELEASE && mTouchTime < POSMOVE_WAIT_TIME) AddSelectedObjectMotionIndex();
            mIsTouch = false;
            return;
        }
        float way = Vector2.Distance(touch.mPosition, mPosPrevTouch);
        bool isAlone = InputManager.GetTouchCount() <= 1;
        mIsUpdate |= isAlone && way > ACTIVE_UPDATE_LENGTH;
        if (!mIsUpdate || !isAlone || way <= ACTIVE_POS_VECTOL_LENGTH) return;
        if (mIsPosMove) UpdateTouchMove(touch.mPosition);
        else UpdateTouchRotate(touch.mPosition);
        mPosPrevTouch = touch.mPosition;
    }

    private void UpdateTouchRotate(Vector2 point)
    {
        mIsChangeMove = false;
        Turn(point.X - mPosPrevTouch.X);
    }

    private void UpdateTouchMove(Vector2 point)
    {
        var way = mCameraVillager.ScreenToWorld(new(point, 0)) - mCameraVillager.ScreenToWorld(new(mPosPrevTouch, 0));
        float limit = LIMIT_OBJECT_POS * mInitializeOrthgraphicSize / mCameraVillager.OrthographicSize;
        var place = Object.Position + way;
        Object.Position = new(Math.Clamp(place.X, mPosInitiallize.X - limit, mPosInitiallize.X + limit),
            Math.Clamp(place.Y, mPosInitiallize.Y - limit, mPosInitiallize.Y + limit), 0);
    }

    /// <summary>Enlarges up to twice.</summary>
    private void UpdateTouchPinch()
    {
        float distance = InputManager.GetPinchDistance();
        float change = InputManager.IsPinchStart() ? 0 : distance - mDistancePrevTouch;
        mDistancePrevTouch = distance;
        // Less is a trembling hand, more is a finger that has changed places.
        if (MathF.Abs(change) <= 0.001f * Screen.Width || MathF.Abs(change) >= 0.1f * Screen.Width) return;
        mCameraVillager.OrthographicSize = Math.Clamp(mCameraVillager.OrthographicSize - change * SCALE_MUL,
            mInitializeOrthgraphicSize / 2, mInitializeOrthgraphicSize);
    }
}

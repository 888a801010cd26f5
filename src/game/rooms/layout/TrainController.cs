using static Quorel.LayoutObjectPlacement;

namespace Quorel;

/// <summary>
/// Runs a toy train along its route, a cell in <see cref="MOVE_FRAME"/> frames: straight on in a line, round bends in two arcs of
/// an eighth of a circle each. It moves the train's holder, and with it the train's effects. At the end of a line it turns back.
/// </summary>
public sealed class TrainController : Component
{
    public const int MOVE_FRAME = 20;
    public const float QUARTER_PI = MathF.PI / 4;

    /// <summary>What the train turns in a frame on an arc.</summary>
    public const float ROTATE_INTERVAL = QUARTER_PI / MOVE_FRAME;

    /// <summary>How far the middle of an arc is from the cell where a turn begins, by each axis.</summary>
    public const float COEFFICIENT = LayoutObjectUtility.FLOOR_CHIP_SIZE / 1.414f;

    /// <summary>How far it is from the cell where a turn ends.</summary>
    public const float COEFFICIENT2 = LayoutObjectUtility.FLOOR_CHIP_SIZE * 1.414f;

    private readonly StateManager<TRAIN_STATE> mStateManager = new();
    private readonly List<int> mRoute = [];
    private SceneObject mTransformParent = null!;
    private TownObjectData? mTownObjectData;
    private int mLayoutObjectId;
    private GetFloorObject? mGetFloorObjectFunc;
    private LayoutObjectUtility mLayoutObjectUtility = null!;
    private int mRotateNumOrigin;
    private int mRouteIndex;
    private Vector3 mPosPrev, mPosNext;
    private int mCounter;

    /// <summary>The turn that is shown from the middle of the step on; -1 for none.</summary>
    private int mRotateNumReserve = -1;

    private bool mIsCorner;
    private Vector3 mCornerCenter;
    private float mRadStart, mRadInterval;

    public delegate SceneObject? GetFloorObject(int floor_id);

    public enum TRAIN_STATE { WAITING, RUNNING }

    private bool IsLoop => mRoute[0] == mRoute[^1];

    public void Initialize(int layout_obj_id, GetFloorObject get_floor_func, LayoutObjectUtility utility)
    {
        mStateManager.Initialize();
        mStateManager.RegistState(TRAIN_STATE.WAITING, static () => { });
        mStateManager.RegistState(TRAIN_STATE.RUNNING, ProcessRunning);
        mStateManager.SetInitState(TRAIN_STATE.WAITING);
        mTransformParent = Object.Parent!;
        mTownObjectData = Get<TownObjectData>();
        mLayoutObjectId = layout_obj_id;
        mGetFloorObjectFunc = get_floor_func;
        mLayoutObjectUtility = utility;
    }

    public int GetLayoutObjectId() => mLayoutObjectId;

    /// <returns>Whether it runs now.</returns>
    public bool Depart()
    {
        if (mTownObjectData is not { mFloorId: var cell } || mStateManager.GetStateEnum() != TRAIN_STATE.WAITING) return false;
        if (TrainManger.Instance is not { } routes || !routes.CreateRoute(cell, mLayoutObjectId)) return false;
        // A cell that takes no furniture has no place to run to.
        if (routes.GetRoute(cell) is not { Count: > 1 } route || !route.TrueForAll(c => mGetFloorObjectFunc!(c) is not null))
            return false;
        mRoute.Clear();
        mRoute.AddRange(route);
        mRouteIndex = mRoute.LastIndexOf(cell);
        mRotateNumOrigin = mLayoutObjectUtility.GetRotate(Object);
        mPosNext = PositionOf(cell);
        BeginStep();
        mStateManager.SetNextState(TRAIN_STATE.RUNNING);
        return true;
    }

    /// <summary>Halts and stands again where the player had put it.</summary>
    public void Stop()
    {
        if (mTownObjectData is null || mStateManager.GetStateEnum() == TRAIN_STATE.WAITING) return;
        mLayoutObjectUtility.SetRotate(Object, mLayoutObjectId, mRotateNumOrigin);
        mTransformParent.LocalPosition = PositionOf(mTownObjectData.mFloorId);
        mStateManager.SetNextState(TRAIN_STATE.WAITING);
    }

    /// <summary>The turn for a way of one cell or more.</summary>
    public static int GetRotateNumStraight(FloorVector floor_vec) => floor_vec switch
    {
        { x: 0, z: > 0 } => 0,
        { x: > 0, z: 0 } => 2,
        { x: 0, z: < 0 } => 4,
        _ => 6,
    };

    /// <summary>The turn between two others.</summary>
    public static int GetRotateNumCorner(int rot_num, int rot_num_next) =>
        Math.Abs(rot_num - rot_num_next) == 2 ? (rot_num + rot_num_next) / 2 : 7;

    protected override void OnStep() => mStateManager.Update();

    private Vector3 PositionOf(int floor_id) => mGetFloorObjectFunc!(floor_id)!.Position + LayoutObjectUtility.PLACE_FLOOR_OFFSET;

    private void ProcessRunning()
    {
        if (mStateManager.IsRegistNextState()) return;
        mCounter++;
        if (mCounter == MOVE_FRAME)
        {
            mRouteIndex++;
            if (mRouteIndex < mRoute.Count)
            {
                var data = CLayoutObjectData.GetData(mLayoutObjectId);
                int order = LayoutObjectUtility.GetRenderingOrderInFloorId(mRoute[mRouteIndex], data.mSizeX, data.mSizeZ);
                mLayoutObjectUtility.SetChildrenRenderingOrder(Object, order);
            }
            BeginStep();
            return;
        }
        if (mIsCorner)
        {
            var (sin, cos) = MathF.SinCos(mRadStart + mCounter * mRadInterval);
            mTransformParent.LocalPosition = mCornerCenter + new Vector3(cos, 0, sin) * LayoutObjectUtility.FLOOR_CHIP_SIZE;
        }
        else
        {
            mTransformParent.LocalPosition = Vector3.Lerp(mPosPrev, mPosNext, (float)mCounter / MOVE_FRAME);
        }
        if (mCounter == MOVE_FRAME / 2 && mRotateNumReserve >= 0)
        {
            mLayoutObjectUtility.SetRotate(Object, mLayoutObjectId, mRotateNumReserve);
            mRotateNumReserve = -1;
        }
    }

    /// <summary>Sets out for the next cell. Behind the last one the way begins anew, or leads back.</summary>
    private void BeginStep()
    {
        mCounter = 0;
        mIsCorner = false;
        mRotateNumReserve = -1;
        if (mRouteIndex >= mRoute.Count - 1)
        {
            mRouteIndex = 0;
            if (!IsLoop) mRoute.Reverse();
        }
        mPosPrev = mPosNext;
        mPosNext = PositionOf(mRoute[mRouteIndex + 1]);
        mLayoutObjectUtility.SetRotate(Object, mLayoutObjectId, RunningProc());
    }

    /// <summary>Looks at the steps before and after the one that begins now, and plans an arc if the way bends.</summary>
    /// <returns>The turn to show first.</returns>
    private int RunningProc()
    {
        var way = WayFrom(mRouteIndex);
        int turn = GetRotateNumStraight(way);
        bool isLast = mRouteIndex + 2 == mRoute.Count, isFirst = mRouteIndex == 0;
        if (isLast && !IsLoop) return turn;
        var next = WayFrom(isLast ? 0 : mRouteIndex + 1);
        if (way != next)
        {
            int nextTurn = GetRotateNumStraight(next);
            mRotateNumReserve = GetRotateNumCorner(turn, nextTurn);
            SetCornerMove(next, turn, nextTurn, begin_turn: true);
            return turn;
        }
        if (isFirst && !IsLoop) return turn;
        var before = WayFrom(isFirst ? mRoute.Count - 2 : mRouteIndex - 1);
        if (way == before) return turn;
        int turnBefore = GetRotateNumStraight(before);
        mRotateNumReserve = turn;
        SetCornerMove(way, turnBefore, turn, begin_turn: false);
        return GetRotateNumCorner(turnBefore, turn);
    }

    private FloorVector WayFrom(int index) => ToFloorXZ(mRoute[index + 1]) - ToFloorXZ(mRoute[index]);

    /// <summary>Sets up an arc, with which a turn begins or ends.</summary>
    private void SetCornerMove(FloorVector next, int rot_num, int rot_num_next, bool begin_turn)
    {
        mIsCorner = true;
        bool isClockwise = rot_num_next - rot_num is 2 or -6;
        mRadInterval = isClockwise ? -ROTATE_INTERVAL : ROTATE_INTERVAL;
        Vector3 offset;
        if (begin_turn)
        {
            offset = new Vector3(next.x + next.z, 0, next.z - next.x) * COEFFICIENT;
            mRadStart = (isClockwise ? 2 : -2) * QUARTER_PI + QUARTER_PI * rot_num switch { 0 => 1, 2 => -1, 4 => -3, _ => 3 };
        }
        else
        {
            (offset, mRadStart) = (isClockwise, rot_num) switch
            {
                (true, 0) => (-Vector3.UnitZ, 2 * QUARTER_PI),
                (true, 2) => (-Vector3.UnitX, 0),
                (true, 4) => (Vector3.UnitZ, 6 * QUARTER_PI),
                (true, _) => (Vector3.UnitX, 4 * QUARTER_PI),
                (false, 0) => (-Vector3.UnitX, 0),
                (false, 2) => (Vector3.UnitZ, -2 * QUARTER_PI),
                (false, 4) => (Vector3.UnitX, 4 * QUARTER_PI),
                (false, _) => (-Vector3.UnitZ, 2 * QUARTER_PI),
            };
            offset *= COEFFICIENT2;
        }
        mCornerCenter = mPosPrev + offset;
    }
}

namespace Quorel;

/// <summary>
/// A list of single cells that may go round for ever, come to rest on a cell, keep the chosen one in the middle, and be moved
/// by two arrows.
/// </summary>
public sealed class UITableViewController : UITableViewBase, IDragBegin, IDragEnd
{
    public const float SCROLL_ANIMATION_DURATION = 0.25f;

    /// <summary>The last movement of a finger, in UI units, from which on it throws the list on by a cell.</summary>
    private const float Flick = 4;

    public Button? mButtonArrowBack, mButtonArrowFront;
    public bool mLoop;

    /// <summary>Whether the list comes to rest on a cell.</summary>
    public bool mPaging;

    /// <summary>Whether the chosen cell stands in the middle.</summary>
    public bool mCentering;

    private CCommonSoundDefine.COMMON_SOUND_ENUM mScrollSound;
    private ScrollMovement mDefaultScrollMovementType;
    private bool mIsMoving, isMeasured;
    private Curve? mAnimationCurve;
    private int mDragStartIndex;

    /// <summary>Switches scrolling on and off.</summary>
    public bool ActiveScroll
    {
        get => ScrollView.Horizontal || ScrollView.Vertical;
        set
        {
            if (mDirection == DIRECTION.HORIZONTAL) ScrollView.Horizontal = value;
            else ScrollView.Vertical = value;
        }
    }

    protected override bool IsLooping => mLoop && !Fits;

    protected override float Margin => mCentering ? (ViewSize - CellSize) / 2 : 0;

    /// <summary>Where the list's end meets that of the view.</summary>
    private float LastPosition => Math.Min(ViewSize - ContentSize, 0);

    /// <summary>How near to an end counts as there.</summary>
    private float Slack => mPaging ? CellSize / 2 : 0.5f;

    public override void Initialize()
    {
        base.Initialize();
        if (!isMeasured) mDefaultScrollMovementType = ScrollView.Movement;
        isMeasured = true;
        mIsMoving = false;
        mAnimationCurve = null;
        mScrollSound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_SOUND_NONE;
        ScrollView.PagesTurned = mPaging ? TurnPages : null;
        if (mPaging) SetArrowButton(mButtonArrowBack, mButtonArrowFront);
    }

    public override void SetData(int data_num, int init_index)
    {
        base.SetData(data_num, init_index);
        mAnimationCurve = null;
        ScrollView.Movement = IsLooping ? ScrollMovement.Unrestricted : mDefaultScrollMovementType;
        if (mButtonArrowBack.Exists()) mButtonArrowBack.Object.IsActive = DataNum > 1;
        if (mButtonArrowFront.Exists()) mButtonArrowFront.Object.IsActive = DataNum > 1;
        UpdateArrow();
    }

    /// <summary>Played when the list comes to rest on another cell.</summary>
    public void SetScrollSound(CCommonSoundDefine.COMMON_SOUND_ENUM sound_enum) => mScrollSound = sound_enum;

    public void SetArrowButton(Button? arrow_back, Button? arrow_front)
    {
        mButtonArrowBack = arrow_back;
        mButtonArrowFront = arrow_front;
        Bind(arrow_back, ScrollBack);
        Bind(arrow_front, ScrollFront);
    }

    /// <summary>Whether a finger or an arrow moves the list.</summary>
    public bool IsMoving() => mIsMoving || mAnimationCurve is not null;

    /// <summary>The entry nearest to where the list rests.</summary>
    public int GetNearIndex() => GetNearIndex(ScrollPosition, out _);

    /// <param name="near_scroll_position">Where the list rests on that entry.</param>
    public int GetNearIndex(float current_scroll_position, out float near_scroll_position)
    {
        near_scroll_position = current_scroll_position;
        float nearest = float.MaxValue;
        int index = 0;
        for (int i = 0; i < CellCount; i++)
        {
            float aligned = Margin - PlaceOf(Cell(i)), distance = MathF.Abs(current_scroll_position - aligned);
            if (distance >= nearest) continue;
            nearest = distance;
            near_scroll_position = aligned;
            index = (FirstIndex + i) % DataNum;
        }
        return index;
    }

    /// <summary>Moves the list by a cell towards its start.</summary>
    public void ScrollBack() => ScrollBy(CellSize);

    /// <summary>Moves the list by a cell towards its end.</summary>
    public void ScrollFront() => ScrollBy(-CellSize);

    public void UpdateArrow()
    {
        if (mButtonArrowBack.Exists()) mButtonArrowBack.Interactable = IsArrowBackEnable();
        if (mButtonArrowFront.Exists()) mButtonArrowFront.Interactable = IsArrowFrontEnable();
    }

    public bool IsArrowBackEnable() => IsLooping || ScrollPosition < -Slack;

    public bool IsArrowFrontEnable() => IsLooping || ScrollPosition > LastPosition + Slack;

    public void OnDragBegin(PointerEvent pointer)
    {
        mIsMoving = true;
        mAnimationCurve = null;
        mDragStartIndex = GetNearIndex();
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        mIsMoving = false;
        if (!mPaging || !ActiveScroll) return;
        float current = ScrollPosition;
        bool isAnother = GetNearIndex(current, out float near) != mDragStartIndex;
        float movement = Along(pointer.Delta);
        if (!isAnother && MathF.Abs(movement) >= Flick) near += MathF.Sign(movement) * CellSize;
        if (isAnother || MathF.Abs(current - near) >= CellSize / 2) Listeners.Play(mScrollSound);
        StartScrollAnimation(current, near);
    }

    protected override void OnStep()
    {
        if (mAnimationCurve is not { } curve) return;
        if (Clock.Time >= curve.Length) mAnimationCurve = null;
        ScrollPosition = curve.At(Clock.Time);
    }

    protected override void OnScrollChanged(Vector2 position)
    {
        base.OnScrollChanged(position);
        UpdateArrow();
    }

    private static void Bind(Button? arrow, Action scroll)
    {
        if (!arrow.Exists()) return;
        var controller = arrow.Object.GetOrAdd<UIButtonController>();
        controller.Initialize();
        controller.SetListenerOnClick(scroll);
    }

    private void ScrollBy(float way)
    {
        GetNearIndex(ScrollPosition, out float near);
        StartScrollAnimation(ScrollPosition, near + way);
        Listeners.Play(mScrollSound);
    }

    private void TurnPages(int pages)
    {
        // A notch during a glide counts from where that would end.
        GetNearIndex(ScrollPosition, out float from);
        if (mAnimationCurve is { } curve) from = curve.At(curve.Length);
        float to = Within(from - pages * CellSize);
        if (MathF.Abs(to - from) < 1) return;
        StartScrollAnimation(ScrollPosition, to);
        Listeners.Play(mScrollSound);
    }

    private float Within(float position) => IsLooping ? position : Math.Clamp(position, LastPosition, 0);

    private void StartScrollAnimation(float start, float end)
    {
        ScrollView.StopMovement();
        float now = Clock.Time;
        mAnimationCurve = new(new CurveKey(now, start, 0, 1), new CurveKey(now + SCROLL_ANIMATION_DURATION, Within(end)));
    }
}

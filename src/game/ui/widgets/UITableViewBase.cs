namespace Quorel;

/// <summary>
/// A list in a <see cref="ScrollView"/> that needs only as many cells as are in view, and one line more: a line that leaves at
/// one end comes back at the other, filled anew. Its owner makes and fills the cells.
/// </summary>
/// <remarks>
/// Places count along the list from its start. The template's content and cell are anchored there and have their pivots there.
/// </remarks>
public abstract class UITableViewBase : Component
{
    /// <summary>What cells are copied from.</summary>
    public SceneObject? mCellBase;

    public DIRECTION mDirection;

    private readonly List<SceneObject> cells = [];
    private CellDelegate? mCreateCellDelegate, mUpdateCellDelegate;
    private float crossSize, previous;

    /// <summary>Place of the first cell in the list of cells, which goes round.</summary>
    private int head;

    public delegate void CellDelegate(int index, SceneObject cell);

    public enum DIRECTION
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    protected ScrollView ScrollView { get; private set; } = null!;

    protected internal int DataNum { get; private set; }

    /// <summary>The entry that the first cell shows.</summary>
    protected int FirstIndex { get; private set; }

    protected int CellCount => cells.Count;

    /// <summary>Length of the view, of a line and of the whole list.</summary>
    protected float ViewSize { get; private set; }

    protected float CellSize { get; private set; }

    protected float ContentSize { get; private set; }

    /// <summary>Where the list's start is seen: 0 at first, below 0 when the list has moved on.</summary>
    protected float ScrollPosition
    {
        get => Along(ScrollView.ContentPosition);
        set => ScrollView.ContentPosition = At(value);
    }

    /// <summary>Cells side by side.</summary>
    protected virtual int Stages => 1;

    /// <summary>Whether the list has no end.</summary>
    protected virtual bool IsLooping => false;

    /// <summary>Room before the first and after the last entry.</summary>
    protected virtual float Margin => 0;

    /// <summary>Whether all complete lines begin inside the view.</summary>
    protected bool Fits => (DataNum / Stages - 1) * CellSize * ContentScale < ViewSize;

    private bool IsHorizontal => mDirection == DIRECTION.HORIZONTAL;

    private float ContentScale => ScrollView.Content!.LocalScale is var scale && IsHorizontal ? scale.X : scale.Y;

    /// <summary>Measures and empties the list.</summary>
    public virtual void Initialize()
    {
        ScrollView = Object.GetOrAdd<ScrollView>();
        ScrollView.Content ??= SceneObject.Create("Scroll_Contents", Object);
        Clear();
        if (mCellBase.Exists())
        {
            HideCellBase();
            var size = mCellBase.AddRect().Size * new Vector2(mCellBase.LocalScale.X, mCellBase.LocalScale.Y);
            (CellSize, crossSize) = IsHorizontal ? (size.X, size.Y) : (size.Y, size.X);
        }
        ViewSize = Length(ScrollView.View ?? Object);
        ScrollView.Horizontal = IsHorizontal;
        ScrollView.Vertical = !IsHorizontal;
        ScrollView.WheelStep = CellSize;
        ScrollView.Moved = OnScrollChanged;
    }

    /// <param name="create_cell_func">Hears once of every cell that is made.</param>
    /// <param name="update_cell_func">Fills a cell each time it takes over an entry.</param>
    public void Setup(CellDelegate create_cell_func, CellDelegate update_cell_func)
    {
        mCreateCellDelegate = create_cell_func;
        mUpdateCellDelegate = update_cell_func;
    }

    /// <summary>Uses another template; to be called before <see cref="Initialize"/>.</summary>
    public void SetCellBase(SceneObject cell_base) => mCellBase = cell_base;

    /// <summary>Makes all cells anew for a number of entries.</summary>
    /// <param name="init_index">The entry that the list begins with, if it doesn't fit into the view.</param>
    public virtual void SetData(int data_num, int init_index)
    {
        Clear();
        DataNum = Math.Max(data_num, 0);
        FirstIndex = Fits ? 0 : init_index - init_index % Stages;
        ContentSize = (DataNum + Stages - 1) / Stages * CellSize + Margin * 2;
        float scroll = FirstIndex / Stages * CellSize, start = scroll + Margin;
        // What stands before the entry is seen in the margin.
        for (float seen = Margin; seen > 0 && (FirstIndex > 0 || IsLooping); seen -= CellSize, start -= CellSize)
            FirstIndex = (FirstIndex + DataNum - Stages) % DataNum;

        if (mCellBase.Exists()) MakeCells(start, scroll + ViewSize / ContentScale);
        var rect = ScrollView.Content!.AddRect();
        rect.Size = IsHorizontal ? new(ContentSize, rect.Size.Y) : new(rect.Size.X, ContentSize);
        ScrollView.StopMovement();
        ScrollPosition = previous = -scroll * ContentScale;
    }

    /// <summary>Place of the content, by which <see cref="SetScrollPos"/> brings it back here.</summary>
    public float GetScrollPos() => IsHorizontal ? ScrollPosition : -ScrollPosition;

    public void SetScrollPos(float position)
    {
        ScrollPosition = IsHorizontal ? position : -position;
        OnScrollChanged(default);
    }

    protected override void OnStart() => HideCellBase();

    /// <summary>A cell by its order in the list.</summary>
    protected SceneObject Cell(int order) => cells[(head + order) % cells.Count];

    protected float PlaceOf(SceneObject cell) => Along(cell.AddRect().AnchoredPosition);

    /// <summary>Length along the list.</summary>
    protected float Length(SceneObject item) => item.AddRect().Size is var size && IsHorizontal ? size.X : size.Y;

    /// <summary>The part of a way that goes along the list.</summary>
    protected float Along(Vector2 way) => IsHorizontal ? way.X : -way.Y;

    protected virtual void OnScrollChanged(Vector2 position)
    {
        float current = ScrollPosition;
        if (cells.Count > Stages)
        {
            float scale = ContentScale;
            if (current < previous) MoveFront(-current / scale);
            else if (current > previous) MoveBack((ViewSize - current) / scale);
        }
        previous = current;
    }

    /// <summary>One that stands in the window isn't to be seen; a template of its own belongs to others too.</summary>
    private void HideCellBase()
    {
        if (mCellBase.Exists() && mCellBase.Parent is not null) mCellBase.IsActive = false;
    }

    private Vector2 At(float along, float across = 0) => IsHorizontal ? new(along, -across) : new(across, -along);

    private void Clear()
    {
        foreach (var cell in cells) cell.Destroy();
        cells.Clear();
        head = 0;
    }

    /// <summary>Makes whole lines from a place on, until one begins behind the view.</summary>
    private void MakeCells(float start, float viewEnd)
    {
        for (int i = 0; i < DataNum; i++)
        {
            float place = start + i / Stages * CellSize;
            if (i > 0 && i % Stages == 0 && place - CellSize >= viewEnd) break;
            var cell = Scene.Instantiate(mCellBase!, ScrollView.Content);
            cell.IsActive = true;
            cells.Add(cell);
            mCreateCellDelegate?.Invoke((FirstIndex + i) % DataNum, cell);
            Put(cell, place, i % Stages, FirstIndex + i);
        }
    }

    /// <summary>Brings lines that lie wholly before the view to the end.</summary>
    private void MoveFront(float viewStart)
    {
        while ((IsLooping || FirstIndex + cells.Count < DataNum) && viewStart > PlaceOf(Cell(0)) + CellSize)
        {
            float place = PlaceOf(Cell(cells.Count - 1)) + CellSize;
            for (int slot = 0; slot < Stages; slot++)
            {
                var cell = Cell(0);
                head = (head + 1) % cells.Count;
                FirstIndex = (FirstIndex + 1) % DataNum;
                Put(cell, place, slot, FirstIndex + cells.Count - 1);
            }
        }
    }

    /// <summary>Brings lines that begin behind the view to the start.</summary>
    private void MoveBack(float viewEnd)
    {
        while ((IsLooping || FirstIndex > 0) && PlaceOf(Cell(cells.Count - 1)) >= viewEnd)
        {
            float place = PlaceOf(Cell(0)) - CellSize;
            for (int slot = Stages - 1; slot >= 0; slot--)
            {
                head = (head + cells.Count - 1) % cells.Count;
                FirstIndex = (FirstIndex + DataNum - 1) % DataNum;
                Put(Cell(0), place, slot, FirstIndex);
            }
        }
    }

    /// <summary>Lets a cell show an entry; behind the last one it stays hidden.</summary>
    private void Put(SceneObject cell, float place, int slot, int index)
    {
        cell.AddRect().AnchoredPosition = At(place, slot * crossSize);
        cell.IsActive = IsLooping || index < DataNum;
        if (cell.IsActive) mUpdateCellDelegate?.Invoke(index % DataNum, cell);
    }
}

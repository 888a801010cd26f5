namespace Quorel;

/// <summary>Finds the place over which a picked icon hangs. Its owner asks once a frame while an icon is picked.</summary>
public class UIDropManagerBase : Component
{
    private readonly List<DropParameter> mListDropParam = [];
    private int mSelectedIndex = -1;

    /// <param name="mUIDropController">The place.</param>
    /// <param name="mDropAreaObject">The object whose rectangle is the area to hit.</param>
    public readonly record struct DropParameter(UIDropControllerBase mUIDropController, SceneObject mDropAreaObject);

    public virtual void Initialize() => mSelectedIndex = -1;

    public void AddListDropController(UIDropControllerBase drop_controller, SceneObject drop_area_object) =>
        mListDropParam.Add(new(drop_controller, drop_area_object));

    public void ClearListDropController() => mListDropParam.Clear();

    public void ResetSelected()
    {
        mSelectedIndex = -1;
        foreach (var drop in mListDropParam) drop.mUIDropController.SetWait();
    }

    /// <summary>Chooses the first place under the picked icon and no other.</summary>
    public void CheckSelected()
    {
        mSelectedIndex = -1;
        var point = UIDragControllerBase.DropPoint;
        for (int i = 0; i < mListDropParam.Count; i++)
        {
            var (place, area) = mListDropParam[i];
            if (!place.Exists() || !place.Enabled) continue;
            if (mSelectedIndex < 0 && IsOver(area, point))
            {
                mSelectedIndex = i;
                place.SetSelected();
            }
            else
            {
                place.SetWait();
            }
        }
    }

    /// <summary>The chosen place by the order of adding; -1 for none.</summary>
    public int GetSelectedIndex() => mSelectedIndex;

    private static bool IsOver(SceneObject area, Vector2 point)
    {
        var away = Vector2.Abs(point - UIManager.GetCanvasPosition(0, area));
        var size = area.AddRect().Size * new Vector2(area.LocalScale.X, area.LocalScale.Y);
        return away.X * 2 <= size.X && away.Y * 2 <= size.Y;
    }
}

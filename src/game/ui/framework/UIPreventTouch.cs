namespace Quorel;

/// <summary>Keeps touches off the world behind it: while the first finger lies on this object or what hangs below it.</summary>
public sealed class UIPreventTouch : Component
{
    private SceneObject[] parts = [];

    /// <summary>After the scene's own step, which takes the mark away, and before the cameras, which look at it.</summary>
    protected override int Order => -1;

    protected override void OnCreated() => parts = [.. Parts(Object)];

    protected override void OnStep()
    {
        if (InputManager.GetTouchInfo(0).mState == InputManager.TOUCH_STATE.NONE) return;
        var hits = PointerEvents.HitTest(InputManager.GetTouchPos(0));
        for (int i = 0; i < hits.Count; i++)
        {
            if (Array.IndexOf(parts, hits[i].Object) < 0) continue;
            UIManager.SetPreventRaycastUiDown(true);
            return;
        }
    }

    private static IEnumerable<SceneObject> Parts(SceneObject item) => item.Children.SelectMany(Parts).Prepend(item);
}

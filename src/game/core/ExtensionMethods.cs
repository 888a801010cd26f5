using System.Globalization;

namespace Quorel;

/// <summary>Short ways that many features share: placing objects, ways to the canvas, numbers as text, weighted chance.</summary>
public static class ExtensionMethods
{
    private static Canvas? MainCanvas => UIManager.GetCanvas()?.Get<Canvas>();

    public static void SetPosition(this SceneObject transform, float x, float y, float z) =>
        transform.LocalPosition = new(x, y, z);

    public static void MovePosition(this SceneObject transform, float x, float y, float z) =>
        transform.LocalPosition += new Vector3(x, y, z);

    public static void SetScale(this SceneObject transform, float x, float y, float z) =>
        transform.LocalScale = new(x, y, z);

    public static void AddScale(this SceneObject transform, float x, float y, float z) =>
        transform.LocalScale += new Vector3(x, y, z);

    /// <summary>Turns an object on about its own axes.</summary>
    public static void RotateByEulerAngle(this SceneObject transform, float x, float y, float z)
    {
        var before = transform.LocalRotation;
        transform.LocalAngles = new(x, y, z);
        transform.LocalRotation = before * transform.LocalRotation;
    }

    public static void SetRotationByEulerAngle(this SceneObject transform, float x, float y, float z) =>
        transform.LocalAngles = new(x, y, z);

    public static T GetComponentWithCheck<T>(this SceneObject item) where T : Component, new() => item.GetOrAdd<T>();

    /// <summary>Where in a camera's view a point is seen: 0 in the middle, ±1 at the edges; z is twice its depth.</summary>
    public static Vector3 WorldToViewportPointCenter(this Camera camera, Vector3 position) =>
        camera.WorldToViewport(position) * 2 - new Vector3(1, 1, 0);

    /// <summary>Where on the main canvas a point of the world is seen.</summary>
    public static Vector3 WorldToCanvasPoint(this Camera? camera, Vector3 position)
    {
        if (!camera.Exists()) return Vector3.Zero;
        var seen = camera.WorldToScreen(position);
        return ScreenToCanvasPoint(seen.X, seen.Y);
    }

    /// <summary>The same place as a point of the world on the canvas's plane, for models that stand among windows.</summary>
    public static Vector3 CanvasToWorldPoint(this Camera? camera, Vector3 position) =>
        MainCanvas is { } canvas ? canvas.Object.ToWorld(camera.WorldToCanvasPoint(position)) : Vector3.Zero;

    /// <summary>The point of the main canvas under a point of the screen.</summary>
    public static Vector3 ScreenToCanvasPoint(float x, float y) =>
        MainCanvas is { } canvas ? new(canvas.ScreenToCanvas(new(x, y)), 0) : Vector3.Zero;

    /// <summary>The point of the screen at which a point of a canvas is seen.</summary>
    public static Vector2 CanvasToScreenPoint(float x, float y) =>
        (new Vector2(x, y) + Canvas.Reference / 2) / Screen.UnitsPerPixel;

    /// <summary>1234567 as 1,234,567.</summary>
    public static string ToStringMoney(this int num) => num.ToString("#,0");

    /// <summary>0.256 as 26%.</summary>
    public static string ToStringPercent(this float rate) => rate.ToString("P0");

    /// <summary>Reads a date like 20180401; a text that is none gives the first day of all.</summary>
    public static DateTime ToDateTimeYyyyMmDd(this string s) =>
        DateTime.TryParseExact(s, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : default;

    /// <summary>Picks an element by chances in percent; what is missing to 100 goes to the first.</summary>
    public static T GetByProbability<T>(this IReadOnlyList<T> list, IReadOnlyList<int> list_prob)
    {
        if (list.Count != list_prob.Count)
        {
            SystemLog.OutputLogError("確率分布の要素数が不正です.");
            return list[0];
        }
        int roll = Dice.Range(0, 100), sum = 0;
        for (int i = 0; i < list.Count; i++)
        {
            sum += list_prob[i];
            if (roll < sum) return list[i];
        }
        return list[0];
    }
}

using System.Globalization;

namespace Quorel;

/// <summary>Short ways that many features share: placing objects, ways to the canvas, numbers as text, weighted chance.</summary>
public static class ExtensionMethods
{
    public static void SetPosition(this SceneObject transform, float x, float y, float z) =>
        transform.LocalPosition = new(x, y, z);

    public static void MovePosition(this SceneObject transform, float x, float y, float z) =>
        transform.LocalPosition += new Vector3(x, y, z);

    public static void SetScale(this SceneObject transform, float x, float y, float z) =>
        transform.LocalScale = new(x, y, z);

    public static void SetRotationByEulerAngle(this SceneObject transform, float x, float y, float z) =>
        transform.LocalAngles = new(x, y, z);

    public static T GetComponentWithCheck<T>(this SceneObject item) where T : Component, new() => item.GetOrAdd<T>();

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

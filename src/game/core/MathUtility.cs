/*
 * Scales a whole number in the precision of its factor and hands the product to the one-argument
 * overload of that type, so the factor's type picks the rounding rule.
 */
namespace Quorel;

/// <summary>Rounding of scaled whole numbers: floats round a half to the even neighbour, doubles away from zero.</summary>
public static class MathUtility
{
    public static int Round(int _base, float _per) => Round(_base * _per);

    /// <summary>
    /// Round(5, 0.5) gives 3, but Round(5, 0.5f) gives 2.
    /// </summary>
    public static int Round(int _base, double _per) => Round(_base * _per);

    public static int Round(float _base) => (int)MathF.Round(_base, MidpointRounding.ToEven);

    public static int Round(double _base) => (int)Math.Round(_base, MidpointRounding.AwayFromZero);

    public static int Floor(int _base, float _per) => Floor(_base * _per);

    public static int Floor(int _base, double _per) => Floor(_base * _per);

    /// <summary>
    /// Goes down below zero too: -2.5 becomes -3, where the bare cast would give -2.
    /// </summary>
    public static int Floor(float _base) => (int)MathF.Floor(_base);

    public static int Floor(double _base) => (int)Math.Floor(_base);

    public static int Ceil(int _base, float _per) => Ceil(_base * _per);

    /// <summary>
    /// Binary error counts: 100 * 1.1 lands just above 110 and gives 111.
    /// </summary>
    public static int Ceil(int _base, double _per) => Ceil(_base * _per);

    public static int Ceil(float _base) => (int)MathF.Ceiling(_base);

    public static int Ceil(double _base) => (int)Math.Ceiling(_base);

    /// <summary>
    /// _t is not clamped: from 0 to 10, 1.5 gives 15.
    /// </summary>
    public static double Lerp(double _start, double _end, double _t) => (_end - _start) * _t + _start;
}

namespace Quorel.Content;

/// <summary>Soft chance over a plane: the same everywhere and always, with stains about 1 wide.</summary>
internal static class Noise
{
    /// <param name="period">The stains come again after so many steps; 0 for never.</param>
    /// <returns>0 to 1.</returns>
    public static float At(float x, float y, int period = 0)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float right = Lines.Slope(0, 1, x - column), up = Lines.Slope(0, 1, y - row);
        return float.Lerp(
            float.Lerp(Corner(column, row, period), Corner(column + 1, row, period), right),
            float.Lerp(Corner(column, row + 1, period), Corner(column + 1, row + 1, period), right), up);
    }

    private static float Corner(int column, int row, int period)
    {
        if (period > 0) (column, row) = ((column % period + period) % period, (row % period + period) % period);
        uint mixed = (uint)(column * 374761393 + row * 668265263);
        mixed = (mixed ^ (mixed >> 13)) * 1274126177;
        return ((mixed ^ (mixed >> 16)) & 0xFFFF) / 65535f;
    }
}

namespace Quorel.Content;

/// <summary>Soft chance over a plane: the same everywhere and always, with stains about 1 wide.</summary>
internal static class Noise
{
    /// <returns>0 to 1.</returns>
    public static float At(float x, float y)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float right = Lines.Slope(0, 1, x - column), up = Lines.Slope(0, 1, y - row);
        return float.Lerp(
            float.Lerp(Corner(column, row), Corner(column + 1, row), right),
            float.Lerp(Corner(column, row + 1), Corner(column + 1, row + 1), right), up);
    }

    private static float Corner(int column, int row)
    {
        uint mixed = (uint)(column * 374761393 + row * 668265263);
        mixed = (mixed ^ (mixed >> 13)) * 1274126177;
        return ((mixed ^ (mixed >> 16)) & 0xFFFF) / 65535f;
    }
}
